import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import type { AccountType } from '../contract/contract-account';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { demandAnswer, demandRecord } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { HttpService } from '../general/http.service';
import { insist } from '../general/look-ups';
import { demandLink, getLink, type ResourceLink } from '../general/resource-links';
import { recordsOf } from '../general/usable-data';
import {
  type BankAccountV2,
  type BankInformation,
  holdsAccounts,
  type LegacyBankAccounts,
  listsAccounts,
} from './bank-account';

// the name under which log and reports have always had it
const source = '[src:app:services:contract-data:bankdetails.service]:';

/** The bank accounts of the selected account. A change fails if it was not saved, and is followed by a load if it was. */
@Injectable({ providedIn: 'root' })
export class BankService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly http = inject(HttpService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly accounts = new CachedLoad<LegacyBankAccounts | undefined>(source, 'UNIFIED', undefined);
  private readonly accountsV2 = new CachedLoad<BankAccountV2[]>(source, 'NX', []);
  readonly bankAccount = this.accounts.state;
  readonly bankAccountsV2 = this.accountsV2.state;

  getBankDetails(force: boolean, type: AccountType, links: ResourceLink[]): void {
    this.accounts.load(force, getLink(links, 'bankaccounts'), (link) => this.legacyService.getData(link), { type });
  }

  getBankDetailsV2(force: boolean, links: ResourceLink[]): void {
    this.accountsV2.load(force, getLink(links, 'bankaccountsV2'), (link) => this.askV2(link));
  }

  updateBankData(body: LegacyBankAccounts, links: ResourceLink[], type: AccountType): Promise<object> {
    return this.accounts.changeAndReload(
      async () => this.legacyService.change<object>('PUT', demandLink(links, 'bankaccounts'), body),
      () => this.getBankDetails(true, type, links),
    );
  }

  /** `list` takes the place of all accounts. */
  async updateBankDataV2(list: BankAccountV2[], links: ResourceLink[]): Promise<object> {
    const link = demandLink(links, 'bankaccountsV2');
    return this.accountsV2.changeAndReload(
      () => this.nxService.putData<object>(link, list),
      () => this.getBankDetailsV2(true, links),
    );
  }

  /** Asks the backend whether a change was saved whose answer got lost. */
  async findChange(body: LegacyBankAccounts, links: ResourceLink[]): Promise<object | undefined> {
    const kept = demandRecord(await this.legacyService.getData<LegacyBankAccounts>(demandLink(links, 'bankaccounts')));
    return holdsAccounts(kept, body) ? kept : undefined;
  }

  async findChangeV2(list: BankAccountV2[], links: ResourceLink[]): Promise<object | undefined> {
    const kept = await this.askV2(demandLink(links, 'bankaccountsV2'));
    return listsAccounts(kept, list) ? kept : undefined;
  }

  /** The bank-name service is no backend of ours: it gets no token. */
  getBankInformation(iban: string): Promise<BankInformation> {
    const { sApiEndpointIBAN } = this.environmentProvider.environment;
    const url = sApiEndpointIBAN + encodeURIComponent(iban.replace(/\s/g, ''));
    return insist(async () => demandRecord(await this.http.getData<BankInformation>(url)));
  }

  /** Of an account without bank accounts there may be no list at all, but a gateway's page of HTML says nothing. */
  private async askV2(link: string): Promise<BankAccountV2[]> {
    const answer = demandAnswer(await this.nxService.getData<BankAccountV2[]>(link));
    if (typeof answer === 'string') throw new Error('No usable answer');
    return recordsOf(answer);
  }
}
