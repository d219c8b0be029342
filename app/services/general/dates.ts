import { computed, signal } from '@angular/core';
import { addDays, addMonths, isAfter, isSameDay, isValid, lightFormat, parseISO } from 'date-fns';

/** A plain date is a local day, not midnight in Greenwich. */
export const toDate = (value: Date | string | number): Date =>
  typeof value === 'string' ? parseISO(value) : new Date(value);

/** The date that a backend's text names; nothing for one that is missing or unreadable. */
export function readDate(text: unknown): Date | undefined {
  const date = typeof text === 'string' ? parseISO(text) : undefined;
  return date && isValid(date) ? date : undefined;
}

/** "05.03.2024", of a date or its text; the empty text for what is neither. */
export const germanDay = (value: unknown): string => written(value, 'dd.MM.yyyy');

/** "03/2024", likewise. */
export const germanMonth = (value: unknown): string => written(value, 'MM/y');

function written(value: unknown, pattern: string): string {
  const date = value instanceof Date ? value : readDate(value);
  return date && isValid(date) ? lightFormat(date, pattern) : '';
}

/** Sorts date texts, the later first and the unreadable last. */
export const laterFirst = (a: unknown, b: unknown): number =>
  (readDate(b)?.getTime() ?? 0) - (readDate(a)?.getTime() ?? 0);

/** "2024-03-05", as the backends take dates. Fails for what is no date. */
export const formatDate = (value?: Date | string | number): string =>
  value ? lightFormat(toDate(value), 'yyyy-MM-dd') : '';

/** When the clock was looked at last. The app may stay open for days, and what it has computed with it. */
const seenTime = signal(Date.now());
const seenDay = computed(() => new Date(seenTime()).toDateString());

/** What is computed from `now` and `today` is computed anew as they pass. */
export const lookAtClock = (): void => seenTime.set(Date.now());

/** To the minute. */
export function now(): Date {
  seenTime();
  return new Date();
}

export function today(): string {
  seenDay();
  return formatDate(new Date());
}

/** The local day of a date text as "2024-03-05", so that days compare as texts. Nothing for what is no date. */
export function dayOf(text: string | undefined, daysLater = 0): string | undefined {
  const date = readDate(text);
  return date && formatDate(addDays(date, daysLater));
}

export const dayAfter = (text: string | undefined): string | undefined => dayOf(text, 1);

/** "5.3.2024" */
export const formateDateToDisplay = (date?: Date): string => (date ? lightFormat(date, 'd.M.yyyy') : '');

export function setSalutation(time: Date): 'morning' | 'day' | 'evening' {
  const minutes = time.getHours() * 60 + time.getMinutes();
  if (minutes < 4 * 60 + 30 || minutes >= 18 * 60) return 'evening';
  return minutes < 10 * 60 ? 'morning' : 'day';
}

/** Signed, and not rounded. */
export const calculateDiffernceInDays = (from: Date, to: Date): number => (to.getTime() - from.getTime()) / 86_400_000;

/** Whether the supply ends two calendar months from now or later. */
export function willBeTerminatedInTwoMonths(end: Date | string): boolean {
  const limit = addMonths(toDate(today()), 2);
  return isAfter(toDate(end), limit) || isSameDay(toDate(end), limit);
}
