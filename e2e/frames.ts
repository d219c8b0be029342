import type { Page } from '@playwright/test';

/** A gesture takes one move for each frame, and drops the others. */
export const nextFrame = (page: Page) => page.evaluate(() => new Promise(requestAnimationFrame));
