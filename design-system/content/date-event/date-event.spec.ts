/*
 * Runs the shared element test on the example, then checks the texts that the leaf draws for
 * different props.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './date-event.example';

testElement(example);

// The expected times need a device one hour ahead of UTC: 17:30 UTC reads 18:30, and 23:05 UTC
// falls on the next day.
test.each<[Partial<HTMLNuvraUiDateEventElement>, string]>([
  [{ lang: 'de' }, '5|Mär|2026|18:30'],
  [{ lang: 'de', date: String(Date.UTC(2026, 2, 5, 17, 30)), dateEventType: 'type-three' }, '5|Mär|2026|18:30'],
  [{ lang: 'ja', twelveHourFormat: true, timeZone: 'PST' }, '5|Mar|2026|06:30 PM|PST'],
  [{ date: '2026-03-05T23:05:00Z' }, '6|Mar|2026|00:05'],
  [{ date: '2026-03-05' }, '5|Mar|2026|00:00'],
  [{ hideTime: true, timeZone: 'MEZ' }, '5|Mar|2026'],
  [{ dateEventType: 'type-four' }, ''],
  [{ date: 'bald' }, ''],
])('with %o it shows "%s"', async (props, shown) => {
  const { shadowRoot } = await draw(create(example, props));
  const parts = Array.from(shadowRoot!.querySelectorAll('.nuvraui-date, span'), (part) => part.textContent);
  // Some locales put a special space before PM, which would not equal a plain one.
  expect(parts.join('|').replace(/\s/g, ' ')).toBe(shown);
});
