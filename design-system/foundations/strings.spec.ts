/*
 * Checks the string helpers on short samples, mostly edge cases.
 */
import { expect, test } from 'vitest';
import {
  formatPlaceholders,
  randomId,
  stripProtocol,
  stripTags,
  toKebab,
  toUpperSnake,
  truncateAtWord,
  truncateHtml,
} from './strings';

// The helpers run while this table is built, so one that throws stops the whole table, not one
// case. A placeholder without a value, or with 0, becomes empty, while `{a}` stays. Tags don't
// count towards the length: `Strom und Gas f` fills 15, so the cut falls back to `Gas`.
test.each([
  [formatPlaceholders('{1}-{0} {a}', 'a'), '-a {a}'],
  [formatPlaceholders('{0}', 0), ''],
  [formatPlaceholders(undefined), ''],
  [truncateAtWord('abcdef', 3, '...'), '...'],
  [truncateAtWord('ab cd ef', 5, '...'), 'ab cd...'],
  [truncateHtml('Strom & Gas fürs Haus', 12), 'Strom & Gas'],
  [truncateHtml('<p>Strom und <b>Gas fürs</b> Haus</p>', 15), '<p>Strom und <b>Gas</b></p>'],
  [truncateHtml('Strom <a href="https://example.de" title="Zum Gas">Gas</a> und', 3), 'Strom'],
  [stripTags('a <b>b</b> < c'), 'a b '],
  [stripProtocol('HTTPS://www.example.de/www.'), 'example.de/www.'],
  [toUpperSnake('darkgreyOnLimeyellow'), 'DARKGREY_ON_LIMEYELLOW'],
  [toUpperSnake('white75'), 'WHITE75'],
  [toKebab('limeyellowLight'), 'limeyellow-light'],
  [toKebab('h2Title'), 'h2-title'],
  [toKebab('ABC'), 'abc'],
])('%j is %j', (text, expected) => expect(text).toBe(expected));

test('random names differ', () => {
  // The pattern allows a range of lengths, so callers can't rely on a fixed one.
  expect(randomId()).toMatch(/^[a-z\d]{3,21}$/);
  expect(randomId()).not.toBe(randomId());
});
