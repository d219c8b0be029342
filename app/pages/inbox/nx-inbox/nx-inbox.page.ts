/*
 * Shows the postbox and the invoices of an NX account and opens a single case in a sheet.
 * pageAccount gets fetchInbox as its load callback, which asks both services for their data, while
 * InboxScreen is built on the same account and holds the invoice list the page filters. Closing a
 * case leads to another postbox request, provided the account is still the same.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { InvoiceService } from '../../../services/contract-data/invoice.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { ResetService } from '../../../services/general/reset.service';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { SheetService } from '../../../services/modal/sheet.service';
import type { PostboxDocument } from '../../../services/postbox/postbox';
import { PostboxService } from '../../../services/postbox/postbox.service';
import { BusyDirective } from '../../../shell/busy/busy.directive';
import { ContractHeaderComponent } from '../../../shell/contract-switch/contract-header.component';
import { TickedDirective } from '../../../shell/form/typed.directive';
import { InformationBannerComponent } from '../../../shell/information-banner/information-banner.component';
import { LiveChatModule } from '../../../shell/live-chat/live-chat.module';
import { OkoComponent } from '../../../shell/oko/oko.component';
import { pageAccount, type ShownAccount } from '../../../shell/page/page-account';
import { RefresherDirective } from '../../../shell/refresher/refresher.directive';
import { InboxScreen } from '../inbox-screen';
import { InvoicePanesComponent } from '../invoices/invoice-panes.component';
import { MessagesComponent } from '../messages/messages.component';
import { UnreadLineComponent } from '../messages/unread-line.component';
import { SegmentsComponent } from '../segments.component';

/** Documents, cases and invoices of an account on the newer platform. */
@Component({
  selector: 'app-nx-inbox',
  imports: [
    BusyDirective,
    ContractHeaderComponent,
    InformationBannerComponent,
    InvoicePanesComponent,
    IonContent,
    LiveChatModule,
    MessagesComponent,
    OkoComponent,
    RefresherDirective,
    SegmentsComponent,
    TickedDirective,
    TranslatePipe,
    UnreadLineComponent,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'nx-inbox.page.html',
  styleUrls: ['../inbox.css', '../invoices/below-invoice.css'],
})
export class NxInboxPage {
  private readonly postboxService = inject(PostboxService);
  private readonly invoiceService = inject(InvoiceService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly sheetService = inject(SheetService);
  private readonly resetService = inject(ResetService);
  protected readonly nav = inject(NavController);
  /**
   * Has to stand before inbox, whose initializer already takes the account: fields are initialized
   * in the order in which they are written.
   */
  protected readonly account = pageAccount({
    type: 'NX',
    pageName: TrackingPageName.POSTBOX,
    load: (account) => this.fetchInbox(account),
  });
  protected readonly inbox = new InboxScreen('NX', this.account);
  protected readonly invoiceLinks = [
    { text: 'INBOX.TEXT.INVOICE_EDIT', target: '/tabs/inbox/nx/invoice-edit' },
    { text: 'INBOX.ADJUST_AMOUNT.TITLE', target: '/tabs/prepayments/nx' },
    { text: 'INBOX.ADJUST_PAYMENT.TITLE', target: '/tabs/menu/bank-details' },
  ];

  /** The first cancelled invoice opens, so that the customer sees what was added. */
  protected filterInvoices(withCancelled: boolean): void {
    // The flag is set before the list is read, so that the index fits the list as it is after
    // filtering. If the third invoice is the first cancelled one, expand gets 2; if none is
    // cancelled, findIndex gives -1 and expand gets that.
    const { invoices } = this.inbox;
    invoices.displayCancelledInvoices.set(withCancelled);
    invoices.expand(invoices.list().findIndex(({ cancelled }) => cancelled));
  }

  /** Reading or answering a case changes its row. */
  protected async openContact(selectedCase: PostboxDocument): Promise<void> {
    // Has to be taken before the sheet opens, because the account may change while it is on the
    // screen. The returned function is asked only after the closing.
    const sameAccount = this.resetService.watchAccount();
    // The modal's code is imported when a case is opened, not with the page. Without the
    // showCaseChatter feature the sheet gets the class for a half modal, with it no extra class.
    const { closed } = await this.sheetService.open(
      import('./cases/cases.modal').then((m) => m.CasesModal),
      {
        inputs: { selectedCase },
        presenting: 'router',
        cssClass: this.featureProvider.features.showCaseChatter ? undefined : 'nuvra-half-modal',
      },
    );
    // Opening and closing are awaited separately: open settles first, and the refresh must wait
    // until the customer has finished with the case.
    await closed;
    // Links and id are read at this moment, not before the sheet was opened. The invoices are not
    // requested again.
    if (sameAccount()) this.postboxService.getNx(true, this.account.links(), this.account.id());
  }

  /**
   * Works with the account it is handed, not with this.account, so that both requests concern the
   * one the load was started for. Neither call is awaited, so the invoices do not wait for the
   * postbox.
   */
  private fetchInbox({ id, links }: ShownAccount): void {
    this.postboxService.getNx(true, links, id);
    this.invoiceService.getNx(true, links);
  }
}
