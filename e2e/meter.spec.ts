/*
 * Drives the meter page in a browser and checks how a reading is typed, checked, sent and
 * confirmed, and what the page says when that fails. Customers, answers and the state of the
 * device are prepared through control, which later also hands back the requests and reports, so a
 * test can compare the screen with what went out. An override has to be in place before the page
 * asks for the data it changes. Dates are counted from today with day, so limits such as day(-40)
 * move along with the calendar.
 */
import type { Page } from '@playwright/test';
import { meters } from '../sandbox/customers/meters';
import { day, german } from '../sandbox/day';
import { accountHeader, button, overlay, shown, tab } from './find';
import { switchTo } from './go-to';
import { chooseMeter, openMeter, readingField, savedSheet, sendButton, sentReadings, stay } from './meter';
import { reports } from './sent';
import { startAs } from './sign-in';
import { expect, test } from './test';

const camera = (page: Page) => page.getByRole('button', { name: 'Zählerstand scannen' });
const notSaved = 'Leider konnte Ihr Zählerstand nicht gespeichert werden.';
const implausible = 'Ihr Zählerstand passt nicht zu Ihrem bisherigen Verbrauch.';

async function chooseReason(page: Page, reason: string): Promise<void> {
  await page.getByRole('combobox', { name: 'Begründung auswählen' }).click();
  await page.getByRole('option', { name: reason }).click();
}

