const berlin = new Intl.DateTimeFormat('sv-SE', { timeZone: 'Europe/Berlin' });

/** The date so many days from today, as the app sees it: `yyyy-MM-dd`. */
export function day(offset: number): string {
  const date = new Date(berlin.format());
  date.setUTCDate(date.getUTCDate() + offset);
  return date.toISOString().slice(0, 10);
}
