import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { demandRecords, LostAnswer } from '../general/answers';
import { HttpService } from '../general/http.service';
import { TokenService } from '../general/token.service';
import type { ContractAccount } from './contract-account';
import { LegacyService } from './legacy.service';
import { LookupService } from './lookup.service';
import { NxService } from './nx.service';

/** A contract's number, and what shows that it is the customer's. */
export interface AddContractPayload {
  contractId: string;
  firstName: string;
  lastName: string;
  /** Of the billing address. */
  zipCode: string;
}

/** Attaches a further contract account to the customer's login. */
@Injectable({ providedIn: 'root' })
export class AddContractService {
  private readonly http = inject(HttpService);
  private readonly tokenService = inject(TokenService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly lookupService = inject(LookupService);
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);

  /** Fails unless the contract was added. What the answer holds has no meaning. */
  async addContract(body: AddContractPayload): Promise<object> {
    const token = await this.tokenService.getToken('ciam', 'id');
    if (!token) throw new Error('Failed to add contract: nobody is signed in');
    return this.http.postData(this.environmentProvider.environment.sAddContractEndpoint, body, token);
  }

  /** For a request whose answer got lost: the contract's account, if the login has it by now. */
  async findAdded({ contractId }: AddContractPayload): Promise<ContractAccount | undefined> {
    const backends = (await this.lookupService.getBackendType()) ?? '';
    const lists = await Promise.allSettled([
      backends.includes('NX') ? this.nxService.getContractAccount().then(demandRecords) : [],
      backends.includes('Legacy') ? this.legacyService.getContractAccount().then(demandRecords) : [],
    ]);
    const found = lists
      .flatMap((list) => (list.status === 'fulfilled' ? list.value : []))
      .find(({ id }) => String(id) === contractId);
    // it may be in a list that has not come
    if (!found && lists.some(({ status }) => status === 'rejected')) throw new LostAnswer('A list is missing');
    return found;
  }
}
