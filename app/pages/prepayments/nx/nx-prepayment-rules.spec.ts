import { addDays } from 'date-fns';
import { expect, test } from 'vitest';
import type { LoadState } from '../../../services/general/cached-load';
import { formatDate } from '../../../services/general/dates';
import type { MeterHistoryEntry } from '../../../services/meter/meter';
import type { BillingPlan } from '../../../services/prepayments/billing-plan';
import { isFreshReading, recommendationFor, recommendedPrepayment, standingOf } from './nx-prepayment-rules';

const day = (offset: number) => formatDate(addDays(new Date(), offset));
const plan = {
  nextAmount: 200,
  currency: 'EUR',
  deductions: [{ dueDate: day(9), amount: 200, status: 'OPEN' }],
  contractInfos: { deductionAmount: 200, currency: 'EUR' },
} as BillingPlan;

test.each([
  [-7, true, true],
  [-8, true, false],
  [0, false, false],
])('a reading of day %d, plausible: %s, is fresh: %s', (offset, isPlausible, fresh) => {
  expect(isFreshReading({ readingDate: `${day(offset)}T00:00:00`, isPlausible } as MeterHistoryEntry)).toBe(fresh);
});

test.each([
  [300, 'SUGGESTION_INCREASE 250'],
  [10, 'SUGGESTION_REDUCE 13'],
  [200, undefined],
  [0, undefined],
])('to somebody who pays 200, between 13 and 250, %d is recommended as %s', (value, expected) => {
  const found = recommendationFor(plan, recommendedPrepayment(value, { minValue: 13, maxValue: 250 }));
  expect(found && `${found.advice} ${found.amount}`).toBe(expected);
});

test.each<[string, number | undefined, LoadState<unknown>['status'], BillingPlan[], string]>([
  ['IN_DELIVERY', undefined, 'SUCCESS', [plan], 'changeable'],
  ['IN_DELIVERY', 90, 'SUCCESS', [plan], 'changeable'],
  ['IN_DELIVERY', 42, 'SUCCESS', [plan], 'amount TERMINATION_LESS_TWO_MONTHS'],
  ['IN_DELIVERY', 42, 'FAILED', [], ''],
  ['IN_DELIVERY', undefined, 'PENDING', [], ''],
  ['IN_DELIVERY', undefined, 'SUCCESS', [], 'ZLC_DEDUCTION_CHANGE_IMPOSSIBLE_TEXT'],
  ['BEFORE_DELIVERY', undefined, 'SUCCESS', [plan], 'amount BEFORE_DELIVERY'],
  ['SWITCH_TO_NUVRA', undefined, 'SUCCESS', [], 'BEFORE_DELIVERY_EXPLANATION'],
  ['CANCELLED', undefined, 'SUCCESS', [plan], 'NOT_IN_DELIVERY'],
  ['CANCELLED', undefined, 'FAILED', [], ''],
  ['MOVING_TO_NUVRA', undefined, 'SUCCESS', [], 'ZLC_DEDUCTION_CHANGE_IMPOSSIBLE_TEXT'],
])('%s, ending in %s days, plans %s (%#)', (deliveryStatus, end, status, data, expected) => {
  const supplyEnd = end === undefined ? undefined : day(end);
  const { changeable, tellsAmount, notes } = standingOf({
    deliveryStatus,
    supplyEnd,
    plans: { status, type: 'NX', data },
  });
  const shown = [changeable && 'changeable', tellsAmount && 'amount', ...notes.map((key) => key.split('.').at(-1))];
  expect(shown.filter(Boolean).join(' ')).toBe(expected);
});
