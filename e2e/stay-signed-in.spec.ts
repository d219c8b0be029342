import type { Page } from '@playwright/test';
import { tab } from './find';
import { reports } from './sent';
import { chooseCustomer, signIn } from './sign-in';
import { expect, test } from './test';

const biometric = 'Mit Fingerabdruck / Gesichtserkennung anmelden (empfohlen)';
const permanent = 'Immer angemeldet bleiben (ohne zusätzliche Prüfung)';
const aDay = 24 * 60 * 60 * 1000;

/** Signs in, chooses how the login is kept, and goes on to another page. */
async function keepLogin(page: Page, option: string): Promise<void> {
  await page.goto('/');
  await chooseCustomer(page, 'nx');
  await page.getByText(option).click();
  await page.getByTestId('save-login-options').click();
  await tab(page, 'Zählerstand').click();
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
    await expect(page.locator('app-login')).toHaveCount(0); // a swipe back would lead there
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
  await tab(page, 'Zählerstand').click();
  await expect(page).toHaveURL(/my-meter/);
  await page.reload();
  await expect(page).toHaveURL(/\/login$/);
});

test('a login is reported only with consent, after it, and once', async ({ page, control }) => {
  await page.goto('/');
  await chooseCustomer(page, 'business');
  await page.getByText('Ich bin damit einverstanden').click();
  await page.getByText(permanent).click();
  await page.getByRole('button', { name: 'Speichern' }).press('Enter');
  await page.keyboard.press('Enter');
  const events = () => reports(control);
  await expect
    .poll(events)
    .toEqual([
      expect.objectContaining({ name: 'submit', params: expect.objectContaining({ option: 'enable' }) }),
      expect.objectContaining({ name: 'login', params: expect.objectContaining({ stay_logged_in: 'yes' }) }),
    ]);
});

test("the next customer is asked anew, and the earlier one's finger opens nothing", async ({ page, control }) => {
  await control.device({ biometry: 'fingerprint' });
  await keepLogin(page, biometric);
  await control.device({ prompt: 'decline' });
  await page.reload();
  await chooseCustomer(page, 'legacy');
  await page.getByTestId('save-login-options').click();
  await expect(page.getByTestId('save-login-options')).toBeHidden();
  await expect(page.getByTestId('greeting')).toBeVisible();
  await control.device({ prompt: 'accept' });
  await page.reload();
  await page.getByTestId('login').click();
  await expect(page).toHaveURL(/\/login$/);
});

test('a kept login that has expired is offered no more', async ({ page, control, allowError }) => {
  allowError(/ERR_TOKEN_REVOKED/);
  await control.device({ biometry: 'fingerprint' });
  await keepLogin(page, biometric);
  await control.device({ prompt: 'decline' });
  await page.reload();
  const open = page.getByRole('button', { name: 'Bitte bestätigen Sie Ihre Identität' });
  await open.click({ trial: true });
  await page.clock.setSystemTime(Date.now() + aDay); // the tokens are due
  await control.revokeTokens('nx');
  await control.device({ prompt: 'accept' });
  await open.click();
  await page.getByRole('button', { name: 'Ok, danke' }).click();
  await page.getByTestId('login').click({ trial: true });
  await expect(open).toBeHidden();
});

for (const [trouble, method, path] of [
  ['its provider', 'POST', '/token'],
  ['the list of accounts', 'GET', '/links'],
] as const)
  test(`a kept login outlasts an outage of ${trouble}, and can be tried again`, async ({
    page,
    control,
    allowError,
  }) => {
    allowError(/Error in refreshing access token|ERR_OUTAGE/);
    await page.clock.install(); // timers that began without it could not be ended
    await keepLogin(page, permanent);
    await page.goto('about:blank'); // the page before would ask too, and take the only refusal
    await control.answer({ method, path, status: 500, body: { errors: [{ code: 'ERR_OUTAGE' }] } });
    await page.clock.setSystemTime(Date.now() + aDay); // the tokens are due
    await page.goto('/');
    await page.locator('error-modal').getByRole('button', { name: 'Neu laden' }).click();
    await expect(page.getByTestId('greeting')).toBeVisible();
  });

test('a session lasts where a refresh token serves only once', async ({ page, control }) => {
  await control.tokens({ lifetime: 30, singleUse: true }); // due at once
  await page.goto('/');
  await signIn(page, 'both');
  await expect(page.getByTestId('greeting')).toBeVisible();
  await tab(page, 'Mehr').click();
  await expect(page).toHaveURL(/menu$/);
  const tokens = async () => (await control.requests('/token')).map(({ body }) => JSON.stringify(body));
  await expect.poll(async () => (await tokens()).length).toBeGreaterThan(2);
  const sent = await tokens();
  expect(new Set(sent).size).toBe(sent.length);
});
