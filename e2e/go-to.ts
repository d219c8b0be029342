import { expect, type Page } from '@playwright/test';
import { accountHeader } from './find';

/** Opens an address inside the running app: a fresh start would ask for the sign-in again. */
export async function goTo(page: Page, path: string): Promise<void> {
  await page.evaluate((address) => {
    history.pushState(null, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
}

/** Selects the account whose card has this text, from the page that is shown. */
export async function switchTo(page: Page, account: string): Promise<void> {
  await expect(accountHeader(page)).toHaveCount(1); // while one page follows another, both show
  await accountHeader(page).click();
  await page.getByTestId('contract').filter({ hasText: account }).click();
  await page.getByRole('button', { name: /^Vertrag(skonto)? anzeigen$/ }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
}
