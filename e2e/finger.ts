import type { Page } from '@playwright/test';
import { nextFrame } from './frames';

type Point = readonly [x: number, y: number];

/** Draws a finger over the screen in ten moves. It stays down until it is let go. */
export async function drag(page: Page, [fromX, fromY]: Point, [toX, toY]: Point): Promise<() => Promise<unknown>> {
  const screen = await page.context().newCDPSession(page);
  for (let move = 0; move <= 10; move++) {
    const finger = { x: fromX + ((toX - fromX) * move) / 10, y: fromY + ((toY - fromY) * move) / 10 };
    const type = move === 0 ? 'touchStart' : 'touchMove';
    await screen.send('Input.dispatchTouchEvent', { type, touchPoints: [finger] });
    await nextFrame(page);
  }
  return () => screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}
