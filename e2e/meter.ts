import type { Page } from '@playwright/test';
import type { Control } from '../sandbox/control';
import { segment, tab } from './find';
import { switchTo } from './go-to';
import { startAs } from './sign-in';
import { expect } from './test';

export const readingField = (page: Page) => page.getByRole('textbox', { name: 'Eingabe bis zum Komma' });
export const sendButton = (page: Page) => page.getByRole('button', { name: 'Zählerstand senden' });
export const savedSheet = (page: Page) => page.locator('app-meter');
export const stay = (page: Page) => page.getByText('Auf der Zählerstand-Seite bleiben').click();
export const chooseMeter = (page: Page, energy: string) => segment(page, energy).click();

async function openMeterTab(page: Page): Promise<void> {
  await tab(page, 'Zählerstand').click();
  await expect(page).toHaveURL(/\/tabs\/my-meter\/(nx|legacy)$/);
  await expect(page.getByTestId('greeting')).toBeHidden(); // the address changes before the page does
}

/** Signs in, agrees to reports, and opens the meter of the first account or of the one that is named. */
export async function openMeter(page: Page, customer: string, account?: string): Promise<void> {
  await startAs(page, customer, { reports: true });
  await openMeterTab(page);
  if (account) await switchTo(page, account);
}

/** The bodies of the readings that were sent. */
export async function sentReadings(control: Control): Promise<unknown[]> {
  const requests = await control.requests();
  return requests.filter(({ method, path }) => method === 'PUT' && path.includes('/meter')).map(({ body }) => body);
}
