/*
 * Loads the plans, permissions, meters and contracts of an account together, works out from them
 * what can be shown and changed, and sends the change that the form submits. PrepaymentsScreen
 * holds the account and the plans; the signals here combine these with the other streams. The
 * forecast follows later through an effect, because it needs the links of a contract and the
 * permission first. A submission is turned into one of two requests, goes through Sending, and
 * ends with the success sheet and then a survey.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, effect, inject, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { ContractService } from '../../../services/contract/contract.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { ForecastService } from '../../../services/forecast/forecast.service';
import { toDate } from '../../../services/general/dates';
import { ResetService } from '../../../services/general/reset.service';
import { getLink } from '../../../services/general/resource-links';
import { injectTexts, knownKey } from '../../../services/general/texts';
import { MeterService } from '../../../services/meter/meter.service';
import { SheetService } from '../../../services/modal/sheet.service';
import type { AmountChangeRequest, BillingPlan, DueDayChangeRequest } from '../../../services/prepayments/billing-plan';
import { PermissionsService } from '../../../services/prepayments/permissions.service';
import { PrepaymentsService } from '../../../services/prepayments/prepayments.service';
import { SurveyService } from '../../../services/survey/survey.service';
import { BusyDirective } from '../../../shell/busy/busy.directive';
import { ContractHeaderComponent } from '../../../shell/contract-switch/contract-header.component';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { Sending } from '../../../shell/form/sending';
import { InformationBannerComponent } from '../../../shell/information-banner/information-banner.component';
import { LiveChatModule } from '../../../shell/live-chat/live-chat.module';
import { RefresherDirective } from '../../../shell/refresher/refresher.directive';
import { RecommendationComponent } from '../amount/recommendation.component';
import { DeductionListComponent } from '../deductions/deduction-list.component';
import { amountRefused, PrepaymentsScreen } from '../prepayments-screen';
import { AdjustFormComponent, type Adjustment } from './adjust-form.component';
import { IMPLAUSIBLE, recommendationFor, statusNotes, suggestedAmount, wasReadLately } from './legacy-prepayment-rules';

/** With an amount the payment date only says from when that applies; without one it moves the due day. */
const requestFor = (
  { newAmount, validFrom, paymentDate = '' }: Adjustment,
  crsId: string,
): AmountChangeRequest | DueDayChangeRequest =>
  newAmount
    ? { newAmount, validFrom, crsId }
    : { dayOfMonth: toDate(paymentDate).getDate(), crsId, validFrom: paymentDate };

/**
 * The general text for a refusal whose code is missing or has no text of its own.
 */
const changeRefused = 'MY_PREPAYMENTS.CODE.ZLC_DEDUCTION_CHANGE_IMPOSSIBLE_MESSAGE_GENERAL';

const source = '[src:app:pages:prepayments:legacy-prepayments.page]:';

