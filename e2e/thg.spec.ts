import type { Page } from '@playwright/test';
import { button, overlay } from './find';
import { goTo } from './go-to';
import { startAs, startAtMore } from './sign-in';
import { expect, test } from './test';

const scan = (page: Page) => button(page, 'Kfz-Schein scannen');
const hint = (page: Page) => page.getByRole('link', { name: 'Für die Berechtigung' });

async function agreeToDeliveryOnline(page: Page): Promise<void> {
  await hint(page).click();
  await page
    .getByText(/^Digital in Reri Nuvra/)
    .first()
    .click();
  await page.getByText('Online Kommunikation umstellen').click();
  await button(page, 'Änderungen speichern').click();
}

test('a customer is led through consent and bank details to the partner', async ({ page, control, allowError }) => {
  allowError(/bankdetails.service|Failed to submit bank data/);
  await startAs(page, 'arrears');
  await button(page, 'Prämie sichern').click();
  await expect(hint(page)).toContainText(/Online-Kommunikation und Ihre IBAN\.\s*Aus technischen Gründen/);
  await expect(scan(page)).toBeDisabled();

  await agreeToDeliveryOnline(page);
  await button(page, 'IBAN eingeben').click();
  await page.getByRole('textbox', { name: 'IBAN/Kontonummer' }).fill('DE89370400440532013000');
  await control.answer({ method: 'PUT', path: 'bankaccounts', status: 500 });
  await button(page, 'Bestätigen').click();
  await page.locator('error-modal nuvra-ui-button').click();
  await button(page, 'Bestätigen').click();
  await expect(page.getByText('Dann sichern Sie sich jetzt Ihre THG-Prämie.')).toBeVisible();
  await page.locator('ion-modal').last().getByRole('button').click();

  await scan(page).click();
  await expect(hint(page)).toHaveCount(0);
  await expect(page.locator('dialog iframe')).toHaveAttribute(
    'src',
    /\/thg\/\?lastname=Okafor&firstname=Miriam&campaign=\d+&email=miriam\.okafor%40example\.com$/,
  );
  await expect(overlay(page).getByRole('heading')).toHaveText('Ihre THG-Prämie');
  await button(page, 'Fertig').click();
  await button(page, 'Zurück').click();
  await expect(page).toHaveURL(/\/dashboard\/legacy$/);
  await button(page, 'Prämie sichern').click();
  await scan(page).click();
  await expect(page.locator('dialog iframe')).toBeVisible();
});

test('a failed check can be repeated, and then names what is missing', async ({ page, control, allowError }) => {
  allowError(/bankdetails.service/);
  await control.customer('both', { nx: [{ resources: { bankaccountsV2: [] } }] });
  await startAtMore(page, 'both');
  await control.answer({ method: 'GET', path: 'bankaccountsV2', status: 500 });
  await goTo(page, '/tabs/thg');
  await expect(page.getByText('Leider ist ein Fehler aufgetreten. Bitte versuchen')).toBeVisible();
  await expect(scan(page)).toHaveCount(0);
  await button(page, 'Neu laden').click();
  await expect(hint(page)).toHaveText('Für die Berechtigung benötigen wir bitte noch Ihre IBAN.');
  await hint(page).click();
  await expect(page.getByText('Abbuchungen und Guthaben bearbeiten')).toBeVisible();
});

test('what the customer may not change is told, and leads nowhere', async ({ page, control }) => {
  const b2c = { iban: '', mandateStatus: '', changeRestricted: true };
  const communicationsprefs_v3 = { type: 'EMAIL_WITH_LINK' as const };
  await control.customer('legacy', { legacy: [{ resources: { bankaccounts: { b2c }, communicationsprefs_v3 } }] });
  await startAtMore(page, 'legacy');
  await goTo(page, '/tabs/thg');
  await expect(page.locator('app-thg .hint')).toContainText('benötigen wir bitte noch Ihre IBAN');
  await expect(hint(page)).toHaveCount(0);
  await expect(page.locator('app-thg .hint nuvra-ui-icon')).toHaveCount(0);
});

test('the partner is not opened without an e-mail address', async ({ page, control, allowError }) => {
  allowError(/browser.service|thg.service/);
  await control.remoteConfig('thg', {
    title: 'THG.TITLE',
    checkOko: true,
    passParamaters: { campaign: true, email: false },
  });
  await startAtMore(page, 'nx');
  await goTo(page, '/tabs/thg');
  await agreeToDeliveryOnline(page);
  await expect(page.getByText('dazu brauchen Sie Ihren KfZ-Schein')).toBeVisible();
  await page.getByText('Schließen').click();
  await scan(page).click();
  await expect(page.getByText('Leider ist ein unerwarteter Fehler aufgetreten.')).toBeVisible();
  await expect(page.locator('dialog iframe')).toHaveCount(0);
});
