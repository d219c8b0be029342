/*
 * Leads through the steps PLAN, RATE, START_DATE and PREVIEW, which are held in the signal
 * currentStep. The streams of the services are read as signals, and what the template shows is
 * computed from them and from two choices, the number of payments and the start date. terms()
 * hands both choices to the preview and to the submission. After construction the step changes
 * only through show(), because that also resets the choice or asks for the preview that belongs to
 * the step. The page stays bound to the account that was selected when it was built.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ContractAccountService } from '../../../services/contract/contract-account.service';
import { InstallmentPlanStep } from '../../../services/contract-data/installment-plan';
import { InstallmentPlanService } from '../../../services/contract-data/installment.service';
import { germanDay } from '../../../services/general/dates';
import { germanAmount, germanNumber } from '../../../services/general/numbers';
import type { ResourceLink } from '../../../services/general/resource-links';
import { injectTexts } from '../../../services/general/texts';
import { ModalService } from '../../../services/modal/modal.service';
import { SheetService } from '../../../services/modal/sheet.service';
import { inboxAddress } from '../../../services/postbox/inbox-navigation';
import { contractInfoOf } from '../../../services/prepayments/billing-plan';
import { PermissionsService } from '../../../services/prepayments/permissions.service';
import { PrepaymentsService } from '../../../services/prepayments/prepayments.service';
import { ArrivalDirective } from '../../../shell/arrival/arrival.directive';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { Sending } from '../../../shell/form/sending';
import { pageAccount } from '../../../shell/page/page-account';
import { pageEvent } from '../../../shell/page/page-event';
import { SharedComponentsModule } from '../../../shell/shared-components.module';
import { InstallmentAgreementComponent } from './installment-agreement.component';
import { InstallmentPlanActiveComponent } from './installment-plan-active.component';
import { InstallmentPlanCalculatorComponent } from './installment-plan-calculator.component';
import { InstallmentPlanStartDateComponent } from './installment-plan-start-date.component';
import { InstallmentPlanSummaryComponent } from './installment-plan-summary.component';
import { isOfferedStartDate, summaryTable } from './installment-rules';

const source = '[src:app:pages:prepayments:legacy-installment-plan.page]:';
const { PLAN, RATE, START_DATE, PREVIEW } = InstallmentPlanStep;

/** Works out how the open invoices could be paid by the month, takes the agreement, and shows the plan that runs. */
@Component({
  selector: 'app-legacy-installment-plan',
  imports: [
    ArrivalDirective,
    ErrorCardComponent,
    InstallmentAgreementComponent,
    InstallmentPlanActiveComponent,
    InstallmentPlanCalculatorComponent,
    InstallmentPlanStartDateComponent,
    InstallmentPlanSummaryComponent,
    IonContent,
    SharedComponentsModule,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'legacy-installment-plan.page.html',
  styleUrl: 'legacy-installment-plan.page.css',
})
export class LegacyInstallmentPlanPage {
  private readonly service = inject(InstallmentPlanService);
  private readonly prepaymentsService = inject(PrepaymentsService);
  private readonly permissionsService = inject(PermissionsService);
  private readonly modalService = inject(ModalService);
  private readonly sheetService = inject(SheetService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly text = injectTexts();
  private readonly content = viewChild.required(IonContent);
  private readonly selected = inject(ContractAccountService).selectedContractAccount;
  /** The account that the plan is about. */
  private readonly accountId = this.selected.value.id;
  /**
   * A template reaches only members of its class, so the enum and the formatting functions are
   * repeated here as fields.
   */
  protected readonly Step = InstallmentPlanStep;
  protected readonly inbox = inboxAddress('Legacy');
  protected readonly germanNumber = germanNumber;
  protected readonly germanDay = germanDay;

  /**
   * Navigation state can open the page at RATE; with any other value, or none, it starts at PLAN.
   * The router knows the current navigation only while it is running, so this has to be read
   * during construction.
   */
  protected readonly currentStep = signal<InstallmentPlanStep>(
    this.router.currentNavigation()?.extras.state?.['currentStep'] === RATE ? RATE : PLAN,
  );
  /**
   * With another account selected the callback does nothing, so a page that was built for one
   * account doesn't start loading for the next.
   */
  protected readonly account = pageAccount({ type: 'Legacy', load: () => this.sameAccount() && this.load(false) });
  /**
   * requireSync makes toSignal throw if a stream has no value at once. In return no signal here
   * has to allow for undefined before the first answer.
   */
  private readonly offerState = toSignal(this.service.legacyInstallmentPlanOfferObs, { requireSync: true });
  private readonly summary = toSignal(this.service.legacyInstallmentPlanSummaryObs, { requireSync: true });
  private readonly planState = toSignal(this.service.legacyInstallmentObs, { requireSync: true });
  private readonly prepayments = toSignal(this.prepaymentsService.legacy, { requireSync: true });
  private readonly sending = new Sending(source);

  protected readonly offer = computed(() => this.offerState().data);
  protected readonly plan = computed(() => this.planState().data);
  protected readonly options = computed(() => this.offer()?.installmentOptions ?? []);
  /**
   * The summary is left out on purpose of this list: while it is pending its table is empty, and
   * previewFailed stays false.
   */
  protected readonly busy = computed(
    () => this.sending.busy() || [this.offerState().status, this.planState().status].includes('PENDING'),
  );
  protected readonly currency = computed(() => this.text(this.offer()?.currency));
  /**
   * At PLAN the amount comes from the running plan, at the other steps from the offer. Without an
   * amount or a currency the result is falsy instead of a formatted text.
   */
  protected readonly openAmount = computed(() => {
    const { openAmount, currency } = (this.currentStep() === PLAN ? this.plan() : this.offer()) ?? {};
    return openAmount && currency && germanAmount(openAmount, this.text(currency));
  });
  protected readonly prepayment = computed(() => contractInfoOf(this.prepayments().data[0])?.deductionAmount);

  /** A number of payments; without one it is the first that is offered. */
  private readonly chosenPayments = signal<string | undefined>(undefined);
  /**
   * Payments are compared as text because the choice arrives as a string. With 3, 6 and 12 on
   * offer, no choice gives the option with 3, '6' gives the second, and '9' gives undefined, which
   * blocks canGoOn at RATE.
   */
  protected readonly selectedMonthlyRate = computed(() => {
    const chosen = this.chosenPayments();
    if (chosen === undefined) return this.options().at(0);
    return this.options().find(({ numberOfPayments }) => `${numberOfPayments}` === chosen);
  });
  /**
   * Stays empty until show() reaches START_DATE and fills in the earliest date of the offer.
   */
  protected readonly selectedStartDate = signal('');
  protected readonly selectedStartDateIsValid = computed(() =>
    isOfferedStartDate(this.selectedStartDate(), this.offer()),
  );
  protected readonly canGoOn = computed(() =>
    this.currentStep() === RATE ? this.selectedMonthlyRate() !== undefined : this.selectedStartDateIsValid(),
  );
  /** The preview is asked for whenever its step is reached, so the stream never holds one of other terms then. */
  protected readonly installmentSummaryTable = computed(() =>
    this.summary().data.length ? summaryTable(this.summary().data, this.text) : '',
  );
  /**
   * An answer without rows counts as a failure too, and so does a stream that was never asked. The
   * value therefore means something only at PREVIEW, after loadPreview() has run.
   */
  protected readonly previewFailed = computed(
    () => this.summary().status !== 'PENDING' && !this.installmentSummaryTable(),
  );
  protected readonly showSuccessBox = signal(false);

  constructor() {
    // It may have waited in its tab while another account was chosen.
    pageEvent('ionViewWillEnter').subscribe(() => this.sameAccount() || void this.nav.navigateRoot('/tabs/inbox'));
  }

  /**
   * The flag force reaches the offer and the plan only. Prepayments may come from the cache, since
   * just one amount is read from them, and the preview is requested afresh in any case. Plan and
   * preview are each loaded only at the step that shows them.
   */
  protected load(force: boolean): void {
    const links = this.account.links();
    this.prepaymentsService.getLegacy(false, links);
    this.service.getLegacyInstallmentPlanOffer(force, links);
    if (this.currentStep() === PLAN) this.service.getLegacyInstallmentPlan(force, links);
    if (this.currentStep() === PREVIEW) this.loadPreview();
  }

  /**
   * Compares the account selected now with the id that was kept at construction.
   */
  private sameAccount(): boolean {
    return this.selected.value.id === this.accountId;
  }

  protected selectMonthlyRate(payments: string): void {
    this.chosenPayments.set(payments);
  }

  /**
   * Goes from RATE to START_DATE and from there to PREVIEW. Without a valid choice for the present
   * step nothing happens.
   */
  protected goToNextStep(): void {
    if (this.canGoOn()) this.show(this.currentStep() === RATE ? START_DATE : PREVIEW);
  }

  /**
   * Runs PREVIEW, START_DATE, RATE and then out of the page. Since show() is used here as well,
   * going back from PREVIEW sets the start date to the earliest one again.
   */
  protected goToPreviousStep(): void {
    if (this.currentStep() === RATE) this.leave();
    else this.show(this.currentStep() === PREVIEW ? START_DATE : RATE);
  }

  /**
   * Resets only the choice of the step that it jumps to. A jump to START_DATE, for example, keeps
   * the number of payments.
   */
  protected resetInstallmentPlanCalculator(step: InstallmentPlanStep): void {
    this.show(step);
  }

  /** Each step begins with its first choice, at the top of the page. */
  private show(step: InstallmentPlanStep): void {
    // With undefined, selectedMonthlyRate follows the first option, even if the offer arrives only
    // later.
    if (step === RATE) this.chosenPayments.set(undefined);
    // This is a copy taken now: unlike the rate, the date doesn't follow an offer that is loaded
    // afterwards.
    if (step === START_DATE) this.selectedStartDate.set(this.offer()?.earliestStartDate ?? '');
    if (step === PREVIEW) this.loadPreview();
    this.currentStep.set(step);
    void this.content().scrollToTop();
  }

  /**
   * Forced each time, because a summary kept from an earlier request may belong to other terms.
   */
  protected loadPreview(): void {
    this.service.getLegacyInstallmentPlanSummary(true, this.account.links(), ...this.terms());
  }

  protected leave(): void {
    void this.nav.navigateBack(this.inbox);
  }

  protected submitInstallmentPlan(): Promise<void> {
    // Taken before sending, so that the later callbacks go on with the links of the account for
    // which the plan was submitted, even if another one is selected by then.
    const links = this.account.links();
    // Set by recheck and read by saved. The parameter of the same name in failed is a separate
    // value that Sending passes in.
    let lost = false;
    return this.sending.run({
      send: () => this.service.submitLegacyInstallmentPlan(links, this.account.id(), ...this.terms()),
      recheck: () => {
        lost = true; // after that wait she may be about to leave, where she would miss the thanks in the page
        return this.service.findAgreedPlan(links);
      },
      saved: async () => {
        // The agreed plan is reloaded whenever the account is still the same, even if the customer
        // has left the page, so that it is up to date on return. Being in sight also takes a
        // matching address.
        const inSight = this.sameAccount() && this.router.url.includes('installment-plan');
        if (this.sameAccount()) this.showAgreedPlan(links);
        // The modal is for the cases in which the success box could be missed: after a recheck,
        // out of sight, or under an open sheet. If none of them holds, the box in the page is
        // enough. The top sheet is looked up only when the first two are false.
        if (lost || !inSight || (await this.sheetService.getTop())) await this.thankElsewhere();
      },
      // Forced only if the answer was lost, since the plan may then have been agreed after all and
      // a cached state would not show it.
      failed: (_, lost) => this.sameAccount() && this.service.getLegacyInstallmentPlan(lost, links),
      errorSheet: { withContact: true },
    });
  }

  /**
   * Everything that was loaded before the agreement is out of date now, so each request is forced.
   * show(PLAN) itself loads nothing, which is why the plan has to be requested here.
   */
  private showAgreedPlan(links: ResourceLink[]): void {
    this.service.getLegacyInstallmentPlanOfferAvailability(true, links);
    this.service.getLegacyInstallmentPlan(true, links);
    // with a plan the prepayment can't be changed
    this.prepaymentsService.getLegacy(true, links);
    this.permissionsService.getLegacy(true, links);
    this.showSuccessBox.set(true);
    this.show(PLAN);
  }

  /** While the answer was on its way, the customer went on to another page or account, or is about to. */
  private thankElsewhere(): Promise<void> {
    // The two translated parts are joined with a space and closed with a full stop, while the
    // title is handed over as a key.
    const text = ['DESCRIPTION', 'LINK'].map((part) => this.text(`INSTALLMENT_PLAN.SUCCESS.${part}`)).join(' ');
    const about = this.sending.about();
    return this.modalService.showSuccessModal({ title: 'INSTALLMENT_PLAN.SUCCESS.TITLE', text: `${text}.`, about });
  }

  /**
   * The order has to match the last parameters of the summary and submit calls, into which the
   * tuple is spread. Without a selected rate the number would be NaN, so goToNextStep() doesn't
   * pass RATE without one.
   */
  private terms(): [numberOfPayments: number, startDate: string] {
    return [Number(this.selectedMonthlyRate()?.numberOfPayments), this.selectedStartDate()];
  }
}
