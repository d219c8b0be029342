/*
 * Checks when banners appear, where they lead and what closing them does. Some come from the app's
 * own state, such as an old reading or one noted offline, and others from remote configuration,
 * which the tests set before the page is opened. The shared locator sees visible banners only, so
 * a hidden one and none at all count the same.
 */
import type { Page } from '@playwright/test';
import { overlay, tab } from './find';
import { signIn } from './sign-in';
import { expect, test } from './test';

const banner = (page: Page) => page.getByTestId('banner').filter({ visible: true });

test.describe('a banner', () => {
  test('asks for a fresh reading before the prepayment is checked, and leads to the meter', async ({ page }) => {
    await page.goto('/');
    await signIn(page, 'nx');
    await expect(page.getByTestId('greeting')).toBeVisible();
    await expect(banner(page)).toBeHidden();
    await tab(page, 'Abschlag').click();
    await expect(banner(page)).toContainText('älter als 7 Tage');
    await banner(page).getByRole('link').press('Enter');
    await expect(page).toHaveURL(/\/tabs\/my-meter\/nx$/);
    // The address is the same as for an ordinary visit to the meter. Only the history state tells
    // that the customer came to check the prepayment.
    expect(await page.evaluate(() => history.state as unknown)).toMatchObject({ isBillingplanCheck: true });
  });

  test('reminds of a reading noted offline until it is closed', async ({ page }) => {
    await page.goto('/');
    const key = 'DoveZivorSecureStorage_offlineMeterPayloadStorageKey';
    const reading = JSON.stringify({ timestamp: new Date(), meters: [{ serialNumber: '1' }] });
    // Session storage belongs to an origin, so the page has to be open before this. Key and value
    // are passed in because the function runs in the browser and cannot see the test's variables.
    await page.evaluate(([name, value]) => sessionStorage.setItem(name!, value!), [key, reading]);
    await signIn(page, 'legacy');
    await expect(banner(page)).toContainText('Sie haben noch einen ungespeicherten Zählerstand');
    await banner(page).getByRole('button', { name: 'Schließen' }).click();
    await expect(banner(page)).toBeHidden();
    // Closing must not count as a tap on the banner, which would lead away from the dashboard.
    await expect(page).toHaveURL(/\/tabs\/dashboard/);
    await tab(page, 'Zählerstand').click();
    await expect(page).toHaveURL(/\/tabs\/my-meter/);
    await expect(banner(page)).toBeHidden();
    expect(await page.evaluate((name) => sessionStorage.getItem(name), key)).toBeNull();
  });

  test("takes the customer signed in to the supplier's pages, without a word to the log", async ({ page, control }) => {
    const lines: string[] = [];
    // Listens before the page opens, so that lines from the start and the sign-in are searched
    // too.
    page.on('console', (line) => lines.push(line.text()));
    const text = 'Wir sind umgezogen.';
    const settings = { show: true, text, externalLink: 'MOVE', transferSession: true };
    await control.remoteConfig('informationBanner', [{ path: '/tabs/dashboard', banner: settings }]);
    await page.goto('/');
    await signIn(page, 'nx');
    await banner(page).getByText(text).click();
    await expect(overlay(page).getByText('Angemeldet als Anna Ahrens')).toBeVisible();
    expect(lines.filter((line) => line.includes('access_token='))).toEqual([]);
  });

  test('shows on the login page at once, and its links open over the app', async ({ page, control }) => {
    const htmlText = 'Neue Preise: <a href="/sandbox/site/de/preise">mehr dazu</a>';
    const link = '/tabs/menu';
    // The banner has a link of its own besides the one in its text. A tap on the inner link must
    // open the frame only, so the address stays at the login.
    await control.remoteConfig('informationBanner', [{ path: '/login', banner: { show: true, htmlText, link } }]);
    await page.goto('/');
    await banner(page).getByText('mehr dazu').click();
    await expect(page.locator('dialog iframe')).toHaveAttribute('src', /\/de\/preise$/);
    await expect(page).toHaveURL(/\/login$/);
  });
});
