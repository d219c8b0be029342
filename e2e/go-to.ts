import type { Page } from '@playwright/test';

/** Opens an address inside the running app: a fresh start would ask for the sign-in again. */
export async function goTo(page: Page, path: string): Promise<void> {
  await page.evaluate((address) => {
    history.pushState(null, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
}
