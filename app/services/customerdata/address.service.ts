import { inject, Injectable } from '@angular/core';
import type { AccountType } from '../contract/contract-account';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { demandRecords, holds } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { demandLink, getLink, type ResourceLink } from '../general/resource-links';

const source = '[src:app:services:customerdata:address.service]:';

/** Where invoices go. A change sends the whole entry back, with the fields that the app doesn't know. */
export interface BillingAddress {
  /** "DEFAULT" is the account holder's own; any other is a further recipient. */
  billingAddressType?: string;
  /** An "Organization" has the four name lines in place of a person's names. */
  '@type'?: string;
  firstName?: string;
  lastName?: string;
  name1?: string;
  name2?: string;
  name3?: string;
  name4?: string;
  coName?: string;
  street?: string;
  houseNo?: string;
  postCode?: string;
  city?: string;
}

export const isHolders = ({ billingAddressType }: BillingAddress): boolean => billingAddressType === 'DEFAULT';

export const defaultAddressOf = (addresses: BillingAddress[]): BillingAddress | undefined => addresses.find(isHolders);

/** The billing addresses of the selected account. The streams show a change after the next forced load. */
@Injectable({ providedIn: 'root' })
export class AddressService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly log = inject(LoggingService);
  private readonly nxAddresses = new CachedLoad<BillingAddress[]>(source, 'NX', []);
  private readonly legacyAddresses = new CachedLoad<BillingAddress[]>(source, 'Legacy', []);
  private readonly logged = { received: (addresses: BillingAddress[]) => this.log.info(source, addresses) };
  readonly nx = this.nxAddresses.state;
  readonly legacy = this.legacyAddresses.state;

  getNXAdressData(force: boolean, links: ResourceLink[]): void {
    const address = getLink(links, 'billingaddresses');
    this.nxAddresses.load(force, address, (link) => this.nxService.getData(link), this.logged);
  }

  getLegacyAddressData(force: boolean, links: ResourceLink[]): void {
    const address = getLink(links, 'billingaddresses');
    this.legacyAddresses.load(force, address, (link) => this.legacyService.getData(link), this.logged);
  }

  /** For a change whose answer got lost: the holder's address, if the backend has what was changed of it. */
  async findSaved(changes: BillingAddress, links: ResourceLink[], type: AccountType) {
    const client = type === 'NX' ? this.nxService : this.legacyService;
    const addresses = await client.getData<BillingAddress[]>(demandLink(links, 'billingaddresses'));
    const found = defaultAddressOf(demandRecords(addresses));
    return holds(found, changes) ? found : undefined;
  }

  async updateNxAddressData(address: BillingAddress, links: ResourceLink[]): Promise<unknown> {
    return this.nxService.putData(demandLink(links, 'billingaddresses'), address);
  }

  async updateLegacyAddressData(address: BillingAddress, links: ResourceLink[]): Promise<unknown> {
    return this.legacyService.change('PUT', demandLink(links, 'billingaddress'), address);
  }
}
