/*
 * Pins the whole-euro rules at their edges: how limits are rounded, which fault an amount gets,
 * and when it counts as new.
 */
import { expect, test } from 'vitest';
import { isNewAmount, validatePrepaymentsInput, preparePermissionsData } from './amount-rules';

/**
 * Rounded inwards to 13 and 250, which is why "12" fails below although 12.40 is the lowest limit.
 */
const limits = preparePermissionsData(12.4, 250.9);

test.each([
  ['12', 'TO_SMALL'],
  ['', 'TO_SMALL'],
  ['13', undefined],
  ['250', undefined],
  ['251', 'TO_BIG'],
])('between 12.40 and 250.90, "%s" has the fault %s', (amount, fault) => {
  // Compares only the last part of the text key; no fault stays undefined.
  expect(validatePrepaymentsInput(amount, limits)?.split('.').at(-1)).toBe(fault);
});

test.each([
  ['85', 85, false],
  ['085', 85, false],
  [85, 85.5, true],
  ['300', 85, false],
])('%s in place of %d is new: %s', (amount, current, expected) => {
  expect(isNewAmount(amount, current, limits)).toBe(expected);
});

test('limits that come as texts hold too', () => {
  expect(preparePermissionsData('12.40', '250.90')).toEqual({ minValue: 13, maxValue: 250 });
});

test('without limits the backend alone judges an amount', () => {
  expect(isNewAmount('9000', 85, preparePermissionsData(undefined, 250))).toBe(true);
});
