import { setTextSize } from './every-screen/inspect';
import { accountHeader, amountField, tab } from './find';
import { goTo, switchTo } from './go-to';
import { startAtMore } from './sign-in';
import { expect, test } from './test';
import { later } from '../app/test/later';

test('a tap beside a sheet closes it', async ({ page }) => {
  await startAtMore(page, 'nx');
  await page.getByTestId('logout').click();
  await expect(page.locator('ion-modal')).toHaveAttribute('data-phase', 'open');
  await page.mouse.click(195, 50);
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(page).toHaveURL(/\/tabs\/menu$/);
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 }, isMobile: true });

  test('large text leaves the content of the More page half of the screen', async ({ page }) => {
    await startAtMore(page, 'nx');
    await setTextSize(page, '200%');
    const content = page.locator('app-menu ion-content');
    await expect.poll(async () => (await content.boundingBox())!.height).toBeGreaterThan(568 / 2);
    await content.getByRole('button', { name: 'Impressum' }).scrollIntoViewIfNeeded();
  });
});

test('names from the backend show as they are written', async ({ page, control }) => {
  const companyName = 'Meier & <Söhne> <a href="/x">Link</a>';
  await control.customer('nx', { nx: [{ billingAddressCustomerName: { companyName }, productName: 'Strom <Öko>' }] });
  await startAtMore(page, 'nx');
  await expect(page.getByText('Strom <Öko>').filter({ visible: true })).toBeVisible();
  await tab(page, 'Startseite').click();
  await expect(page.getByTestId('greeting')).toContainText(companyName);
});

test('a switch that keeps the address begins the tab anew', async ({ page }) => {
  await startAtMore(page, 'both');
  await page.getByRole('button', { name: 'Einstellungen' }).click();
  await expect(page.locator('app-menu')).toBeHidden();
  await page.locator('app-settings').getByTestId('contract-header').click();
  await page.getByTestId('contract').filter({ hasText: 'Erdgas' }).click();
  await page.getByRole('button', { name: 'Vertrag anzeigen' }).click();
  await expect(page.locator('app-menu')).toHaveCount(0);
  await expect(page.locator('app-settings').getByText('400 655 019')).toBeVisible();
  await expect(page).toHaveURL(/\/menu\/settings$/);
  await page.locator('app-settings nuvra-back-button button').click();
  await expect(page.getByText('Nuvra Erdgas Klassik').filter({ visible: true })).toBeVisible();
});

test('choosing the account that is shown changes nothing', async ({ page }) => {
  await startAtMore(page, 'both');
  await tab(page, 'Abschlag').click();
  await amountField(page).fill('111');
  await accountHeader(page).click();
  await page.getByRole('button', { name: 'Vertrag anzeigen' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(amountField(page)).toHaveValue('111');
});

test('a refusal finds the customer on any page, and names the account once another one is shown', async ({
  page,
  allowError,
}) => {
  allowError(/Failed to submit new amount/);
  await startAtMore(page, 'both');
  await tab(page, 'Abschlag').click();
  await amountField(page).fill('111');
  const refused = later<void>();
  await page.route(/billingplansV2/, async (route) => {
    if (route.request().method() !== 'PUT') return route.continue();
    await refused.promise;
    await route.fulfill({ status: 400 });
  });
  await page.getByRole('button', { name: 'Abschlag anpassen' }).click();
  await tab(page, 'Mehr').click();
  await switchTo(page, '400655027');
  refused.give();
  const sheet = page.locator('error-modal');
  await expect(sheet).toContainText('Vertrag: 210 091 338');
  await sheet.getByRole('button').click();
});

test('a long list of accounts opens at the one that is shown', async ({ page }) => {
  await startAtMore(page, 'meters');
  await switchTo(page, 'Smart Meter');
  await expect(accountHeader(page)).toHaveCount(1);
  await accountHeader(page).click();
  await expect(page.getByTestId('contract').filter({ hasText: 'Smart Meter' })).toBeInViewport({ ratio: 0.9 });
});

test('an account without a name can be switched to', async ({ page }) => {
  await page.route(/\/custrefsigns\/v1\?/, async (route) => {
    const accounts = (await (await route.fetch()).json()) as object[];
    await route.fulfill({ json: accounts.map((account) => ({ ...account, billingAddressCustomerName: null })) });
  });
  await startAtMore(page, 'both');
  await page.locator('app-menu').getByTestId('contract-header').click();
  await expect(page.getByRole('button', { name: 'Vertrag anzeigen' })).toBeVisible();
  await expect(page.getByTestId('contract').last()).toContainText(/\d{3}/);
});

test('a small phone has room for the header and the settings', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await startAtMore(page, 'legacy');
  await goTo(page, '/tabs/menu/settings');
  const settings = page.locator('app-settings');
  await expect(settings.getByText('Feedback & Bewertung')).toBeVisible();
  await expect.poll(async () => (await settings.getByTestId('contract-header').boundingBox())?.height).toBe(56);
  const area = settings.locator('ion-content .inner-scroll');
  await expect.poll(() => area.evaluate(({ scrollWidth }) => scrollWidth)).toBe(320);
});
