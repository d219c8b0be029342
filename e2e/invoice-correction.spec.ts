/*
 * Sends corrections of an invoice through the contact form and checks the text that reaches the
 * backend. correct() signs in and goes as far as the form for one reason, the test fills it in,
 * and finish() closes the thanks and returns the last request for comparison. The details of a
 * correction travel as one line of text in Note, so its wording, order and empty parts are
 * compared literally. The last test holds the request back itself and therefore does without
 * finish().
 */
import type { Page, Route } from '@playwright/test';
import type { Control } from '../sandbox/control';
import { day, german } from '../sandbox/day';
import { field, overlay, segment, tab } from './find';
import { enterInbox } from './inbox';
import { expect, test } from './test';

const send = (page: Page) => page.getByRole('button', { name: 'Senden' });
/**
 * Limited to visible radio buttons, because a label that also exists in a hidden part of the page
 * would make the click ambiguous.
 */
const choose = (page: Page, label: string) => page.locator('nuvra-ui-radio-button:visible').getByText(label).click();

async function correct(page: Page, what: string): Promise<void> {
  await enterInbox(page, 'nx');
  await segment(page, 'Rechnungen').click();
  await page.getByText('Rechnung korrigieren').click();
  await choose(page, what);
  await page.getByRole('button', { name: 'Weiter', exact: true }).click();
}

/** Closes the success sheet, sees the invoices, and answers with the last request. */
async function finish(page: Page, control: Control): Promise<unknown> {
  await expect(page.getByText('Ihre Anfrage wurde erfolgreich gesendet')).toBeVisible();
  await page.getByRole('button', { name: 'Schließen' }).click();
  await expect(page).toHaveURL(/\/inbox\/nx$/);
  await expect(page.getByText('Rechnung herunterladen').first()).toBeVisible();
  // Refused tries are in the list too, so the last entry is the one that succeeded. With no
  // request at all this is undefined, and the comparison in the test fails.
  return (await control.requests('/contactform')).at(-1)?.body;
}

test('a customer corrects her name, which stays when the request is refused', async ({ page, control, allowError }) => {
  allowError(/Failed to submit the invoice correction/);
  await correct(page, 'Namensänderung');
  await expect(send(page)).toBeDisabled();
  await field(page, 'Vorname').fill('Änne');
  await field(page, 'Nachname').fill("O'Ahrens & <Co>");
  await choose(page, 'Todesfall');
  await expect(page.getByText('Ihren Verlust bedauern wir sehr.').getByRole('link')).toHaveAttribute(
    'href',
    /^mailto:.+@/,
  );
  // The names were typed before the kind of change was chosen and are not typed again, so they
  // have to survive the switch to Todesfall and back.
  await choose(page, 'Falsche Schreibweise');
  // A missing salutation doesn't disable the button; it is pointed out on sending. This click must
  // not reach the backend, which the count of requests further down confirms.
  await send(page).click();
  const missing = page.locator('nuvra-ui-radio-button-group').getByText('*Pflichtfeld');
  await expect(missing).toBeVisible();
  await choose(page, 'Frau');
  await expect(missing).toBeHidden();

  // An empty object as answer counts as a failure just like an error status. Each round prepares
  // one refusal, so the send after the loop gets the normal answer.
  for (const refusal of [{ body: {} }, { status: 500 }, { status: 400, body: { errors: [{ code: 'ERR_NOTE' }] } }]) {
    await control.answer({ method: 'POST', path: '/contactform', ...refusal });
    await send(page).click();
    await expect(page.getByText('Leider konnte das Kontaktformular nicht abgeschickt werden')).toBeVisible();
    await page.locator('error-modal nuvra-ui-button').click();
    await expect(page.locator('ion-modal')).toHaveCount(0);
  }
  await send(page).press('Enter');
  // A second Enter right after the first must not send the form twice.
  await page.keyboard.press('Enter');
  expect(await finish(page, control)).toEqual({
    AccountNumber: '7001042318',
    Note: "Kunde wünscht Rechnungskorrektur wegen falscher Schreibweise Salutation: female, Title: , First Name: Änne, Last Name: O'Ahrens & <Co>, Comments: ",
    Type: 'Rechnung',
    contractId: '210045871',
  });
  // Three refusals and one success make four. The click without a salutation and the second Enter
  // have added nothing.
  expect(await control.requests('/contactform')).toHaveLength(4);

  await page.getByText('Rechnung korrigieren').click();
  await page.getByRole('button', { name: 'Weiter', exact: true }).click();
  // Input is kept after a refusal but not after a success: the form opened anew starts empty.
  await expect(field(page, 'Vorname')).toHaveValue('');
});

