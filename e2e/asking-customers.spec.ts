/*
 * Drives the app through moments after which a customer may be asked for an opinion: a letter, a
 * reading, a prepayment, a bank account, a logout. startAsked switches both questions on, signs in
 * and returns an array that goes on filling with the survey's screens while the test acts. The
 * rating leaves its trace elsewhere, as a key in session storage, so expectRatingAfter wraps the
 * one step that should cause it. Where the two backends behave alike, a loop runs the same body
 * with other data.
 */
import type { Page } from '@playwright/test';
import type { Control } from '../sandbox/control';
import { remoteConfig } from '../sandbox/remote-config';
import { amountField, button, field, shown, tab } from './find';
import { goTo } from './go-to';
import { row } from './inbox';
import { readingField, sendButton, stay } from './meter';
import { startAs } from './sign-in';
import { expect, test } from './test';

/** Answers with the screens about which the survey kit is told from now on. In a browser it writes them to the console. */
async function startAsked(page: Page, control: Control, customer: string): Promise<string[]> {
  const flags = remoteConfig()['featureFlags'] as object;
  // The flags are read and spread first because the whole value is replaced: the two switches
  // alone would drop the others.
  await control.remoteConfig('featureFlags', { ...flags, showSurvey: true, showRatingPopUp: true });
  await startAs(page, customer, { reports: true });
  const views: string[] = [];
  // Attached after the sign-in, so screens logged during the start are not collected. The array is
  // returned while still empty, which is why callers poll it.
  page.on('console', (message) => {
    const view = /^properties .*currentView: ([\w/-]+)/.exec(message.text())?.[1];
    if (view) views.push(view);
  });
  return views;
}

/** A browser has no store to ask, but the day of the question is kept. */
const askedForRating = (page: Page) =>
  page.evaluate(() => Object.keys(sessionStorage).some((key) => key.endsWith('reviewSchedule')));

/**
 * The key stays once it is set, so the first check proves that no earlier step set it. That is why
 * lastStep should hold just the action under test.
 */
async function expectRatingAfter(page: Page, lastStep: () => Promise<void>): Promise<void> {
  expect(await askedForRating(page)).toBe(false);
  await lastStep();
  await expect.poll(() => askedForRating(page)).toBe(true);
}

/**
 * Ends with the thanks still open. The caller closes it, because on one backend the survey comes
 * only with the closing.
 */
async function changePrepayment(page: Page, amount: string): Promise<void> {
  await tab(page, 'Abschlag').click();
  await amountField(page).fill(amount);
  await button(page, 'Abschlag anpassen').click();
  await expect(shown(page, 'Auf der Abschlag-Seite bleiben')).toBeVisible();
}

// The name serves as customer and as the end of the path: signed in as nx, the survey is expected
// from /tabs/inbox/nx.
for (const [backend, reading] of [
  ['nx', '012100'],
  ['legacy', '039000'],
] as const)
  test(`${backend}: a letter and a reading bring a survey, the reading a rating too`, async ({ page, control }) => {
    const views = await startAsked(page, control, backend);
    await tab(page, 'Postbox').click();
    await row(page, 'Jahresabrechnung').first().click();
    await expect.poll(() => views).toEqual([`/tabs/inbox/${backend}`]);

    await tab(page, 'Zählerstand').click();
    await readingField(page).fill(reading);
    await sendButton(page).click();
    await expectRatingAfter(page, () => stay(page));
    // Only the newest entry counts here, as the one from the letter is still in the array.
    await expect.poll(() => views.at(-1)).toBe(`/tabs/my-meter/${backend}`);
  });

test('nx: a new prepayment brings a survey, a logout a rating too', async ({ page, control }) => {
  const views = await startAsked(page, control, 'nx');
  await changePrepayment(page, '123');
  await expect.poll(() => views).toEqual(['/tabs/prepayments/nx']);
  await shown(page, 'Auf der Abschlag-Seite bleiben').click();

  await tab(page, 'Mehr').click();
  await page.getByTestId('logout').click();
  await expectRatingAfter(page, () => page.getByTestId('confirm-logout').click());
  await expect.poll(() => views.at(-1)).toBe('/tabs/menu');
});

test('legacy: closing the thanks for a new prepayment brings a survey and a rating', async ({ page, control }) => {
  const views = await startAsked(page, control, 'arrears');
  await changePrepayment(page, '110');
  expect(views).toEqual([]);
  await expectRatingAfter(page, () => shown(page, 'Auf der Abschlag-Seite bleiben').click());
  await expect.poll(() => views).toEqual(['/tabs/prepayments/legacy']);
});

// The plan is replaced before the sign-in, under the resource name that the backend uses, so that
// opening the tab is the only step left.
for (const [backend, customer, resources] of [
  ['nx', 'landlord', { billingplansV2: [{ nextAmount: 900 }] }],
  ['legacy', 'arrears', { billingplans_v2: [{ nextAmount: 900 }] }],
] as const)
  test(`${backend}: whoever learns that less would do is asked for a rating`, async ({ page, control }) => {
    await control.customer(customer, { [backend]: [{ resources }] });
    await startAsked(page, control, customer);
    await expectRatingAfter(page, () => tab(page, 'Abschlag').click());
  });

for (const [backend, customer, taps] of [
  ['nx', 'nx', ['Bankverbindung bearbeiten', 'Bankverbindung für Abbuchungen angeben']],
  ['legacy', 'arrears', ['Zahlungsart bearbeiten']],
] as const)
  test(`${backend}: a new bank account brings a survey and a rating`, async ({ page, control }) => {
    const views = await startAsked(page, control, customer);
    await goTo(page, '/tabs/menu/bank-details');
    for (const text of taps) await shown(page, text).click();
    if (backend === 'nx') await field(page, 'Kontoinhaber').fill('Anna Ahrens');
    await field(page, 'IBAN/Kontonummer').fill('DE89370400440532013000');
    await expectRatingAfter(page, async () => {
      await button(page, 'Bestätigen').click();
      // Picks the dialog by its text, so that another open modal, such as the form, is not taken
      // for it.
      await page.locator('ion-modal', { hasText: 'erfolgreich geändert' }).locator('nuvra-ui-button').click();
    });
    await expect.poll(() => views).toEqual([`/tabs/menu/bank-details/${backend}`]);
  });
