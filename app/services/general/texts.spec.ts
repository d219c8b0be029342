/*
 * Checks that a known code shows its German text, an unknown one itself, and undefined nothing.
 */
import { expect, test } from 'vitest';
import { germanTexts } from '../../test/german-texts';
import { textOfCode } from './texts';

test.each([
  ['PAPER', 'per Post'],
  ['PIGEON', 'PIGEON'],
  [undefined, ''],
])('a channel with the code %j shows as "%s"', (code, shown) => {
  expect(textOfCode(germanTexts(), 'MY_DATA.COMMUNICATION.TEXT', code)).toBe(shown);
});
