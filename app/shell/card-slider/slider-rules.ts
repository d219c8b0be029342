import type { LoadState } from '../../services/general/cached-load';
import type { BillingPlan } from '../../services/prepayments/billing-plan';
import { sortDeductions } from '../../services/prepayments/prepayments-format.service';
import type { CardType } from '../card/card.component';

export interface SliderState {
  status?: LoadState<unknown>['status'];
  length: number;
  type: string;
  deliveryStatus?: string;
}

/** The card that a slider adds to the page's own, if any. */
export function statusCard({ status, length, type, deliveryStatus }: SliderState): CardType | undefined {
  if (status === 'INIT' || status === 'PENDING') return 'placeholder';
  if (status === 'FAILED') return 'error';
  if (status !== 'SUCCESS' || length > 0) return undefined;
  if (type === 'INVOICE') return 'noinvoice';
  const ended = deliveryStatus === 'NOT_IN_DELIVERY' || deliveryStatus === 'NO_DELIVERY';
  return type === 'PAYMENT' && ended ? 'nodeliverypayment' : 'nodata';
}

/** Where the card of the first plan's next deduction stands; nothing if the plan names none of its own. */
export function nextDeductionCard(plans: BillingPlan[]): number | undefined {
  if (!plans[0]) return 0;
  const { nextDeduction } = plans[0];
  const place = sortDeductions(plans).findIndex((card) => card.planNumber === 0 && card.dueDate === nextDeduction);
  return place < 0 ? undefined : place;
}
