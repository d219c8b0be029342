/*
 * Pins down how a billing plan read back from the backend shows that a change was saved, and how
 * the deductions of several plans become one list. The first group feeds isChanged with plans made
 * by a small builder, with and without the plan from before. The second group checks order,
 * product names and empty input of getDeductions.
 */
import { describe, expect, test } from 'vitest';
import { type BillingPlan, type BillingPlanContractInfo, getDeductions, isChanged } from './billing-plan';

/**
 * Every deduction gets the amount 80 and keeps the place of its date in the arguments, so a case
 * differs only in what it overrides.
 */
const plan = (contractInfos: BillingPlan['contractInfos'], ...dueDates: string[]): BillingPlan => ({
  nextAmount: 80,
  currency: 'EUR',
  contractInfos,
  deductions: dueDates.map((dueDate) => ({ dueDate, amount: 80, status: 'OPEN' })),
});
/**
 * A single record, not a list: together with the list used for one plan below, it covers both
 * shapes that contractInfoOf reads.
 */
const product = (productName: string) => ({ productName }) as BillingPlanContractInfo;

describe('a change whose answer got lost was saved', () => {
  const due = plan([], '2024-06-30', '2024-05-31', '2024-04-15');
  // Without a plan from before, all coming deductions must fit. For day 31 from 1 June only 30
  // June is left, and the day is capped at 30, so it fits. From 1 April two of three fit, as 15
  // April does not, which gives false.
  test.each<[string, BillingPlan, Parameters<typeof isChanged>[1], boolean]>([
    ['the amount is there', due, { newAmount: '80', validFrom: '' }, true],
    ['the amount is another', due, { newAmount: 81, validFrom: '' }, false],
    ['the amount holds later', { ...due, nextAmount: 78 }, { newAmount: 80, validFrom: '2024-05-01' }, true],
    ['another amount holds later', { ...due, nextAmount: 78 }, { newAmount: 90, validFrom: '2024-05-01' }, false],
    ['the due day is there', { ...due, alternativeDayOfMonth: 5 }, { dayOfMonth: '05', validFrom: '' }, true],
    ['the due day is another', { ...due, alternativeDayOfMonth: 5 }, { dayOfMonth: '06', validFrom: '' }, false],
    ['the next deduction has moved', due, { dayOfMonth: 31, validFrom: '2024-05-31' }, true],
    ['it has moved to the end of a short month', due, { dayOfMonth: 31, validFrom: '2024-06-01' }, true],
    ['the next deduction has not moved', due, { dayOfMonth: 31, validFrom: '2024-04-01' }, false],
    ['there is no next deduction', due, { dayOfMonth: 31, validFrom: '2024-07-01' }, false],
  ])('if %s: %#', (_, found, request, saved) => {
    expect(isChanged(found, request)).toBe(saved);
  });

  test('not if the next deduction was as wanted anyway and the others still are not', () => {
    const back = { newAmount: 80, validFrom: '2024-04-01' };
    // Raises June and May to 90 and leaves April at 80. Against the wish for 80, one deduction
    // fits both before and after, so nothing is proven; with all three at 80 it is three against
    // one.
    const raised = due.deductions!.map((deduction, place) => (place < 2 ? { ...deduction, amount: 90 } : deduction));
    const dearer = { ...due, nextAmount: 90, deductions: raised };
    expect(isChanged(dearer, back, dearer)).toBe(false);
    expect(isChanged({ ...due, nextAmount: 90 }, back, dearer)).toBe(true);

    // The same count for the day: 15 April fitted already, one before and one after. Once June and
    // May fall on the 15th as well, three exceed one.
    const move = { dayOfMonth: 15, validFrom: '2024-04-01' };
    expect(isChanged(due, move, due)).toBe(false);
    expect(isChanged(plan([], '2024-06-15', '2024-05-15', '2024-04-15'), move, due)).toBe(true);
  });
});

describe('the deductions of an account', () => {
  test('come from its first two plans, the latest first, and on one day the second plan first', () => {
    // The third plan must not show up in the result. Both others have a deduction on 1 May, which
    // checks that the sort keeps the second plan ahead.
    const plans = [
      plan(product('Strom'), '2024-03-01', '2024-05-01'),
      plan([product('Gas')], '2024-04-01', '2024-05-01'),
      plan(product('Wärme'), '2024-06-01'),
    ];
    expect(getDeductions(plans).map(({ dueDate, productName }) => `${dueDate} ${productName}`)).toEqual([
      '2024-05-01 Gas',
      '2024-05-01 Strom',
      '2024-04-01 Gas',
      '2024-03-01 Strom',
    ]);
  });

  test('are none without a plan, or with a plan that lists none', () => {
    expect(getDeductions([])).toEqual([]);
    expect(getDeductions([{ nextAmount: 0, currency: 'EUR' }])).toEqual([]);
  });
});
