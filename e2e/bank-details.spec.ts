/*
 * Walks through changing a bank account on two backends that differ in form and in what they are
 * sent. openBankDetails signs in and opens the page, so a test that needs other customer data sets
 * it before that call. Answers are then forced or lost at chosen moments, and the tests compare
 * what the customer sees with what the sandbox received. An IBAN has to be looked up before it
 * counts, which is why many steps wait for the confirm button to change state.
 */
import type { Page } from '@playwright/test';
import { goTo } from './go-to';
import { loseAnswer, sentTo, setOffline } from './sent';
import { startAs } from './sign-in';
import { expect, test } from './test';

/**
 * It has 22 characters, the full length of a German IBAN, so a single digit more makes it too
 * long.
 */
const iban = 'DE89370400440532013000';
const otherIban = 'NL91ABNA0417164300';

async function openBankDetails(page: Page, customer: string): Promise<void> {
  await startAs(page, customer);
  await goTo(page, '/tabs/menu/bank-details');
}

const confirm = (page: Page) => page.getByRole('button', { name: 'Bestätigen' });
const ibanField = (page: Page) => page.getByRole('textbox', { name: 'IBAN/Kontonummer' });
const holderField = (page: Page) => page.getByRole('textbox', { name: 'Kontoinhaber' });

test.describe('on the newer platform', () => {
  test('a customer names two accounts, and only an IBAN that was looked up can be confirmed', async ({
    page,
    control,
    allowError,
  }) => {
    allowError(/bankdetails/);
    await openBankDetails(page, 'nx');
    await expect(page.getByText('Zweck: Für Abbuchungen und Guthaben')).toBeVisible();
    await page.getByText('Bankverbindung bearbeiten').click();
    await page.getByText('Bankverbindung für Abbuchungen angeben').click();
    await expect(page.getByRole('checkbox', { name: 'Abbuchungen und Guthaben' })).toBeDisabled();
    // Markup in the name is expected back literally in the list below. Rendered as HTML, the tags
    // would vanish from the text and the pattern would fail.
    await holderField(page).fill('<b>Anna</b>');
    await ibanField(page).fill('de89 3704');
    await expect(page.getByText('möglicherweise ist die eingegebene IBAN zu kurz')).toBeVisible();
    // Letters are raised to capitals while the typed space stays: de89 3704 becomes DE89 3704.
    await expect(ibanField(page)).toHaveValue('DE89 3704');
    await ibanField(page).fill(iban);
    await expect(confirm(page)).toBeEnabled();
    // The button inside the field takes the accepted IBAN back, so confirming is blocked until it
    // has been entered again.
    await page.locator('app-iban-field').getByRole('button').click();
    await expect(confirm(page)).toBeDisabled();
    await ibanField(page).fill(iban);
    await expect(confirm(page)).toBeEnabled();

    await page.getByText('Bankverbindung für Guthaben angeben').click();
    // Both forms are open now and their fields share the same labels, so nth(1) means the second
    // account.
    await holderField(page).nth(1).fill('Paul Ahrens');
    // One complete account is not enough: a second that has a holder but no IBAN blocks the whole
    // form.
    await expect(confirm(page)).toBeDisabled();
    await ibanField(page).nth(1).fill(otherIban);
    await loseAnswer(page, 'bankaccountsV2', { offline: true });
    // The double click and the lost answer must together leave one request. The list expected
    // below has a single entry, and that entry holds both accounts.
    await confirm(page).dblclick();
    await expect(page.locator('error-modal')).toContainText('keine Internetverbindung');
    // The connection returns before the message is closed, so that loading the accounts afterwards
    // can succeed.
    await setOffline(page, false);
    await page.getByRole('button', { name: 'OK, danke' }).click();
    await expect(page.locator('app-bank-account')).toHaveText([/<b>Anna<\/b>.*Rheinbogen/, /Paul Ahrens.*NL91/]);
    expect(await sentTo(control, 'bankaccountsV2')).toMatchObject([
      [
        { iban, bank: 'Rheinbogen Bank', directDebit: true, direction: 'in' },
        { iban: otherIban, directDebit: false, direction: 'out', alternativeAccountHolder: 'Paul Ahrens' },
      ],
    ]);
  });

  test('a refused change keeps what was typed, and a saved one is a success though the next load fails', async ({
    page,
    control,
    allowError,
  }) => {
    allowError(/bankdetails.service|Failed to submit bank data/);
    await control.customer('nx', { nx: [{ resources: { bankaccountsV2: [] } }] });
    await openBankDetails(page, 'nx');
    await expect(page.getByText('Aktuell überweisen Sie selbst')).toBeVisible();
    await page.getByText('Bankverbindung hinzufügen').click();
    await page.getByText('Abbuchungen und Guthaben bearbeiten').click();
    await holderField(page).fill('Anna Ahrens');
    await ibanField(page).fill(iban);
    // A forced answer without a count serves one request, so the second confirm below reaches the
    // sandbox's normal answer.
    await control.answer({ method: 'PUT', path: 'bankaccountsV2', status: 500 });
    await confirm(page).click();
    await expect(page.getByText('Leider konnten die Bankdaten nicht gespeichert werden.')).toBeVisible();
    await page.locator('error-modal nuvra-ui-button').click();
    await expect(ibanField(page)).toHaveValue(iban);
    // The form has to be free again after the refusal, or the second try could not start.
    await expect(page.locator('app-update-nx-bankdetails-modal ion-content')).toHaveAttribute('aria-busy', 'false');

    // Set before confirming because the load follows the save. The PUT succeeds and this GET
    // fails, so the customer first sees a success and then an error card, whose link loads the
    // account.
    await control.answer({ method: 'GET', path: 'bankaccountsV2', status: 500 });
    await confirm(page).click();
    await page.getByRole('button', { name: 'OK, danke' }).click();
    await page.locator('app-error-card nuvra-ui-link').click();
    await expect(page.getByText('Zweck: Für Abbuchungen und Guthaben')).toBeVisible();
  });
});

