/*
 * Checks how figures are written and how a count is planned, first as plain functions and then in
 * the drawn element. The browser tests follow the figure's text while it counts, and its font size
 * as its room changes.
 */
import { expect, test } from 'vitest';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import { NumberTexts, formatFigure, planCount } from './figures';
import example from './number.example';

testElement(example, { markup: ['valueUnitText'] });

const figureOf = (host: Element) => host.shadowRoot!.querySelector<HTMLElement>('.nuvraui-value-text')!;

// The last two cases show the rounding to whole numbers, and that no separator comes between the
// minus sign and the first digit.
test.each([
  [1234.5, true, 'en', '1,234.50'],
  [1234.5, true, 'de', '1.234,50'],
  [1234.5, false, 'de', '1.235'],
  [-123456, false, 'de', '-123.456'],
] as const)('writes %d, with decimals %s, in %s as %s', (value, decimals, language, text) => {
  expect(formatFigure(value, decimals, NumberTexts[language])).toBe(text);
});

test.each([
  [5, 0, 400],
  [50, 40, 200],
  [95, 86, 222],
  [1000, 900, 50],
  [-20, 0, 100],
])('counts to %i from %i in steps of %i ms', (value, start, tick) => {
  expect(planCount(value)).toEqual({ start, tick });
});

test('counts up when it is seen, and ends on its value', async () => {
  const host = await render('nuvra-ui-number', { value: 1000, lang: 'de' });
  // The count to 1000 starts at 900, so a three-digit figure from 9 on shows that it is under way.
  await expect.poll(() => figureOf(host).textContent).toMatch(/^9\d\d$/);
  await expect.poll(() => figureOf(host).textContent).toBe('1.000');
});

test('stops counting out of sight, and does not start again', async () => {
  const host = await render('nuvra-ui-number', { value: 900 });
  // The count to 900 starts at 810.
  await expect.poll(() => figureOf(host).textContent).toMatch(/^8/);
  // Out of sight the count jumps to its end; back in sight the figure must not start again at 810.
  for (const marginTop of ['3000px', '0']) {
    host.style.marginTop = marginTop;
    await redrawn();
    await redrawn();
    await expect.poll(() => figureOf(host).textContent).toBe('900');
  }
});

test('shrinks to fit its room, but not without end, and grows again', async () => {
  const room = document.body.appendChild(document.createElement('div'));
  // Without the count, because the size isn't adjusted while one is running.
  const host = Object.assign(document.createElement('nuvra-ui-number'), { value: 123456, animateNumberCount: false });
  const figure = figureOf(await draw(host, room));
  const sizeIn = (width: number) => {
    room.style.width = `${width}px`;
    // The element fits its figure as soon as it hears this event, so the size can be read at once.
    dispatchEvent(new Event('resize'));
    return parseFloat(getComputedStyle(figure).fontSize);
  };
  expect(sizeIn(120)).toBeGreaterThan(12);
  expect(figure.clientWidth).toBeLessThanOrEqual(120);
  // In 5 px it stops at the smallest size and juts out; in 370 px it returns to its full 56 px,
  // since each fitting starts from the style sheet's size.
  expect([sizeIn(5), sizeIn(370)]).toEqual([12, 56]);
});
