/*
 * Resizes the real browser page and checks what the viewport helpers say of its width, its height
 * and the room inside a box. The size lasts from one test to the next: the one about a turned
 * window counts on the 390 by 844 px that the test before it leaves. Changes are reported with a
 * delay, so most checks poll.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import {
  followWidth,
  isDesktopMedium,
  isMobile,
  isTablet,
  observeContainerBreakpoints,
  unfollowWidth,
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
  // 1439 px is in the desktop range, whose value is empty, so the fallback comes out.
  // isDesktopMedium has no upper limit and holds at 1440 px too.
  expect([isMobile(), isTablet(), isDesktopMedium()]).toEqual([value === 'phone', value === 'tablet', width >= 1280]);
});

test('tells an element when the width passes a limit, and on its return what it has missed', async () => {
  const resize = async (width: number) => {
    await page.viewport(width, 844);
    // Changes of a media query are reported as a frame is prepared: after two frames a wrong call
    // would have been made, and the check for none means something.
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
  };
  await resize(390);
  const [element, callback] = [{ host: document.body }, vi.fn()];
  followWidth(element, callback);
  await resize(700);
  unfollowWidth(element);
  followWidth(element, callback);
  // 390 and 700 px are both below the first limit, 768, so neither the resize nor the return may
  // call back.
  expect(callback).not.toHaveBeenCalled();
  await resize(800);
  await expect.poll(() => callback).toHaveBeenCalledOnce();

  unfollowWidth(element);
  await resize(390);
  expect(callback).toHaveBeenCalledOnce();
  // From 800 to 390 px the limit at 768 was passed while nobody followed, so following again calls
  // back.
  followWidth(element, callback);
  await expect.poll(() => callback).toHaveBeenCalledTimes(2);
  unfollowWidth(element);
});

test('knows a window that is only lower from one that is turned', async () => {
  const seen: boolean[] = [];
  // `late` is read only when a resize comes, which must not be before the import below has
  // finished.
  const listen = () => seen.push(late.hasOnlyOtherHeight());
  addEventListener('resize', listen);
  // an element listens before its code is there
  const late: typeof import('./viewport') = await import(
    /* @vite-ignore */ `${import.meta.resolve('./viewport.ts')}?late`
  );
  for (const [index, [width, height]] of [
    [390, 500],
    [390, 844],
    [844, 390],
  ].entries()) {
    await page.viewport(width!, height!);
    await expect.poll(() => seen).toHaveLength(index + 1);
  }
  // By now the size is the one remembered, so an event without a change gives the last false.
  dispatchEvent(new Event('resize'));
  removeEventListener('resize', listen);
  expect(seen).toEqual([true, true, false, false]);
});

test('reads no size of the window when a page sends a resize of its own', () => {
  const read = vi.spyOn(window, 'innerWidth', 'get');
  dispatchEvent(new Event('resize'));
  expect(read).not.toHaveBeenCalled();
});

test('an element says which is the smallest width that it fits into', async () => {
  const box = document.createElement('div');
  document.body.append(box);
  observeContainerBreakpoints(box, [700, 400]);
  // The widths are handed over in descending order, yet 350 must give 400, the smaller of the two
  // that fit. Above 700 none fits and the attribute is gone.
  for (const [width, fitting] of [
    [350, '400'],
    [401, '700'],
    [701, null],
  ] as const) {
    box.style.width = `${width}px`;
    await expect.poll(() => box.getAttribute('container-breakpoint')).toBe(fitting);
  }
});
