import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import type { AccountType } from '../contract/contract-account';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { demandRecord } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { getLink, type ResourceLink } from '../general/resource-links';

const source = '[src:app:services:customerdata:customer.service]:';

export interface CustomerUser {
  firstName?: string;
  lastName?: string;
  /** The address that the customer signs in with. */
  email?: string;
}

/** Who is signed in, as the selected account's backend knows them. */
@Injectable({ providedIn: 'root' })
export class CustomerService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly log = inject(LoggingService);
  private readonly customer = new CachedLoad<CustomerUser | undefined>(source, 'UNIFIED', undefined);
  readonly user = this.customer.state;

  getUser(force: boolean, type: AccountType, links: ResourceLink[]): void {
    const client = type === 'NX' ? this.nxService : this.legacyService;
    const address = type === 'NX' ? getLink(links, 'customer') : this.legacyAddress;
    if (address === undefined) return this.customer.absent(type);
    this.customer.pending(type);
    this.customer.load(force, address, (link) => client.getData<CustomerUser>(link).then(demandRecord), {
      type,
      received: (user) => this.log.info(source, user),
    });
  }

  /** An answer may say nothing of who the customer is: what is known of her stays. */
  updateLegacyEmail(email: string): Promise<CustomerUser | undefined> {
    const known = this.customer.cache;
    const send = async () => {
      const answer = demandRecord(await this.legacyService.change<CustomerUser>('PUT', this.legacyAddress, { email }));
      const user = { ...known, email, ...answer };
      this.log.info(source, user);
      return user;
    };
    return this.customer.change(send, { type: 'Legacy', keep: true });
  }

  /** For a change whose answer got lost: the customer, if the backend has the new address. */
  async findLegacyEmail(email: string): Promise<CustomerUser | undefined> {
    const found = demandRecord(await this.legacyService.getData<CustomerUser>(this.legacyAddress));
    return found.email === email ? found : undefined;
  }

  private get legacyAddress(): string {
    return this.environmentProvider.environment.sApiUserEndpointLegacy;
  }
}