test.describe('a reading on the newer platform', () => {
  test('is sent once with the date that was picked, confirmed, and found in the history', async ({ page, control }) => {
    await openMeter(page, 'nx');
    await expect(sendButton(page)).toBeDisabled();
    // The leading zero is dropped on the way: 012100 is shown as 12.100 and sent as 12_100.
    await readingField(page).fill('012100');
    const date = page.getByRole('textbox', { name: 'Neues Ablesedatum' });
    // One day before the earliest allowed date, day(-40), so the message names the range and the
    // button stays disabled.
    await date.fill(german(day(-41)));
    await expect(shown(page, `zwischen dem ${german(day(-40))} und dem ${german(day(0))}`)).toBeVisible();
    await expect(sendButton(page)).toBeDisabled();
    await date.fill(german(day(-1)));
    await readingField(page).focus();
    // Two presses in a row must lead to one request. The comparison with sentReadings below would
    // fail on a second one, as toMatchObject also compares the length of arrays.
    await page.keyboard.press('Enter');
    await page.keyboard.press('Enter');

    await expect(savedSheet(page)).toContainText('neuer Zählerstand: 12.100 kWh');
    await expect(savedSheet(page)).not.toContainText('Ihre Rechnung');
    await stay(page);
    await expect(shown(page, 'Sie können nur einen Zählerstand am Tag melden.')).toBeVisible();
    await expect(page.getByRole('button', { name: `am ${german(day(-1))} abgelesen`, expanded: true })).toBeVisible();
    await expect(shown(page, '12.100 kWh')).toBeVisible();
    // The outer list holds one entry per request, the inner one an entry per register of the
    // meter, here just 001.
    expect(await sentReadings(control)).toMatchObject([
      [{ registerNumber: '001', readingResult: 12_100, readingDate: day(-1), readingReason: 'MTR_CONTROL' }],
    ]);
    const entry = 'meter read entry';
    const ids = { journey_id: entry, tool_id: entry, step_id: entry, element_id: entry };
    const params = { category: 'conversion', ...ids, purpose: '', field_count: 1, explanation: 'not_exists' };
    // toEqual on the whole list, so neither a second submit nor an extra parameter goes unnoticed.
    await expect.poll(() => reports(control, 'meter read entry')).toEqual([{ name: 'submit', params }]);
  });

  test('needs a reason for both tariffs when it is implausible', async ({ page, control }) => {
    await openMeter(page, 'meters');
    const [high, low] = [page.getByRole('textbox', { name: '1.8.1' }), page.getByRole('textbox', { name: '1.8.2' })];
    await high.fill('10500');
    // One of two registers filled is not enough; the button waits for the low tariff too.
    await expect(sendButton(page)).toBeDisabled();
    await low.fill('99999');
    await sendButton(page).click();
    await expect(shown(page, implausible)).toBeVisible();
    // The page moves the focus to the question it now asks, while the typed values stay and
    // sending is blocked until a reason is chosen.
    await expect(page.getByRole('combobox', { name: 'Begründung auswählen' })).toBeFocused();
    await expect(low).toHaveValue('99999');
    await expect(sendButton(page)).toBeDisabled();

    const reason = 'Der Zählerstand ist richtig abgelesen';
    await chooseReason(page, reason);
    await expect(sendButton(page)).toBeEnabled();
    await button(page, 'Begründung entfernen').press('Enter');
    // Taking the reason away has to undo all it did: sending is blocked again, the text is gone,
    // and the focus returns to the combobox instead of vanishing with the removed button.
    await expect(sendButton(page)).toBeDisabled();
    await expect(page.getByRole('combobox')).not.toContainText(reason);
    await expect(page.getByRole('combobox')).toBeFocused();
    await chooseReason(page, reason);
    await low.focus(); // the way of the Tab key leads through it
    await sendButton(page).press('Enter');
    await expect(savedSheet(page)).toContainText(/10\.500 kWh HT.*99\.999 kWh NT/);
    // Index 1 is the second attempt, as the refused one was a request of its own. The single
    // reason chosen is sent along with both registers.
    expect((await sentReadings(control))[1]).toMatchObject([{ noteKey: 'Z01' }, { noteKey: 'Z01' }]);
    // A list of exactly one: the refused attempt is not reported, and purpose carries the reason
    // as it is worded on screen.
    await expect.poll(() => reports(control, 'meter read entry')).toMatchObject([{ params: { purpose: reason } }]);
  });

  test('stays in the form when the answer says nothing about it', async ({ page, control, allowError }) => {
    allowError(/reading-entry|Failed to update meter/);
    await openMeter(page, 'nx');
    // An empty list neither confirms nor refuses the reading, so the page can't tell from it what
    // happened.
    await control.answer({ method: 'PUT', path: '/meterhistory', body: [] });
    await readingField(page).fill('12100');
    await sendButton(page).click();
    await expect(shown(page, notSaved)).toBeVisible({ timeout: 30_000 }); // it may still be saved, and is looked up
    await page.locator('error-modal nuvra-ui-button').click();
    await expect(readingField(page)).toHaveValue('12100');
    // The same value goes out again without being retyped, and this time no prepared answer stands
    // in its way.
    await sendButton(page).click();
    await page.getByRole('button', { name: 'Zur Startseite' }).click();
    await expect(page.locator('app-meter-tile')).toContainText('12.100 kWh');
  });

  test('is confirmed when it was saved and only the answer got lost', async ({ page, control }) => {
    await openMeter(page, 'nx');
    await page.route('**/meterhistory', async (route) => {
      // Only the sending is disturbed. Reading the history must still work, as that is how the
      // page finds out that the value was saved.
      if (route.request().method() !== 'PUT') return route.fallback();
      // fetch lets the request reach the server, which saves the reading; abort then keeps the
      // answer from the page.
      await route.fetch();
      await route.abort();
    });
    await readingField(page).fill('12100');
    await sendButton(page).click();
    await expect(savedSheet(page)).toContainText('neuer Zählerstand: 12.100 kWh');
    await stay(page);
    await expect(shown(page, 'Keine Ablesung möglich')).toBeVisible();
    // Still one request: the page looked the reading up instead of sending it a second time.
    expect(await sentReadings(control)).toHaveLength(1);
  });

  test('of an earlier day is found too when its answer got lost', async ({ page, control }) => {
    await openMeter(page, 'nx');
    await page.route('**/meterhistory', async (route) => {
      if (route.request().method() !== 'PUT') return route.fallback();
      const reading = { readingDate: day(-3), readingResult: 12_100 };
      // The request itself never gets through here; the reading is put into the history by hand,
      // dated day(-3). This has to be done before the abort, since the page starts looking once
      // the request fails.
      await control.customer('nx', { nx: [{ resources: { meterhistory: [reading] } }] });
      await route.abort();
    });
    await readingField(page).fill('12100');
    await page.getByRole('textbox', { name: 'Neues Ablesedatum' }).fill(german(day(-3)));
    await readingField(page).press('Enter');
    await expect(savedSheet(page)).toContainText('neuer Zählerstand: 12.100 kWh');
  });

  test('is told to be implausible also to who has gone on', async ({ page, control }) => {
    await openMeter(page, 'nx');
    // The delay of a second leaves time to change to another tab before the refusal arrives. The
    // message must then show there, not just on the meter page.
    await control.answer({ method: 'PUT', path: '/meterhistory', body: [{ saved: false }], delay: 1000 });
    await readingField(page).fill('99999');
    await sendButton(page).click();
    await tab(page, 'Abschlag').click();
    await expect(page.locator('error-modal')).toContainText(implausible);
  });

  test('brings the invoice at once after a move-out', async ({ page, control }) => {
    await openMeter(page, 'meters', '210300003');
    await expect(shown(page, german(day(-2))).first()).toBeVisible();
    await readingField(page).fill('15700');
    await sendButton(page).click();
    await expect(savedSheet(page)).toContainText('Ihre Rechnung wurde erstellt.');
    await page.getByText('Zur Rechnung').click();
    await expect(page).toHaveURL(/\/tabs\/inbox\/nx$/);
    // After the move-out the day is given, not picked, and it is sent with a time, unlike the
    // plain dates in the tests above.
    expect(await sentReadings(control)).toMatchObject([[{ readingDate: `${day(-2)}T00:00:00` }]]);
    expect(await control.requests('/produceInvoice')).toHaveLength(1);
  });

  test('leads to the invoice of the account that was read, whichever is shown by then', async ({ page }) => {
    await openMeter(page, 'business');
    let answer = () => {};
    // Hands resolve out of the promise. The function given to a promise runs at once, so answer is
    // the real one before any request can wait for it.
    const answered = new Promise<void>((resolve) => (answer = resolve));
    await page.route(/210102764\/meterhistory$/, async (route) => {
      // Holds back the sending until answer is called, while GET passes at once, as the page could
      // not load its history otherwise.
      if (route.request().method() !== 'GET') await answered;
      await route.continue();
    });
    await readingField(page).fill('226000');
    await sendButton(page).click();
    // The account changes while the reading is still under way. The answer is released only
    // afterwards, so the link has to remember the account it belongs to.
    await switchTo(page, '210102772');
    answer();
    await page.getByText('Zur Rechnung').click();
    await expect(page).toHaveURL(/\/tabs\/inbox\/nx$/);
    await expect(accountHeader(page)).toContainText('210 102 764');
  });

  test('promises no invoice that could not be asked for', async ({ page, control }) => {
    // With null in place of the resource no invoice can be produced. The reading itself is saved
    // all the same, so the sheet still appears, with other words.
    await control.customer('business', { nx: [{ resources: { produceInvoice: null } }] });
    await openMeter(page, 'business');
    await readingField(page).fill('226000');
    await sendButton(page).click();
    await expect(savedSheet(page)).toContainText('Rechnungserstellung war nicht möglich');
  });

  test('leads back to the prepayment check that asked for it', async ({ page }) => {
    await openMeter(page, 'nx');
    await tab(page, 'Abschlag').click();
    // Coming to the form by this hint, not by the tab, is what makes the way back appear after
    // sending.
    await shown(page, 'älter als 7 Tage').click();
    await readingField(page).fill('12100');
    await sendButton(page).click();
    await page.getByRole('button', { name: 'Zurück zum Abschlagscheck' }).click();
    await expect(page).toHaveURL(/\/tabs\/prepayments/);
  });
});

