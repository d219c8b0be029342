/*
 * Checks the pure functions behind the meter history with small hand-made readings: grouping by
 * meter, the choice of the pane to open, the values to show and the reason to name. No component
 * or service is set up.
 */
import { describe, expect, test } from 'vitest';
import type { MeterHistoryEntry } from '../../../services/meter/meter';
import { groupByMeter, paneOf, reasonOf, valuesOf } from './history-rules';

/**
 * Lets a test name just the fields that its rule reads; the cast hides that the others are absent.
 */
const reading = (fields: Partial<MeterHistoryEntry>) => fields as MeterHistoryEntry;

describe('the history', () => {
  test('gathers the shown readings by meter, and dates a meter by all of its own', () => {
    // The index serves as age, so the list runs from 2024 for the first A down to 2020 for C,
    // newest first.
    const list = ['A', 'B', 'A', 'A', 'C'].map((serialNumber, age) =>
      reading({ serialNumber, readingDate: `${2024 - age}-05-01T10:00:00` }),
    );
    // Three readings are visible: A, B, A. The third A, of 2021, is not among them but still sets
    // dateTo, while C lies behind the cut and gets no group. B has a single reading and thus no
    // dateTo, and toEqual accepts an undefined one.
    expect(groupByMeter(list, 3)).toEqual([
      { serialNumber: 'A', history: [list[0], list[2]], dateFrom: '2024-05-01', dateTo: '2021-05-01' },
      { serialNumber: 'B', history: [list[1]], dateFrom: '2023-05-01' },
    ]);
  });

  // The low tariff at index 1 has no row of its own, so the row of the same day is taken: pane 0,
  // although expandAccordion says 1.
  test.each([
    ['nothing', {}, -1],
    ['the newest', { accordionSerial: 'A', expandAccordion: 0 }, 0],
    ['a low tariff', { totalIndex: 1, accordionSerial: 'A', expandAccordion: 1 }, 0],
    ['a reading behind another meter', { totalIndex: 3, accordionSerial: 'A', expandAccordion: 0 }, 1],
    ['the second reading of a day', { totalIndex: 4, accordionSerial: 'A', expandAccordion: 0 }, 2],
  ])('opens the right pane when asked for %s', (_, asked, pane) => {
    // The index becomes the result, which tells the two readings of A in 2023 apart; by the day
    // alone the last case would end at pane 1 instead of 2.
    const history = ['A 2024 HT', 'A 2024 NT', 'B 2024 HT', 'A 2023 HT', 'A 2023 HT'].map((row, readingResult) => {
      const [serialNumber, readingDate, registerName] = row.split(' ');
      return reading({ serialNumber, readingDate, registerName, readingResult });
    });
    // Copies, so that a search by object identity would find nothing.
    const rows = history.filter(({ registerName }) => registerName === 'HT').map((row) => ({ ...row }));
    expect(paneOf(asked, history, rows)).toBe(pane);
  });

  // A lone result of 0 is left out, but a 0 in the low tariff is kept beside the high one. An
  // empty low tariff counts as no second tariff at all.
  test.each([
    [{ readingResult: 5 }, ['TITLE 5']],
    [{ readingResult: 0 }, []],
    [{ readingResult: 5, readingResultHT: [5], readingResultNT: [] }, ['TITLE 5']],
    [{ readingResult: 5, readingResultHT: [5], readingResultNT: [0] }, ['METER_HT 5', 'METER_NT 0']],
  ])('shows of %o the values %o', (fields, shown) => {
    expect(valuesOf(reading(fields)).map(({ label, value }) => `${label.split('.').at(-1)} ${value}`)).toEqual(shown);
  });

  test.each([
    ['MTR_BY_ESTIMATION', 'MTR_01', 'MTR_CONTROL'],
    ['MTR_BY_ESTIMATION', 'MTR_03', 'MTR_03'],
    ['MTR_BY_CUSTOMER', 'MTR_01', 'MTR_01'],
  ])('gives a reading %s for %s the reason %s', (readingType, readingReason, shown) => {
    expect(reasonOf(reading({ readingType, readingReason }))).toBe(shown);
  });
});
