import { isFuture } from 'date-fns';
import { dayAfter, dayOf, toDate, today } from '../../../services/general/dates';
import type { Meter, MeterRegister } from '../../../services/meter/meter';

/** A meter that has something to read. */
export type ReadableMeter = Meter & { registers: MeterRegister[] };

/** On which terms a meter takes a reading; here the two backends differ. */
export interface ReadingTerms {
  meter: ReadableMeter;
  /** The date of the reading until the customer picks one, as it is sent. */
  suggestedDate?: string;
  /** The suggested date need not pass the test of a picked one. */
  trustsSuggestion: boolean;
  /** The day of a move, shown in place of the date picker. */
  fixedDate?: string;
  /** The first day that the picker offers. */
  minDate?: string;
  /** Only a move-in needs no earlier reading. */
  isMoveIn: boolean;
  /** Several fields are told apart by their registers' numbers. */
  numbersFields: boolean;
}

export const readableMeters = (meters: Meter[] | undefined): ReadableMeter[] =>
  Array.isArray(meters) ? meters.filter((meter): meter is ReadableMeter => Boolean(meter?.registers?.length)) : [];

/** A meter takes one reading a day. */
export const isReadToday = (meter: Meter): boolean =>
  Boolean(meter.lastReadingDate) && meter.currentDate === meter.lastReadingDate;

export function nxTerms(meter: ReadableMeter): ReadingTerms {
  const { currentDate, moveInDate, moveOutDate, moveInNotification, moveOutNotification } = meter;
  const hasMovedOut = moveOutNotification && !(moveOutDate && isFuture(toDate(moveOutDate)));
  const movesIn = moveInNotification && !moveOutNotification;
  const suggestedDate = hasMovedOut ? moveOutDate : movesIn ? moveInDate : currentDate;
  return {
    meter,
    suggestedDate,
    trustsSuggestion: true,
    fixedDate: moveInNotification || hasMovedOut ? suggestedDate : undefined,
    minDate: getMinDate(meter),
    isMoveIn: Boolean(moveInNotification),
    numbersFields: true,
  };
}

export function legacyTerms(meter: ReadableMeter): ReadingTerms {
  const { state, currentDate, moveInDate, moveOutDate } = meter;
  const moves = state === 'MOVE_IN' || state === 'MOVE_OUT';
  const dateOfMove = state === 'MOVE_IN' ? moveInDate : moveOutDate;
  return {
    meter,
    suggestedDate: dayOf(moves ? dateOfMove : currentDate),
    trustsSuggestion: false,
    fixedDate: moves ? moveOutDate || moveInDate : undefined,
    minDate: dayAfter(meter.lastReadingDate),
    isMoveIn: state === 'MOVE_IN',
    numbersFields: false,
  };
}

/** The day after the last reading, unless the register began to count later. */
function getMinDate({ lastReadingDate, registers }: ReadableMeter): string | undefined {
  const afterReading = dayAfter(lastReadingDate);
  const activeFrom = dayOf(registers[0]?.activeFrom);
  return afterReading && activeFrom && activeFrom > afterReading ? activeFrom : afterReading;
}

/** A day counts from the day after the last reading up to today. */
export function isValidReadingDate(date: string | undefined, { meter, isMoveIn }: ReadingTerms): boolean {
  const day = dayOf(date);
  const first = dayAfter(meter.lastReadingDate);
  if (!day) return false;
  return first ? day >= first && day <= today() : isMoveIn;
}

/** Readings are whole numbers. */
export const isReading = (text: string | undefined): text is string => /^\d+$/.test(text ?? '');
