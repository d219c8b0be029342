import type { Page, Request } from '@playwright/test';
import { site, tab } from './find';
import { goTo } from './go-to';
import { startAs } from './sign-in';
import { expect, test } from './test';

test('a customer changes the tariff on the site inside the app, and is thanked', async ({ page }) => {
  await startAs(page, 'nx');
  await goTo(page, '/tabs/menu/iframe?linkUrlApp=/content/nuvra-de-zwei/de/produktwechsel');
  await expect(site(page).getByText('Angemeldet als Anna Ahrens')).toBeVisible();
  await site(page).getByText('Vertragsbedingungen').click();
  await page.getByText('Fertig').click();
  await site(page).getByText('Produktwechsel abschließen').click();
  await expect(page.getByText('Vielen Dank für Ihre Bestellung')).toBeVisible();
  await expect(page).toHaveURL(/\/dashboard\/nx$/);
  await expect(page.locator('ion-app > iframe')).toHaveCount(0);
});

test('nobody leaves a home move by accident', async ({ page }) => {
  await startAs(page, 'nx');
  await goTo(page, '/tabs/menu/iframe?processType=HOME_MOVE&linkUrlApp=/de/umzug-app.html');
  await expect(site(page).getByRole('heading', { name: 'Umzug' })).toBeVisible();
  await page.getByText('Postbox').click();
  await page.getByText('Zurück zum Umzug').click();
  await expect(page.getByRole('tab', { name: 'Postbox' })).toBeFocused();
  await expect(site(page).getByRole('heading', { name: 'Umzug' })).toBeVisible();

  await page.getByText('Postbox').click();
  await page.getByRole('button', { name: 'Umzug abbrechen' }).click();
  await expect(page).toHaveURL(/\/tabs\/inbox\/nx$/);
  await page.getByText('Mehr', { exact: true }).click();
  await expect(page.getByText('Nuvra Strom Öko 24')).toBeVisible();
});

test('the site gives way to every sheet, and is left once its order is finished behind the question', async ({
  page,
  control,
}) => {
  const flow = page.locator('ion-app > iframe');
  await startAs(page, 'nx');
  await goTo(page, '/tabs/menu/iframe?linkUrlApp=/content/nuvra-de-zwei/de/produktwechsel');
  await expect(site(page).getByText('Angemeldet als Anna Ahrens')).toBeVisible();
  await control.device({ online: false });
  await expect(page.locator('error-modal')).toBeVisible();
  await expect(flow).toBeHidden();
  await control.device({ online: true });
  await expect(page.locator('error-modal')).toHaveCount(0);
  await expect(flow).toBeVisible();

  const question = page.locator('app-leave-web-view');
  await goTo(page, '/tabs/menu');
  await expect(question).toBeVisible();
  await expect(flow).toBeHidden();
  await goTo(page, '/tabs/menu');
  await page.evaluate(`handleOpenURL('dovezivor://pw/success')`);
  await expect(page.getByText('Vielen Dank für Ihre Bestellung')).toBeVisible();
  await expect(page.locator('ion-modal')).toHaveCount(1);
  await expect(flow).toHaveCount(0);
});

/** Opens a page of the site that never answers, with a clock that the test can put forward. */
async function waitForSilentSite(page: Page): Promise<void> {
  const underWay = new Set<Request>();
  page.on('request', (request) => request.resourceType() === 'fetch' && underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));
  await page.clock.install();
  await startAs(page, 'legacy');
  await goTo(page, '/tabs/menu/iframe?linkUrlApp=/de/produktwechsel');
  await expect(page.locator('app-iframe ion-spinner')).toBeVisible();
  await expect.poll(() => underWay.size).toBe(0); // they would run out of time as well
}

test('a customer whom the site has nothing to show is told, and led back', async ({ page }) => {
  await waitForSilentSite(page);
  await page.clock.fastForward(30_000);
  await expect(page.locator('error-modal')).toBeVisible();
  await expect(page).toHaveURL(/\/dashboard\/legacy$/);
});

test('the question whether to leave goes with a site that never came', async ({ page }) => {
  await waitForSilentSite(page);
  await tab(page, 'Mehr').click();
  await expect(page.locator('app-leave-web-view')).toBeVisible();
  await page.clock.fastForward(30_000);
  await expect(page.locator('error-modal')).toBeVisible();
  await expect(page.locator('app-leave-web-view')).toHaveCount(0);
  await expect(page).toHaveURL(/\/dashboard\/legacy$/);
});
