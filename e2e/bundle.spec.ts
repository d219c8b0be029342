/*
 * Leads customers through bundling a contract: choose it, accept the conditions, then share a link
 * or QR code. The helpers join and acceptConditions carry a test over the first two steps, and the
 * chosen contract has to survive from step to step until the link is built from it. Other tests
 * enter in the middle, switch accounts or spoil an answer, and expect to be led back to the first
 * step or told what went wrong. Contracts that are already combined are checked on the overview.
 */
import type { Page } from '@playwright/test';
import jsQR from 'jsqr';
import { button, overlay, tab } from './find';
import { goTo, switchTo } from './go-to';
import { reported } from './sent';
import { startAtMore } from './sign-in';
import { expect, test } from './test';

const item = (page: Page) => page.locator('nuvra-plus-list-item');
const stepOne = (page: Page) => page.locator('app-nuvra-plus-select-contract');

async function join(page: Page): Promise<void> {
  await button(page, 'Nuvra Plus').click();
  await page.getByText('Jetzt bündeln').click();
  // Waits for the preselected first contract, so that the next step has something to go on.
  await expect(stepOne(page).getByRole('radio').first()).toBeChecked();
}

async function acceptConditions(page: Page): Promise<void> {
  // Holds only while the box is unticked, so this helper cannot be used on conditions that have
  // been accepted already.
  await expect(button(page, 'weiter zu Schritt 3')).toBeDisabled();
  await page.locator('app-nuvra-plus-conditions nuvra-ui-checkbox').click();
  await button(page, 'weiter zu Schritt 3').click();
}

/** What a camera would read. As a list, the pixels would take seconds to leave the browser. */
async function scan(page: Page): Promise<string | undefined> {
  const pixels = await page
    .getByRole('img', { name: 'QR-Code' })
    .evaluate((canvas: HTMLCanvasElement) => canvas.getContext('2d')!.getImageData(0, 0, 256, 256).data.join());
  // Turns the joined text back into 256 × 256 × 4 = 262,144 colour values. While no code can be
  // read the result is undefined, so a poll simply tries again.
  return jsQR(Uint8ClampedArray.from(pixels.split(','), Number), 256, 256)?.data;
}

test('combined contracts show what they earn, on either backend', async ({ page }) => {
  await startAtMore(page, 'both');
  await button(page, 'Nuvra Plus').click();
  await expect(item(page)).toContainText(/Nuvra Strom Öko 12.*\d+,00€\s*Abschlag pro Monat/);
  await expect(item(page)).toContainText('Strom, Brunnenstraße 48, 50667 Köln');
  await expect(item(page).getByRole('listitem')).toHaveText([
    '5,00 € Nuvra Plus-Rabatt sofort',
    '10 % Stromkostenbremse',
    'Nuvra Plus-Vorteilsangebote',
  ]);
  await button(page, 'Stromkostenbremse').click();
  await expect(page.getByText('schützt Sie vor einer hohen Nachzahlung')).toBeVisible();
  await page.getByText('Schließen').click();
  await button(page, 'Vorteilsangebote').click();
  await expect(page.getByText('Als Teilnehmer am Nuvra Plus-Vorteilsprogramm')).toBeVisible();
  // Takes the last match in case the button of the first explanation is still in the page.
  await page.getByText('Schließen').last().click();

  await switchTo(page, '400655019');
  // Switching accounts leads back to the menu, so the overview has to be opened anew.
  await expect(page).toHaveURL(/\/tabs\/menu$/);
  await button(page, 'Nuvra Plus').click();
  await expect(item(page)).toContainText('Erdgas, Brunnenstraße 48');
  await expect(item(page).getByRole('listitem')).toHaveCount(2);
});

