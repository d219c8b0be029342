/*
 * Checks which gaps `withUsableEntries` drops: lists lose `null` and values that stray among
 * records, while a row with numbers and the members of a record keep theirs.
 */
import { expect, test } from 'vitest';
import { withUsableEntries } from './usable-data';

test.each<[string, unknown, unknown]>([
  ['null in a list', [null], []],
  ['stray values among records', [{ id: '1' }, 'x', 0, [], null], [{ id: '1' }]],
  [
    'gaps at any depth',
    { items: [{ links: [null], types: ['GAS', null] }] },
    { items: [{ links: [], types: ['GAS'] }] },
  ],
  ['no gap in a row of figures', [1, null, 3], [1, null, 3]],
  ['no member of a record', { name: null }, { name: null }],
])('leaves out %s', (_, sent, kept) => {
  expect(withUsableEntries(sent)).toEqual(kept);
});
