import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { CachedLoad, type LoadState } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { getLink, type ResourceLink } from '../general/resource-links';
import type { Invoice } from './invoice';

const source = '[src:app:services:contract-data:invoice.service]:';

/** The invoices of the selected account. */
@Injectable({ providedIn: 'root' })
export class InvoiceService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly resetService = inject(ResetService);
  private readonly log = inject(LoggingService);
  private readonly nxInvoices = new CachedLoad<Invoice[]>(source, 'NX', [], { first: 'PENDING' });
  private readonly legacyInvoices = new CachedLoad<Invoice[]>(source, 'Legacy', [], { first: 'PENDING' });
  private readonly creation = new BehaviorSubject<LoadState<unknown>>({ status: 'PENDING', type: 'NX', data: [] });
  readonly nx = this.nxInvoices.state;
  readonly legacy = this.legacyInvoices.state;
  /** Keeps the outcome of the last `createInvoice` until the next. */
  readonly createInvoiceNxObs = this.creation.asObservable();

  getNx(force: boolean, links: ResourceLink[]): void {
    this.nxInvoices.load(force, getLink(links, 'invoices'), (link) => this.nxService.getData(link));
  }

  getLegacy(force: boolean, links: ResourceLink[]): void {
    this.legacyInvoices.load(force, getLink(links, 'invoices'), (link) => this.legacyService.getData(link));
  }

  /** Asks for an invoice now, and ends when the outcome is published. Without the link nothing is sent or published. */
  async createInvoice(links: ResourceLink[]): Promise<void> {
    const link = getLink(links, 'produceInvoice');
    if (link === undefined) return;
    const sameAccount = this.resetService.watchAccount();
    const asked: LoadState<unknown> = { status: 'PENDING', type: 'NX', data: [] };
    this.creation.next(asked);
    // another reading, even the next customer's, may wait for its own invoice by now
    const publish = (outcome: Partial<typeof asked>) =>
      this.creation.value === asked && this.creation.next({ ...asked, ...outcome });
    try {
      publish({ status: 'SUCCESS', data: await this.nxService.postData(link, {}) });
      if (sameAccount()) this.getNx(true, links); // an inbox that is open in its tab would go on without it
    } catch (error) {
      this.log.error(source, error);
      publish({ status: 'FAILED' });
    }
  }
}
