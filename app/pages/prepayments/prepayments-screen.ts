import { computed, effect, inject, signal, type Signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { PrepaymentsProvider } from '../../services/config-providers/prepayments.provider';
import { type AccountType, backendSegment } from '../../services/contract/contract-account';
import type { LoadState } from '../../services/general/cached-load';
import { getLink, type ResourceLink } from '../../services/general/resource-links';
import {
  TrackingCategory,
  TrackingEvent,
  TrackingId,
  TrackingPageName,
} from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { type BillingPlan, getDeductions } from '../../services/prepayments/billing-plan';
import { fromCents, toCents } from '../../services/prepayments/money';
import { ReviewService } from '../../services/review/review.service';
import { navigationStates } from '../../shell/page/navigation-states';
import { pageAccount, type PageAccount } from '../../shell/page/page-account';
import type { Amount } from './amount/amount-rules';

export interface PrepaymentsNavigationState {
  /** The place of the deduction to open. */
  expandAccordion?: number;
}

/** What the customer has entered; what is absent was not touched. */
export interface Entries {
  newAmount?: string;
  validFrom?: string;
  /** Empty if it was cleared. */
  paymentDate?: string;
}

const planLinks: Record<AccountType, string> = { NX: 'billingplansV2', Legacy: 'billingplans_v2' };

export const amountRefused = { title: 'MY_PREPAYMENTS.ERROR.SUBMIT_FAILED' };

/** What the prepayment pages of both backends know and do alike. */
export class PrepaymentsScreen {
  private readonly prepaymentsProvider = inject(PrepaymentsProvider);
  private readonly trackingService = inject(TrackingService);
  readonly account: PageAccount;
  private readonly loads: Signal<LoadState<BillingPlan[]>>;
  /** An account without the link has no plans, and that is an answer. */
  readonly plans = computed<LoadState<BillingPlan[]>>(() =>
    getLink(this.account.links(), planLinks[this.type]) === undefined
      ? { status: 'SUCCESS', type: this.type, data: [] }
      : this.loads(),
  );
  /** The one that can be changed. */
  readonly plan = computed(() => this.plans().data.at(0));
  readonly deductions = computed(() => getDeductions(this.plans().data));
  readonly expandAccordion = signal(-1);
  /** The form is gone while a change is sent. Kept here, its entries are still there after a refusal. */
  readonly entries = signal<Entries>({});
  /** Remote configuration says for which kinds of energy the amount can be changed. */
  readonly showAdjustPrepayment = toSignal(this.prepaymentsProvider.showAdjustPrepaymentSubject, { requireSync: true });
  private loaded = false;
  /** The account that the entries are for. */
  private enteredFor = '';

  constructor(
    private readonly type: AccountType,
    plans: Observable<LoadState<BillingPlan[]>>,
    private readonly getData: (force: boolean, links: ResourceLink[]) => void,
  ) {
    this.loads = toSignal(plans, { requireSync: true });
    this.account = pageAccount({
      type,
      pageName: TrackingPageName.BILLINGPLAN,
      load: ({ id, links }) => {
        this.loaded = true;
        if (id !== this.enteredFor) this.entries.set({});
        this.enteredFor = id;
        getData(true, links);
      },
    });
    effect(() => this.checkAdjustPrepayment());
    navigationStates<PrepaymentsNavigationState>(`/tabs/prepayments/${backendSegment(type)}`).subscribe((state) => {
      if (state?.expandAccordion === undefined) return;
      this.expandAccordion.set(state.expandAccordion);
      // The load draws the list anew, with that deduction open. A new page is about to load anyway.
      if (this.loaded) this.account.reload();
    });
  }

  /** Learning that less would do is a good moment to ask for a rating. */
  askForReviewBelow(recommended: Signal<number | undefined>): void {
    const reviewService = inject(ReviewService);
    const paysTooMuch = computed(() => (recommended() ?? Infinity) < Math.floor(this.plan()?.nextAmount ?? 0));
    effect(() => paysTooMuch() && untracked(() => void reviewService.requestReview()));
  }

  trackChange(before: number, after: Amount, scheduleChange: boolean): void {
    const difference = fromCents(toCents(before) - toCents(Number(after)));
    void this.trackingService.trackEvent(TrackingEvent.SUBMIT, {
      category: TrackingCategory.CONVERSION,
      journey_id: TrackingId.BILLING_PLAN_CHANGE,
      tool_id: TrackingId.BILLING_PLAN_CHANGE,
      element_id: TrackingId.BILLING_PLAN_CHANGE,
      step_id: TrackingId.BILLING_PLAN_CHANGE,
      amount_change: difference ? 'yes' : 'no',
      schedule_change: scheduleChange ? 'yes' : 'no',
      difference,
    });
  }

  /** After a change of the amount: what was entered has arrived. */
  showChangedPlan(): void {
    this.entries.set({});
    this.account.reload();
  }

  /** Brings the plan back after a failed change: as it was, or as it is when the answer got lost. */
  showPlanAgain(lost: boolean): void {
    this.getData(lost, this.account.links());
  }

  /** A page that waits in its tab while the other backend's account is selected has no say. */
  private checkAdjustPrepayment(): void {
    if (this.loads().status === 'INIT') return;
    const energyTypes = this.account.record()?.energytypes ?? [];
    this.prepaymentsProvider.checkIfAdjustPrepaymentShouldBeShown(energyTypes, this.type);
  }
}
