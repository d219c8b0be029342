/*
 * Pins down the edges of two rules that need no injector: when the chat is open, and where the
 * button comes to rest.
 */
import { expect, test } from 'vitest';
import { isInBusinessHours } from './business-hours';
import { NuvraChatService } from './nuvra-chat.service';

// The times carry no zone, so they are read as local time, just as the rule reads them, and the
// cases hold in any time zone.
test.each([
  ['Monday', '2026-01-05T08:29', false, false],
  ['Monday', '2026-01-05T08:30', false, true],
  ['Monday', '2026-01-05T17:00', false, false],
  ['Saturday', '2026-01-10T09:00', false, false],
  ['Saturday', '2026-01-10T11:00', false, true],
  ['Sunday', '2026-01-11T09:00', false, true],
  ['Sunday', '2026-01-11T09:00', true, false],
])('on %s, %s, with Sunday as weekend: %s, the chat is open: %s', (_day, time, includeSunday, open) => {
  const weekdays = { from: '8:30', to: '17:00' };
  const weekend = { from: '10:00', to: '12:00', includeSunday };
  expect(isInBusinessHours({ weekdays, weekend, offTimeText: '' }, new Date(time))).toBe(open);
});

test.each([
  [199, 1, 'start top'],
  [200, 301, 'end center'],
  [0, 0, 'start bottom'],
  [0, 300, 'start bottom'],
  [0, 600, 'start bottom'],
])('let go at %i, %i of 400 × 900 the button goes to %s', (x, y, place) => {
  // On 400 × 900 the middle is at 200 and the thirds end at 300 and 600. A height of exactly 0,
  // 300 or 600 passes neither strict comparison and so ends at the bottom.
  const position = new NuvraChatService();
  position.snap(x, y, 400, 900);
  expect(`${position.horizontalPosition()} ${position.verticalPosition()}`).toBe(place);
});
