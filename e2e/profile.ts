import type { Page } from '@playwright/test';
import { tab } from './find';
import { expect } from './test';

/** From any tab of a signed-in customer. */
export async function openProfile(page: Page): Promise<void> {
  await tab(page, 'Mehr').click();
  await page.getByRole('button', { name: 'Profil' }).click();
  await expect(page).toHaveURL(/\/profile\/(nx|legacy)$/);
}
