import { afterAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import {
  isDesktopMedium,
  isMobile,
  isTablet,
  onBreakpoint,
  observeContainerBreakpoints,
  valueByBreakpoint,
} from './viewport';

afterAll(() => page.viewport(390, 844));

test.each([
  [767, 'phone'],
  [768, 'tablet'],
  [1023, 'tablet'],
  [1439, 'other'],
  [1440, 'large'],
])('a page %d px wide takes the value for a %s', async (width, value) => {
  await page.viewport(width, 844);
  expect(valueByBreakpoint('other', { mobile: 'phone', tablet: 'tablet', desktop: '', desktopL: 'large' })).toBe(value);
  expect([isMobile(), isTablet(), isDesktopMedium()]).toEqual([value === 'phone', value === 'tablet', width >= 1280]);
});

test('tells when the width passes a limit, until nobody wants to know', async () => {
  await page.viewport(390, 844);
  const callback = vi.fn();
  const end = onBreakpoint(callback);
  await page.viewport(700, 844);
  await page.viewport(800, 844);
  await expect.poll(() => callback).toHaveBeenCalledOnce();
  end();
  await page.viewport(390, 844);
  await new Promise(requestAnimationFrame);
  expect(callback).toHaveBeenCalledOnce();
});

test('an element carries the class of the smallest width that it fits into', async () => {
  const box = document.createElement('div');
  document.body.append(box);
  observeContainerBreakpoints(box, [700, 400]);
  for (const [width, name] of [
    [350, 'container-breakpoint-400'],
    [401, 'container-breakpoint-700'],
    [701, ''],
  ] as const) {
    box.style.width = `${width}px`;
    await expect.poll(() => box.className).toBe(name);
  }
});
