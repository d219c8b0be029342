import { overlay } from './find';
import { goTo } from './go-to';
import { reports } from './sent';
import { signIn } from './sign-in';
import { expect, test } from './test';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page, 'legacy');
  await expect(page.getByTestId('greeting')).toBeVisible();
  await goTo(page, '/tabs/menu/settings');
});

test('consent to reports begins and ends with a tick', async ({ page, control }) => {
  const options = async () => (await reports(control)).map(({ params }) => params?.['option']);
  const consent = page.getByRole('checkbox', { name: 'Diagnose & Nutzung' });
  await consent.click();
  await expect.poll(options).toEqual(['enable']);
  await consent.click();
  await expect.poll(options).toEqual(['enable', 'disable']);
  await page.getByText('Feedback & Bewertung').click();
  await expect(consent).not.toBeChecked();
  expect(await options()).toHaveLength(2);
});

test('a login can be kept later on', async ({ page }) => {
  await page.getByText('Immer angemeldet bleiben').click();
  await page.reload();
  await expect(page.getByRole('radio', { name: 'Immer angemeldet bleiben' })).toBeChecked();
});

test('a choice that the phone does not keep is taken back, and the customer told', async ({ page, allowError }) => {
  allowError(/storage/);
  await page.getByText('Immer angemeldet bleiben').waitFor();
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new Error('No space left');
    };
  });
  await page.getByText('Immer angemeldet bleiben').click();
  await page.getByRole('button', { name: 'Ok, danke' }).click();
  await expect(page.getByRole('radio', { name: 'Kein dauerhafter Login' })).toBeChecked();
  const consent = page.getByRole('checkbox', { name: 'Diagnose & Nutzung' });
  await consent.click();
  await page.getByRole('button', { name: 'Ok, danke' }).click();
  await expect(consent).not.toBeChecked();
});

test('the licences are there to read, also at the second try', async ({ page }) => {
  await page.route('**/licenses.json', (route) => route.fulfill({ body: '<html>' }), { times: 1 });
  await page.getByText('Reri Nuvra App Lizenzen').click();
  await page.getByRole('link', { name: 'Neu laden' }).click();
  await page.getByRole('button', { name: 'Ben Lesh' }).click();
  await expect(page.getByText('rxjs - Apache-2.0')).toBeInViewport();
});

test('the older backend has an account deleted through the portal, since it takes no message from the app', async ({
  page,
}) => {
  await page.getByText('Reri Nuvra-Konto löschen').click();
  await expect(overlay(page).getByRole('heading', { name: 'Kontakt' })).toBeVisible();
  await expect(page.locator('app-contact')).toHaveCount(0);
  await page.getByRole('button', { name: 'Fertig' }).click();
  await goTo(page, '/tabs/menu/contact');
  await page.getByRole('link', { name: 'Kontaktformular' }).click();
  await expect(overlay(page).getByRole('heading', { name: 'Kontakt' })).toBeVisible();
});

test("the help on the phone's biometry opens without a report", async ({ page, control }) => {
  const names = async () => (await reports(control)).map(({ name }) => name);
  await page.getByRole('checkbox', { name: 'Diagnose & Nutzung' }).click();
  await page.getByText('Anmeldedetails').click();
  await page.getByText('hier', { exact: true }).click();
  await page.getByRole('button', { name: 'Fertig' }).click();
  const before = (await names()).length;
  await page.getByRole('checkbox', { name: 'Diagnose & Nutzung' }).click();
  await expect.poll(async () => (await names()).length).toBeGreaterThan(before);
  expect(await names()).not.toContain('nav_click');
});
