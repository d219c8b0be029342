import type { BrowserContext, Page } from '@playwright/test';
import { versionName } from '../app/version';

/** A phone on which the app was started before: no slides introduce it. */
export async function skipStartSlides(context: BrowserContext): Promise<void> {
  await context.addInitScript(`if (location.host) localStorage['CapacitorStorage.startSlides'] = '"${versionName}"'`);
}

/** Signs a customer of the sandbox in, from the login page on. The question how to keep the login is saved as it stands. */
export async function signIn(page: Page, customer: string): Promise<void> {
  const save = () => page.getByTestId('save-login-options').click();
  await page.addLocatorHandler(page.locator('login-options-modal'), save, { times: 1 });
  await chooseCustomer(page, customer);
}

/** As `signIn`, but the first question stays open. */
export async function chooseCustomer(page: Page, customer: string): Promise<void> {
  await page.getByTestId('login').click();
  await page.frameLocator('dialog iframe').getByTestId(customer).click();
}
