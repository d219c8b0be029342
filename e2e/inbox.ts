import type { Page } from '@playwright/test';
import { chooseCustomer } from './sign-in';
import { expect } from './test';

export const segment = (page: Page, name: string) =>
  page.locator('ion-segment-button', { hasText: name }).filter({ visible: true });

export const row = (page: Page, text: string | RegExp) =>
  page.locator('nuvra-list-item', { hasText: text }).filter({ visible: true });

/** Signs a customer in who agrees to reports, and opens the inbox by its tab. */
export async function enterInbox(page: Page, customer: string): Promise<void> {
  await page.goto('/?ionic:animated=false');
  await chooseCustomer(page, customer);
  await page.getByText('Ich bin damit einverstanden').click();
  await page.getByTestId('save-login-options').click();
  await expect(page.getByTestId('greeting')).toBeVisible();
  await page.locator('ion-tab-button', { hasText: 'Postbox' }).click();
  await expect(segment(page, 'Rechnungen')).toBeVisible();
}
