/*
 * Shows the saved values and, where an invoice is due at once, requests it when the sheet opens
 * and follows its status. The invoice status is derived from the inputs, a feature switch and the
 * stream of the invoice service. Leaving runs in a fixed order: the sheet closes, the account that
 * was read is selected if the target needs it, its data is reloaded, and only then does the app
 * navigate.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, type OnInit } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { ContractAccountService } from '../../../services/contract/contract-account.service';
import { InvoiceService } from '../../../services/contract-data/invoice.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { ForecastService } from '../../../services/forecast/forecast.service';
import { germanNumber } from '../../../services/general/numbers';
import { getLink, type ResourceLink } from '../../../services/general/resource-links';
import { offlineReading } from '../../../services/general/shared-reports';
import { TrackingEvent, TrackingId, TrackingPageNameByRoute } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { withoutParameters } from '../../../services/general/url-parts';
import { recordsOf } from '../../../services/general/usable-data';
import { endsBillingPeriod, type MeterRegister } from '../../../services/meter/meter';
import { inboxAddress, InboxSegment } from '../../../services/postbox/inbox-navigation';
import { PrepaymentsService } from '../../../services/prepayments/prepayments.service';
import { ReviewService } from '../../../services/review/review.service';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { SuccessHeadlineComponent } from '../../../shell/sheet/success-headline.component';
import { savedValues } from './saved-values';

/** Confirms a reading that the backend has saved, and asks for the invoice where one is due at once. */
@Component({
  selector: 'app-meter',
  imports: [SheetComponent, SuccessHeadlineComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'meter-saved.modal.html',
  styleUrl: '../../../shell/sheet/sheet.css',
})
export class MeterSavedModal implements OnInit {
  private readonly accountService = inject(ContractAccountService);
  private readonly invoiceService = inject(InvoiceService);
  private readonly prepaymentsService = inject(PrepaymentsService);
  private readonly forecastService = inject(ForecastService);
  private readonly reviewService = inject(ReviewService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly trackingService = inject(TrackingService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly close = sheetCloser();

  readonly meterRegisters = input<MeterRegister[]>();
  readonly readingUnit = input<string>();
  readonly lastReadingReason = input<string>();
  /** 1 asks for an invoice at once. */
  readonly triggerInvoice = input<number>();
  /** The account that was read. */
  readonly contractId = input('');
  /**
   * Used for the invoice, the prepayments and the forecast alike. With the empty default, an
   * invoice that is due shows as failed.
   */
  readonly links = input<ResourceLink[]>([]);
  readonly isBillingplanCheck = input<boolean>();
  /** The reading was noted without a connection. */
  readonly isOfflineMeter = input<boolean>();
  readonly contractType = input<'NX' | 'LEGACY'>();

  /**
   * requireSync throws if the stream has no value at the moment of subscribing, which is why the
   * status can be read without a check for undefined. The field must stay below invoiceService,
   * since initializers run from top to bottom.
   */
  private readonly createdInvoice = toSignal(this.invoiceService.createInvoiceNxObs, { requireSync: true });
  protected readonly germanNumber = germanNumber;
  protected readonly values = computed(() => savedValues(recordsOf(this.meterRegisters())));
  protected readonly invoiceFollows = computed(() => endsBillingPeriod(this.lastReadingReason()));
  /** Without the link nothing can be asked for, and the service's stream still tells of an earlier reading. */
  protected readonly invoiceStatus = computed(() => {
    // Undefined means that no invoice is asked for at once. The switch must be exactly true; an
    // unset one counts as off.
    if (this.triggerInvoice() !== 1 || this.featureProvider.features.showSofortAbrechnung !== true) return undefined;
    return getLink(this.links(), 'produceInvoice') ? this.createdInvoice().status : 'FAILED';
  });

  /**
   * The inputs are not set yet in the constructor, so the request and the report wait for this
   * hook.
   */
  ngOnInit(): void {
    // Any status leads to the call, 'FAILED' included. The call is not awaited; its progress
    // arrives through createdInvoice.
    if (this.invoiceStatus()) void this.invoiceService.createInvoice(this.links());
    if (!this.isOfflineMeter()) return;
    // Parameters are cut off so that the path can be found in the table of page names. A path that
    // is not listed is reported as it is.
    const path = withoutParameters(this.router.url);
    void this.trackingService.trackEvent(TrackingEvent.VIEW, {
      ...offlineReading,
      step_id: TrackingId.METER_READ_ENTRY_CONFIRMATION_MODAL,
      condition: TrackingPageNameByRoute[path] ?? path,
    });
  }

  /**
   * Without a target the sheet just closes and the page below stays. The steps depend on their
   * order: reloading or navigating before the switch would work with whichever account happens to
   * be selected.
   */
  protected async closeModal(target?: 'dashboard' | 'prepayments' | 'inbox'): Promise<void> {
    await this.close();
    // Not awaited, so a request for a review does not hold up the navigation.
    void this.reviewService.requestReview();
    // The dashboard is left out: it opens with the account that is selected now.
    if (target === 'prepayments' || target === 'inbox') await this.showOwnAccount();
    if (target === 'prepayments') this.reloadPrepayments();
    // The inbox needs its own address and the segment to open, here the invoices. The other
    // targets are tabs, so 'prepayments' leads to /tabs/prepayments.
    if (target === 'inbox')
      await this.nav.navigateRoot(inboxAddress('NX'), { state: { segment: InboxSegment.INVOICES } });
    else if (target) await this.nav.navigateRoot(`/tabs/${target}`);
  }

  /** The customer may have gone on to another account before the reading was saved. */
  private async showOwnAccount(): Promise<void> {
    // Nothing to switch when the account that was read is still the selected one.
    if (this.contractId() === this.accountService.getSelectedContract().id) return;
    // Every type but 'NX' counts as the older backend, a missing one too. The input writes
    // 'LEGACY' where the account service expects 'Legacy'.
    await this.accountService.switchAccount(this.contractId(), this.contractType() === 'NX' ? 'NX' : 'Legacy');
  }

  /** The new reading changes what is recommended. */
  private reloadPrepayments(): void {
    // Makes the same split as showOwnAccount: without a contract type the older backend is asked.
    // Prepayments and forecast are reloaded together, so that both rest on the new reading.
    if (this.contractType() === 'NX') {
      this.prepaymentsService.getNx(true, this.links());
      this.forecastService.getRecommendationNx(true, this.links());
    } else {
      this.prepaymentsService.getLegacy(true, this.links());
      this.forecastService.getLegacyForecast(true, this.links());
    }
  }
}
