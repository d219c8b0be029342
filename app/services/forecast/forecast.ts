import { isBefore, startOfToday } from 'date-fns';
import { toDate } from '../general/dates';
import type { BillingPlan, BillingPlanPermissions } from '../prepayments/billing-plan';
import { withDecimalComma } from '../prepayments/money';

/** Older backend: what the year will cost, and the monthly amount that covers it. */
export interface BillingPlanForecast {
  billingplan?: {
    deduction?: { suggested: number; unit: string };
    expectedAnnualAmount?: { value: number };
  };
}

/** Newer platform. */
export interface BillingPlanRecommendation {
  recommendedValue: number;
}

/** How the billing year ends with a monthly amount. */
export interface ExpectedPrepaymentCredit {
  /** Above 0 a credit, below 0 a back-payment. */
  percentage: number;
  absolute: number;
  /** `absolute` as it is shown. */
  value: string;
}

export const formatExpectedPrepaymentCredit = withDecimalComma;

/** Nothing without a forecast of the year's costs, or if a figure that goes into it can't be read. */
export function getExpectedPrepaymentCredit(
  amount: number | string,
  permissions: BillingPlanPermissions | undefined,
  forecast: BillingPlanForecast | undefined,
  plan: BillingPlan | undefined,
): ExpectedPrepaymentCredit | undefined {
  const expected = forecast?.billingplan?.expectedAnnualAmount?.value;
  if (!expected || !permissions || !plan) return undefined;
  const changeDates = permissions.amountChangeDates ?? [];
  const start = changeDates[0] ? toDate(changeDates[0]) : startOfToday();
  const paid = (plan.deductions ?? [])
    .filter(({ dueDate }) => isBefore(toDate(dueDate), start))
    .reduce((sum, deduction) => sum + deduction.amount, 0);
  const credit = calculateExpectedPrepaymentCredit(Number(amount), changeDates.length, expected, paid);
  return Number.isFinite(credit.percentage) ? credit : undefined;
}

export function calculateExpectedPrepaymentCredit(
  amount: number,
  deductionsLeft: number,
  expected: number,
  paid: number,
): ExpectedPrepaymentCredit {
  // binary fractions don't add up: what is no credit must not look like a tiny one
  const credit = Number((paid + deductionsLeft * amount - expected).toFixed(6));
  const absolute = Math.abs(credit);
  return { percentage: credit / expected, absolute, value: formatExpectedPrepaymentCredit(absolute) };
}
