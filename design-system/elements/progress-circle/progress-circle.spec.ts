/*
 * Runs the shared element test, then checks the counted text, the filled part of the ring, and the
 * icon's click and colour.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './progress-circle.example';

testElement(example);

type Circle = HTMLNuvraUiProgressCircleElement;

const textOf = (circle: Circle) => circle.shadowRoot!.querySelector('nuvra-ui-text')!.textContent;

test('counts to each new percentage, from where it is', async () => {
  // Only the interval functions are faked, so drawing still runs in real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const circle = await render('nuvra-ui-progress-circle', { progress: 40, showProgressText: true });
  // A count spreads about 500 ms over its steps of one percent. From 0 to 40 a step takes
  // floor(500 / 40) = 12 ms, so 240 ms reach 20. From 39 to 50 it takes floor(500 / 11) = 45 ms,
  // so 450 ms make ten steps, to 49.
  for (const [progress, time, text] of [
    [40, 240, '20%'],
    [40, 240, '40%'],
    [30, 50, '39%'],
    [50, 450, '49%'],
    [50, 5000, '50%'],
    [0, 5000, '0%'],
  ] as const) {
    circle.progress = progress;
    vi.advanceTimersByTime(time);
    await redrawn(); // polling would move the clock on
    expect(textOf(circle)).toBe(text);
  }
  vi.useRealTimers();
});

// A fraction or a number outside 0 to 100 leaves the ring empty, while the text still shows it.
test.each([
  [25, 25],
  [100, 100],
  [42.5, 0],
  [120, 0],
  [-3, 0],
])('at %d percent it fills %d hundredths of the ring', async (progress, filled) => {
  const circle = await render('nuvra-ui-progress-circle', { progress, animateText: false, showProgressText: true });
  expect(textOf(circle)).toBe(`${progress}%`);
  const arc = circle.shadowRoot!.querySelector('circle')!;
  // The dash array starts with the filled length, and parseFloat stops after that first number.
  expect(parseFloat(getComputedStyle(arc).strokeDasharray)).toBe(filled);
});

test('tells of a click on its icon, which has the colour it is given', async () => {
  const circle = await render('nuvra-ui-progress-circle', { progress: 100, iconName: 'close', iconColor: 'bordeaux' });
  const clicked = vi.fn();
  circle.addEventListener('iconClick', clicked);
  const icon = page.getByRole('button', { name: 'close' });
  await icon.click();
  expect(clicked).toHaveBeenCalledOnce();
  expect(getComputedStyle(icon.element().firstElementChild!).color).toBe('rgb(176, 4, 2)');
});
