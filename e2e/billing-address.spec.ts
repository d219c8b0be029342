/*
 * Edits the postal address in a sheet where town, street and house number depend on one another.
 * The helper edit opens the sheet from the contract page and waits for the loaded address, after
 * which the tests type, choose suggestions and save. Saving is checked both on the page and in the
 * requests the sandbox received. One test holds a request back to see what happens when its answer
 * comes after the customer has changed accounts.
 */
import type { Page, Route } from '@playwright/test';
import { segment } from './find';
import { switchTo } from './go-to';
import { reported, sentTo } from './sent';
import { startAtMore } from './sign-in';
import { expect, test } from './test';

const sheet = (page: Page) => page.locator('app-edit-address');
/**
 * Searched inside the sheet only, so that a field with the same label on the page behind is not
 * found.
 */
const field = (page: Page, name: string) => sheet(page).getByRole('textbox', { name });
const save = (page: Page) => page.getByRole('button', { name: 'Speichern' });

async function edit(page: Page) {
  await page.getByRole('button', { name: 'Vertrag', exact: true }).click();
  await segment(page, 'Adressdaten').click();
  await page.getByText('Postanschrift bearbeiten').first().click();
  // An empty house number means that the address is still loading. Typing before that could be
  // overwritten by it.
  await expect(field(page, 'Hausnummer')).not.toHaveValue('');
}

for (const [customer, path] of [
  ['nx', '/billingaddresses'],
  ['legacy', '/billingaddress'],
] as const)
  test(`a customer has invoices sent to another town: ${customer}`, async ({ page, control, allowError }) => {
    allowError(/edit-address/);
    await startAtMore(page, customer, { reports: true });
    await edit(page);
    await expect(field(page, 'Adresszusatz')).toHaveCount(customer === 'legacy' ? 1 : 0);
    // An address that has not been changed cannot be saved.
    await expect(save(page)).toBeDisabled();
    await field(page, 'Postleitzahl').fill('Dres');
    await sheet(page).getByText('01067 Dresden').click();
    // The old house number belonged to the old town, so choosing another town empties it.
    await expect(field(page, 'Hausnummer')).toHaveValue('');
    await field(page, 'Straße').fill('Haupt');
    await sheet(page).getByText('Hauptstraße').click();
    await expect(field(page, 'Straße')).toBeFocused();
    await field(page, 'Hausnummer').fill('3b');

    await control.answer({ method: 'PUT', path, status: 500 });
    await save(page).click();
    await expect(page.getByText('Leider konnte die Adresse nicht gespeichert werden')).toBeVisible();
    await page.locator('error-modal').getByRole('button').first().click();
    await save(page).click();
    await expect(sheet(page).locator('app-success-headline')).toBeFocused();
    await page.getByText('Auf der Vertrag-Seite bleiben').click();
    await expect(page.locator('app-my-contract').getByText('Hauptstraße 3b')).toBeVisible();
    // Index 0 is the request that was refused, index 1 the one repeated after the message was
    // closed.
    expect((await sentTo(control, path))[1]).toMatchObject({ addressId: '1', postCode: '01067', city: 'Dresden' });
    // Other events may lie between these, and their order is not checked.
    await expect
      .poll(() => reported(control, 'address data'))
      .toEqual(expect.arrayContaining(['start: edit address', 'local_error: edit address', 'view: confirmation']));
  });

test('a change that is answered after a switch does not show on the other account', async ({ page, control }) => {
  await startAtMore(page, 'legacy');
  await edit(page);
  // The word boundary keeps the longer /billingaddresses of the other account out, so only the
  // legacy change is held. The route is set after edit, whose own load has to pass.
  const held = new Promise<Route>((resolve) => void page.route(/\/billingaddress\b/, resolve));
  await field(page, 'Hausnummer').fill('99');
  await save(page).click();
  const change = await held;
  await page.keyboard.press('Escape');
  await expect(sheet(page)).toHaveCount(0);
  await switchTo(page, '400871244');

  const loads = async () => (await control.requests('/billingaddresses')).map(({ path }) => path);
  // The new account's address must have been requested before the loads are counted, or that
  // request would be taken for a result of the late answer.
  await expect.poll(async () => (await loads()).at(-1)).toContain('400871244');
  const before = (await loads()).length;
  await change.continue();
  // The late answer leads to exactly one more load, and it is for the account now shown, not for
  // the one that was changed.
  await expect.poll(async () => (await loads()).slice(before)).toEqual([expect.stringContaining('400871244')]);
});

test('a foreign postcode goes back as it came', async ({ page, control }) => {
  // Four digits are no German postcode, yet 1010 has to be sent back unchanged when only the house
  // number is edited.
  await control.customer('nx', { nx: [{ resources: { billingaddresses: [{ postCode: '1010', city: 'Wien' }] } }] });
  await startAtMore(page, 'nx');
  await edit(page);
  await expect(field(page, 'Postleitzahl')).toHaveValue('1010 Wien');
  await field(page, 'Hausnummer').fill('13');
  await save(page).click();
  await expect(page.getByText('Ihre Adresse wurde erfolgreich aktualisiert')).toBeVisible();
  expect(await sentTo(control, '/billingaddresses')).toMatchObject([{ postCode: '1010', houseNo: '13' }]);
});

test('what a phone fills in at once is found among the suggestions', async ({ page }) => {
  await startAtMore(page, 'nx');
  await edit(page);
  await expect(field(page, 'Straße')).toHaveAttribute('autocomplete', 'address-line1');
  await field(page, 'Postleitzahl').fill('01067');
  // Filled before any town is chosen, with the number in the street field. Choosing the town and
  // then the street splits Hauptstraße 31 into the street and house number 31.
  await field(page, 'Straße').fill('Hauptstraße 31');
  await sheet(page).getByText('01067 Dresden').click();
  await expect(sheet(page).getByRole('status').filter({ hasText: 'Vorschläge: 1' })).toHaveCount(1);
  await sheet(page).getByRole('button', { name: 'Hauptstraße' }).click();
  await expect(field(page, 'Hausnummer')).toHaveValue('31');
  await expect(save(page)).toBeEnabled();
});

test('only a street that was chosen counts, and the clear icon empties what depends on a field', async ({ page }) => {
  await startAtMore(page, 'nx');
  await edit(page);
  await field(page, 'Hausnummer').fill('13');
  await expect(save(page)).toBeEnabled();
  // Typed text alone is not a choice. The button, enabled by the new house number, is blocked
  // again until a suggestion is taken.
  await field(page, 'Straße').fill('Erfundener Weg');
  await expect(save(page)).toBeDisabled();
  await field(page, 'Postleitzahl').click();
  await sheet(page).locator('nuvra-ui-input').first().getByRole('button').click();
  // Clearing the postcode empties street and house number too, hence three messages.
  await expect(sheet(page).getByText(/Bitte geben Sie eine/)).toHaveCount(3);
  await expect(field(page, 'Straße')).toHaveValue('');
});
