import type { Page } from '@playwright/test';
import { chooseCustomer } from './sign-in';
import { expect, test } from './test';

const biometric = 'Mit Fingerabdruck / Gesichtserkennung anmelden (empfohlen)';
const permanent = 'Immer angemeldet bleiben (ohne zusätzliche Prüfung)';

/** Signs in, chooses how the login is kept, and goes on to another page. */
async function keepLogin(page: Page, option: string): Promise<void> {
  await page.goto('/');
  await chooseCustomer(page, 'nx');
  await page.getByText(option).click();
  await page.getByTestId('save-login-options').click();
  await page.getByRole('tab', { name: 'Zählerstand' }).click();
  await expect(page).toHaveURL(/my-meter/);
}

for (const option of [biometric, permanent])
  test(`a login that is kept leads back to the page at the next start: ${option}`, async ({ page, control }) => {
    await control.device({ biometry: 'fingerprint' });
    await keepLogin(page, option);
    await page.reload();
    await expect(page.getByRole('tab', { name: 'Zählerstand' })).toBeVisible();
    await expect(page).toHaveURL(/\/tabs\/my-meter/);
    await expect(page.getByTestId('save-login-options')).toBeHidden();
  });

test('a login that is not kept ends with the app', async ({ page }) => {
  await keepLogin(page, 'Kein dauerhafter Login');
  await page.reload();
  await expect(page).toHaveURL(/\/login$/);
  await page.getByTestId('login').click();
  await expect(page.locator('dialog')).toBeVisible();
});

test('a login kept by finger opens for its owner only', async ({ page, control }) => {
  await control.device({ platform: 'android', biometry: 'fingerprint' });
  await keepLogin(page, biometric);
  await control.device({ prompt: 'decline' });
  await page.reload();
  const open = page.getByRole('button', { name: 'Bitte bestätigen Sie Ihre Identität' });
  await open.click();
  await expect(page).toHaveURL(/\/login$/);
  await control.device({ prompt: 'accept' });
  await open.click();
  await expect(page).toHaveURL(/\/tabs\/dashboard\/nx$/);
});

test('a phone without a passcode keeps no login, and does not offer to', async ({ page, control }) => {
  await control.device({ platform: 'ios', passcode: false, biometry: 'faceId' });
  await page.goto('/');
  await chooseCustomer(page, 'legacy');
  await page.getByRole('tab', { name: 'Zählerstand' }).click();
  await expect(page).toHaveURL(/my-meter/);
  await page.reload();
  await expect(page).toHaveURL(/\/login$/);
});

test('a login is reported only with consent, and after it', async ({ page, control }) => {
  await page.goto('/');
  await chooseCustomer(page, 'business');
  await page.getByText('Ich bin damit einverstanden').click();
  await page.getByText(permanent).click();
  await page.getByTestId('save-login-options').click();
  const events = async () => (await control.requests('/analytics')).map(({ body }) => body);
  await expect
    .poll(events)
    .toEqual([
      expect.objectContaining({ name: 'submit', params: expect.objectContaining({ option: 'enable' }) }),
      expect.objectContaining({ name: 'login', params: expect.objectContaining({ stay_logged_in: 'yes' }) }),
    ]);
});
