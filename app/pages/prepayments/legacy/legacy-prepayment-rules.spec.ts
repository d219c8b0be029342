/*
 * Checks the date, recommendation and note rules for legacy prepayments, mostly at their
 * boundaries. Dates are counted from the day of the run, so the expectations don't age.
 */
import { addDays } from 'date-fns';
import { expect, test } from 'vitest';
import type { LoadState } from '../../../services/general/cached-load';
import { formatDate } from '../../../services/general/dates';
import type { Meter } from '../../../services/meter/meter';
import type { BillingPlan, BillingPlanPermissions } from '../../../services/prepayments/billing-plan';
import { isTodayOrLater, recommendationFor, statusNotes, wasReadLately } from './legacy-prepayment-rules';

/**
 * A negative offset lies in the past: day(-1) is yesterday.
 */
const day = (offset: number) => formatDate(addDays(new Date(), offset));

// Day 30 is the last that counts, and a meter without any reading date doesn't count.
test('a reading counts for thirty days', () => {
  const meters = [day(-30), day(-31), undefined].map((lastReadingDate) => ({ lastReadingDate }) as Meter);
  expect(meters.map(wasReadLately)).toEqual([true, false, false]);
});

test('a payment date may be today, but not past or empty', () => {
  expect([day(0), day(-1), ''].map(isTodayOrLater)).toEqual([true, false, false]);
});

// The minimum of 40.20 is rounded up to 41, so 41 can still be suggested but 40.5 can't. 95 is
// capped at 90, and a forecast equal to the current 80 gives no advice.
test.each([
  [95, 'SUGGESTION_INCREASE 90'],
  [60, 'SUGGESTION_REDUCE 60'],
  [41, 'SUGGESTION_REDUCE 41'],
  [40.5, 'BELOW_SUGGESTION 41'],
  [0, 'BELOW_SUGGESTION 41'],
  [80, undefined],
])('to somebody who pays 80, between 40.20 and 90, a forecast of %d says %s', (suggested, expected) => {
  const permissions = { amountMin: 40.2, maxValue: 90 } as BillingPlanPermissions;
  const found = recommendationFor(80, { billingplan: { deduction: { suggested, unit: 'EUR' } } }, permissions);
  expect(found && `${found.advice} ${found.amount}`).toBe(expected);
});

const plan = { deductions: [{ dueDate: day(9) }] } as BillingPlan;

// An empty list means different things by status: only after SUCCESS does it prove that there is
// nothing to change.
test.each<[string, LoadState<unknown>['status'], BillingPlan[], string]>([
  ['IN_DELIVERY', 'SUCCESS', [plan], ''],
  ['IN_DELIVERY', 'SUCCESS', [], 'ZLC_DEDUCTION_CHANGE_IMPOSSIBLE_TEXT'],
  ['IN_DELIVERY', 'PENDING', [], ''],
  ['IN_DELIVERY', 'FAILED', [], ''],
  ['BEFORE_DELIVERY', 'SUCCESS', [plan], ''],
  ['BEFORE_DELIVERY', 'SUCCESS', [], 'BEFORE_DELIVERY BEFORE_DELIVERY_EXPLANATION'],
  ['SWITCH_TO_NUVRA', 'SUCCESS', [plan], 'BEFORE_DELIVERY BEFORE_DELIVERY_EXPLANATION'],
  ['NO_DELIVERY', 'SUCCESS', [plan], 'NOT_IN_DELIVERY'],
  ['MOVING_TO_NUVRA', 'SUCCESS', [], 'ZLC_DEDUCTION_CHANGE_IMPOSSIBLE_TEXT'],
])('the notes for %s with plans %s (%#)', (deliveryStatus, status, data, expected) => {
  // Only the last part of each key is compared, joined by spaces, so an empty text stands for no
  // notes.
  const notes = statusNotes(deliveryStatus, { status, type: 'Legacy', data });
  expect(notes.map((key) => key.split('.').at(-1)).join(' ')).toBe(expected);
});