test('on the older backend each meter keeps its own reading and history', async ({ page, control }) => {
  await openMeter(page, 'meters', 'Strom und Gas');
  await expect(shown(page, 'Zählernummer: 55210031')).toHaveCount(2);
  // Typed but not sent. It has to survive the change to the gas meter and the sending there, and
  // is looked for again at the end.
  await readingField(page).fill('15700');
  await chooseMeter(page, 'Erdgas');
  await expect(shown(page, 'Zählernummer: 30918842')).toHaveCount(2);
  await expect(sendButton(page)).toBeDisabled();
  await readingField(page).fill('4000');
  await sendButton(page).click();
  await expect(shown(page, implausible)).toBeVisible();
  // A new value takes the old complaint away at once, before anything is sent.
  await readingField(page).fill('5200');
  await expect(shown(page, implausible)).toBeHidden();
  await sendButton(page).click();
  await expect(savedSheet(page)).toContainText('5.200 m³');
  await stay(page);
  await expect(savedSheet(page)).toHaveCount(0);
  await expect(shown(page, '5.200 m³')).toBeVisible();
  await expect(readingField(page)).toBeDisabled();
  // Choosing and checking are repeated together, as a click that missed its target would never
  // enable the field. The short inner timeout makes for a quick next try.
  await expect(async () => {
    await chooseMeter(page, 'Strom'); // the page still scrolls to the new reading, away from under a slow click
    await expect(readingField(page)).toBeEnabled({ timeout: 1000 });
  }).toPass();
  await expect(readingField(page)).toHaveValue('15700');
  // Index 1, because the refused 4000 went out before it.
  expect((await sentReadings(control))[1]).toMatchObject([{ readingResult: 5200, readingDate: day(0) }]);
});

