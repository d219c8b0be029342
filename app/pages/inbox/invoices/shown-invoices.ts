import { computed, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Invoice } from '../../../services/contract-data/invoice';
import { InvoiceFormatService } from '../../../services/contract-data/invoice-format.service';
import { InvoiceService } from '../../../services/contract-data/invoice.service';
import { type AccountType, streamOf } from '../../../services/contract/contract-account';
import type { LoadState } from '../../../services/general/cached-load';
import type { PageAccount } from '../../../shell/page/page-account';
import { lastLoaded, perAccount } from '../per-account';
import { statusFor } from '../../../shell/page/status-for';
import { listedPlaces, toPaneIndexes, toPlaces } from './pane-rules';

/** A page's own copy of the invoices, and which are open: that outlasts a reload and a look at the other segment. */
export class ShownInvoices {
  private readonly invoiceFormatService = inject(InvoiceFormatService);
  private readonly state: Signal<LoadState<Invoice[]>>;
  /** By their places in `list`; -1 stands for the first that is listed. */
  private readonly open = perAccount(() => this.account.id(), [-1]);
  private requested?: number;

  readonly status = computed(() => statusFor(this.state(), this.account.links(), 'invoices'));
  readonly list = computed(() =>
    this.invoiceFormatService.formatInvoice(this.invoiceFormatService.sortInvoices(this.state().data)),
  );
  /** They stay while the list is loaded again, and the filter with them. */
  private readonly lastList = lastLoaded(
    () => this.account.id(),
    () => this.state(),
  );
  readonly cancelledInvoices = computed(() => this.lastList().filter(({ cancelled }) => cancelled));
  readonly displayCancelledInvoices = perAccount(() => this.account.id(), false);
  /** The place of the invoice that was asked for or first chosen; -1 until then. */
  readonly expandAccordion = perAccount(() => this.account.id(), -1);
  readonly listed = computed(() => listedPlaces(this.list(), this.type, this.displayCancelledInvoices()));
  readonly selectedPaneIndex = computed(() => toPaneIndexes(this.open(), this.listed()));

  constructor(
    readonly type: AccountType,
    private readonly account: PageAccount,
  ) {
    this.state = toSignal(streamOf(inject(InvoiceService), type), { requireSync: true });
  }

  /** Opens this invoice alone. */
  expand(place: number): void {
    this.expandAccordion.set(place);
    this.open.set([place]);
  }

  /** Opens the invoice that another screen asks for. True if it is another than before: the list is to be loaded anew. */
  request(place: number): boolean {
    const other = place !== this.expandAccordion();
    this.expand(place);
    if (other) this.requested = place;
    return other;
  }

  /** The invoice to scroll to now that the panes are drawn: the one that was asked for, once. */
  takeRequested(): number | undefined {
    const { requested } = this;
    this.requested = undefined;
    return requested;
  }

  /** Takes what the accordion reports, and answers with the invoice to scroll to, if any. */
  panesChanged(paneIndexes: string): number | undefined {
    const open = toPlaces(paneIndexes, this.listed());
    this.open.set(open);
    if (open.length > 1) return undefined;
    if (this.expandAccordion() >= 0) return open[0];
    this.expandAccordion.set(open[0] ?? 0);
    return undefined;
  }
}
