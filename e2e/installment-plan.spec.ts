/*
 * Plays a customer through the three steps of an instalment plan: number of months, start date,
 * then preview and consent. Before each test the wizard is opened from the invoices, so a test
 * starts at the first step, with three months chosen. Prepared answers and page routes have to be
 * in place before the click that sends the request. Where it matters how often or with what an
 * agreement was sent, the requests that arrived are compared, not just the page.
 */
import type { Page, Route } from '@playwright/test';
import { day, german } from '../sandbox/day';
import { accountHeader, segment, tab } from './find';
import { switchTo } from './go-to';
import { loseAnswer, sentTo } from './sent';
import { startAs } from './sign-in';
import { expect, test } from './test';

const wizard = (page: Page) => page.locator('app-legacy-installment-plan');
const button = (page: Page, name: string) => wizard(page).getByRole('button', { name });
const agree = (page: Page) => button(page, 'Ratenplan verbindlich vereinbaren');

async function tickBoth(page: Page): Promise<void> {
  await wizard(page).getByText('Hiermit bestätige ich').click();
  // One consent must not free the button. Its state after the second is left to the caller, since
  // without a preview it stays disabled even then.
  await expect(agree(page)).toBeDisabled();
  await wizard(page).getByRole('checkbox', { name: 'Datenschutzhinweise' }).press('Space');
}

test.beforeEach(async ({ page }) => {
  await startAs(page, 'arrears');
  await tab(page, 'Postbox').click();
  await segment(page, 'Rechnungen').click();
  await page.getByRole('button', { name: 'Ratenplan berechnen' }).click();
});

test('a customer agrees to pay an open amount in six months, and sees the plan run', async ({ page, control }) => {
  await accountHeader(wizard(page)).click();
  await page.getByRole('button', { name: 'Vertragskonto anzeigen' }).click(); // the one that is shown already
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(wizard(page)).toContainText('505,34 € offener Gesamtbetrag');
  // 505,34 over three months is 168,446…, cut to 168,44; over six it is 84,223…, cut to 84,22.
  await expect(wizard(page)).toContainText('168,44 € / Monat');
  await wizard(page).locator('nuvra-ui-slider').getByText('6', { exact: true }).click();
  await expect(wizard(page)).toContainText('84,22 € / Monat');
  await button(page, 'Weiter').click();
  await expect(wizard(page).locator('nuvra-ui-headline', { hasText: '2. Startdatum' })).toBeFocused();

  const start = wizard(page).getByRole('textbox', { name: 'Startdatum' });
  await expect(start).toHaveValue(german(day(20)));
  // day(51) is one day past the end, so the range is named and the way on is blocked. day(50) is
  // accepted below: the last day belongs to the range.
  await start.fill(german(day(51)));
  await expect(wizard(page)).toContainText(`zwischen dem ${german(day(20))} und dem ${german(day(50))}`);
  await expect(button(page, 'Weiter')).toBeDisabled();
  await start.fill(german(day(50)));
  await start.press('Escape');
  await button(page, 'Weiter').click();

  // A heading and six instalments make seven rows. Six times 84,22 is 505,32, so the first
  // instalment carries the missing 2 cents and comes to 84,24.
  await expect(wizard(page).getByRole('row')).toHaveCount(7);
  await expect(wizard(page).getByRole('row').nth(1)).toContainText('84,24 €');
  await expect(wizard(page)).toContainText('Bitte überweisen Sie die Raten');
  await wizard(page).getByRole('link', { name: 'Datenschutzhinweise' }).click();
  await page.locator('dialog').getByRole('button').click();
  await tickBoth(page);
  // The second click must not agree again: the list compared below holds exactly one request.
  await agree(page).dblclick();
  await expect(wizard(page)).toContainText('6 verbleibende Monatsraten');
  expect(await sentTo(control, 'installmentPlan')).toEqual([
    { numberOfPayments: 6, startDate: day(50), crsId: '400733105' },
  ]);

  await wizard(page).getByText('Vielen Dank für die Vereinbarung').click();
  await page.getByRole('button', { name: 'Ratenplan ansehen' }).click();
  await expect(wizard(page)).toContainText('505,34 € aktuelle Restschuld');
  await expect(wizard(page)).not.toContainText('Vielen Dank');
});

