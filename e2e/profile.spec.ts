import type { Page } from '@playwright/test';
import { field, segment, shown, tab } from './find';
import { switchTo } from './go-to';
import { openProfile } from './profile';
import { reported, sentTo } from './sent';
import { startAtMore } from './sign-in';
import { expect, test } from './test';

const save = (page: Page) => page.getByRole('button', { name: 'Speichern' });

test.describe('on the newer platform', () => {
  async function edit(page: Page) {
    await openProfile(page);
    await page.getByText('Accountdaten bearbeiten').click();
    await expect(field(page, 'E-Mail')).toHaveValue(/@/);
    await expect(page.locator('ion-modal [aria-busy=true]')).toHaveCount(0);
  }

  test('a customer changes the address and adds a first number, however quickly she saves', async ({
    page,
    control,
  }) => {
    await startAtMore(page, 'business', { reports: true });
    await edit(page);
    await expect(save(page)).toBeDisabled();
    await field(page, 'E-Mail').fill('sabine@mail.invalid');
    await expect(shown(page, 'gültige E-Mail-Adresse')).toBeVisible();
    await expect(save(page)).toBeDisabled();

    await field(page, 'E-Mail').fill('Sabine@Example.org');
    await field(page, 'Telefonnummer').fill('');
    await control.answer({ method: 'GET', path: '/phone/number', delay: 400 });
    await field(page, 'Mobilfunknummer').fill('0171 3920099');
    await save(page).dblclick();
    await expect(shown(page, 'Kommunikationsdaten erfolgreich geändert')).toBeVisible();
    expect(await sentTo(control, '/contacts')).toEqual([
      {
        emails: [{ value: 'sabine@example.org', defaultEntry: true }],
        phones: [{ value: '', defaultEntry: true }],
        mobilephones: [{ value: '+49 1713920099', defaultEntry: true }],
      },
    ]);
    await expect(shown(page, /Fast geschafft.*sabine@example.org/)).toBeVisible();
    await expect(shown(page, '+49 1713920099')).toBeVisible();
    await expect.poll(() => reported(control, 'contact data')).toEqual(['submit: edit active email address']);

    await page.locator('success-modal').getByRole('button').click();
    await page.getByRole('link', { name: /Personalisierte Angebote/ }).click();
    await expect(page.getByRole('group', { name: 'per SMS' }).getByRole('textbox')).toHaveValue('+49 1713920099');
  });

  test('nothing unchecked is sent, and after a refusal the form is still there', async ({
    page,
    control,
    allowError,
  }) => {
    allowError(/./);
    await startAtMore(page, 'nx');
    await edit(page);
    await control.answer({ method: 'GET', path: '/email/check', status: 500, times: 2 });
    const checked = page.waitForResponse(/email\/check/);
    await field(page, 'E-Mail').fill('anna@example.org');
    await (await checked).finished();
    await save(page).click();
    await page.locator('error-modal').getByRole('button').first().click();
    await expect(page.locator('error-modal')).toHaveCount(0);
    expect(await sentTo(control, '/contacts')).toEqual([]);

    await field(page, 'E-Mail').fill('anna@example.net');
    await control.answer({ method: 'PUT', path: '/contacts', status: 500 });
    await save(page).click();
    await expect(shown(page, 'Leider konnten die Kontaktdaten nicht gespeichert werden')).toBeVisible();
    await page.locator('error-modal').getByRole('button').first().click();
    await expect(field(page, 'E-Mail')).toHaveValue('anna@example.net');
    await save(page).click();
    await expect(shown(page, /Fast geschafft.*anna@example.net/)).toBeVisible();
  });

  test('whoever closes the sheet while a number is checked that turns out wrong learns that it was not saved', async ({
    page,
    allowError,
  }) => {
    allowError(/edit-email/);
    await startAtMore(page, 'nx');
    await edit(page);
    let answer = () => {};
    const answered = new Promise<void>((resolve) => (answer = resolve));
    await page.route(/phone\/number/, (route) => answered.then(() => route.continue()));
    await field(page, 'Mobilfunknummer').fill('0421 123456');
    await save(page).click();
    await page.locator('ion-modal').getByText('Schließen').click();
    await expect(page.locator('ion-modal')).toHaveCount(0);
    answer();
    await expect(shown(page, 'Leider konnten die Kontaktdaten nicht gespeichert werden')).toBeVisible();
  });
});

for (const [customer, number] of [
  ['nx', '+49 3023125318'],
  ['legacy', '+49 3023125840'],
] as const)
  test(`contact data that did not come can be asked for again, on the page and in its sheet: ${customer}`, async ({
    page,
    allowError,
  }) => {
    allowError(/communication/);
    const contacts = /\/(contacts|communicationdata)\b/;
    await page.route(contacts, (route) => route.fulfill({ status: 500 }));
    await startAtMore(page, customer);
    await openProfile(page);
    await expect(shown(page, 'Leider ist ein Fehler beim Laden')).toBeVisible();
    await page.unrouteAll();
    await shown(page, 'Neu laden').click();
    await expect(shown(page, number)).toBeVisible();
    if (customer === 'legacy') return; // the sheet has what the page has loaded

    await page.route(contacts, (route) => route.fulfill({ status: 500 }));
    await page.getByText('Accountdaten bearbeiten').click();
    await expect(page.locator('ion-modal app-error-card')).toBeVisible();
    await page.unrouteAll();
    await page.locator('ion-modal').getByText('Neu laden').click();
    await expect(field(page, 'Telefonnummer')).toHaveValue(number);
  });

