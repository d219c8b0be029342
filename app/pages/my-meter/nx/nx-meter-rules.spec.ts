/*
 * Checks nxMeterSection through a table. A row gives the fields in which its situation differs
 * from a usual one, a supply in delivery with a readable meter, and the fields of the result that
 * differ from an empty section. Both are spread over their defaults before the call and the
 * comparison. The whole result is compared, so a row also fails when a field it does not name
 * changes.
 */
import { expect, test } from 'vitest';
import type { Meter, MeterHistoryEntry } from '../../../services/meter/meter';
import { type NxMeterSection, nxMeterSection, type NxSituation } from './nx-meter-rules';

/**
 * The last reading lies before currentDate, so this meter does not count as read today. The
 * register starts on 1 February, the day against which the rows about moves are measured.
 */
const meter = (fields: Partial<Meter> = {}) =>
  ({
    state: 'CONTROL',
    currentDate: '2024-03-20',
    lastReadingDate: '2024-03-01',
    registers: [{ activeFrom: '2024-02-01T12:00:00' }],
    ...fields,
  }) as Meter;
/**
 * `state` can be left out here, because toEqual treats an undefined property like a missing one.
 */
const nothing = {
  entry: false,
  form: false,
  cancelled: false,
  finallyRead: false,
  impossibleMoves: [],
  unexplained: false,
};
const form = { entry: true, form: true };
const movedIn = (moveInDate: string) => meter({ moveInNotification: true, moveInDate });
/**
 * One day before the register's 2024-02-01, so this move-out is too early.
 */
const earlyOut = { moveOutNotification: true, moveOutDate: '2024-01-31T00:00:00' };
const finalReading = { readingReason: 'MTR_MOVE_OUT' } as MeterHistoryEntry;

test.each<[string, Partial<NxSituation>, Partial<NxMeterSection>]>([
  ['a meter to be read', {}, form],
  ['no meter', { meter: undefined }, { unexplained: true }],
  ['a meter read today', { meter: meter({ lastReadingDate: '2024-03-20' }) }, { entry: true, state: 'CONTROL_TODAY' }],
  ['a blocked meter', { meter: meter({ state: 'BLOCKED' }), allowsReading: false }, { entry: true, state: 'BLOCKED' }],
  ['entry switched off', { showMeterUpdate: false, allowsReading: false }, {}],
  ['a cancelled account', { deliveryStatus: 'CANCELLED', allowsReading: false }, { entry: true, cancelled: true }],
  ['an ended supply without its final reading', { deliveryStatus: 'NO_DELIVERY' }, form],
  ['an ended supply with it', { deliveryStatus: 'NO_DELIVERY', newestReading: finalReading }, { finallyRead: true }],
  [
    'an ended supply whose meter knows of it',
    { deliveryStatus: 'NO_DELIVERY', meter: meter({ ...earlyOut, lastReadingReason: 'MTR_MOVE_OUT' }) },
    { finallyRead: true },
  ],
  ["a move-in on the register's first day", { meter: movedIn('2024-02-01T00:00:00') }, form],
  [
    'a move-in before it',
    { meter: movedIn('2024-01-31T23:00:00') },
    { impossibleMoves: ['MY_METER.TEXT.MOVE_IN_NOT_POSSIBLE'] },
  ],
  ['a move-out before it', { meter: meter(earlyOut) }, { impossibleMoves: ['MY_METER.TEXT.MOVE_OUT_NOT_POSSIBLE'] }],
  [
    'the same for a meter that is done with',
    { meter: meter({ ...earlyOut, state: 'CANCELED' }) },
    { unexplained: true },
  ],
])('the meter page with %s', (_, situation, shown) => {
  // The row is spread last, so that even an explicit undefined, as in the row without a meter,
  // replaces the usual value.
  const usual = { deliveryStatus: 'IN_DELIVERY', meter: meter(), allowsReading: true, showMeterUpdate: true };
  expect(nxMeterSection({ ...usual, ...situation })).toEqual({ ...nothing, ...shown });
});
