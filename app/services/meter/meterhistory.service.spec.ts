/*
 * Hands plain arrays to the service's methods and compares what comes back: lists thinned out,
 * registers joined into rows, dates brought to one form. Nothing is loaded from a backend. The
 * service is injected before each test, once startPhone has run, and entries differ only in the
 * fields that a test names.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test } from 'vitest';
import { startPhone } from '../../test/phone';
import type { MeterHistoryEntry } from './meter';
import { MeterHistoryService } from './meterhistory.service';

/**
 * Two entries without fields of their own stand for the same reading. The cast lets isPlausible
 * and registerName stay absent.
 */
const reading = (fields: Partial<MeterHistoryEntry>) =>
  ({ serialNumber: 'A', readingDate: '2024-05-01T00:00:00', readingResult: 100, ...fields }) as MeterHistoryEntry;

describe('the reading history', () => {
  let service: MeterHistoryService;

  beforeEach(() => {
    startPhone();
    service = TestBed.inject(MeterHistoryService);
  });

  test('lists a reading once, the plausible one if there is one', () => {
    const later = { readingDate: '2024-06-01T00:00:00' };
    // The HT group holds false and an absent isPlausible: they disagree and none is true, so
    // nothing of it is listed. The text '100' counts as another reading than the number 100.
    // Groups come out in the order of their first entries, so 'plausible' leads although it stands
    // third.
    const list = [
      reading({ isPlausible: false, readingReason: 'dropped' }),
      reading({ ...later, isPlausible: false, readingReason: 'first of two' }),
      reading({ isPlausible: true, readingReason: 'plausible' }),
      reading({ ...later, isPlausible: false }),
      reading({ ...later, readingResult: '100' as unknown as number, readingReason: 'text' }),
      reading({ registerName: 'HT', isPlausible: false, readingReason: 'undecided' }),
      reading({ registerName: 'HT' }),
    ];
    const reasons = service.filterNxMeterhistory(list).map(({ readingReason }) => readingReason);
    expect(reasons).toEqual(['plausible', 'first of two', 'text']);
  });

  test('keeps each value of a group whose values differ', () => {
    const results = (group: MeterHistoryEntry[]) =>
      service.filterMeterhistory(group).map(({ readingResult }) => readingResult);
    // All three agree on an absent isPlausible, so only the repeated 100 at index 2 goes.
    expect(results([reading({}), reading({ readingResult: 7 }), reading({})])).toEqual([100, 7]);
    expect(results([reading({ isPlausible: true }), reading({ readingResult: 7 })])).toEqual([100]);
  });

  test('shows both tariffs of a day in one row', () => {
    const rows = service.prepareMeterHistory(
      [
        reading({ registerName: 'HT' }),
        reading({ registerName: 'NT', readingResult: 50 }),
        reading({ registerName: 'HT', readingDate: '2023-05-01T00:00:00', readingResult: 80 }),
        reading({ registerName: 'HT', serialNumber: 'B' }),
      ],
      'A',
    );
    expect(rows).toMatchObject([
      { readingResultHT: [100], readingResultNT: [50] },
      { readingResultHT: [80], readingResultNT: [], registerType: 'ET' },
    ]);
    // toMatchObject overlooks extra properties, so the absence is checked on its own.
    expect(rows[0]).not.toHaveProperty('registerType');
  });

  test('shows the rows as they are once any meter has a single tariff', () => {
    // The ET entry of meter B decides for meter A too: without it A's lone NT entry would give no
    // row, since rows are made from HT entries.
    const list = [reading({ registerName: 'NT' }), reading({ registerName: 'ET', serialNumber: 'B' })];
    expect(service.prepareMeterHistory(list, 'A')).toEqual([list[0]]);
    expect(service.prepareMeterHistory(list)).toEqual(list);
  });

  test('writes days and times in one form', () => {
    const list = service.formatMeterhistoryDate([reading({ readingDate: '2024-05-01 10:00:00' }), reading({})]);
    expect(list.map(({ readingDate }) => readingDate)).toEqual(['2024-05-01T10:00:00', '2024-05-01T00:00:00']);
  });
});
