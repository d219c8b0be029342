/*
 * Checks which field is repeated: 7 for a single register, 5 for several, the other one where the
 * first is zero or missing.
 */
import { expect, test } from 'vitest';
import { savedValues } from './saved-values';

const both = { readingResult: 7, previousReadingAmount: 5 };

test.each([
  [[both], [7]],
  [[{ ...both, readingResult: 0 }], [5]],
  [[{}], [0]],
  [
    [both, { readingResult: 9 }, {}],
    [5, 9, 0],
  ],
])('the confirmation of %o repeats %o', (registers, values) => {
  expect(savedValues(registers).map(({ value }) => value)).toEqual(values);
});
