import { type BrowserContext, expect, type Page } from '@playwright/test';
import app from '../package.json' with { type: 'json' };
import { overlay, tab } from './find';
import { lendLogin } from './lent-login';

/** A phone on which the app was started before: no slides introduce it. */
export async function skipStartSlides(context: BrowserContext): Promise<void> {
  await context.addInitScript(`if (location.host) localStorage['CapacitorStorage.startSlides'] = '"${app.version}"'`);
}

/** Starts the app, with pages and sheets that come at once. */
export async function openApp(page: Page): Promise<void> {
  await page.goto('/?ionic:animated=false');
}

/**
 * From the start of the app to the customer's dashboard. A login by hand takes seconds, so a journey's first one is
 * lent to the phone. Whoever comes after that signs in by hand, with all that it clears away.
 */
export async function startAs(page: Page, customer: string, { reports = false } = {}): Promise<void> {
  const takeBack = page.url() === 'about:blank' ? await lendLogin(page, customer, reports) : undefined;
  await openApp(page);
  if (!takeBack) await signIn(page, customer, { reports });
  await page.getByTestId('greeting').waitFor();
  await takeBack?.();
}

/** As `startAs`, and on to the More page. */
export async function startAtMore(page: Page, customer: string, options?: { reports: boolean }): Promise<void> {
  await startAs(page, customer, options);
  await tab(page, 'Mehr').click();
  await expect(page.getByTestId('logout')).toBeVisible();
  await expect(page.getByTestId('greeting')).toBeHidden(); // for a moment both pages show
}

/**
 * Signs a customer of the sandbox in, from the login page on. The question how to keep the login is saved as it stands;
 * with `reports` the customer agrees to them there.
 */
export async function signIn(page: Page, customer: string, { reports = false } = {}): Promise<void> {
  await chooseCustomer(page, customer);
  if (reports) await page.getByText('Ich bin damit einverstanden').click();
  await page.getByTestId('save-login-options').click();
  await expect(page.getByTestId('save-login-options')).toHaveCount(0);
}

/** As `signIn`, but the first question stays open. */
export async function chooseCustomer(page: Page, customer: string): Promise<void> {
  await page.getByTestId('login').click();
  await overlay(page).getByTestId(customer).click();
}
