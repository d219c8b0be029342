/*
 * Checks that a meter reading taken down without a connection is kept, offered again after the
 * next login to the customer it belongs to, and sent once. A test opens the meter page online,
 * loses the connection with goOffline, types a reading and stores it with note; the later logins
 * then show what became of it. goOffline relies on the count of running script requests that
 * beforeEach keeps, so both have to work on the same page.
 */
import type { Page, Request } from '@playwright/test';
import { shown } from './find';
import { chooseMeter, openMeter, readingField, savedSheet, sendButton, sentReadings, stay } from './meter';
import { meters } from '../sandbox/customers/meters';
import { goTo } from './go-to';
import { reports, setOffline } from './sent';
import { openApp, signIn } from './sign-in';
import { expect, test } from './test';

const payloadKey = 'DoveZivorSecureStorage_offlineMeterPayloadStorageKey';
const reminder = 'Sie haben noch einen ungespeicherten Zählerstand.';
const noteButton = (page: Page) => page.getByRole('button', { name: 'Zählerstand zwischenspeichern' });

/**
 * Script requests that have started but not ended. It outlives a single test in the same worker,
 * hence the reset in beforeEach.
 */
let scriptsOnTheirWay = 0;

test.beforeEach(({ page, allowError }) => {
  allowError(/^Failed to fetch$/); // an icon that no screen has shown before
  scriptsOnTheirWay = 0;
  // Makes a listener that adds its step for scripts only. Each script counts +1 when requested and
  // -1 when finished or failed, so the sum is back at 0 once none is under way.
  const count = (step: number) => (request: Request) =>
    request.resourceType() === 'script' && (scriptsOnTheirWay += step);
  page.on('request', count(1)).on('requestfinished', count(-1)).on('requestfailed', count(-1));
});

/**
 * Takes the page from the online form to the offline one. The form must stand first; meanwhile
 * runs before the wait for scripts, so that whatever it loads is waited for too.
 */
async function goOffline(page: Page, meanwhile?: () => Promise<void>): Promise<void> {
  await expect(sendButton(page)).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Neues Ablesedatum' })).toBeVisible();
  await meanwhile?.();
  // A script cut off by the lost connection would fail to load and could leave the next page
  // without its code.
  await expect.poll(() => scriptsOnTheirWay).toBe(0);
  await setOffline(page, true);
  await page.getByRole('button', { name: 'Zählerstand offline erfassen' }).click();
  await expect(shown(page, 'Senden Sie Ihren Zählerstand, sobald Sie wieder Internet haben.')).toBeVisible();
  await expect(page.locator('app-tabs')).toBeHidden(); // the page before has a reading field too
}

async function note(page: Page): Promise<void> {
  await noteButton(page).click();
  await expect(shown(page, 'wir haben Ihren Zählerstand zwischengespeichert')).toBeVisible();
  await page.getByRole('button', { name: 'Schließen' }).click();
}