test('a customer corrects the billing address with what the look-up knows', async ({ page, control }) => {
  await correct(page, 'Adressänderung');
  await expect(page.getByText('Nuvra Umzugsseite')).toBeVisible();
  await choose(page, 'Rechnungsadresse ändern');
  const [place, street, number] = [field(page, 'Postleitzahl'), field(page, 'Straße'), field(page, 'Hausnummer')];
  // Three digits bring up suggestions but are no valid place yet; one of the suggestions has to be
  // chosen.
  await place.fill('144');
  await expect(page.getByText('Bitte geben Sie eine Postleitzahl ein.')).toBeVisible();
  await page.getByRole('button', { name: '14467 Potsdam' }).click();
  await street.fill('Nirgendwo');
  await number.fill('1');
  await expect(page.getByText('Bitte geben Sie eine Straße an.')).toBeVisible();
  await expect(send(page)).toBeDisabled();

  // One key in a chosen place undoes the choice. Street and number belonged to that place, so they
  // are emptied with it, and the key itself isn't kept either.
  await place.press('x');
  for (const emptied of [place, street, number]) await expect(emptied).toHaveValue('');
  await place.fill('041');
  await page.getByRole('button', { name: '04109 Leipzig' }).click();
  await street.fill('Hauptstraße');
  await expect(page.getByText('Bitte geben Sie eine Straße an.')).toBeHidden();
  await number.fill('7a');
  await field(page, 'Ihre Nachricht').fill('Hinterhaus');
  await send(page).click();
  expect(await finish(page, control)).toMatchObject({
    Note: 'Kunde wünscht Rechnungskorrektur wegen falscher Adresse Postal Code: 04109, City: Leipzig, Street: Hauptstraße, House Number: 7a, Comments: Hinterhaus',
  });
});

test('a customer with two meters corrects the readings of each, one by camera', async ({ page, control }) => {
  const registers = [
    { registerType: 'HT' as const, registerNumber: '<b>1.8.1</b>' },
    { registerType: 'NT' as const, registerNumber: '1.8.2' },
  ];
  // The leading zeros are dropped on the page, which shows 815, but the request must carry 00815.
  const second = { serialNumber: '00815', currentDate: day(0), registers };
  await control.customer('nx', { nx: [{ resources: { meters: [{}, second] } }] });
  await correct(page, 'Zählerstandskorrektur');
  await expect(page.getByText('Zählernummer: 815')).toBeVisible();

  await page.getByRole('button', { name: 'Zählerstand scannen' }).first().click();
  const scanView = overlay(page);
  // The decimals are cut off, not rounded: 11800.7 becomes 11800, where rounding would give 11801.
  await scanView.getByLabel('Die Kamera sieht').fill('11800.7');
  await scanView.getByRole('button', { name: 'Erkennen' }).click();
  await expect(page.getByLabel('Eingabe bis zum Komma')).toHaveValue('11800');
  await field(page, 'Ablesedatum').fill(german(day(1)));
  await expect(page.getByText('Das von Ihnen gewählte Datum ist nicht zulässig.')).toBeVisible();
  await expect(send(page)).toBeDisabled();
  await field(page, 'Ablesedatum').fill(german(day(0)));
  // A meter left empty doesn't block sending, but one filled in halfway does: after 21 for the
  // first register the button waits for the second.
  await expect(send(page)).toBeEnabled();
  await page.getByLabel('<b>1.8.1</b>').fill('21');
  await expect(send(page)).toBeDisabled();
  await page.getByLabel('1.8.2').fill('12');
  await send(page).click();

  // Each meter gets a line of its own, joined by a line break. The comment is empty here, hence
  // the comma straight after it.
  const about = (meter: string) =>
    `Kunde wünscht Rechnungskorrektur wegen falschem Zählerstand Counter Number: ${meter}, New Meter Read Date: ${day(0)}, Comments: ,`;
  expect(await finish(page, control)).toMatchObject({
    Note: `${about('1ESM2047718835')} Meter Read: 11800\n${about('00815')} Meter Read HT: 21, Meter Read NT: 12`,
  });
});

test('the thanks reach a customer who has gone on to another tab, and leave her there', async ({ page }) => {
  await correct(page, 'Namensänderung');
  await choose(page, 'Falsche Schreibweise');
  await choose(page, 'Frau');
  await field(page, 'Vorname').fill('Änne');
  await field(page, 'Nachname').fill('Ahrens');
  // Keeps the request waiting until continue() is called, so that the answer is certain to come
  // after the change of tab.
  const request = new Promise<Route>((resolve) => void page.route(/\/contactform/, resolve));
  await send(page).click();
  const sent = await request;
  await tab(page, 'Abschlag').click();
  await expect(page.locator('deductions')).toBeVisible();
  await sent.continue();
  await expect(page.getByText('Ihre Anfrage wurde erfolgreich gesendet')).toBeVisible();
  await page.getByRole('button', { name: 'Schließen' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(page).toHaveURL(/\/prepayments\/nx$/);
  await tab(page, 'Postbox').click();
  await expect(page).toHaveURL(/\/inbox\/nx$/);
  await expect(page.getByText('Rechnung herunterladen').first()).toBeVisible();
});
