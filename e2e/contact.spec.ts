/*
 * Follows the contact form from the reason chosen to the body that is posted, for written
 * messages, requests to be called back and the deletion of an account. The tests read the recorded
 * requests afterwards, so they prove what was sent as well as what was shown. Rigged answers make
 * the post or the check of the phone number fail first, and the same form is then sent again
 * without being filled in anew.
 */
import type { Page } from '@playwright/test';
import { goTo } from './go-to';
import { sentTo } from './sent';
import { startAtMore } from './sign-in';
import { expect, test } from './test';

/**
 * These two fields are expected in the posted bodies next to what the customer entered.
 */
const account = { AccountNumber: '7001042318', contractId: '210045871' };

/**
 * The page can hold two dropdowns of reasons, so the name, "message" or "callback", picks the
 * form. The options are looked up inside the dropdown and exist for clicking only once it is open.
 */
async function choose(page: Page, form: string, reason: string) {
  const dropdown = page.locator(`nuvra-ui-dropdown[name=${form}]`);
  await dropdown.click();
  await dropdown.getByRole('option', { name: reason }).click();
}

test('a message stays until the customer service has taken it', async ({ page, control, allowError }) => {
  allowError(/Failed to send the contact form/);
  await startAtMore(page, 'nx');
  await page.getByRole('button', { name: 'Kontakt' }).click();
  const send = page.getByRole('button', { name: 'Senden' });
  await page.getByRole('textbox', { name: 'Nachricht' }).fill('Wann endet mein Vertrag?');
  // Text alone is not enough: the button stays disabled until a reason is chosen as well.
  await expect(send).toBeDisabled();
  await choose(page, 'message', 'Vertragsinformationen');
  // The failure is told in the body, so the app has to read success and may not go by the arrival
  // of an answer.
  await control.answer({ method: 'POST', path: '/contactform', body: { success: false } });
  await send.click();
  await expect(page.getByText('Leider konnte das Kontaktformular nicht abgeschickt werden')).toBeVisible();
  await page.locator('error-modal').getByRole('button').first().click();

  await send.click();
  await page.locator('success-modal').getByRole('button').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  const message = { ...account, Type: 'Vertrag', Note: 'Wann endet mein Vertrag?' };
  // Two equal bodies, the refused one and its repetition, show that neither the reason nor the
  // text was lost after the error.
  expect(await sentTo(control, '/contactform')).toEqual([message, message]);
});

test('a number to call back is checked without its blanks, and sent as typed', async ({ page, control }) => {
  await startAtMore(page, 'nx');
  await goTo(page, '/tabs/menu/contact');
  await choose(page, 'callback', 'Kritik');
  const ask = async (number: string) => {
    await page.getByRole('textbox', { name: 'Ihre Telefonnummer' }).fill(number);
    await page.getByRole('button', { name: 'Bitte rufen Sie mich an' }).click();
  };
  for (const number of ['0331/123456', '123']) {
    await ask(number);
    await expect(page.getByText('gültige Telefonnummer')).toBeVisible();
  }
  await ask('+49 331 123456');
  await page.locator('success-modal').getByRole('button').click();
  await expect(page.getByRole('textbox', { name: 'Ihre Telefonnummer' })).toHaveValue('');
  // The emptied field must not count as a missing entry right after a successful send.
  await expect(page.getByText('Dieses Feld wird benötigt')).toHaveCount(0);
  const checks = await control.requests('/phone/number');
  // Only two of the three numbers reach the check: 0331/123456 is refused before any request. The
  // last goes out as %2B49331123456, where %2B is the encoded plus sign and the blanks are gone,
  // whereas the form below is posted with its blanks.
  expect(checks.map(({ path }) => /value=([^&]*)/.exec(path)?.[1])).toEqual(['123', '%2B49331123456']);
  expect(await sentTo(control, '/contactform')).toEqual([
    { ...account, Type: 'Beschwerde', PhoneNumber: '+49 331 123456' },
  ]);
});

test('a number whose check got lost is checked again, and not called wrong', async ({ page, control, allowError }) => {
  allowError(/Failed to send the contact form/);
  await startAtMore(page, 'nx');
  await goTo(page, '/tabs/menu/contact');
  await choose(page, 'callback', 'Kritik');
  await page.getByRole('textbox', { name: 'Ihre Telefonnummer' }).fill('+49 331 123456');
  const send = page.getByRole('button', { name: 'Bitte rufen Sie mich an' });
  // Three failures in a row are enough to make the send give up with the general error. One
  // failure, further down, is overcome within a single click, so the check is repeated by the app
  // itself.
  await control.answer({ method: 'GET', path: '/phone/number', status: 503, times: 3 });
  await send.click();
  await expect(page.locator('error-modal')).toContainText('Leider konnte das Kontaktformular nicht abgeschickt werden');
  await page.locator('error-modal').getByRole('button').first().click();
  await expect(page.getByText('gültige Telefonnummer')).toHaveCount(0);
  await control.answer({ method: 'GET', path: '/phone/number', status: 503 });
  await send.click();
  await expect(page.locator('success-modal')).toBeVisible();
  // One post in total: nothing was sent while the number remained unchecked.
  expect(await sentTo(control, '/contactform')).toHaveLength(1);
});

test('the settings ask for the deletion of the account with a reason that stands', async ({ page, control }) => {
  await startAtMore(page, 'nx');
  await page.getByRole('button', { name: 'Einstellungen' }).click();
  await page.getByText('Reri Nuvra-Konto löschen').click();
  await page.getByRole('textbox', { name: 'Nachricht' }).fill('Bitte löschen.');
  // There is no reason to choose on this way in, and the type in the posted body is fixed by the
  // app.
  await expect(page.locator('nuvra-ui-dropdown[name=message]')).toHaveCount(0);
  await page.getByRole('button', { name: 'Senden' }).click();
  await expect(page.getByText('Ihre Anfrage wurde erfolgreich gesendet')).toBeVisible();
  expect(await sentTo(control, '/contactform')).toEqual([
    { ...account, Type: 'allgemeine Anfrage', Note: 'Bitte löschen.' },
  ]);
});
