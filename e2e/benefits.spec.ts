/*
 * Follows a customer through partner offers, from the filtered list to the detail page and the
 * fetched code. The tests open the list with a button on the menu page and steer it through forced
 * answers, held requests and remote configuration. Favourites and filters are two ways to fill the
 * same list, so titles is the common measure of both. Several tests feed in broken or
 * hostile-looking data and expect either an error message with a way to retry or plain text.
 */
import type { Page, Route } from '@playwright/test';
import type { Control } from '../sandbox/control';
import { button, overlay } from './find';
import { reported } from './sent';
import { startAtMore } from './sign-in';
import { expect, test } from './test';

const titles = (page: Page) => page.locator('nuvra-benefit b');
const place = (page: Page) => page.getByRole('textbox', { name: 'PLZ/Ort' });
/**
 * Gives what follows the question mark in the latest request, for example client=2&city=Stuttgart,
 * or undefined if there has been no request.
 */
const lastQuery = async (control: Control) => (await control.requests('/adressen')).at(-1)?.path.split('?')[1];

async function openBenefits(page: Page): Promise<void> {
  await button(page, 'Perkaro').click();
  // The count doubles as a signal that the full list has loaded, so callers can go on at once.
  await expect(titles(page)).toHaveCount(12);
}

async function choose(page: Page, field: string, option: string): Promise<void> {
  await page.locator('nuvra-ui-dropdown', { hasText: field }).click();
  // Exact, so that an option whose longer label contains the wanted one is not matched as well.
  await page.getByRole('option', { name: option, exact: true }).click();
}

test('a customer narrows the offers by place, radius and category', async ({ page, control }) => {
  await startAtMore(page, 'nx');
  await openBenefits(page);
  await expect(place(page)).toHaveValue('14467 Potsdam');
  // One request has to do: the list is not fetched once without the customer's address and again
  // with it.
  await expect.poll(() => control.requests('/adressen')).toHaveLength(1);
  await choose(page, 'Umkreis', '50 km');
  await expect(titles(page)).toHaveText([/Havelwellen/, /Lichtspiele/, /Funkenflug/, /Blütenpost/]);

  await place(page).click();
  await expect(place(page)).toHaveValue('');
  // A tap has emptied the field, and typing key by key lets suggestions appear as they would for a
  // customer.
  await place(page).pressSequentially('Stut');
  await button(page, '70173 Stuttgart').click();
  await choose(page, 'Kategorie', 'Kinos, Musicals & Theater');
  await expect(titles(page)).toHaveText([/Sternenstaub/]);
  await choose(page, 'Kategorie', '---');
  await expect(titles(page)).toHaveCount(3);
  // The radius chosen for the first town still applies after the move to the second.
  expect(await lastQuery(control)).toBe('client=2&city=Stuttgart&zip=70173&radius=50');
});

test('favourites outlive a restart, and with the last one the whole list comes back', async ({ page }) => {
  await startAtMore(page, 'legacy');
  await openBenefits(page);
  await expect(page.getByRole('checkbox', { name: 'Alle' })).toBeDisabled();
  await button(page, 'Favorit: Wirbelland').click();
  await button(page, 'Favorit: Blütenpost').click();
  await expect(page.getByText('Favoriten (2)')).toBeVisible();
  await expect(page.locator('app-benefits').getByTestId('chat')).toBeVisible();

  // Starting over as another customer on the other backend shows that the favourites depend on
  // neither the page nor the account.
  await startAtMore(page, 'nx');
  // The handler only resolves the promise, so the address request hangs until the test continues
  // it. A second matching request would stay unanswered, as a promise resolves once.
  const address = new Promise<Route>((resolve) => void page.route(/\/billingaddresses/, resolve));
  await button(page, 'Perkaro').click();
  await page.getByText('Alle', { exact: true }).click();
  await expect(titles(page)).toHaveText(['Wirbelland', 'Blütenpost']);
  await (await address).continue();
  await expect(place(page)).toHaveValue('14467 Potsdam');
  // Checked again after the late address has arrived: it may fill the place field but must not
  // replace the favourites with offers nearby.
  await expect(titles(page)).toHaveText(['Wirbelland', 'Blütenpost']);
  await expect(place(page)).toBeDisabled();
  await button(page, 'Favorit: Wirbelland').click();
  await expect(titles(page)).toHaveText(['Blütenpost']);
  await button(page, 'Favorit: Blütenpost').click();
  // Without favourites there is nothing left to restrict the list to, so it returns to all 12
  // offers by itself and the place can be changed again.
  await expect(titles(page)).toHaveCount(12);
  await expect(page.getByRole('checkbox', { name: 'Alle' })).not.toBeChecked();
  await expect(place(page)).toBeEnabled();
});

