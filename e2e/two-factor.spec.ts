import { overlay, segment } from './find';
import { goTo } from './go-to';
import { openProfile } from './profile';
import { signIn } from './sign-in';
import { expect, test } from './test';

for (const customer of ['nx', 'legacy'])
  test(`a second factor is set up on the supplier's page, asks for a new login, and can go again: ${customer}`, async ({
    page,
    control,
  }) => {
    await control.customer(customer, { mfa: { hasMfaMethodRegistered: false, enabled: false } });
    const signInAndLook = async () => {
      await signIn(page, customer);
      await expect(page.getByTestId('greeting')).toBeVisible();
      await openProfile(page);
      if (customer === 'legacy') await segment(page, 'Account-Daten').click();
    };
    await page.goto('/');
    await signInAndLook();
    await page.getByText('2-FA aktivieren').click();
    await page.getByText('Weiter zu Schritt 1').click();
    const supplier = overlay(page);
    await supplier.getByText('Abbrechen').click();
    await expect(page.locator('dialog')).toBeHidden();
    await page.getByText('Weiter zu Schritt 1').click();
    await supplier.getByRole('button', { name: 'Aktivieren' }).click();
    await expect(page).toHaveURL(/\/login$/);
    await expect(page.locator('ion-modal')).toHaveCount(0);

    await signInAndLook();
    await page.getByText('2-FA deaktivieren').click();
    await page.getByText('Jetzt deaktivieren').click();
    await expect(page.getByText('wurde erfolgreich deaktiviert')).toBeVisible();
    await expect(page.getByText('Jetzt deaktivieren')).toBeHidden();
    await page.getByText('Schließen').click();
    await expect(page.getByText('2-FA aktivieren')).toBeVisible();
  });

test('what stands as a page of its own leads back', async ({ page }) => {
  await page.goto('/');
  await signIn(page, 'nx');
  await expect(page.getByTestId('greeting')).toBeVisible();
  await goTo(page, '/tabs/menu/settings');
  await expect(page.getByText('Feedback & Bewertung')).toBeVisible();
  for (const path of ['/tabs/mfa-set-up', '/tabs/mfa-info', '/tabs/mfa-deactivate']) {
    await goTo(page, path);
    await page.getByText('Schließen').filter({ visible: true }).click();
    await expect(page).toHaveURL(/\/tabs\/menu\/settings$/);
  }
});

test('Enter pressed twice takes the second factor away once, and the page stays', async ({ page, control }) => {
  await control.customer('nx', { mfa: { hasMfaMethodRegistered: true, enabled: true } });
  await page.goto('/');
  await signIn(page, 'nx');
  await expect(page.getByTestId('greeting')).toBeVisible();
  await goTo(page, '/playground');
  await page.getByText('2-FA deaktivieren').click();
  await expect(page.locator('ion-modal')).toHaveAttribute('data-phase', 'open');
  await page.getByRole('button', { name: 'Jetzt deaktivieren' }).press('Enter');
  await page.keyboard.press('Enter');
  await expect(page.getByText('wurde erfolgreich deaktiviert')).toBeVisible();
  await expect(page.getByText('Jetzt deaktivieren')).toBeHidden();
  expect((await control.requests()).filter(({ method }) => method === 'DELETE')).toHaveLength(1);
  await expect(page).toHaveURL(/\/playground$/);
});
