/*
 * Checks the forecast of how a billing year ends, with the sums done by hand, and the text that is
 * shown for an amount.
 */
import { addDays } from 'date-fns';
import { describe, expect, test } from 'vitest';
import { formatDate } from '../general/dates';
import type { BillingPlanPermissions } from '../prepayments/billing-plan';
import { formatExpectedPrepaymentCredit, getExpectedPrepaymentCredit } from './forecast';

/**
 * The first of `amountChangeDates` ends the period that counts as paid, and their number is how
 * often `amount` is still due.
 */
function credit(amount: number | string, expected: number, paid: [string, number][], amountChangeDates: string[]) {
  const deductions = paid.map(([dueDate, sum]) => ({ dueDate, amount: sum, status: 'OPEN' }));
  return getExpectedPrepaymentCredit(
    amount,
    { amountChangeDates } as BillingPlanPermissions,
    { billingplan: { expectedAnnualAmount: { value: expected } } },
    { nextAmount: 100, currency: 'EUR', deductions },
  );
}
/**
 * One deduction for the first of each month, from January 2024 on.
 */
const months = (count: number, amount: number) =>
  Array.from({ length: count }, (_, month): [string, number] => [formatDate(new Date(2024, month)), amount]);

describe('the expected credit', () => {
  test('is not told when the amount of a past deduction is no number', () => {
    expect(credit(100, 1200, months(1, NaN), ['2024-09-01'])).toBeUndefined();
  });

  // January to August are paid, 800 in all, and two deductions are left. With 100 that makes 800 +
  // 200 - 1200 = -200, with 250 it is 100, and with 200 nothing.
  test.each([
    [100, '200,00', -1],
    ['250', '100,00', 1],
    [200, '0,00', 0],
  ])('with %s a month is %s', (amount, value, sign) => {
    const result = credit(amount, 1200, months(10, 100), ['2024-09-01', '2024-10-01']);
    expect([result?.value, Math.sign(result!.percentage)]).toEqual([value, sign]);
  });

  test('is exactly none where cents add up to the costs', () => {
    expect(credit(0, 851, months(10, 85.1), ['2024-12-01'])).toEqual({ percentage: 0, absolute: 0, value: '0,00' });
  });

  // The sum is 100.002 and leaves 0.002. Rounding each deduction to 33.33 first would show 0,01.
  test('is rounded once, at the end', () => {
    expect(credit(0, 100, months(3, 33.334), ['2024-12-01'])?.value).toBe('0,00');
  });

  // Only yesterday's 100 is before the start of today, and without change dates the 999 is
  // multiplied by 0: 100 - 300 = -200.
  test('counts what was due before today when no change is possible', () => {
    const paid: [string, number][] = [-1, 0].map((days) => [formatDate(addDays(new Date(), days)), 100]);
    expect(credit(999, 300, paid, [])?.absolute).toBe(200);
  });

  test('is unknown without the costs of the year', () => {
    expect(credit(100, 0, [], [])).toBeUndefined();
  });

  // 1.005 is stored as slightly less in binary, so plain rounding to two places would give 1,00.
  test.each([
    [12.5, '12,50'],
    [0.125, '0,13'],
    [1.005, '1,01'],
    [1234.5, '1234,50'],
  ])('%d reads %s', (amount, text) => {
    expect(formatExpectedPrepaymentCredit(amount)).toBe(text);
  });
});
