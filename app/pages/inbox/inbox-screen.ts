/*
 * Holds the state that both inbox pages share and carries out their actions. Navigation states
 * choose the segment and may ask for an invoice, which can trigger a reload of the account.
 * Messages and invoices are opened through the same private method, which tracks, downloads and
 * reports success as a boolean. The class injects its services while it is being constructed, so
 * it has to be created in an injection context.
 */
import { computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Invoice } from '../../services/contract-data/invoice';
import { InvoiceFormatService } from '../../services/contract-data/invoice-format.service';
import { type AccountType, backendSegment } from '../../services/contract/contract-account';
import { dayOf } from '../../services/general/dates';
import { pdf } from '../../services/general/file-rules';
import { type Downloadable, FileService } from '../../services/general/file.service';
import { LoggingService } from '../../services/general/logging.service';
import { segmentView } from '../../services/general/shared-reports';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { inboxAddress, type InboxNavigationState, InboxSegment } from '../../services/postbox/inbox-navigation';
import type { PostboxDocument } from '../../services/postbox/postbox';
import { navigationStates } from '../../shell/page/navigation-states';
import type { PageAccount } from '../../shell/page/page-account';
import { pageEvent } from '../../shell/page/page-event';
import { ShownInvoices } from './invoices/shown-invoices';
import { ShownPostbox } from './messages/shown-postbox';

/** What the inbox pages of both backends do alike: the two segments, what other screens ask for, and opening a file. */
export class InboxScreen {
  private readonly fileService = inject(FileService);
  private readonly invoiceFormatService = inject(InvoiceFormatService);
  private readonly trackingService = inject(TrackingService);
  private readonly log = inject(LoggingService);
  /**
   * `openFile` reads this status after a download, and `downloading` derives the busy state from
   * it.
   */
  private readonly downloadStatus = toSignal(this.fileService.download, { requireSync: true });
  readonly downloading = computed(() => this.downloadStatus().status === 'PENDING');
  readonly activeSegment = signal<InboxSegment>(InboxSegment.NOTIFICATIONS);
  readonly postbox: ShownPostbox;
  readonly invoices: ShownInvoices;

  constructor(
    private readonly type: AccountType,
    private readonly account: PageAccount,
  ) {
    this.postbox = new ShownPostbox(type, account);
    this.invoices = new ShownInvoices(type, account);
    // A state that arrives during the subscription finds this still false, so it is followed
    // without a reload. Later states find it true.
    let created = false;
    navigationStates<InboxNavigationState>(inboxAddress(type)).subscribe((state) => {
      // `follow` comes before `created` in the condition because it also sets the segment and the
      // filter. In the other order a new page would ignore what it was opened with.
      if (state && this.follow(state) && created) account.reload(); // a new page loads by itself
    });
    created = true;
    pageEvent('ionViewDidEnter').subscribe(() => this.trackView(TrackingId.DEFAULT));
  }

  segmentChanged(segment: InboxSegment): void {
    // The segment is set first, since `trackView` reads it to name the view.
    this.activeSegment.set(segment);
    this.trackView(TrackingId.CLICK);
  }

  async openDocument(entry: PostboxDocument): Promise<void> {
    // The parts are joined with underscores: description, account id and the day of the message.
    const name = [entry.description, this.account.id(), dayOf(this.postbox.dateOf(entry))].join('_');
    // The entry is marked as read only after the file has arrived, so a failed download leaves it
    // as it was.
    if (await this.openFile(entry, name, entry.mimeType, TrackingId.ZLC_MAILBOX)) this.postbox.markRead(entry);
  }

  async openInvoice(invoice: Invoice): Promise<void> {
    const name = this.invoiceFormatService.fileName(invoice, this.account.id());
    await this.openFile(invoice, name, pdf, TrackingId.INVOICES);
  }

  /** Whether another invoice is asked for than before. */
  private follow({ segment, expandAccordion, cancelledInvoicesExist }: InboxNavigationState): boolean {
    if (segment) this.activeSegment.set(segment);
    // A state without this field switches the cancelled invoices off again, so an earlier request
    // does not linger.
    this.invoices.displayCancelledInvoices.set(cancelledInvoicesExist === true);
    // The comparison with undefined matters if the value is 0, which a plain truth test would take
    // for no request.
    return expandAccordion !== undefined && this.invoices.request(expandAccordion);
  }

  /** Whether the file has arrived. */
  private async openFile(record: Downloadable, name: string, mimeType: string | undefined, element_id: TrackingId) {
    // Reported before the download starts and not awaited, so failed attempts are counted too and
    // tracking does not delay the file.
    void this.trackingService.trackEvent(TrackingEvent.DOWNLOAD, {
      category: TrackingCategory.CONVERSION,
      journey_id: TrackingId.ZLC_MAILBOX,
      tool_id: TrackingId.ZLC_MAILBOX,
      element_id,
      step_id: TrackingId.MY_MESSAGES,
    });
    try {
      const errorContext = `inbox/${backendSegment(this.type)}`;
      await this.fileService.downloadFile(record, name, this.type, mimeType, errorContext, undefined, true);
      // A failure can show in two ways, as a status of FAILED or as a thrown error. Both end as
      // false here, so callers need no error handling of their own.
      return this.downloadStatus().status !== 'FAILED';
    } catch (error) {
      this.log.error('An error occured while downloading file', error);
      return false;
    }
  }

  /**
   * Serves both the entry of the page and a tap on a segment, and `condition` tells the two apart
   * in the reports.
   */
  private trackView(condition: TrackingId): void {
    const invoices = this.activeSegment() === InboxSegment.INVOICES;
    void this.trackingService.trackEvent(TrackingEvent.VIEW, {
      ...segmentView,
      condition,
      link_text: invoices ? TrackingId.POSTBOX_INVOICES : TrackingId.POSTBOX_NOTIFICATIONS,
    });
  }
}
