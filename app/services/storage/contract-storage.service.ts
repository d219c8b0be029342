/*
 * Keeps the last selected account and the number of accounts under two separate keys, and leaves
 * reading, writing and error reports to a `LoggedStore` that logs under this service's tag.
 */
import { Injectable } from '@angular/core';
import { LoggedStore } from './logged-store';

const source = '[src:app:services:storage:contract-storage.service]';

export interface ContractSelection {
  contractId: string;
  contractType: 'NX' | 'Legacy';
}

/** Which account the customer looked at last, and how many there are. */
@Injectable({ providedIn: 'root' })
export class ContractStorageService {
  /**
   * Must be created while the service is being constructed, because `LoggedStore` calls `inject`
   * itself.
   */
  private readonly store = new LoggedStore(source);

  saveContractSelection(contractId: string, contractType: 'NX' | 'Legacy'): Promise<boolean> {
    return this.store.save('selectedContract', { contractId, contractType }, 'Error while storing selection');
  }

  /**
   * Undefined both if nothing was stored and if reading failed; only the failure is logged as an
   * error.
   */
  getContractSelection(): Promise<ContractSelection | undefined> {
    return this.store.get('selectedContract', 'Error while loading selected Contract from storage');
  }

  /**
   * The stored number of contracts stays.
   */
  removeContractSelection(): Promise<boolean> {
    return this.store.remove('selectedContract', 'Could not delete entry');
  }

  saveNumberOfContracts(count: number): Promise<boolean> {
    return this.store.save('numberOfContracts', count, 'Error while storing number of contracts.');
  }

  getNumberOfContracts(): Promise<number | undefined> {
    return this.store.get('numberOfContracts', 'Error while loading number of contracts from storage.');
  }
}
