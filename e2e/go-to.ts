import { expect, type Page } from '@playwright/test';
import { accountHeader } from './find';

/** Opens an address inside the running app: a fresh start would ask for the sign-in again. */
export async function goTo(page: Page, path: string): Promise<void> {
  await page.evaluate((address) => {
    history.pushState(null, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
}

/** Selects the account whose card has this text, from the page that is shown, and waits for that account's page. */
export async function switchTo(page: Page, account: string): Promise<void> {
  const header = accountHeader(page);
  // while one page follows another both show, and a click that has chosen the leaving one waits for ever
  await expect(async () => {
    if (!(await page.locator('app-contract-selection').count())) await header.click({ timeout: 2000 });
  }).toPass();
  const card = page.getByTestId('contract').filter({ hasText: account });
  await card.click();
  const current = (await header.innerText()).replace(/\D/g, '');
  // the old account's page outlasts the sheet, and looks like the new one to a locator
  if (!(await card.innerText()).includes(current)) await header.evaluate((old) => old.toggleAttribute('data-old'));
  await page.getByRole('button', { name: /^Vertrag(skonto)? anzeigen$/ }).click();
  await expect(page.locator('ion-modal, [data-old]')).toHaveCount(0);
  await expect(header).toHaveCount(1);
}
