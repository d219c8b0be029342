/*
 * Runs the preloading strategy on fake timers, with one load that fails and two that never end, to
 * see when each begins.
 */
import { NEVER, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { preloadDelay, PreloadLater } from './preload-later';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('pages are fetched one by one, not while the customer taps, and also after one has failed', async () => {
  const strategy = new PreloadLater();
  const fetched: string[] = [];
  for (const path of ['broken', 'second', 'third'])
    strategy
      .preload({ path }, () => {
        fetched.push(path);
        return path === 'broken' ? throwError(() => new Error('No connection')) : NEVER;
      })
      .subscribe();

  await vi.advanceTimersByTimeAsync(preloadDelay);
  expect(fetched).toEqual([]);
  await vi.advanceTimersByTimeAsync(300);
  expect(fetched).toEqual(['broken']);
  // 900 ms between taps is less than the 1000 ms that each tap starts anew, so the second page
  // keeps waiting.
  for (let taps = 0; taps < 5; taps++) {
    document.body.dispatchEvent(new Event('pointerdown'));
    await vi.advanceTimersByTimeAsync(900);
  }
  expect(fetched).toEqual(['broken']);
  // That makes 1300 ms since the last tap: the second page came after 1000, the third after 1200.
  await vi.advanceTimersByTimeAsync(400);
  expect(fetched).toEqual(['broken', 'second', 'third']);
});
