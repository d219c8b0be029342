import { afterEach, expect, test, vi } from 'vitest';
import { formatSeconds, getMonthName, getWeekdayNames } from './dates';

afterEach(() => void vi.unstubAllEnvs());

test('weeks begin on Monday, in New York too', () => {
  vi.stubEnv('TZ', 'America/New_York');
  const days = getWeekdayNames('de');
  expect([days[0], days[6]]).toEqual([
    { fullName: 'Montag', shortName: 'M' },
    { fullName: 'Sonntag', shortName: 'S' },
  ]);
  expect(getMonthName(0, 'de')).toBe('Januar');
});

test.each([
  [0, '0:00'],
  [59.6, '1:00'],
  [65, '1:05'],
  [3599.7, '1:00:00'],
  [3725, '1:02:05'],
])('%d seconds are %s', (seconds, text) => expect(formatSeconds(seconds)).toBe(text));