test('a code is fetched once, and called copied only when it is', async ({ page, context, control, allowError }) => {
  allowError(/benefit.service|coupon.component/);
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await startAtMore(page, 'nx', { reports: true });
  await openBenefits(page);
  await titles(page).getByText('Havelwellen Therme').click();
  await expect(page.getByText('24,00 €')).toBeVisible();
  await expect(page.locator('app-benefit-detail').getByTestId('chat')).toBeVisible();

  // Three kinds of failure: an error status, a body that is not JSON, and valid JSON without a
  // code. They must look the same to the customer.
  for (const failure of [{ status: 500 }, { body: '<html>' }, { body: { data: { attributes: {} } } }]) {
    await control.answer({ method: 'GET', path: '/9101/101', ...failure });
    await button(page, 'Jetzt Code sichern').click();
    await expect(page.locator('error-modal')).toContainText('Leider ist ein Fehler aufgetreten.');
    await page.locator('error-modal nuvra-ui-button').click();
    // Waits until the message is gone, or it could cover the button for the next round.
    await expect(page.locator('ion-modal')).toHaveCount(0);
  }
  await control.answer({ method: 'GET', path: '/9101/101', body: { data: { attributes: { code: '<b>A&1' } } } });
  await button(page, 'Jetzt Code sichern').click();
  await expect(page.locator('app-coupon :focus').first()).toContainText('Gutscheincode');

  const [code, copied] = [page.getByText('Gutscheincode: <b>A&1'), page.getByText('in die Zwischenablage kopiert')];
  // Puts a failing function on the clipboard object itself, which hides the browser's own one on
  // the prototype. Deleting the property further down brings that one back.
  await page.evaluate(() => (navigator.clipboard.writeText = () => Promise.reject(new Error('Not allowed'))));
  // The wait is started before the click, so the logged line cannot be missed. Only once the
  // failure is known does it mean something that no success is shown.
  await Promise.all([page.waitForEvent('console', (line) => line.text().includes('coupon.component')), code.click()]);
  await expect(copied).toBeHidden();
  await page.evaluate(() => Reflect.deleteProperty(navigator.clipboard, 'writeText'));
  await code.click();
  await expect(copied).toBeVisible();
  // Reads the real clipboard, for which the permissions were granted: the characters < and & must
  // arrive unescaped.
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('<b>A&1');

  await page.getByText('Auf einen Blick').click();
  await expect(page.getByText('Lageplan')).toBeVisible();
  await button(page, 'Gutscheincode einlösen').click();
  await expect(overlay(page).getByRole('heading')).toHaveText('Havelwellen Therme');
  await button(page, 'Fertig').click();
  await button(page, 'Zurück').click();
  await expect(titles(page).first()).toBeVisible();
  // Order and number are exact: after three failed fetches and two taps on the code, there are
  // still just four events for the details.
  await expect
    .poll(async () => (await reported(control, 'customer offers')).filter((event) => event.endsWith('offer details')))
    .toEqual(['view', 'select', 'open', 'click_link'].map((event) => `${event}: offer details`));
});

