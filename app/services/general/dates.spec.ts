/*
 * Checks the date helpers at their edges: local days, the times at which the salutation changes,
 * and the two-month limit.
 */
import { addDays, addMonths, subMinutes } from 'date-fns';
import { describe, expect, test } from 'vitest';
import { formatDate, formateDateToDisplay, setSalutation, willBeTerminatedInTwoMonths } from './dates';

describe('dates', () => {
  test('are local days', () => {
    expect(formatDate('2024-03-05')).toBe('2024-03-05');
    // Half past midnight on 5 March, as months count from 0; a conversion to UTC would give 4
    // March east of Greenwich.
    expect(formatDate(new Date(2024, 2, 5, 0, 30))).toBe('2024-03-05');
    expect(formateDateToDisplay(new Date(2025, 0, 9))).toBe('9.1.2025');
    expect(formatDate(undefined)).toBe('');
    expect(() => formatDate('gestern')).toThrow();
  });

  test.each([
    ['04:29', 'evening'],
    ['04:30', 'morning'],
    ['09:59', 'morning'],
    ['10:00', 'day'],
    ['17:59', 'day'],
    ['18:00', 'evening'],
  ])('at %s it is %s', (time, salutation) => {
    expect(setSalutation(new Date(`2024-03-05T${time}`))).toBe(salutation);
  });

  test('say whether a supply lasts two months more', () => {
    // The limit carries the present time of day, while the function counts from the start of
    // today; its same-day check makes the limit itself count.
    const limit = addMonths(new Date(), 2);
    expect(willBeTerminatedInTwoMonths(addDays(limit, 1))).toBe(true);
    expect(willBeTerminatedInTwoMonths(subMinutes(limit, 0))).toBe(true);
    expect(willBeTerminatedInTwoMonths(addDays(limit, -1))).toBe(false);
  });
});
