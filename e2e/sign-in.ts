import type { Page } from '@playwright/test';

/** Signs a customer of the sandbox in, from the login page on. */
export async function signIn(page: Page, customer: string): Promise<void> {
  await page.getByTestId('login').click();
  await page.frameLocator('dialog iframe').getByTestId(customer).click();
}
