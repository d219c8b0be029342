/*
 * Works out whether a moment lies in the chat's opening hours, and cuts the same hours down for
 * display.
 */
import type { ChatSettings, DisplayedHours } from '../config-providers/chat-config';

type BusinessHours = ChatSettings['businessHours'];

/** A Sunday that doesn't count as weekend has the hours of a weekday. */
export function isInBusinessHours({ weekdays, weekend }: BusinessHours, now: Date): boolean {
  const day = now.getDay();
  // Saturday takes the weekend hours whatever `includeSunday` says.
  const { from, to } = day === 6 || (day === 0 && weekend.includeSunday) ? weekend : weekdays;
  const time = now.getHours() * 60 + now.getMinutes();
  // The start belongs to the hours and the end doesn't: 8:30 to 17:00 becomes 510 <= time < 1020.
  return minutesOf(from) <= time && time < minutesOf(to);
}

export function displayedHours({ weekdays, weekend }: BusinessHours): DisplayedHours {
  const hours = ({ from, to }: BusinessHours['weekdays']) => ({ from: from.split(':')[0]!, to: to.split(':')[0]! });
  return { weekdays: hours(weekdays), weekend: hours(weekend) };
}

function minutesOf(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
}