test('offers that can not be loaded say so, and load at the next try; so does a search without a match', async ({
  page,
  control,
  allowError,
}) => {
  allowError(/benefit.service/);
  await startAtMore(page, 'nx');
  await control.answer({ method: 'GET', path: '/adressen', status: 500 });
  await button(page, 'Perkaro').click();
  await expect(page.locator('app-benefits app-error-card')).toContainText('Fehler beim Laden');
  await page.getByText('Neu laden').click();
  await expect(titles(page)).toHaveCount(12);

  // A valid answer with no offers is not a failure, so a different text is expected than for the
  // error before.
  await control.answer({ method: 'GET', path: '/adressen', body: { data: [] } });
  await choose(page, 'Umkreis', '50 km');
  await expect(page.getByText('Für Ihre Auswahl gibt es derzeit keine Angebote.')).toBeVisible();
  // Another radius fetches again and gets the normal list, which the next step needs for its tap.
  await choose(page, 'Umkreis', '100 km');

  await control.answer({ method: 'GET', path: '/vorteile/101', body: '<html>' });
  await titles(page).getByText('Havelwellen Therme').click();
  await expect(page.locator('app-benefit-detail app-error-card')).toContainText('Fehler beim Laden');
  await page.getByText('Neu laden').click();
  await expect(page.getByText('24,00 €')).toBeVisible();
});

test('a partner can neither run script nor lead into the app', async ({ page, control }) => {
  // The title must appear as literal text, while the description may keep its markup but not the
  // event handler. The target uses the app's own scheme, so no button may lead there even though
  // the offer claims to have a link.
  const attributes = {
    title: '<i>Titel</i>',
    shortDescription: '<p>Sauber<img src="x" onerror="document.title = 1"></p>',
    hasTargetLink: '1',
    targetLink: 'dovezivor://pw/success',
  };
  await startAtMore(page, 'nx');
  await openBenefits(page);
  await control.answer({ method: 'GET', path: '/vorteile/101', body: { data: { attributes } } });
  await titles(page).first().click();
  await expect(page.getByRole('heading', { name: '<i>Titel</i>' })).toBeVisible();
  await expect(page.getByText('Sauber').locator('img')).not.toHaveAttribute('onerror');
  await expect(button(page, 'Partnerseite besuchen')).toHaveCount(0);
});

test('an offer opens whatever its id and texts are made of', async ({ page, control }) => {
  // The slash has to be encoded or it would split the path: a/b(c) is requested as a%2Fb(c). The
  // description is a number, which must not break the page either.
  const offer = { id: 'a/b(c)', attributes: { title: 'Sonderfall', shortDescription: 1984 } };
  await startAtMore(page, 'nx');
  await control.answer({ method: 'GET', path: '/adressen', body: { data: [offer] } });
  await control.answer({ method: 'GET', path: '/vorteile/a%2Fb(c)', body: { data: offer } });
  await button(page, 'Perkaro').click();
  await titles(page).click();
  await expect(page.getByRole('heading', { name: 'Sonderfall' })).toBeVisible();
});

test('a new customer is told why there are no offers, and a failure says so', async ({ page, control, allowError }) => {
  allowError(/contract.service/);
  await control.remoteConfig('newCustomerDate', '2000-01-01');
  await startAtMore(page, 'nx');
  await button(page, 'Perkaro').click();
  await expect(page.getByText('im ersten Vertragsjahr')).toBeVisible();
  await expect(place(page)).toHaveCount(0);

  await button(page, 'Zurück').click();
  await expect(button(page, 'Perkaro')).toBeVisible();
  // Set between two visits, so the second one fails only if the contracts are asked for again and
  // not remembered from the first.
  await control.answer({ method: 'GET', path: '/contracts', status: 500 });
  await button(page, 'Perkaro').click();
  await expect(page.getByText('Leider ist ein Fehler beim Laden dieser Seite aufgetreten.')).toBeVisible();
  await expect(page.locator('app-benefits ion-content')).toHaveAttribute('aria-busy', 'false');
});