test('the advantages stand in for bundles that cannot be read', async ({ page, control, allowError }) => {
  allowError(/nuvra-plus.service/);
  await startAtMore(page, 'both');
  await control.answer({ method: 'GET', path: 'contractBundles', body: '<html>' });
  await button(page, 'Nuvra Plus').click();
  // The busy mark has to be off, so the text is the lasting fallback and not something shown
  // during loading.
  await expect(item(page).locator('[aria-busy="false"]')).toContainText('Bis zu 120€ Rabatt jährlich');
});

test('a customer joins in three steps, and link and QR code say the same', async ({ page, control, baseURL }) => {
  // The id contains three characters with a meaning of their own in a query. The link must
  // therefore carry a%2Fb%2Bc%3D, since a bare plus would be read as a space.
  await control.customer('nx', { nx: [{ resources: { contracts: { items: [{ encryptedId: 'a/b+c=' }] } } }] });
  const link = `${baseURL}/sandbox/site/de/page/nuvra-plus-vorteile.html?vertrag=a%2Fb%2Bc%3D`;
  await startAtMore(page, 'nx', { reports: true });
  await join(page);
  // The delay keeps the first check open while the second click arrives. It must be set before the
  // double click, and the count is taken a step later, so that a second request would show.
  await control.answer({ method: 'GET', path: '/availability', delay: 300 });
  await button(page, 'weiter zu Schritt 2').dblclick();
  await acceptConditions(page);
  expect(await control.requests('/availability')).toHaveLength(1);

  await button(page, 'QR-Code anzeigen').click();
  // The code is drawn on a canvas, so it is compared by what it says and not by how it looks.
  await expect.poll(() => scan(page)).toBe(link);
  await page.getByText('Schließen').click();
  await button(page, 'Link Teilen').click();
  await expect(overlay(page).getByLabel('Link')).toHaveValue(link);
  await button(page, 'Fertig').click();
  await expect
    .poll(() => reported(control, 'my nuvra plus'))
    .toEqual(['submit: select contract', 'open: qr code', 'open: share link options']);

  await page.locator('app-nuvra-plus-share').getByText('zurück').click();
  // Going back from the last step keeps the consent, so the customer need not tick the box again.
  await expect(page.getByRole('checkbox', { name: 'Teilnahmebedingungen akzeptieren' })).toBeChecked();
  await page.getByText('Teilnahmebedingungen', { exact: true }).click();
  await expect(page.locator('dialog iframe')).toHaveAttribute('src', /Teilnahmebedingungen_Vorteilsprogramm/);
});

test('the video ends when its page is left, and is there again afterwards', async ({ page }) => {
  const video = page.getByTitle('Nuvra Plus Erklärvideo');
  await startAtMore(page, 'nx');
  await join(page);
  // The player is taken out of the page rather than hidden, which is what ends it. Count 0 checks
  // that, while a check for visibility would also pass for a hidden one.
  await expect(video).toHaveCount(0);
  await stepOne(page).getByText('zurück').click();
  await expect(video).toBeVisible();
  await page.getByRole('tab', { name: 'Startseite' }).click();
  await expect(video).toHaveCount(0);
});

test('a contract that has ended is refused, whichever is chosen', async ({ page, control }) => {
  await startAtMore(page, 'both');
  await switchTo(page, '400655027');
  await goTo(page, '/tabs/menu/nuvra-plus/nuvra-plus-select-contract'); // its banner tells of the migration instead
  await expect(stepOne(page).locator('nuvra-switch-contract-card')).toContainText(['Strom Klassik', 'Wärmestrom']);
  await stepOne(page).locator('nuvra-switch-contract-card').nth(1).click();
  await expect(stepOne(page).getByRole('radio').nth(1)).toBeChecked();
  await button(page, 'weiter zu Schritt 2').click();
  await expect(page.getByText('Ihr ausgewählter Vertrag ist nicht mehr aktiv.')).toBeVisible();
  // The account in use is 400655027, but the check has to name 400655035, the second card that was
  // tapped.
  expect(await control.requests('/400655035/availability')).toHaveLength(1);
  await expect(page).toHaveURL(/select-contract$/);
});

