/** Names are read in UTC: a local midnight is another day, or another month, elsewhere. */
const named = (day: number, locale: string, format: Intl.DateTimeFormatOptions) =>
  new Date(day).toLocaleDateString(locale, { ...format, timeZone: 'UTC' });

/** The long name of a month, 0 for January. */
export const getMonthName = (month: number, locale: string): string =>
  named(Date.UTC(2020, month), locale, { month: 'long' });

/** Long and narrow names of the weekdays, Monday first. */
export const getWeekdayNames = (locale: string): { fullName: string; shortName: string }[] =>
  Array.from({ length: 7 }, (_, day) => {
    const date = Date.UTC(2017, 0, 2 + day); // the second was a Monday
    return {
      fullName: named(date, locale, { weekday: 'long' }),
      shortName: named(date, locale, { weekday: 'narrow' }),
    };
  });

/** A duration as m:ss or h:mm:ss. */
export function formatSeconds(duration: number): string {
  const total = Math.round(duration);
  const two = (part: number) => String(part).padStart(2, '0');
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor(total / 60) % 60;
  return `${hours ? `${hours}:${two(minutes)}` : minutes}:${two(total % 60)}`;
}
