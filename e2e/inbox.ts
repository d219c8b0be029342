import type { Page } from '@playwright/test';
import { segment, tab } from './find';
import { startAs } from './sign-in';
import { expect } from './test';

export const row = (page: Page, text: string | RegExp) =>
  page.locator('nuvra-list-item', { hasText: text }).filter({ visible: true });

/** Signs a customer in who agrees to reports, and opens the inbox by its tab. */
export async function enterInbox(page: Page, customer: string): Promise<void> {
  await startAs(page, customer, { reports: true });
  await tab(page, 'Postbox').click();
  await expect(segment(page, 'Rechnungen')).toBeVisible();
}
