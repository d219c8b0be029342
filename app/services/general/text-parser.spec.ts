/*
 * Checks that a missing or null value leaves its placeholder empty while the space before it
 * stays.
 */
import { expect, test } from 'vitest';
import { TextParser } from './text-parser';

test.each([
  ['85 €', { amount: 85, currency: '€' }],
  ['85 ', { amount: 85 }],
  ['85 ', { amount: 85, currency: null }],
])('a sentence reads "%s" with %j', (sentence, values) => {
  expect(new TextParser().interpolate('{{amount}} {{ currency }}', values)).toBe(sentence);
});