test('an account without contact data says so', async ({ page, control }) => {
  await control.customer('both', {
    nx: [{ resources: { contacts: null } }],
    legacy: [{ resources: { communicationdata: null } }],
  });
  await startAtMore(page, 'both');
  await openProfile(page);
  await expect(page.locator('app-profile-nx').getByText('Wir können hier noch keine Daten')).toBeVisible();
  await tab(page, 'Startseite').click();
  await switchTo(page, '400655019');
  await openProfile(page);
  await expect(page.locator('app-profile-legacy').getByText('Wir können hier noch keine Daten')).toBeVisible();
});

test.describe('on the older backend', () => {
  test('what was typed outlasts a late load, and an address that is not the default is enough', async ({
    page,
    control,
  }) => {
    const emails = [{ value: 'buero@example.org', defaultEntry: false, entryId: '7' }];
    await control.customer('legacy', { contacts: { legacy: { emails } } });
    await startAtMore(page, 'legacy');
    await openProfile(page);
    await expect(shown(page, 'buero@example.org')).toBeVisible();
    await page.locator('app-profile-legacy').getByRole('button', { name: 'Zurück' }).click();

    let answer = () => {};
    const answered = new Promise<void>((resolve) => (answer = resolve));
    await page.route(/\/communicationdata/, (route) => answered.then(() => route.continue()));
    await openProfile(page);
    await page.getByText('Kontaktdaten bearbeiten').click();
    await field(page, 'Mobilfunknummer').fill('0171 3920011');
    const late = page.waitForEvent('requestfinished', (request) => request.url().includes('/communicationdata'));
    answer();
    await late;
    await expect(page.locator('app-profile-legacy ion-skeleton-text')).toHaveCount(0);
    await expect(field(page, 'Mobilfunknummer')).toHaveValue('0171 3920011');
    await save(page).click();
    await expect(shown(page, 'Ihre Kontaktdaten wurden erfolgreich aktualisiert')).toBeVisible();
    expect(await sentTo(control, '/communicationdata')).toMatchObject([
      { emails, mobilephones: [{ value: '0171 3920011' }] },
    ]);
  });

  test('a customer deletes a further address and changes a number', async ({ page, control, allowError }) => {
    allowError(/edit-communication/);
    await control.customer('legacy', { contacts: { legacy: { phones: [] } } });
    await startAtMore(page, 'legacy', { reports: true });
    await openProfile(page);
    await expect(shown(page, 'moeller@buero.example.com')).toBeVisible();
    await page.getByText('Kontaktdaten bearbeiten').click();
    await page.getByRole('button', { name: 'moeller@buero.example.com löschen' }).click();
    await expect(page.locator('app-edit-communication :focus')).toHaveCount(1);
    await field(page, 'Mobilfunknummer').fill('0421 123456');
    await expect(shown(page, 'gültige Mobilfunknummer')).toBeVisible();
    await expect(save(page)).toBeDisabled();

    await control.answer({ method: 'PUT', path: '/communicationdata', status: 500 });
    await field(page, 'Mobilfunknummer').fill('0171 3920011');
    await save(page).click();
    await page.locator('error-modal').getByRole('button').first().click();
    await save(page).click();
    await page.getByText('Auf der Vertrag-Seite bleiben').click();
    await expect(page.locator('ion-modal')).toHaveCount(0);
    await expect(shown(page, '0171 3920011')).toBeVisible();
    await expect(shown(page, 'moeller@buero.example.com')).toHaveCount(0);
    expect((await sentTo(control, '/communicationdata'))[1]).toMatchObject({ phones: [] });
    await expect
      .poll(async () => (await reported(control, 'contact data')).sort())
      .toEqual(['submit: edit active email address', 'submit: edit mobile phone']);
  });

  test('a customer changes the address he signs in with', async ({ page, control, allowError }) => {
    allowError(/500|Error/);
    await startAtMore(page, 'legacy');
    await openProfile(page);
    await segment(page, 'Account-Daten').click();
    await page.getByText('Accountdaten bearbeiten').click();
    await expect(field(page, 'E-Mail')).toHaveValue('juergen.moeller@example.com');
    await expect(save(page)).toBeDisabled();
    await field(page, 'E-Mail').fill('JM@example.org');
    await control.answer({ method: 'PUT', path: '/userdata', status: 500 });
    await save(page).click();
    await page.locator('error-modal').getByRole('button').first().click();
    await expect(shown(page, 'juergen.moeller@example.com')).toBeVisible();
    await expect(field(page, 'E-Mail')).toHaveValue('jm@example.org');
    await save(page).click();
    await expect(shown(page, 'Link zum Bestätigen der neuen E-Mail-Adresse')).toBeVisible();
    await expect(shown(page, /^jm@example.org$/)).toBeVisible();
  });
});