/** The billing plan, with what the older backend lets the customer change of it. */
@Component({
  selector: 'app-legacy-prepayments',
  imports: [
    AdjustFormComponent,
    BusyDirective,
    ContractHeaderComponent,
    DeductionListComponent,
    ErrorCardComponent,
    InformationBannerComponent,
    IonContent,
    IonSkeletonText,
    LiveChatModule,
    RecommendationComponent,
    RefresherDirective,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'legacy-prepayments.page.html',
  styles: 'p ::ng-deep .mobilNumber { color: var(--nuvra-text-red); font-weight: bold; white-space: nowrap; }',
})
export class LegacyPrepaymentsPage {
  private readonly prepaymentsService = inject(PrepaymentsService);
  private readonly permissionsService = inject(PermissionsService);
  private readonly forecastService = inject(ForecastService);
  private readonly meterService = inject(MeterService);
  private readonly contractService = inject(ContractService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly resetService = inject(ResetService);
  private readonly sheetService = inject(SheetService);
  private readonly surveyService = inject(SurveyService);
  private readonly text = injectTexts();

  /**
   * The stream is read from the service right here, so this field has to stay below the injected
   * services. The forecast is missing from the callback because the effect in the constructor asks
   * for it.
   */
  protected readonly screen = new PrepaymentsScreen('Legacy', this.prepaymentsService.legacy, (force, links) => {
    this.prepaymentsService.getLegacy(force, links);
    this.permissionsService.getLegacy(force, links);
    this.meterService.getLegacy(force, links);
    this.contractService.getContracts(force, links, 'Legacy');
  });
  protected readonly account = this.screen.account;
  protected readonly legacyPermissions = toSignal(this.permissionsService.legacy, { requireSync: true });
  /** The text key of why nothing can be changed. An account without permissions has none to change. */
  protected readonly refusal = computed(() => {
    // No data although the link exists means that the permissions haven't arrived, so no reason is
    // given yet. Without the link none will come, and the general text is used.
    const { data } = this.legacyPermissions();
    if (!data && getLink(this.account.links(), 'billingplanPermissions_v2')) return undefined;
    return knownKey(this.text, `MY_PREPAYMENTS.CODE.${data?.infoCodeOfDisallowance}`, changeRefused);
  });
  private readonly legacyForecast = toSignal(this.forecastService.legacy, { requireSync: true });
  private readonly legacyMeters = toSignal(this.meterService.legacy, { requireSync: true });
  private readonly contracts = toSignal(this.contractService.legacy, { requireSync: true });
  protected readonly sending = new Sending(source);

  private readonly deliveryStatus = computed(() => this.account.record()?.deliveryStatus);
  protected readonly notes = computed(() => statusNotes(this.deliveryStatus(), this.screen.plans()));
  /**
   * All three conditions have to hold. An unknown delivery status becomes an empty string, which
   * is not in the list, so the form stays away until the status is known.
   */
  protected readonly adjustable = computed(
    () =>
      this.screen.deductions().length > 0 &&
      this.screen.showAdjustPrepayment() &&
      ['IN_DELIVERY', 'BEFORE_DELIVERY'].includes(this.deliveryStatus() ?? ''),
  );

  /**
   * Only the first meter is judged, both for plausibility and for the age of its reading.
   */
  private readonly meter = computed(() => this.legacyMeters().data.at(0));
  protected readonly implausible = computed(() => this.meter()?.state === IMPLAUSIBLE);
  private readonly mayForecast = computed(() => this.legacyPermissions().data?.allowForecast && !this.implausible());
  /**
   * Everything that uses the forecast reads it from here, so an implausible reading or a withdrawn
   * permission hides even a forecast that is already loaded.
   */
  protected readonly forecast = computed(() => (this.mayForecast() ? this.legacyForecast().data : undefined));
  /**
   * The feature has to be exactly true for the check, while the effect below stops only at exactly
   * false. With the flag still undefined the forecast can load, but no check is shown.
   */
  private readonly shouldShowAbschlagscheck = computed(
    () => this.featureProvider.features.showAbschlagsCheckLegacy === true && wasReadLately(this.meter()),
  );
  /** A forecast is about one contract, and says little of a plan that serves several. */
  protected readonly showCheck = computed(
    () =>
      this.shouldShowAbschlagscheck() &&
      this.contracts().data.length === 1 &&
      this.legacyPermissions().data?.allowForecast === true,
  );
  /**
   * This is not the opposite of showCheck. With the check switched on and a recent reading, two
   * contracts give the explanation, but with none loaded yet, or with one that allows no forecast,
   * both are false.
   */
  protected readonly showExplanation = computed(
    () => !this.shouldShowAbschlagscheck() || this.contracts().data.length > 1,
  );
  /**
   * Needs the plan and the permissions as well as the check. With a next amount of 80, a forecast
   * of 95 and a maximum of 90 the advice is to increase to 90.
   */
  protected readonly recommendation = computed(() => {
    const [plan, permissions] = [this.screen.plan(), this.legacyPermissions().data];
    if (!plan || !permissions || !this.showCheck() || this.meter()?.state === 'IS_SMART_METER') return undefined;
    return recommendationFor(plan.nextAmount, this.forecast(), permissions);
  });

  constructor() {
    // Passed as a signal, since the forecast isn't there yet when the page is built.
    this.screen.askForReviewBelow(computed(() => suggestedAmount(this.forecast())));
    // Once for each account, as soon as it is known to be allowed.
    effect(() => {
      // Contracts, permissions and meters arrive in any order. Reading their signals makes the
      // effect run again until all the conditions are met.
      const links = this.contracts().data.at(0)?.links;
      const switchedOff = this.featureProvider.features.showAbschlagsCheckLegacy === false;
      // Once a request has moved the status on from INIT, further runs ask for nothing. The call
      // is untracked so that signals read inside the service don't become triggers of this effect.
      if (links && !switchedOff && this.mayForecast() && this.legacyForecast().status === 'INIT')
        untracked(() => this.forecastService.getLegacyForecast(true, links));
    });
  }

  /**
   * The account watcher, the links and the request are all fixed before sending, so a switch of
   * account while the answer is on its way can't mix the data of two accounts.
   */
  protected submitNewAmount(plan: BillingPlan, adjustment: Adjustment): Promise<void> {
    const sameAccount = this.resetService.watchAccount();
    const links = this.account.links();
    const request = requestFor(adjustment, this.account.id());
    return this.sending.run<object>({
      // requestFor puts newAmount into the request only if an amount was entered, so its presence
      // tells the two kinds apart. An empty amount with the payment date 2030-05-15 goes the other
      // way, as a change to day 15.
      send: () =>
        'newAmount' in request
          ? this.prepaymentsService.updateLegacyAmount(request, plan.links ?? [])
          : this.prepaymentsService.updateDateLegacy(request, plan.links ?? []),
      // Gets the plan as it was before the change, along with the request.
      recheck: () => this.prepaymentsService.findLegacyChange(request, links, plan),
      saved: () => {
        // The plan on the screen is touched only if about() returns nothing; the success sheet
        // opens in either case and is given that value.
        if (!this.sending.about()) this.screen.showChangedPlan();
        // The plan passed in still carries the old amount, so old and new can be compared. Only a
        // cleared payment date gives false here; an untouched one is undefined and gives true.
        this.screen.trackChange(plan.nextAmount, adjustment.newAmount, adjustment.paymentDate !== '');
        return this.openSuccessModal(plan, adjustment);
      },
      // after a switch of account the new one is loading already
      failed: (_, lost) => sameAccount() && this.screen.showPlanAgain(lost),
      errorSheet: amountRefused,
    });
  }

  /**
   * The default for paymentDate applies only if the field was never touched. A cleared one stays
   * an empty string.
   */
  private async openSuccessModal(
    plan: BillingPlan,
    { newAmount, validFrom, paymentDate = validFrom, credit }: Adjustment,
  ): Promise<void> {
    // The date is the first day of the new amount, or the payment date if only the due day moves.
    // Without a credit the balance is undefined and positiveBalance false; a percentage of exactly
    // 0 counts as positive.
    const inputs = {
      amount: newAmount,
      currency: plan.currency,
      date: newAmount ? validFrom : paymentDate,
      balance: credit?.absolute,
      positiveBalance: credit !== undefined && credit.percentage >= 0,
    };
    // Imported only now, so the code of the sheet is loaded when a change has succeeded. The
    // promise is handed on without waiting for it.
    const sheet = import('./success-message.modal').then((m) => m.LegacySuccessMessageModal);
    const { closed } = await this.sheetService.open(sheet, {
      inputs,
      presenting: 'router',
      about: this.sending.about(),
    });
    // The survey waits until the sheet is closed, but this method doesn't: it ends once the sheet
    // is open.
    void closed.then(() => this.surveyService.showSurvey({ currentView: '/tabs/prepayments/legacy' }));
  }
}
