import { differenceInCalendarDays } from 'date-fns';
import type { LoadState } from '../../../services/general/cached-load';
import { toDate, today, willBeTerminatedInTwoMonths } from '../../../services/general/dates';
import type { MeterHistoryEntry } from '../../../services/meter/meter';
import { type BillingPlan, contractInfoOf, getDeductions } from '../../../services/prepayments/billing-plan';
import { type WholeLimits, within } from '../amount/amount-rules';
import type { Recommendation } from '../amount/recommendation.component';

/** A recommendation is only as good as the reading that it comes from. */
export const isFreshReading = (latest: MeterHistoryEntry | undefined): boolean =>
  latest?.isPlausible === true && differenceInCalendarDays(toDate(today()), toDate(latest.readingDate)) <= 7;

/** Nothing is recommended that could not be entered. */
export function recommendedPrepayment(value: number | undefined, limits: WholeLimits | undefined): number | undefined {
  if (!value) return undefined;
  return limits?.maxValue ? within(value, limits) : value;
}

export function recommendationFor(
  plan: BillingPlan | undefined,
  amount: number | undefined,
): Recommendation | undefined {
  const info = contractInfoOf(plan);
  if (!info || !amount || info.deductionAmount === amount) return undefined;
  const advice = info.deductionAmount < amount ? 'SUGGESTION_INCREASE' : 'SUGGESTION_REDUCE';
  return { advice, amount, currency: info.currency };
}

interface Situation {
  deliveryStatus?: string;
  supplyEnd?: string;
  plans: LoadState<BillingPlan[]>;
}

export interface PlanStanding {
  changeable: boolean;
  /** Whether the amount is told although it can't be changed. */
  tellsAmount: boolean;
  /** The text keys of why it can't. */
  notes: string[];
}

const coming = ['SWITCH_TO_NUVRA', 'BEFORE_DELIVERY'];
const over = ['NO_DELIVERY', 'NOT_IN_DELIVERY', 'CANCELLED'];

export function standingOf({ deliveryStatus = '', supplyEnd, plans: { status, data } }: Situation): PlanStanding {
  const inDelivery = deliveryStatus === 'IN_DELIVERY';
  const [plan] = data;
  const hasDeductions = getDeductions(data).length > 0;
  const endsSoon = Boolean(supplyEnd && !willBeTerminatedInTwoMonths(supplyEnd));
  const ending = inDelivery && endsSoon && status === 'SUCCESS';
  const beginning = deliveryStatus === 'BEFORE_DELIVERY' && Boolean(plan?.nextAmount && plan.currency);
  const notes = {
    'TEXT.BEFORE_DELIVERY_EXPLANATION': coming.includes(deliveryStatus) && !plan?.nextAmount,
    'TEXT.BEFORE_DELIVERY': beginning,
    'TEXT.NOT_IN_DELIVERY': over.includes(deliveryStatus) && status !== 'FAILED',
    'TEXT.TERMINATION_LESS_TWO_MONTHS': ending,
    'CODE.ZLC_DEDUCTION_CHANGE_IMPOSSIBLE_TEXT':
      ![...coming, ...over].includes(deliveryStatus) && !hasDeductions && status === 'SUCCESS',
  };
  return {
    changeable: inDelivery && hasDeductions && !endsSoon,
    tellsAmount: beginning || (ending && plan !== undefined),
    notes: Object.entries(notes).flatMap(([key, applies]) => (applies ? [`MY_PREPAYMENTS.${key}`] : [])),
  };
}
