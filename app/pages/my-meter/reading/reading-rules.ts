import { isFuture } from 'date-fns';
import { dayAfter, dayOf, toDate, today } from '../../../services/general/dates';
import type { ReadableMeter } from '../../../services/meter/meter';

/** On which terms a meter takes a reading; here the two backends differ. */
export interface ReadingTerms {
  meter: ReadableMeter;
  /** The date of the reading until the customer picks one, as it is sent. */
  suggestedDate?: string;
  /** The day of a move, shown in place of the date picker. */
  fixedDate?: string;
  /** It need not pass the test of a picked one. */
  trustsFixedDate: boolean;
  /** The first day that can be picked, if the meter tells one. */
  minDate?: string;
  /** Several fields are told apart by their registers' numbers. */
  numbersFields: boolean;
}

export function nxTerms(meter: ReadableMeter): ReadingTerms {
  const { currentDate, moveInDate, moveOutDate, moveInNotification, moveOutNotification } = meter;
  const hasMovedOut = moveOutNotification && !(moveOutDate && isFuture(toDate(moveOutDate)));
  const movesIn = moveInNotification && !moveOutNotification;
  const suggestedDate = (hasMovedOut ? moveOutDate : movesIn && moveInDate) || currentDate;
  return {
    meter,
    suggestedDate,
    fixedDate: moveInNotification || hasMovedOut ? suggestedDate : undefined,
    trustsFixedDate: true,
    minDate: getMinDate(meter),
    numbersFields: true,
  };
}

export function legacyTerms(meter: ReadableMeter): ReadingTerms {
  const { state, currentDate, moveInDate, moveOutDate } = meter;
  const moves = state === 'MOVE_IN' || state === 'MOVE_OUT';
  const dateOfMove = state === 'MOVE_IN' ? moveInDate : moveOutDate;
  return {
    meter,
    suggestedDate: dayOf((moves && dateOfMove) || currentDate),
    fixedDate: moves ? moveOutDate || moveInDate : undefined,
    trustsFixedDate: false,
    minDate: dayAfter(meter.lastReadingDate),
    numbersFields: false,
  };
}

/** The day after the last reading, unless the register began to count later. */
function getMinDate({ lastReadingDate, registers }: ReadableMeter): string | undefined {
  const afterReading = dayAfter(lastReadingDate);
  const activeFrom = dayOf(registers[0]?.activeFrom);
  return activeFrom && activeFrom > (afterReading ?? '') ? activeFrom : afterReading;
}

/** No meter was read before, whatever it tells. */
export const firstReadingDay = '1950-01-01';

/** From the first to the last day that a reading may have; date field, message and button share them. */
export const readingDays = ({ meter, minDate }: ReadingTerms): [string, string] => [
  minDate ?? firstReadingDay,
  dayOf(meter.currentDate) ?? today(),
];

export function isValidReadingDate(date: string | undefined, terms: ReadingTerms): boolean {
  const [first, last] = readingDays(terms);
  const day = dayOf(date);
  return day !== undefined && day >= first && day <= last;
}

/** Readings are whole numbers. */
export const isReading = (text: string | undefined): text is string => /^\d+$/.test(text ?? '');
