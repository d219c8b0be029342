import { Injectable } from '@angular/core';
import { germanDay, laterFirst } from '../general/dates';
import { injectTexts } from '../general/texts';
import { recordsOf } from '../general/usable-data';
import type { BillingPlan, Deduction } from './billing-plan';
import { paymentStatus } from './payment-status';

/** A deduction as its card on the dashboard shows it. */
export interface DeductionViewModel {
  billingPlanId?: string;
  /** The whole line that names the day. */
  dueDate: string;
  amount: number;
  status: string;
  currency: string;
  subTitleColor: 'turquoise' | 'middlegrey' | 'red';
  /** The place of its plan among the account's. */
  planNumber: number;
  unparsedDate: string;
}

/** The deductions of all plans in the order of their cards: the latest first, on one day the later plan's. */
export const sortDeductions = (plans: BillingPlan[]): (Deduction & { planNumber: number })[] =>
  plans
    .flatMap(({ deductions }, planNumber) => recordsOf(deductions).map((deduction) => ({ ...deduction, planNumber })))
    .sort((one, other) => laterFirst(one.dueDate, other.dueDate) || other.planNumber - one.planNumber);

/** Makes the deduction cards of the dashboard. */
@Injectable({ providedIn: 'root' })
export class PrepaymentsFormatService {
  private readonly text = injectTexts();

  createPrepaymentsDashboardModelNX(plans: BillingPlan[]): DeductionViewModel[] {
    return sortDeductions(plans).map(({ billingPlanId, dueDate, amount, status, planNumber }) => ({
      billingPlanId,
      dueDate: germanDay(dueDate) && this.text('DASHBOARD.DEDUCTIONS.DUE_DATE', { date: germanDay(dueDate) }),
      amount,
      status: paymentStatus(status, this.text),
      currency: this.text(plans[planNumber]?.currency),
      subTitleColor: colorOf(status),
      planNumber,
      unparsedDate: dueDate,
    }));
  }

  createPrepaymentsDashboardModelLegacy(plans: BillingPlan[]): DeductionViewModel[] {
    return this.createPrepaymentsDashboardModelNX(plans);
  }
}

function colorOf(status: string): DeductionViewModel['subTitleColor'] {
  if (status === 'FULLY_PAID') return 'turquoise';
  return status === 'DUE' || status === 'OPEN' ? 'middlegrey' : 'red';
}
