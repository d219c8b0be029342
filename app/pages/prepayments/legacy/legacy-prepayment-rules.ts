/*
 * Judges readings, dates, forecasts and delivery states for the legacy prepayment page and its
 * form. The results are flags, amounts, advice names and text keys, so wording stays with the
 * caller. Missing input gives false, undefined or an empty list instead of an error.
 */
import { differenceInCalendarDays } from 'date-fns';
import type { BillingPlanForecast } from '../../../services/forecast/forecast';
import type { LoadState } from '../../../services/general/cached-load';
import { dayOf, toDate, today } from '../../../services/general/dates';
import type { Meter } from '../../../services/meter/meter';
import {
  type BillingPlan,
  type BillingPlanPermissions,
  getDeductions,
} from '../../../services/prepayments/billing-plan';
import type { Recommendation } from '../amount/recommendation.component';

export const IMPLAUSIBLE = 'CONTROL_IMPLAUSIBLE';

/** A forecast is only as good as the reading that it comes from. */
export const wasReadLately = (meter: Meter | undefined): boolean =>
  !!meter?.lastReadingDate && differenceInCalendarDays(toDate(today()), toDate(meter.lastReadingDate)) <= 30;

/**
 * Days are compared as text. Where dayOf finds no day the empty string is used, which sorts before
 * today and gives false.
 */
export const isTodayOrLater = (date: string): boolean => (dayOf(date) ?? '') >= today();

/**
 * A suggestion of 0 becomes undefined here, whereas recommendationFor treats 0 as a real forecast.
 */
export const suggestedAmount = (forecast: BillingPlanForecast | undefined): number | undefined =>
  forecast?.billingplan?.deduction?.suggested || undefined;

/** The advice follows the forecast itself; the amount that it names is capped. */
export function recommendationFor(
  current: number,
  forecast: BillingPlanForecast | undefined,
  { amountMin, maxValue }: BillingPlanPermissions,
): Recommendation | undefined {
  const { suggested, unit: currency = '' } = forecast?.billingplan?.deduction ?? {};
  if (typeof suggested !== 'number' || suggested === current) return undefined;
  // A maximum that is missing or 0 means no cap.
  const amount = Math.min(suggested, maxValue || Infinity);
  // Rounded up, so that the whole amount named is never under the minimum: 40.20 becomes 41.
  const lowest = Math.ceil(amountMin);
  if (current < suggested) return { advice: 'SUGGESTION_INCREASE', amount, currency };
  // Compared with the rounded minimum, so 40.5 falls below it although it is more than 40.20.
  if (suggested < lowest) return { advice: 'BELOW_SUGGESTION', amount: lowest, currency };
  return { advice: 'SUGGESTION_REDUCE', amount, currency };
}

/** The text keys of why there is nothing to change. */
export function statusNotes(deliveryStatus: string | undefined, { status, data }: LoadState<BillingPlan[]>): string[] {
  // Also true while plans are loading or after a failure, hence the check for SUCCESS at the end.
  const none = getDeductions(data).length === 0;
  if (deliveryStatus === 'SWITCH_TO_NUVRA' || (deliveryStatus === 'BEFORE_DELIVERY' && none))
    return ['MY_PREPAYMENTS.TEXT.BEFORE_DELIVERY', 'MY_PREPAYMENTS.TEXT.BEFORE_DELIVERY_EXPLANATION'];
  if (deliveryStatus === 'NO_DELIVERY' || deliveryStatus === 'NOT_IN_DELIVERY')
    return ['MY_PREPAYMENTS.TEXT.NOT_IN_DELIVERY'];
  return none && status === 'SUCCESS' ? ['MY_PREPAYMENTS.CODE.ZLC_DEDUCTION_CHANGE_IMPOSSIBLE_TEXT'] : [];
}