test.describe('a reading without a connection', () => {
  test('survives a restart, fills the meter page and is sent once', async ({ page, context, control }) => {
    await openMeter(page, 'nx');
    await goOffline(page);
    await readingField(page).fill('12a');
    await expect(shown(page, 'nur mit Zahlen und ohne Nachkommastellen')).toBeVisible();
    await expect(noteButton(page)).toBeDisabled();
    await readingField(page).fill('12100');
    await note(page);
    await context.setOffline(false);
    await expect(page.getByRole('button', { name: 'Zum Login' })).toBeVisible();
    // Sorted, because the reports may arrive in any order. It asks anew on each call, which lets
    // expect.poll wait for late ones.
    const names = async () => (await reports(control, /offline/)).map(({ name }) => name ?? '').sort();
    await expect.poll(names).toEqual(['start', 'submit', 'view']);

    await openMeter(page, 'nx');
    await expect(shown(page, reminder)).toBeVisible();
    await expect(readingField(page)).toHaveValue('12100');
    await sendButton(page).click();
    await stay(page);
    await expect(shown(page, 'Keine Ablesung möglich')).toBeVisible();
    await expect(shown(page, reminder)).toBeHidden();
    expect(await sentReadings(control)).toHaveLength(1);
    // Sending has added one view to the list; a second submit for the same reading would break the
    // match.
    await expect.poll(names).toEqual(['start', 'submit', 'view', 'view']);
  });

  test('is noted on a page of its own, whatever was open', async ({ page }) => {
    await openMeter(page, 'nx');
    await goOffline(page, async () => {
      await page.locator('app-reading-form nuvra-ui-info-icon').first().click();
      await expect(page.locator('ion-modal')).toHaveCount(1);
    });
    await expect(page.locator('ion-modal')).toHaveCount(0);
  });

  test('is noted undisturbed when the connection comes and goes', async ({ page }) => {
    await openMeter(page, 'nx');
    await goOffline(page);
    await readingField(page).fill('12100');
    await setOffline(page, false);
    await expect(shown(page, 'Sie sind wieder online.')).toBeVisible();
    await setOffline(page, true);
    await expect(shown(page, 'sobald Sie wieder Internet haben')).toBeVisible();
    // The reading is not typed again: the click waits for an enabled button, so it also shows that
    // 12100 outlived both changes of the connection.
    await note(page);
    await expect(page.locator('ion-modal')).toHaveCount(0);
  });

  test('of two meters is sent one after the other', async ({ page, context, control }) => {
    test.slow(); // three logins
    await control.customer('legacy', { legacy: [{ resources: meters().legacy![0]!.resources }] });
    await openMeter(page, 'legacy');
    await goOffline(page);
    await readingField(page).fill('15700');
    await chooseMeter(page, 'Erdgas');
    // The second meter starts with an empty field, so 15700 must not count for it. One note then
    // stores both readings.
    await expect(noteButton(page)).toBeDisabled();
    await readingField(page).fill('5200');
    await note(page);
    await context.setOffline(false);

    // Each login offers one stored reading. 5200 can only show up in the second round because
    // 15700 was sent and dropped in the first.
    for (const reading of ['15700', '5200']) {
      await openMeter(page, 'legacy');
      await expect(readingField(page)).toHaveValue(reading);
      await sendButton(page).click();
      await expect(savedSheet(page)).toBeVisible();
    }
    // getItem gives null only for a missing key, so even an empty list left behind would fail
    // here.
    expect(await page.evaluate((key) => sessionStorage.getItem(key), payloadKey)).toBeNull();
  });

  test('waits for its own customer, even if the next one has the same meter', async ({ page, context, control }) => {
    test.slow(); // three logins
    // Gives this customer the serial number of the first one's meter, so the number alone can't
    // tell whose reading it is.
    await control.customer('both', { nx: [{ resources: { meters: [{ serialNumber: '1ESM2047718835' }] } }] });
    await openMeter(page, 'nx');
    await goOffline(page);
    await readingField(page).fill('12100');
    await note(page);
    await context.setOffline(false);

    await openMeter(page, 'both');
    await expect(shown(page, 'Zählernummer: 1ESM2047718835').first()).toBeVisible();
    await expect(readingField(page)).toHaveValue('');
    await expect(shown(page, reminder)).toBeHidden();
    await readingField(page).fill('5300');
    await sendButton(page).click();
    await expect(savedSheet(page)).toBeVisible();

    // Sending 5300 for the same serial number must not have used up the 12100 of the first
    // customer.
    await openMeter(page, 'nx');
    await expect(readingField(page)).toHaveValue('12100');
  });

  test('is not offered for the meter that the customer before has left', async ({ page }) => {
    await openMeter(page, 'nx');
    await expect(sendButton(page)).toBeVisible();
    await openApp(page);
    await signIn(page, 'arrears');
    // Waits until the new customer's meter is loaded, so that the offline page is opened with the
    // data of both logins behind it.
    await expect(page.getByTestId('tile-METER')).toContainText('kWh');
    await goTo(page, '/offline-meter');
    await expect(page.getByRole('button', { name: 'Zum Login' })).toBeVisible();
    await expect(shown(page, 'Zählernummer')).toHaveCount(0);
  });

  test('is not called stored when the phone could not keep it', async ({ page, allowError }) => {
    allowError(/storage\.service/);
    await openMeter(page, 'nx');
    await goOffline(page);
    // Replaced only after going offline, so that everything before could still be stored. The
    // closing 0 matters: Playwright calls a function that such a string results in, and the
    // assignment alone would yield the throwing one.
    await page.evaluate('Storage.prototype.setItem = () => { throw new Error("full"); }; 0');
    await readingField(page).fill('12100');
    await noteButton(page).click();
    await expect(shown(page, 'Leider konnte Ihr Zählerstand nicht gespeichert werden.')).toBeVisible();
  });
});
