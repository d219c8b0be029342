/*
 * Checks which values `meterNotes` tells for a set of readings, and which days `isReadingDate`
 * takes. The text keys are not compared, only the values.
 */
import { expect, test, vi } from 'vitest';
import type { Meter } from '../../../../services/meter/meter';
import { isReadingDate, meterNotes } from './meter-notes';

/**
 * The cast lets a meter have just the fields that `meterNotes` needs here.
 */
const meter = (serialNumber: string, ...types: string[]) =>
  ({ serialNumber, registers: types.map((registerType) => ({ registerType })) }) as Meter;
/**
 * Meter 8 lists NT before HT, so `8/0` is its NT reading: tariffs must be found by type, not by
 * place.
 */
const meters = [meter('007', 'ET'), meter('8', 'NT', 'HT'), meter('9', 'ET'), meter('10', 'A', 'B')];

test.each([
  ['nothing', {}, []],
  ['a single register, whatever its type', { '007/0': '12' }, [{ counterNumber: '007', meter: '12' }]],
  ['the second of two like meters', { '9/0': '34' }, [{ counterNumber: '9', meter: '34' }]],
  ['both tariffs', { '8/0': '1', '8/1': '2' }, [{ counterNumber: '8', meterHT: '2', meterNT: '1' }]],
  ['one tariff beside a whole meter', { '007/0': '12', '8/0': '1', '8/1': '' }, []],
  ['less than nothing beside a whole meter', { '007/0': '12', '9/0': '-5' }, []],
  ['a power of ten', { '007/0': '1e5' }, []],
  ['registers of other types', { '10/0': '1', '10/1': '2' }, [{ counterNumber: '10', meter: '1 (A) / 2 (B)' }]],
  [
    'two meters',
    { '007/0': '12', '9/0': '34' },
    [
      { counterNumber: '007', meter: '12' },
      { counterNumber: '9', meter: '34' },
    ],
  ],
])('a correction with %s filled in', (_, readings, told) => {
  expect(meterNotes(meters, readings).map(({ values }) => values)).toEqual(told);
});

test.each([
  ['2024-02-29', true],
  ['2024-03-01', true],
  ['2024-03-02', false],
  ['1900-01-01', false],
  ['', false],
])('"%s" is a reading date just after midnight on 1 March: %s', (day, valid) => {
  // Months count from 0, so 2 is March. At 00:05 local time the UTC date is still 29 February in
  // zones ahead of UTC, where 1 March passes only if `today` does not go by the UTC day.
  vi.setSystemTime(new Date(2024, 2, 1, 0, 5));
  expect(isReadingDate(day)).toBe(valid);
  vi.useRealTimers();
});
