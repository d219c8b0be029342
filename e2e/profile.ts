import type { Page } from '@playwright/test';
import type { Control } from '../sandbox/control';
import { signIn } from './sign-in';
import { expect } from './test';

/** Signs in, and goes on to the More page. */
export async function startAtMore(page: Page, customer: string): Promise<void> {
  await page.goto('/?ionic:animated=false');
  await signIn(page, customer);
  await expect(page.getByTestId('greeting')).toBeVisible();
  await page.locator('ion-tab-button').last().click();
  await expect(page.getByTestId('logout')).toBeVisible();
  await expect(page.getByTestId('greeting')).toBeHidden(); // for a moment both pages show
}

/** From any tab of a signed-in customer. */
export async function openProfile(page: Page): Promise<void> {
  await page.locator('ion-tab-button').last().click();
  await page.getByRole('button', { name: 'Profil' }).click();
  await expect(page).toHaveURL(/\/profile\/(nx|legacy)$/);
}

/** On the More page, and back to it. */
export async function agreeToReports(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Einstellungen' }).click();
  await page.getByRole('checkbox', { name: 'Diagnose & Nutzung' }).click();
  await page.getByRole('button', { name: 'Zurück' }).click();
  await expect(page.getByTestId('logout')).toBeVisible();
}

/** The events of a journey that were reported, as "name: step". */
export async function reported(control: Control, journey: string): Promise<string[]> {
  const reports = await control.requests('/analytics');
  return reports
    .map(({ body }) => body as { name: string; params?: Record<string, string> })
    .filter(({ params }) => params?.['journey_id'] === journey)
    .map(({ name, params }) => `${name}: ${params!['step_id']}`);
}

/** The bodies of the changes that went to a resource. */
export async function sentTo(control: Control, path: string): Promise<unknown[]> {
  return (await control.requests(path)).filter(({ method }) => method !== 'GET').map(({ body }) => body);
}
