/*
 * Checks the pure rules that link invoices to accordion panes and to their wording. Each table row
 * is one case, and the `[1, 3]` in the pane tests is what the first table yields on NX with the
 * cancelled invoices hidden.
 */
import { expect, test } from 'vitest';
import { invoiceStatusOf, listedPlaces, paneTitleOf, toPaneIndexes, toPlaces } from './pane-rules';

// The third invoice has no `cancelled` at all: NX leaves it out even with the cancelled ones
// shown, Legacy lists it.
test.each([
  ['NX', false, [1, 3]],
  ['NX', true, [0, 1, 3]],
  ['Legacy', false, [0, 1, 2, 3]],
] as const)('on %s, with the cancelled ones: %s, the invoices %j get a pane', (type, withCancelled, listed) => {
  const invoices = [{ cancelled: true }, { cancelled: false }, {}, { cancelled: false }];
  expect(listedPlaces(invoices, type, withCancelled)).toEqual(listed);
});

// Both directions are checked, so the order of opening survives and an empty choice stays empty
// instead of falling back to the first pane.
test.each([
  [[3], '1'],
  [[3, 1], '1,0'],
  [[], ''],
])('while invoices are hidden, the invoices %j are the panes "%s"', (places, panes) => {
  expect(toPaneIndexes(places, [1, 3])).toBe(panes);
  expect(toPlaces(panes, [1, 3])).toEqual(places);
});

// Not chosen yet, hidden, and beyond the list.
test.each([-1, 0, 9])('the first pane opens in place of invoice %d, which has none', (place) => {
  expect(toPaneIndexes([place], [1, 3])).toBe('0');
});

// Being cancelled outranks being paid.
test.each([
  ['NX', { status: 'Bezahlt' }, 'turquoise'],
  ['NX', { status: 'Unbezahlt' }, 'red'],
  ['NX', { status: 'Bezahlt', cancelled: true }, 'middlegrey'],
  ['Legacy', { status: 'PAID' }, 'turquoise'],
  ['Legacy', { status: 'OPEN' }, 'darkgrey'],
  ['Legacy', { status: 'DUE' }, 'red'],
] as const)('on %s the status of %j is %s', (type, invoice, color) => {
  expect(invoiceStatusOf(invoice, type, String)?.color).toBe(color);
});

test('a status without a text of its own shows as the backend names it', () => {
  expect(invoiceStatusOf({ status: 'Gestundet' }, 'NX', String)?.label).toBe('Gestundet');
});

test.each([
  [{ from: '2024-03-01', to: '2025-02-28', cancelled: true }, '✕ 01.03.2024 - 28.02.2025'],
  [{ to: '2025-02-28' }, '28.02.2025'],
  [{ id: '12' }, '12'],
])('the pane of %j is called "%s"', (invoice, title) => expect(paneTitleOf(invoice)).toBe(title));
