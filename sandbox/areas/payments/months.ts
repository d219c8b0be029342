import { addMonths, getDaysInMonth, isMatch, parseISO, setDate } from 'date-fns';
import { day, plainDay } from '../../day';
import { Refusal } from '../../refusal';

export const monthsLater = (date: string, months: number): string => plainDay(addMonths(parseISO(date), months));

/** In a month that is too short, its last day. */
export function onDayOfMonth(date: string, dayOfMonth: number): string {
  const month = parseISO(date);
  return plainDay(setDate(month, Math.min(dayOfMonth, getDaysInMonth(month))));
}

/** Nothing can be changed for the past. */
export function demandComingDay(date: unknown): string {
  const isDay = typeof date === 'string' && date.length === 10 && isMatch(date, 'yyyy-MM-dd');
  if (!isDay || date < day(0)) throw new Refusal(400, 'ERR_DATE');
  return date;
}
