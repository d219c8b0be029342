/*
 * Walks through the form that adds a contract, from the dashboard to its outcome: success, a
 * refusal with a second try, the advice for an heir, and the web portal in place of the form. The
 * helpers follow the order of the steps: openForm signs in and opens the form, nameContract fills
 * the first step and leaves it, and prove fills the second but does not send it, so that each test
 * decides how to.
 */
import type { Page } from '@playwright/test';
import { defaultFeatures } from '../app/services/feature/feature-flags';
import { overlay } from './find';
import { startAs } from './sign-in';
import { expect, test } from './test';

/**
 * The label may be any part of the element's text, in any case, but has to fit one input only, or
 * Playwright refuses to fill it.
 */
const field = (page: Page, label: string) => page.locator('nuvra-ui-input', { hasText: label }).locator('input');
/**
 * Without exact, a name would also match buttons that merely contain it.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openForm(page: Page, customer: string): Promise<void> {
  await startAs(page, customer);
  await page.getByText('Weiteren Vertrag hinzufügen').click();
  await expect(page).toHaveURL(/\/add-contract$/);
}

async function nameContract(page: Page, relation: string): Promise<void> {
  await field(page, 'Vertrags(konto)nummer').fill('400123456');
  await page.locator('nuvra-ui-dropdown').click();
  await page.getByRole('option', { name: relation }).click();
  await button(page, 'Weiter').click();
}

async function prove(page: Page, lastName: string): Promise<void> {
  await field(page, 'Vorname').fill('Anna');
  await field(page, 'Nachname').fill(lastName);
  await field(page, 'PLZ').fill('14467');
  // Five digits are not enough: the hint stays and the button is disabled until one of the offered
  // places is chosen.
  await expect(page.getByText('Bitte geben Sie eine Postleitzahl ein.')).toBeVisible();
  await expect(button(page, 'Vertrag hinzufügen')).toBeDisabled();
  await button(page, '14467 Potsdam').click();
}

test('a customer adds a contract, and finds it among the accounts', async ({ page, control }) => {
  await openForm(page, 'nx');
  // Eight digits, one too few. The nine that nameContract fills in later replace them.
  await field(page, 'Vertrags(konto)nummer').fill('40012345');
  await expect(page.getByText('muss 9 Stellen lang sein')).toBeVisible();
  await expect(button(page, 'Weiter')).toBeDisabled();
  await nameContract(page, 'derselbe');
  await prove(page, 'Ahrens');
  await page.getByText('Zurück', { exact: true }).click();
  await expect(field(page, 'Vertrags(konto)nummer')).toHaveValue('400123456');
  // The second step is not filled in again, so its entries must have outlasted the way back, or
  // the contract could not be sent.
  await button(page, 'Weiter').click();
  await button(page, 'Vertrag hinzufügen').dblclick();

  await button(page, 'Verträge anzeigen').click();
  await expect(page.locator('nuvra-switch-contract-card')).toHaveText([/210045871/, /400123456/]);
  await expect(page).toHaveURL(/\/dashboard\/nx$/);
  // The list has to match in length as well, so the double click above may lead to one request
  // only.
  expect(await control.requests('/second-registration')).toMatchObject([
    { body: { contractId: '400123456', firstName: 'Anna', lastName: 'Ahrens', zipCode: '14467' } },
  ]);
});

test('a refusal is told, and what was typed stays for another try', async ({ page, allowError }) => {
  allowError(/add-contract\.service/);
  await openForm(page, 'nx');
  await nameContract(page, 'derselbe');
  await prove(page, 'Arens');
  await button(page, 'Vertrag hinzufügen').click();
  await expect(page.getByText('Ups, hier ist ein Fehler aufgetreten.')).toBeVisible();
  // A key press goes to whatever has the focus, so Escape has to wait until the modal has it.
  await expect(page.locator('ion-modal.show-modal')).toBeFocused();
  await page.keyboard.press('Escape');
  // Only the name is corrected, from Arens to Ahrens; the second try succeeds with the other
  // fields as they were.
  await field(page, 'Nachname').fill('Ahrens');
  await button(page, 'Vertrag hinzufügen').click();
  await expect(page.getByText('Vielen Dank für das Hinzufügen')).toBeVisible();
  await page.getByText('Schließen').click();
  await expect(page).toHaveURL(/\/dashboard\/nx$/);

  await page.getByText('Mehr', { exact: true }).click();
  await expect(page).toHaveURL(/\/tabs\/menu$/);
  await page.locator('app-menu').getByText('Verträge anzeigen').click();
  await page.locator('app-contract-selection').getByText('Vertrag hinzufügen').click();
  // Entries stay after a refusal, but a contract that was added must leave an empty form behind.
  await expect(field(page, 'Vertrags(konto)nummer')).toHaveValue('');
});

test('an heir is told what to send in, and finds the way back', async ({ page, control }) => {
  await openForm(page, 'nx');
  await nameContract(page, 'Erb:in');
  await page.getByRole('link', { name: 'Formular für die Vollmacht' }).click();
  // The request shows that the link led to the document; it may arrive after the click has
  // returned, hence the poll.
  await expect.poll(() => control.requests('/vollmacht.pdf')).toHaveLength(1);
  await page.getByText('Fertig').click();
  await page.locator('app-add-contract nuvra-back-button button').click();
  await expect(page).toHaveURL(/\/dashboard\/nx$/);
});

test('without the form, the customer is taken to the web portal, signed in', async ({ page, control }) => {
  // Has to be set before openForm starts the app. The defaults are spread in, so just this one
  // feature differs from the other tests.
  await control.remoteConfig('featureFlags', { ...defaultFeatures, useWebPolicyCheck: true });
  await openForm(page, 'nx');
  await page.getByRole('link', { name: 'Weiteren Vertrag hinzufügen' }).click();
  await expect(overlay(page).getByText('Angemeldet als Anna Ahrens')).toBeVisible();
});
