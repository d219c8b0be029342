/*
 * Pins where texts and markup are cut. The dots come on top of the limit, and for markup the text
 * alone decides whether to cut, while the tags count towards where.
 */
import { expect, test } from 'vitest';
import { shortenMarkup, shortenText } from './shorten';

test.each([
  ['Strom und Gas', 13, 'Strom und Gas'],
  ['Strom und Gas', 9, 'Strom und...'],
  ['Stromrechnung', 5, '...'],
])('shortens the text "%s" to %i characters', (text, limit, shortened) => {
  expect(shortenText(text, limit)).toBe(shortened);
});

// With limit 17, "Strom und Gas aus" would just fit as text, but the three characters of the
// opening b tag push "aus" out.
test.each([
  ['leaves short text in long markup', '<strong>Strom und Gas</strong>', '<strong>Strom und Gas</strong>'],
  ['closes what is open', '<b>Strom und Gas aus der Region</b>', '<b>Strom und Gas</b>...'],
  ['never cuts inside a tag', 'Mehr zu <a href="/strom">Strom und Gas</a> hier', 'Mehr zu...'],
  ['is not misled by an attribute', 'Zu <a title="a > b c">Strom und Gas aus der Region</a>', 'Zu...'],
])('%s', (_, markup, shortened) => {
  expect(shortenMarkup(markup, 17)).toBe(shortened);
});