test.describe('on the older backend', () => {
  test('a customer without a bank account gives a mandate', async ({ page, control }) => {
    await openBankDetails(page, 'arrears');
    await expect(page.getByText('Haben Sie noch mal eine Überweisung vergessen?')).toBeVisible();
    await page.getByText('Zahlungsart bearbeiten').click();
    await expect(page.getByText('Die Mandatsreferenznummer')).toHaveCount(2);
    await ibanField(page).fill(iban);
    await expect(page.getByRole('textbox', { name: 'BIC' })).toHaveValue('RHBODEDDXXX');
    await expect(confirm(page)).toBeEnabled();
    // One digit more than the 22 allowed makes 23.
    await ibanField(page).fill(`${iban}1`);
    await expect(confirm(page)).toBeDisabled();
    await expect(page.getByText('Diese darf höchstens 22 Zeichen lang sein.')).toBeVisible();
    await ibanField(page).fill(iban);
    await page.getByText('nur für Abbuchungen offener Beträge').click();
    await confirm(page).click();
    await expect(page.getByText('Ihre Bankverbindung wurde erfolgreich geändert!')).toBeVisible();
    await expect(page.locator('app-bank-account')).toHaveText([/Miriam Okafor.*DE89/]);
    // An exact comparison: with debits only chosen, an additional entry for credits would fail
    // here.
    expect((await sentTo(control, 'bankaccounts'))[0]).toEqual({
      c2b: { iban },
    });
  });

  test('an IBAN whose look-up got lost is looked up again, and not called wrong', async ({ page, control }) => {
    await openBankDetails(page, 'arrears');
    await page.getByText('Zahlungsart bearbeiten').click();
    await control.answer({ method: 'GET', path: '/bankname/2.0', status: 503, times: 3 });
    await ibanField(page).fill(iban);
    const error = page.locator('app-iban-field').getByText('Leider ist ein Fehler aufgetreten.');
    await expect(error).toBeVisible();
    // The field is not filled a second time, so the app itself has to repeat the look-up once the
    // three forced failures are used up.
    await expect(confirm(page)).toBeEnabled();
    await expect(error).toBeHidden();
  });

  test('a restricted account is never replaced', async ({ page, control }) => {
    await control.customer('legacy', {
      legacy: [{ resources: { bankaccounts: { c2b: { changeRestricted: true } } } }],
    });
    await openBankDetails(page, 'legacy');
    await page.getByText('Zahlungsart bearbeiten').click();
    await expect(page.getByRole('radio', { name: 'nur für Überweisungen' })).toBeChecked();
    // The name matches as part of a label, so this rules out the longer labels with that word as
    // well.
    await expect(page.getByRole('radio', { name: 'Abbuchungen' })).toHaveCount(0);
    await ibanField(page).fill(iban);
    await confirm(page).click();
    // Two patterns demand exactly two accounts: the restricted one is still there, and the new one
    // stands beside it instead of replacing it.
    await expect(page.locator('app-bank-account')).toHaveText([/DE\d\d28195500/, new RegExp(iban)]);
  });
});
