/*
 * Brings together the postbox, the invoices and the instalment teaser of a Legacy account.
 * `pageAccount` is given a callback that starts the four requests, and `InboxScreen` is built on
 * the same account. No result is handed back through the callback: the parts of the page read the
 * streams of the services instead, so loading and showing stay apart.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { InstallmentPlanService } from '../../../services/contract-data/installment.service';
import { InvoiceService } from '../../../services/contract-data/invoice.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { PostboxService } from '../../../services/postbox/postbox.service';
import { BusyDirective } from '../../../shell/busy/busy.directive';
import { ContractHeaderComponent } from '../../../shell/contract-switch/contract-header.component';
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
import { InstallmentTeaserComponent } from './installment-teaser.component';

/** Documents and invoices of an account on the older backend. */
@Component({
  selector: 'app-legacy-inbox',
  imports: [
    BusyDirective,
    ContractHeaderComponent,
    InformationBannerComponent,
    InstallmentTeaserComponent,
    InvoicePanesComponent,
    IonContent,
    LiveChatModule,
    MessagesComponent,
    OkoComponent,
    RefresherDirective,
    SegmentsComponent,
    TranslatePipe,
    UnreadLineComponent,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'legacy-inbox.page.html',
  styleUrl: '../inbox.css',
})
export class LegacyInboxPage {
  /**
   * The services stand above `account` because fields are set in order: the load callback then
   * finds them however early it is called.
   */
  private readonly postboxService = inject(PostboxService);
  private readonly invoiceService = inject(InvoiceService);
  private readonly installmentPlanService = inject(InstallmentPlanService);
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly account = pageAccount({
    type: 'Legacy',
    pageName: TrackingPageName.POSTBOX,
    // The arrow keeps `this`, which `fetchInbox` needs to reach the services.
    load: (account) => this.fetchInbox(account),
  });
  /**
   * Has to follow `account`, which it takes as an argument.
   */
  protected readonly inbox = new InboxScreen('Legacy', this.account);

  /**
   * Starts all four without waiting for any, so no order of arrival may be relied on. The links
   * come from the account passed in, not from the field, so they belong to the account this load
   * is for.
   */
  private fetchInbox({ links }: ShownAccount): void {
    this.postboxService.getLegacy(true, links);
    this.invoiceService.getLegacy(true, links);
    // The offer and the running plan are asked for separately; `InstallmentTeaserComponent` weighs
    // one against the other.
    this.installmentPlanService.getLegacyInstallmentPlanOfferAvailability(true, links);
    this.installmentPlanService.getLegacyInstallmentPlan(true, links);
  }
}
