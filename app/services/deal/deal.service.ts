import { inject, Injectable } from '@angular/core';
import type { AccountType } from '../contract/contract-account';
import { ContractAccountService } from '../contract/contract-account.service';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { CachedLoad } from '../general/cached-load';
import { ResetService } from '../general/reset.service';
import { recordsOf } from '../general/usable-data';

const source = '[src:app:services:deal:deal.service]:';

/** A personal offer. */
export interface Deal {
  /** "thg" and "productSwitch" have pages of their own; any other opens `link`. */
  type: string;
  /** The campaign that it belongs to. */
  nbaId?: string;
  /** The lower, the earlier. */
  priority?: number;
  imageUrl: string;
  showBanner: boolean;
  bannerText: string;
  title: string;
  content: string;
  buttonText: string;
  link: string;
  transferSession: boolean;
  hideTeaser: boolean;
  hideForBusiness: boolean;
}

type DealLists = Partial<Record<AccountType, Deal[]>>;

/** The offers that the supplier shows to customers like the one whose account is selected. */
@Injectable({ providedIn: 'root' })
export class DealService {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly deals = new CachedLoad<Deal[]>(source, 'UNIFIED', []);
  readonly dealsObs = this.deals.state;
  /** What the supplier said last, for when it can't be asked. */
  private lists: DealLists = {};

  constructor() {
    inject(ResetService).accountLeft.subscribe(() => (this.lists = {}));
    this.contractAccountService.selectedContractAccount.subscribe(() => this.getDeals(true));
  }

  getDeals(force: boolean): void {
    const { contract: account, type } = this.contractAccountService.getSelectedContract();
    if (!account || !type) return;
    const business = this.contractAccountService.checkForBusinessCustomer(account);
    const read = async () => {
      this.lists = await this.firebaseService.getFirebaseValue('deals', this.lists);
      return this.filterDeals(recordsOf(this.lists[type]), business);
    };
    this.deals.load(force, true, read, { type });
  }

  filterDeals(deals: Deal[], business: boolean): Deal[] {
    return deals.filter((deal) => !deal.hideTeaser && !(business && deal.hideForBusiness));
  }
}
