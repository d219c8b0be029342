import { addDays, format } from 'date-fns';
import { formatDate, readDate } from '../../services/general/dates';

/** The local day of a date text as "2024-03-05", so that days compare as texts. Nothing for what is no date. */
export function dayOf(text: string | undefined, daysLater = 0): string | undefined {
  const date = readDate(text);
  return date && formatDate(addDays(date, daysLater));
}

export const dayAfter = (text: string | undefined): string | undefined => dayOf(text, 1);

/** "03/2024"; the empty text for what is no date. */
export function germanMonth(text: string | undefined): string {
  const date = readDate(text);
  return date ? format(date, 'MM/y') : '';
}

export const today = (): string => formatDate(new Date());