test('an agreement whose answer got lost is looked up, and the prepayment can no longer be changed', async ({
  page,
  control,
  allowError,
}) => {
  allowError(/bankdetails.service/);
  // This spoils one answer only: the link in the error card asks again and gets the bank details
  // with nothing reset here.
  await control.answer({ method: 'GET', path: 'bankaccounts', status: 500 });
  await button(page, 'Weiter').click();
  await expect(wizard(page).getByText('2. Startdatum')).toBeVisible();
  await button(page, 'Weiter').click();
  await expect(wizard(page)).not.toContainText('Bitte überweisen Sie die Raten');
  await wizard(page).locator('bank-details app-error-card nuvra-ui-link').click();
  await expect(wizard(page)).toContainText('Bitte überweisen Sie die Raten');
  await tickBoth(page);
  await loseAnswer(page, 'installmentPlan');
  await agree(page).click();
  const thanks = page.locator('ion-modal');
  await expect(thanks).toContainText('Vielen Dank für die Vereinbarung');
  await thanks.getByRole('button').click();
  await expect(wizard(page)).toContainText('3 verbleibende Monatsraten');
  // Two entries would mean that the app had sent the agreement again instead of looking up whether
  // the first had arrived.
  expect(await sentTo(control, 'installmentPlan')).toHaveLength(1);
  await tab(page, 'Abschlag').click();
  await expect(page.getByText('Sie haben einen Ratenplan mit uns vereinbart.')).toBeVisible();
});

test('nothing is agreed without its preview, and a refused agreement can be sent again', async ({
  page,
  control,
  allowError,
}) => {
  allowError(/installment/);
  await control.answer({ method: 'GET', path: 'installmentPlanOfferInstallments', status: 500 });
  await button(page, 'Weiter').click();
  await expect(wizard(page).getByText('2. Startdatum')).toBeVisible();
  await button(page, 'Weiter').click();
  await expect(wizard(page)).toContainText('Es ist ein Fehler aufgetreten.');
  await tickBoth(page);
  await expect(agree(page)).toBeDisabled();

  // Set before the preview is loaded again, so that it is ready for the first click on the button.
  // Nothing is ticked anew: both consents outlast the reload and the refusal.
  await control.answer({ method: 'POST', path: 'installmentPlan', status: 500 });
  await wizard(page).locator('app-error-card nuvra-ui-link').click();
  await agree(page).click();
  await page.locator('error-modal nuvra-ui-button').click();
  await agree(page).click();
  await expect(wizard(page)).toContainText('3 verbleibende Monatsraten');
  await button(page, 'Zur Startseite').press('Enter');
  await expect(page).toHaveURL(/dashboard\/legacy$/);
});

test('who opens the list of accounts meanwhile still learns that the plan is agreed', async ({ page }) => {
  await button(page, 'Weiter').click();
  await expect(wizard(page).getByText('2. Startdatum')).toBeVisible();
  await button(page, 'Weiter').click();
  await tickBoth(page);
  // The handler only hands over the route, so the request hangs until continue() is called on it.
  // The question mark in the pattern keeps it from catching the preview, whose path goes on after
  // installmentPlan.
  const agreement = new Promise<Route>((resolve) => void page.route(/\/installmentPlan\?/, resolve, { times: 1 }));
  await agree(page).click();
  const request = await agreement;
  await accountHeader(wizard(page)).click();
  // The list has to be open before the answer is let through, or the thanks would come while the
  // wizard is still in front.
  await expect(page.getByTestId('contract').first()).toBeVisible();
  await request.continue();
  const thanks = page.locator('success-modal');
  await expect(thanks).toContainText('in Ihrer Postbox');
  await thanks.getByRole('button').click();
  await switchTo(page, '400733113');
});
