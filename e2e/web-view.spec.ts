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

test('a customer whom the site has nothing to show is told, and led back', async ({ page }) => {
  await page.clock.install();
  await startAs(page, 'legacy');
  await goTo(page, '/tabs/menu/iframe?linkUrlApp=/de/produktwechsel');
  await expect(page.locator('app-iframe ion-spinner')).toBeVisible();
  await page.clock.fastForward(30_000);
  await expect(page.locator('error-modal')).toBeVisible();
  await expect(page).toHaveURL(/\/dashboard\/legacy$/);
});

test('the question whether to leave goes with a site that never came', async ({ page }) => {
  await page.clock.install();
  await startAs(page, 'legacy');
  await goTo(page, '/tabs/menu/iframe?linkUrlApp=/de/produktwechsel');
  await expect(page.locator('app-iframe ion-spinner')).toBeVisible();
  await tab(page, 'Mehr').click();
  await expect(page.locator('app-leave-web-view')).toBeVisible();
  await page.clock.fastForward(30_000);
  await expect(page.locator('error-modal')).toBeVisible();
  await expect(page.locator('app-leave-web-view')).toHaveCount(0);
  await expect(page).toHaveURL(/\/dashboard\/legacy$/);
});
