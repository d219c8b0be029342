/*
 * Pins down the rules for the date and the value of a reading, with the clock fixed to 20 March
 * 2024. The first group derives terms for each backend from one sample meter and checks suggested
 * date, fixed date and the range of days. The second drives a draft through entering, asking for a
 * reason, filling from a noted reading and handing its date on to the next meter.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { dayOf } from '../../../services/general/dates';
import type { ReadableMeter } from '../../../services/meter/meter';
import { ReadingDraft, ReadingDrafts } from './reading-draft';
import { isReading, isValidReadingDate, legacyTerms, nxTerms, readingDays } from './reading-rules';

/**
 * A meter last read on 1 March. Given fields replace the defaults whole, so a case that sets
 * registers loses the default one with its number.
 */
const meter = (fields: Partial<ReadableMeter> = {}): ReadableMeter => ({
  serialNumber: '007',
  division: 'POWER',
  state: 'CONTROL',
  currentDate: '2024-03-20',
  lastReadingDate: '2024-03-01',
  registers: [{ registerNumber: '1' }],
  ...fields,
});
/**
 * Both dates carry a time, as opposed to the plain days above, so the cases also show where the
 * time is cut off and where it is kept.
 */
const past = '2024-03-10T00:00:00';
const future = '2024-03-30T00:00:00';

// Months count from zero, so 2 is March. At half past midnight the UTC date is still the 19th
// anywhere east of Greenwich, which would expose a day taken from UTC.
beforeEach(() => void vi.setSystemTime(new Date(2024, 2, 20, 0, 30)));
afterEach(() => void vi.useRealTimers());

describe('the date of a reading', () => {
  // A move-out that is still ahead changes nothing: the current date is suggested and no date is
  // fixed. Past moves give their date with its time, uncut.
  test.each([
    ['as a rule', {}, '2024-03-20', undefined],
    ['after a move-in', { moveInNotification: true, moveInDate: past }, past, past],
    ['after a move-out', { moveOutNotification: true, moveOutDate: past }, past, past],
    ['before a move-out', { moveOutNotification: true, moveOutDate: future }, '2024-03-20', undefined],
  ])('on the newer platform %s', (_, fields, suggestedDate, fixedDate) => {
    expect(nxTerms(meter(fields))).toMatchObject({ suggestedDate, fixedDate });
  });

  // Here the suggested date is cut to its day while the fixed one keeps its time. A meter read
  // today has no valid day, since the range would begin on the 21st and end on the 20th. A move on
  // the 30th lies after that end too.
  test.each([
    ['as a rule', {}, '2024-03-20', undefined, true],
    ['when the meter was read today', { lastReadingDate: '2024-03-20' }, '2024-03-20', undefined, false],
    ['after a move-in', { state: 'MOVE_IN', moveInDate: past, lastReadingDate: undefined }, '2024-03-10', past, true],
    ['before a move-in', { state: 'MOVE_IN', moveInDate: future }, '2024-03-30', future, false],
    ['after a move-out', { state: 'MOVE_OUT', moveOutDate: past }, '2024-03-10', past, true],
  ])('on the older backend %s', (_, fields, suggestedDate, fixedDate, valid) => {
    const terms = legacyTerms(meter(fields));
    expect(terms).toMatchObject({ suggestedDate, fixedDate });
    // Nothing was picked in this new draft, so the terms alone decide.
    expect(new ReadingDraft().dateIsValid(terms)).toBe(valid);
  });

  // The last reading on 1 March excludes that day, so the range runs from the 2nd to the 20th,
  // both included.
  test.each([
    ['2024-03-01', false],
    ['2024-03-02', true],
    ['2024-03-20', true],
    ['2024-03-21', false],
    ['', false],
    ['soon', false],
  ])('may be "%s": %s', (date, valid) => {
    expect(isValidReadingDate(date, nxTerms(meter()))).toBe(valid);
  });

  // The later of two days wins: the day after the last reading, 2 March, or the day the register
  // became active. With neither known, the fixed earliest day applies.
  test.each([
    ['the day after the last reading', {}, '2024-03-02'],
    ["the register's first day", { registers: [{ activeFrom: past }] }, '2024-03-10'],
    ["an old register's next reading", { registers: [{ activeFrom: '2020-01-01T00:00:00' }] }, '2024-03-02'],
    [
      'the first day without a reading before',
      { lastReadingDate: undefined, registers: [{ activeFrom: past }] },
      '2024-03-10',
    ],
    ['any day where nothing is known', { lastReadingDate: undefined }, '1950-01-01'],
  ])('begins with %s, in the field as for the button', (_, fields, first) => {
    const terms = nxTerms(meter(fields));
    expect(readingDays(terms)).toEqual([first, '2024-03-20']);
    // The first day must pass and the day before it fail, so the range offered and the check
    // cannot drift apart.
    expect([isValidReadingDate(first, terms), isValidReadingDate(dayOf(first, -1), terms)]).toEqual([true, false]);
  });
});

describe('a draft', () => {
  // Signs, decimals, letters and spaces all fail; ' 1' shows that nothing is trimmed.
  test.each(['', '12a', '1,5', '-1', 'NaN', ' 1'])('takes "%s" for no reading', (text) => {
    expect(isReading(text)).toBe(false);
  });

  test('sends the registers as they came, with value, date and reason', () => {
    const terms = nxTerms(meter());
    const draft = new ReadingDraft();
    // Leading zeros are lost on sending: '007' becomes the number 7.
    draft.enter(0, '007');
    draft.pickedDate.set('2024-03-05');
    draft.noteKey.set('Z1');
    expect(draft.registers(terms)).toEqual([
      { registerNumber: '1', readingResult: 7, readingDate: '2024-03-05', noteKey: 'Z1' },
    ]);
    // The draft must build new registers and leave those of the meter untouched.
    expect(terms.meter.registers).toEqual([{ registerNumber: '1' }]);
  });

  test('drops the reason with the value that it was given for', () => {
    const draft = new ReadingDraft();
    draft.askForReason({ Z1: 'Right' });
    draft.noteKey.set('Z1');
    draft.enter(0, '1', true);
    expect([draft.possibleNotes(), draft.noteKey()]).toEqual([undefined, '']);
  });

  test('takes a noted reading, but not over what the customer has typed', () => {
    const draft = new ReadingDraft();
    // A noted zero is a real reading and must arrive as '0', not be taken for a missing value.
    const noted = [{ readingResult: 0, readingDate: past }];
    draft.fill(noted);
    expect([draft.texts(), draft.pickedDate()]).toEqual([['0'], '2024-03-10']);
    draft.enter(0, '5');
    draft.fill(noted);
    expect(draft.texts()).toEqual(['5']);
  });

  // '001' and '1' must lead to the same draft, or the date would not be found. A carried date is
  // still tested: after a reading on 6 March, the 5th is invalid. The date of a move takes
  // precedence over it.
  test('hands its date on to the next meter, unless that has the date of a move', () => {
    const drafts = new ReadingDrafts();
    drafts.of('001').pickedDate.set('2024-03-05');
    drafts.carryDate('1', '2');
    const next = drafts.of('2');
    expect(next.nextReadingDate(legacyTerms(meter()))).toBe('2024-03-05');
    expect(next.dateIsValid(legacyTerms(meter({ lastReadingDate: '2024-03-06' })))).toBe(false);
    expect(next.nextReadingDate(legacyTerms(meter({ state: 'MOVE_OUT', moveOutDate: past })))).toBe('2024-03-10');
  });
});
