/*
 * Checks how filter texts become names and counted entries, on plain objects without a page.
 */
import { expect, test } from 'vitest';
import { filterEntriesOf, filterNamesOf } from './filters';

test('a filter text gives its names', () => {
  expect(filterNamesOf('Solar Park, Wind ,')).toEqual(['solar-park', 'wind']);
  expect(filterNamesOf(['Solar', 'Wind'] as unknown as string)).toEqual(['solar', 'wind']);
  expect(filterNamesOf(null)).toEqual([]);
});

// "007" is not how a whole number is written as a key, so it stays behind "Solar". With one icon
// for two names, "Wind" has none and gets no entry.
test.each([
  [
    [{ filterText: 'Solar, Wind' }, { filterText: 'wind' }, {}],
    ['Solar 1', 'Wind 2'],
  ],
  [[{ filterText: 'Solar, 2025, 007, 2024' }], ['2024 1', '2025 1', 'Solar 1', '007 1']],
  [[{ filterText: 'Solar, Wind', filterIcon: 'sun' }], ['Solar 1']],
  [[{ filterText: 'Constructor' }], ['Constructor 1']],
])('%j gives the entries %j', (layers, entries) => {
  expect(filterEntriesOf(layers).map(({ filterText, count }) => `${filterText} ${count}`)).toEqual(entries);
});