test('a check without a usable answer refuses no contract', async ({ page, control, allowError }) => {
  allowError(/select-contract/);
  await startAtMore(page, 'nx');
  await join(page);
  // Neither an error status nor an empty body says that the contract has ended, so a general error
  // is expected instead of a refusal. The try after the loop gets a normal answer and goes on.
  for (const answer of [{ status: 503 }, { body: null }]) {
    await control.answer({ method: 'GET', path: '/availability', ...answer });
    await button(page, 'weiter zu Schritt 2').click();
    await expect(page.locator('error-modal')).toContainText('Leider ist ein Fehler aufgetreten.');
    await page.locator('error-modal').getByRole('button').click();
  }
  await button(page, 'weiter zu Schritt 2').click();
  await expect(button(page, 'weiter zu Schritt 3')).toBeVisible();
});

test('a contract that no link could name is refused at the first step', async ({ page, control }) => {
  // Without this id the link would have nothing to name the contract by, so the customer is
  // stopped before the conditions and not at the last step.
  await control.customer('nx', { nx: [{ resources: { contracts: { items: [{ encryptedId: null }] } } }] });
  await startAtMore(page, 'nx');
  await join(page);
  await button(page, 'weiter zu Schritt 2').click();
  await expect(page.getByText('Diesen Vertrag können Sie leider nicht bündeln')).toBeVisible();
  await expect(page).toHaveURL(/select-contract$/);
});

test('of two contracts with the same number the chosen one is shared', async ({ page, control }) => {
  // Both entries share one number and differ only in encryptedId. A choice kept by number would
  // mark both cards or share the first one.
  const contracts = [1, 2].map((place) => ({ id: '210045871', encryptedId: `contract-${place}` }));
  await control.customer('nx', { nx: [{ resources: { contracts: { items: contracts } } }] });
  await startAtMore(page, 'nx');
  await join(page);
  const choices = stepOne(page).getByRole('radio');
  await stepOne(page).locator('nuvra-switch-contract-card').nth(1).click();
  await expect(choices.nth(0)).not.toBeChecked();
  await expect(choices.nth(1)).toBeChecked();
  await button(page, 'weiter zu Schritt 2').click();
  await acceptConditions(page);
  await button(page, 'Link Teilen').click();
  await expect(overlay(page).getByLabel('Link')).toHaveValue(/vertrag=contract-2$/);
});

test('without a chosen contract the last step leads back to the first', async ({ page }) => {
  await startAtMore(page, 'legacy');
  // Enters at the second step, so no contract has been chosen. The conditions can still be
  // accepted, and only the step after them notices and leads back.
  await goTo(page, '/tabs/menu/nuvra-plus/nuvra-plus-conditions');
  await acceptConditions(page);
  await expect(page).toHaveURL(/select-contract$/);
  await button(page, 'weiter zu Schritt 2').click();
  // The box has to be ticked anew on this second pass, as the helper expects the button to be
  // blocked at first.
  await acceptConditions(page);
  await expect(button(page, 'Link Teilen')).toBeEnabled();
});

test('a link that waits in its tab is not shared for another account', async ({ page }) => {
  await startAtMore(page, 'legacy');
  await join(page);
  await button(page, 'weiter zu Schritt 2').click();
  await acceptConditions(page);
  await expect(button(page, 'Link Teilen')).toBeEnabled();
  // Leaves the share page waiting in its tab while the account changes elsewhere. Coming back must
  // not offer the old account's link, so the first step is expected, already showing the new
  // account's gas contract.
  await tab(page, 'Startseite').click();
  await switchTo(page, '400871244');
  await goTo(page, '/tabs/menu/nuvra-plus/nuvra-plus-share');
  await expect(page).toHaveURL(/select-contract$/);
  await expect(stepOne(page)).toContainText('Erdgas');
});
