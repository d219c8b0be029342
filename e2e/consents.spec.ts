/*
 * Checks the page on which a customer gives or withdraws advertising consents, from the rows on
 * screen to the request body that leaves the app. Rows are found by their accessible group name,
 * and the checkbox, text box and button are then looked up within the row. Failures and delays are
 * made either with control answers or with page routes, which must be set before the page asks for
 * the data. Saved changes are read back from the recorded requests.
 */
import type { Page } from '@playwright/test';
import { overlay } from './find';
import { goTo, switchTo } from './go-to';
import { openProfile } from './profile';
import { sentTo } from './sent';
import { startAtMore } from './sign-in';
import { expect, test } from './test';

const row = (page: Page, name: string) => page.getByRole('group', { name });
const purpose = { dataUsePurposeId: 'ZRB-CONSENT-00001' };

test('a customer gives and withdraws consents, and only what changed is sent', async ({ page, control }) => {
  const given = { status: 'GIVEN' as const };
  // The entries are matched by position, so their order must be kept; an empty object only holds
  // the place of a consent that is given no values here.
  const consentsV2 = [{ ...given, value: 'anna@example.org' }, {}, { ...given, value: '+491713920001' }, {}];
  await control.customer('nx', { nx: [{ resources: { consentsV2 } }] });
  await startAtMore(page, 'nx');
  await openProfile(page);
  await page.getByRole('link', { name: /Personalisierte Angebote\s*Aktiv/ }).click();
  await expect(page.getByText('Angebote zu Strom, Gas und Wärme')).toBeVisible();
  await expect(row(page, 'per SMS').getByRole('textbox')).toBeDisabled();

  await row(page, 'per E-Mail').getByRole('checkbox').click();
  const landline = row(page, 'per Festnetz');
  await landline.getByRole('checkbox').click();
  // Ticking the box fills in a number the customer did not type.
  await expect(landline.getByRole('textbox')).toHaveValue('+493023125318');
  await landline.getByRole('textbox').click();
  await landline.getByRole('button').click();
  // This save is refused because of the landline field and sends nothing: the list of requests
  // compared below has room for the later save alone.
  await page.getByRole('button', { name: 'Speichern' }).click();
  await expect(landline.getByText('gültige Festnetznummer')).toBeVisible();

  await landline.getByRole('textbox').fill('0331 123456');
  await page.getByRole('button', { name: 'Speichern' }).click();
  await page.locator('success-modal').getByRole('button').click();
  const from = { ...purpose, inputChannel: 'Reri Nuvra App Meine Daten', version: 'P-3' };
  // The outer list holds requests, the inner one the changed consents. The SMS row was not touched
  // and so is missing. A withdrawal goes out with an empty value, and 0331 123456 becomes
  // +49331123456: the leading 0 gives way to +49 and the blank is dropped.
  expect(await sentTo(control, '/consentsV2')).toEqual([
    [
      { ...from, contactPointType: 'EMAIL', status: 'WITHDRAW', value: '' },
      { ...from, contactPointType: 'LANDLINE', status: 'PENDING', value: '+49331123456' },
    ],
  ]);
  await page.locator('app-opt-in').getByRole('button', { name: 'Zurück' }).click();
  await expect(page.getByText('Bestätigung ausstehend')).toBeVisible();
});

test('late contacts fill only what nobody touched, and none are those of the account before', async ({ page }) => {
  await startAtMore(page, 'business');
  // The empty function only satisfies the compiler. The promise runs its callback at once, so
  // answer is already the resolver when the route below is set up.
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/\/210102772\/contacts$/, (route) => answered.then(() => route.continue()));
  await switchTo(page, '210102772');
  await goTo(page, '/tabs/menu/profile/nx/opt-in');
  const [email, landline] = [row(page, 'per E-Mail'), row(page, 'per Festnetz').getByRole('textbox')];
  // While the contacts are held back the field must be empty; a number here would have come from
  // the account shown before the switch.
  await expect(landline).toHaveValue('');
  await email.getByRole('checkbox').click();
  await email.getByRole('textbox').fill('sabine@example.org');
  answer();
  await expect(landline).toHaveValue(/^\+49 30/);
  // The late contacts have just filled the landline, so they have arrived, and the typed address
  // has still not been overwritten.
  await expect(email.getByRole('textbox')).toHaveValue('sabine@example.org');
});

test('consents that did not come can be asked for again', async ({ page, allowError }) => {
  allowError(/opt-in.service/);
  await page.route(/\/consentsV2$/, (route) => route.fulfill({ status: 500 }));
  await startAtMore(page, 'nx');
  await goTo(page, '/tabs/menu/profile/nx/opt-in');
  const card = page.locator('app-opt-in app-error-card');
  await expect(card).toBeVisible();
  // The route would go on failing the requests, so it is removed before the reload is tried.
  await page.unrouteAll();
  await card.getByText('Neu laden').click();
  await expect(row(page, 'per E-Mail')).toBeVisible();
});

test('without its wording the page says so, and leads back', async ({ page, control, allowError }) => {
  allowError(/opt-in.service/);
  await startAtMore(page, 'nx');
  await openProfile(page);
  // The body is not JSON, so the wording cannot be read. It is set just before the link is
  // followed, and the customer is expected to end up on the profile page again.
  await control.answer({ method: 'GET', path: '/optin-config1.json', body: '<html>' });
  await page.getByRole('link', { name: /Personalisierte Angebote/ }).click();
  await expect(page.getByText('Leider ist ein Fehler aufgetreten.')).toBeVisible();
  await expect(page).toHaveURL(/\/profile\/nx$/);
});

test("the supplier's wording runs no script, and its links open over the app", async ({ page, control, baseURL }) => {
  // The image cannot load, so its onerror handler would set the title to "run" if it were kept.
  // The link after it must still work.
  const value = `<img src="x" onerror="document.title = 'run'"><a href="${baseURL}/sandbox/site/datenschutz.html">Mehr dazu</a>`;
  const elements = { consentText: { value }, footnoteText: { value: '*' }, revokeText: { value: 'Widerruf' } };
  await control.answer({ method: 'GET', path: '/optin-config1.json', body: { properties: { elements } } });
  await startAtMore(page, 'nx');
  await goTo(page, '/tabs/menu/profile/nx/opt-in');
  await page.getByText('Mehr dazu').click();
  await expect(overlay(page).getByRole('heading', { name: 'Datenschutz' })).toBeVisible();
  // This check passes at once while the title differs, so it comes last, when the wording has been
  // shown and its link used.
  await expect(page).not.toHaveTitle('run');
});