test('an app that is opened again two days later offers, and sends, the present day, once it is online', async ({
  page,
  control,
}) => {
  // Has to come before the page is opened, so that the app runs on this clock from its first line
  // and notices the jump below.
  await page.clock.install();
  await openMeter(page, 'nx');
  const date = page.getByRole('textbox', { name: 'Neues Ablesedatum' });
  await expect(date).toHaveValue(german(day(0)));
  await readingField(page).fill('12100');
  // Changes only what the next loading will bring; the page already open still knows the old day.
  await control.customer('nx', { nx: [{ resources: { meters: [{ currentDate: day(2) }] } }] });
  await control.device({ online: false });
  await page.clock.fastForward('48:00:00');
  await page.locator('error-modal').getByText('Schließen').click();
  // Two days have passed on the clock, but without a connection the new currentDate can't be
  // loaded, so the date stays as it was.
  await expect(date).toHaveValue(german(day(0)));
  await control.device({ online: true });
  await expect(date).toHaveValue(german(day(2)));
  // The date is renewed, yet the reading typed two days before is kept.
  await expect(readingField(page)).toHaveValue('12100');
  await sendButton(page).click();
  await expect(savedSheet(page)).toBeVisible();
  expect(await sentReadings(control)).toMatchObject([[{ readingDate: day(2) }]]);
});

test('a meter that was never read takes any day since it counts', async ({ page, control }) => {
  // Without a last reading the range starts at activeFrom: day(-10) is refused, day(-9) itself is
  // allowed.
  await control.customer('nx', {
    nx: [
      { resources: { meterhistory: [], meters: [{ lastReadingDate: null, registers: [{ activeFrom: day(-9) }] }] } },
    ],
  });
  await openMeter(page, 'nx');
  await readingField(page).fill('12');
  const date = page.getByRole('textbox', { name: 'Neues Ablesedatum' });
  await date.fill(german(day(-10)));
  await expect(shown(page, `zwischen dem ${german(day(-9))} und dem ${german(day(0))}`)).toBeVisible();
  await expect(sendButton(page)).toBeDisabled();
  await date.fill(german(day(-9)));
  await expect(sendButton(page)).toBeEnabled();
});

test('the last of seven meters can be chosen, and its button comes into sight', async ({ page, control }) => {
  const [meter] = meters().legacy![0]!.resources.meters!;
  // Seven copies of one meter that differ only in the serial number, from 1 to 7.
  const seven = Array.from({ length: 7 }, (_, place) => ({ ...meter!, serialNumber: `${place + 1}` }));
  await control.customer('legacy', { legacy: [{ resources: { meters: seven } }] });
  await openMeter(page, 'legacy');
  const last = page.locator('ion-segment-button').last();
  // Makes sure that the button starts out of sight; the check at the end would prove nothing
  // otherwise.
  await expect(last).not.toBeInViewport();
  await last.click();
  await expect(shown(page, 'Zählernummer: 7')).toBeVisible();
  // At 0.9 nearly the whole button has to be visible; one cut in half by the edge does not pass.
  await expect(last).toBeInViewport({ ratio: 0.9 });
});

test('the camera fills in a reading, once it is allowed to', async ({ page, control, allowError }) => {
  allowError(/scan/);
  await control.device({ camera: 'denied' });
  await openMeter(page, 'legacy');
  await camera(page).click();
  await page.getByRole('button', { name: 'Einstellungen öffnen' }).click();
  await overlay(page).getByText('Kamera erlauben').click();
  await expect(overlay(page).getByText('Kamera verbieten')).toBeVisible();
  await page.getByRole('button', { name: 'Fertig' }).click();

  // Something has to stand in the field to show that a cancelled scan empties it, and with it
  // disables the button.
  await readingField(page).fill('1');
  await camera(page).click();
  await page.getByRole('button', { name: 'Abbrechen' }).click();
  await expect(readingField(page)).toHaveValue('');
  await expect(sendButton(page)).toBeDisabled();
  await camera(page).click();
  await overlay(page).getByText('Fehlschlagen').click();
  await expect(shown(page, 'Fehler beim scannen')).toBeVisible();
  await page.locator('error-modal nuvra-ui-button').click();

  await camera(page).click();
  // The zero in front and the decimals are cut off, not rounded: 039000.9 becomes 39000, not
  // 39001.
  await overlay(page).getByLabel('Die Kamera sieht').fill('039000.9');
  await overlay(page).getByText('Erkennen').click();
  await expect(readingField(page)).toHaveValue('39000');
  await sendButton(page).click();
  await expect(savedSheet(page)).toContainText('39.000 kWh');
  const scanned = { element_id: 'meter read entry (scan)' };
  // Two reports are expected, in this order: one for the scan step, then one more that still names
  // the scan as its origin.
  await expect
    .poll(() => reports(control, 'meter read entry'))
    .toMatchObject([{ params: { ...scanned, step_id: 'scan' } }, { params: scanned }]);
});

