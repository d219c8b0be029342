import { addDays, lightFormat, parseISO } from 'date-fns';

const berlin = new Intl.DateTimeFormat('sv-SE', { timeZone: 'Europe/Berlin' });

/** The date so many days from today, as the app sees it: `yyyy-MM-dd`. */
export const day = (offset: number): string => daysLater(berlin.format(), offset);

export const plainDay = (date: Date): string => lightFormat(date, 'yyyy-MM-dd');

export const daysLater = (date: string, days: number): string => plainDay(addDays(parseISO(date), days));

/** "05.03.2024" for "2024-03-05". */
export const german = (date: string): string => date.split('-').reverse().join('.');
