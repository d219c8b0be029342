import type { Page, Route } from '@playwright/test';
import { button, field, segment, shown, tab } from './find';
import { goTo } from './go-to';
import { openProfile } from './profile';
import { sentTo } from './sent';
import { signIn, startAtMore } from './sign-in';
import { expect, test } from './test';

test.beforeEach(async ({ control, allowError }) => {
  allowError(/./);
  await control.tokens({ lifetime: 30 }); // each use of the login renews it
});

/** Holds back the renewals of the login from now on, until `goOn`. */
async function holdRenewals(page: Page) {
  const held: Route[] = [];
  await page.route(/oauth2\/token$/, (route) => void held.push(route));
  const goOn = async (route: Route) => {
    await route.continue();
    await route.request().response();
  };
  return {
    waiting: () => expect.poll(() => held.length).toBeGreaterThan(0),
    goOn: () => Promise.all(held.map(goOn)),
  };
}

for (const [first, next] of [
  ['nx', 'legacy'],
  ['legacy', 'nx'],
] as const)
  test(`the next customer finds no page of the one before: ${first}, then ${next}`, async ({ page, control }) => {
    await startAtMore(page, first);
    await goTo(page, '/tabs/menu/settings');
    await expect(shown(page, 'Feedback & Bewertung')).toBeVisible();
    const renewals = await holdRenewals(page);
    await tab(page, 'Zählerstand').click();
    await renewals.waiting();
    await control.revokeTokens(first);
    await renewals.goOn();
    await button(page, 'Ok, danke').click();
    await expect(page.getByTestId('login')).toBeVisible();
    await expect(page.locator('app-tabs')).toHaveCount(0);

    await control.tokens({ lifetime: 3600 });
    await signIn(page, next);
    await expect(page.getByTestId('greeting')).toBeVisible();
    await expect(page.locator('app-login')).toHaveCount(0);
    await tab(page, 'Mehr').click();
    await expect(page.getByTestId('logout')).toBeVisible();
  });

test('nor does she after a logout while another page was on its way', async ({ page }) => {
  await startAtMore(page, 'nx');
  await page.getByTestId('logout').click();
  const renewals = await holdRenewals(page);
  await page.evaluate(() => document.getElementById('tab-button-inbox')!.click()); // the sheet lies over it
  await renewals.waiting();
  await page.getByTestId('confirm-logout').click();
  await expect(page.getByTestId('login')).toBeVisible();
  await expect(page.locator('app-tabs')).toHaveCount(0);
});

test('a change that waits for its login is not made with the next one', async ({ page, control }) => {
  await startAtMore(page, 'legacy');
  await openProfile(page);
  await segment(page, 'Account-Daten').click();
  await page.getByText('Accountdaten bearbeiten').click();
  await field(page, 'E-Mail').fill('jm@example.org');
  const renewals = await holdRenewals(page);
  await button(page, 'Speichern').click();
  await renewals.waiting();
  await page.keyboard.press('Escape');
  await button(page, 'Zurück').click();
  await page.getByTestId('logout').click();
  await page.getByTestId('confirm-logout').click();

  await control.tokens({ lifetime: 3600 });
  await signIn(page, 'both');
  await expect(page.getByTestId('greeting')).toBeVisible();
  await renewals.goOn();
  await openProfile(page);
  expect(await sentTo(control, '/userdata')).toEqual([]);
});
