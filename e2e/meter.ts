import type { Page } from '@playwright/test';
import type { Control } from '../sandbox/control';
import { chooseCustomer } from './sign-in';
import { expect } from './test';

export const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
export const readingField = (page: Page) => page.getByRole('textbox', { name: 'Eingabe bis zum Komma' });
export const sendButton = (page: Page) => page.getByRole('button', { name: 'Zählerstand senden' });
export const savedSheet = (page: Page) => page.locator('app-meter');
export const stay = (page: Page) => page.getByText('Auf der Zählerstand-Seite bleiben').click();
export const chooseMeter = (page: Page, energy: string) =>
  page.locator('ion-segment-button', { hasText: energy }).filter({ visible: true }).click();

async function openMeterTab(page: Page): Promise<void> {
  await page.locator('ion-tab-button', { hasText: 'Zählerstand' }).click();
  await expect(page).toHaveURL(/\/tabs\/my-meter\/(nx|legacy)$/);
}

export async function switchTo(page: Page, account: string): Promise<void> {
  await page.getByTestId('contract-header').filter({ visible: true }).click();
  await page.getByTestId('contract').filter({ hasText: account }).click();
  await page.locator('ion-modal ion-footer nuvra-ui-button').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
}

/** Signs in, agrees to reports, and opens the meter of the first account or of the one that is named. */
export async function openMeter(page: Page, customer: string, account?: string): Promise<void> {
  await page.goto('/?ionic:animated=false');
  await chooseCustomer(page, customer);
  await page.getByText('Ich bin damit einverstanden').click();
  await page.getByTestId('save-login-options').click();
  await openMeterTab(page);
  if (account) await switchTo(page, account);
}

/** The bodies of the readings that were sent. */
export async function sentReadings(control: Control): Promise<unknown[]> {
  const requests = await control.requests();
  return requests.filter(({ method, path }) => method === 'PUT' && path.includes('/meter')).map(({ body }) => body);
}

/** The reports of one journey. */
export async function reports(control: Control, journey: RegExp) {
  const sent = await control.requests('/analytics');
  const events = sent.map(({ body }) => body as { name?: string; params?: Record<string, unknown> });
  return events.filter(({ params }) => journey.test(String(params?.['journey_id'])));
}
