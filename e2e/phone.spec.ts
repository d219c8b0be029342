import { tab } from './find';
import { openMeter, readingField, sendButton } from './meter';
import { deleteApp, pressBack } from './phone';
import { chooseCustomer, openApp, signIn, startAtMore } from './sign-in';
import { expect, test } from './test';

test.describe('on a new phone', () => {
  test.use({ firstStart: true });

  test('a kept login goes with the app', async ({ page, phone }) => {
    await openApp(page);
    await page.getByText('Überspringen').first().click();
    await chooseCustomer(page, 'nx');
    await page.getByText('Immer angemeldet bleiben').click();
    await page.getByTestId('save-login-options').click();
    await expect(page.getByTestId('greeting')).toBeVisible();
    await page.reload();
    await expect(page.getByTestId('greeting')).toBeVisible();
    await deleteApp(page, phone!);
    await page.reload();
    const kept = () => page.evaluate(() => sessionStorage.getItem('DoveZivorSecureStorage_DoveZIVOR'));
    await expect.poll(kept).toBeNull();
    await page.getByText('Überspringen').first().click();
    await page.getByTestId('login').click();
    await expect(page.locator('dialog')).toBeVisible();
  });
});

test('a login kept by face outlasts too many failed tries: the passcode opens it', async ({ page, control }) => {
  await control.device({ biometry: 'faceId' });
  await openApp(page);
  await chooseCustomer(page, 'nx');
  await page.getByText('Mit Fingerabdruck / Gesichtserkennung anmelden').click();
  await page.getByTestId('save-login-options').click();
  await expect(page.getByTestId('greeting')).toBeVisible();
  await control.device({ lockedOut: true });
  await page.reload();
  await expect(page.getByTestId('greeting')).toBeVisible();
});

test('cookies go with the customer', async ({ page, context, baseURL }) => {
  await startAtMore(page, 'legacy');
  await context.addCookies([{ name: 'session', value: '4711', url: baseURL, httpOnly: true }]);
  await page.getByTestId('logout').click();
  await page.getByTestId('confirm-logout').click();
  await expect(page.getByTestId('login')).toBeVisible();
  expect(await context.cookies()).toEqual([]);
});

for (const [answer, outcome] of [
  ['', 'Ihre Anfrage wurde erfolgreich gesendet'],
  ['{ "success": tr', 'Leider konnte das Kontaktformular nicht abgeschickt werden'],
] as const)
  test(`a message is told by what was answered: "${answer}"`, async ({ page, allowError }) => {
    allowError(/contact.page/);
    await page.route('**/contactform', (route) => route.fulfill({ contentType: 'application/json', body: answer }));
    await startAtMore(page, 'nx');
    await page.getByRole('button', { name: 'Einstellungen' }).click();
    await page.getByText('Reri Nuvra-Konto löschen').click();
    await page.getByRole('textbox', { name: 'Nachricht' }).fill('Bitte löschen.');
    await page.getByRole('button', { name: 'Senden' }).click();
    await expect(page.getByText(outcome)).toBeVisible();
  });

test('a refusal is told at once, though a page came with it', async ({ page, allowError }) => {
  allowError(/meter/);
  await openMeter(page, 'nx');
  await page.route('**/meterhistory', (route) =>
    route.request().method() === 'PUT'
      ? route.fulfill({ status: 500, contentType: 'application/json', body: '<html>' })
      : route.fallback(),
  );
  await readingField(page).fill('12100');
  await sendButton(page).click();
  await expect(page.getByText('Leider konnte Ihr Zählerstand nicht gespeichert werden.')).toBeVisible();
});

test.describe('on Android', () => {
  test.skip(({ phone }) => phone !== 'android', 'no other phone has such a key');

  test('back leads to the page before, and out of the app where there is none', async ({ page }) => {
    const home = page.getByRole('button', { name: 'Zurück zur App' });
    await openApp(page);
    // the kit hears the key only once the start is over
    await expect(async () => {
      if (!(await home.isVisible())) await pressBack(page);
      await expect(home).toBeVisible({ timeout: 500 });
    }).toPass();
    await home.click();
    await signIn(page, 'nx');
    await tab(page, 'Mehr').click();
    await page.getByRole('button', { name: 'Profil' }).click();
    await expect(page).toHaveURL(/profile\/nx$/);
    await pressBack(page);
    await expect(page).toHaveURL(/menu$/);
    await page.getByTestId('logout').click();
    await expect(page.getByTestId('confirm-logout')).toBeVisible();
    await pressBack(page);
    await expect(page.getByTestId('confirm-logout')).toHaveCount(0);
    await expect(home).toHaveCount(0);
    await pressBack(page);
    await home.click();
    await expect(page).toHaveURL(/menu$/);
  });
});
