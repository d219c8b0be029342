import { inject, Injectable } from '@angular/core';
import { LoggingService } from '../general/logging.service';
import { StorageService } from './storage.service';

const source = '[src:app:services:storage:contract-storage.service]';

export interface ContractSelection {
  contractId: string;
  contractType: 'NX' | 'Legacy';
}

/** Which account the customer looked at last, and how many there are. */
@Injectable({ providedIn: 'root' })
export class ContractStorageService {
  private readonly storage = inject(StorageService);
  private readonly log = inject(LoggingService);

  async saveContractSelection(contractId: string, contractType: 'NX' | 'Legacy'): Promise<boolean> {
    const saved = await this.storage.saveEntry('selectedContract', { contractId, contractType });
    if (!saved) this.log.error(source, 'Error while storing selection');
    return saved;
  }

  getContractSelection(): Promise<ContractSelection | undefined> {
    return this.storage.getEntry('selectedContract');
  }

  removeContractSelection(): Promise<void> {
    return this.storage.deleteEntry('selectedContract');
  }

  async saveNumberOfContracts(count: number): Promise<boolean> {
    const saved = await this.storage.saveEntry('numberOfContracts', count);
    if (!saved) this.log.error(source, 'Error while storing number of contracts.');
    return saved;
  }

  getNumberOfContracts(): Promise<number | undefined> {
    return this.storage.getEntry('numberOfContracts');
  }
}
