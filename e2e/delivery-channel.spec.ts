/*
 * Changes how a customer gets mail, once on each backend, from the tile in the inbox to the
 * request that is sent. Both tests open the tile, choose a channel and agree to the notes before
 * they save. The first also goes through a refused save and checks what is reported; the second
 * checks the body of the request.
 */
import type { Page } from '@playwright/test';
import { segment, tab } from './find';
import { reported, sentTo } from './sent';
import { startAtMore } from './sign-in';
import { expect, test } from './test';

const tile = (page: Page) => page.locator('nuvra-oko');
const save = (page: Page) => page.getByRole('button', { name: 'Änderungen speichern' });

async function openTile(page: Page) {
  await tab(page, 'Postbox').click();
  await segment(page, 'Mitteilungen').click();
}

test('a customer agrees to delivery online, and can then not go back to letters', async ({
  page,
  control,
  allowError,
}) => {
  allowError(/communication/);
  await startAtMore(page, 'nx', { reports: true });
  await openTile(page);
  await expect(tile(page)).toContainText('Zustellweg: per Post');
  await page.getByText('Zustellweg bearbeiten').click();
  await expect(page.getByRole('radio', { name: 'per Post' })).toBeChecked();
  await page.getByText('Digital in Reri Nuvra').click();
  await expect(page.getByText('Wichtige Hinweise')).toBeVisible();
  // The choice alone is not enough: saving stays locked until the switch to online communication
  // is confirmed.
  await expect(save(page)).toBeDisabled();
  await page.getByText('Online Kommunikation umstellen').click();

  // The refusal is used up by the first save, so the same button succeeds the second time, once
  // the error is closed.
  await control.answer({ method: 'PUT', path: '/prefcommchannel', status: 500 });
  await save(page).click();
  await expect(page.getByText('Leider konnte der Kommunikationsweg nicht gespeichert werden')).toBeVisible();
  await page.locator('error-modal').getByRole('button').first().click();
  await save(page).click();
  await page.getByRole('button', { name: 'Zur Postbox' }).click();
  await expect(tile(page)).toContainText('Digital in Reri Nuvra');
  await expect(page.getByText('Zustellweg bearbeiten')).toHaveCount(0);
  // Two saves were pressed but one report is expected, so the refused one must not be counted.
  await expect.poll(() => reported(control, 'communication preference')).toEqual(['submit: communication preference']);
});

test('the older backend offers a company attachments, and gets its record back whole', async ({ page, control }) => {
  await control.customer('legacy', { legacy: [{ customerSegment: 'S5' }] });
  await startAtMore(page, 'legacy');
  await openTile(page);
  await page.getByText('Zustellweg bearbeiten').click();
  await page.getByText('per E-Mail mit Anhang').click();
  await page.getByText('Online Kommunikation umstellen').click();
  await save(page).click();
  await expect(tile(page)).toContainText('per E-Mail mit Anhang');
  // Exactly one request is expected, and the record's `crsId` has to come back with the new type.
  expect(await sentTo(control, '/communicationsprefs_v3')).toEqual([
    { type: 'EMAIL_WITH_ATTACHMENT', crsId: '400871236' },
  ]);
});