test('where no reading can be entered the page says why, and keeps nothing of the account before', async ({ page }) => {
  test.slow();
  await openMeter(page, 'meters', 'Zählerwechsel');
  // Left unsent on purpose: after the round through the other accounts the field must be empty
  // again.
  await readingField(page).fill('1');
  await expect(shown(page, /gültig seit: \d\d\/\d{4}/)).toBeVisible();
  for (const [account, text] of [
    ['gesperrt', 'Eine Erfassung ist aktuell nicht möglich.'],
    ['in Prüfung', `Ihre letzte Ablesung vom ${german(day(-60))} ist in Bearbeitung.`],
    ['schlussabgelesen', 'Ihren Zählerstand zur Schlussablesung haben wir erhalten.'],
    ['6 (storniert)', 'Ihr Vertrag ist nicht in Belieferung.'],
    ['Wechsel zu Nuvra', 'Sobald die Anmeldung abgeschlossen wurde'],
  ] as const) {
    await switchTo(page, account);
    await expect(shown(page, text)).toBeVisible();
    await expect(readingField(page)).toBeHidden();
  }
  await switchTo(page, 'Zählerwechsel');
  await expect(readingField(page)).toHaveValue('');
});

test("the dashboard's tile opens its reading, also far down and of the second meter", async ({ page }) => {
  await openMeter(page, 'meters', 'Strom und Gas');
  for (const value of ['6.600 kWh', '3.790 m³']) {
    await tab(page, 'Startseite').click();
    // The event is sent straight to the tile, without the scrolling a click would do. Hidden tiles
    // are left out, as more than one may match.
    await page
      .locator('app-meter-tile nuvra-card', { hasText: value })
      .filter({ visible: true })
      .dispatchEvent('click');
    await expect(page.locator('app-legacy-my-meter').getByText(value)).toBeInViewport();
    // Just one entry of the history may be open, the one whose value was tapped.
    await expect(page.locator('app-legacy-my-meter').getByRole('button', { expanded: true })).toHaveCount(1);
  }
});

test('a move that can not be read leads to the contact form', async ({ page }) => {
  await openMeter(page, 'meters', 'Einzug vor Einbau');
  await shown(page, 'Sie können keinen Zählerstand mehr erfassen.').click();
  await expect(page.locator('ion-modal app-contact')).toBeVisible();
});

test('meters that could not be loaded are loaded again with a tap', async ({ page, control, allowError }) => {
  allowError(/meter\.service|meterhistory\.service/);
  await openMeter(page, 'meters');
  // The first account has to be loaded before the failure is prepared; the path then fits only the
  // account that is switched to.
  await expect(sendButton(page)).toBeVisible();
  await control.answer({ method: 'GET', path: '/210300002/meters', status: 500, times: 9 });
  await switchTo(page, 'Zählerwechsel');
  await expect(shown(page, 'Leider ist ein Fehler beim Laden dieser Daten aufgetreten.')).toBeVisible();
  // Takes back the failing answer, so that the tap on the link can succeed.
  await control.reset();
  await page.locator('app-nx-my-meter app-error-card nuvra-ui-link').click();
  await expect(sendButton(page)).toBeVisible();
});

test('a history that cannot be read leaves the form usable', async ({ page, control, allowError }) => {
  allowError(/Failed to prepare meter data/);
  // Signs in without opening the meter page, because the broken history has to be prepared before
  // that page asks for it.
  await startAs(page, 'nx');
  await control.answer({
    method: 'GET',
    path: '/meterhistory',
    body: [{ registerName: 'ET', readingDate: 20240501 }],
    times: 9,
  });
  await tab(page, 'Zählerstand').click();
  await expect(shown(page, 'Es liegen uns noch keine Zählerstände vor.')).toBeVisible();
  await readingField(page).fill('012100');
  await expect(sendButton(page)).toBeEnabled();
});
