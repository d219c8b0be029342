/*
 * Checks how a case is titled, dated and described, and how its comments are ordered. `told`
 * replaces the translations and prints the key's end with the values, so an expected text shows
 * both which key was chosen and what was filled in.
 */
import { expect, test } from 'vitest';
import type { TextOf } from '../../../../services/general/texts';
import { caseStatusOf, caseTitleOf, describeDate, describeStatus, oldestFirst } from './case-rules';

/** The key's last part and the values. */
const told: TextOf = (key, values = {}) => [key?.split('.').at(-1), ...Object.values(values)].join(' ');

// 23:00 UTC on 29 February is already 1 March in Germany. `Telefon` has a title of its own, but
// the date line keeps the raw word; without a date the origin is dropped too.
test.each([
  ['Web', '2024-03-01', 'WEB', 'CASE_DATE_ORIGIN WEB 01.03.2024'],
  ['Telefon', '2024-02-29T23:00:00.000Z', 'TELEFON', 'CASE_DATE_ORIGIN Telefon 01.03.2024'],
  ['Brief', '2024-03-01', 'MY_ISSUE', 'CASE_DATE_ORIGIN Brief 01.03.2024'],
  [undefined, '2024-03-01', 'MY_ISSUE', 'CASE_DATE 01.03.2024'],
  ['Web', undefined, 'WEB', ''],
])('a case that came by %s on %s', (origin, date, title, dateLine) => {
  expect(told(caseTitleOf({ origin }))).toBe(title);
  expect(describeDate({ origin }, date, told)).toBe(dateLine);
});

// An unknown status gets no description, but its own word as label and the fallback icon.
test.each([
  ['new', '2024-03-01', 'NEW', { icon: 'notification_outline', color: 'turquoise' }],
  ['onhold', '2024-03-01', 'ONHOLD_WITH_DATE 01.03.2024', { icon: 'contract', color: 'turquoise' }],
  ['onhold', undefined, 'ONHOLD', { icon: 'contract', color: 'turquoise' }],
  ['closed', '2024-03-01', 'CLOSED', { label: 'CLOSED', icon: 'radio_checkbox_tick', color: 'darkgrey' }],
  ['Vertagt', '2024-03-01', '', { label: 'Vertagt', icon: 'contract', color: 'turquoise' }],
])('a case that is %s since %s', (caseStatus, date, description, looks) => {
  expect(describeStatus({ caseStatus }, date, told)).toBe(description);
  expect(caseStatusOf({ caseStatus }, told)).toMatchObject(looks);
});

test('comments stand oldest first, and those of one minute as they came', () => {
  const comments = [
    { comment: 'c', dateSorting: '2024-03-02 10:00' },
    { comment: 'a', dateSorting: '2024-03-02 09:00' },
    { comment: 'b', dateSorting: '2024-03-02 09:00' },
  ];
  // Equal times rely on the sort being stable.
  expect(oldestFirst(comments).map(({ comment }) => comment)).toEqual(['a', 'b', 'c']);
});
