/*
 * Checks what stays in view and what keeps the focus while a played on-screen keyboard opens and
 * closes. openKeyboard() follows the click into a field and, where the test needs it, returns the
 * function that closes the keyboard again. The first test runs once for each platform, the others
 * on the one they concern.
 */
import { amountField, button, tab } from './find';
import { openKeyboard } from './played-keyboard';
import { chooseCustomer, openApp, signIn, startAs } from './sign-in';
import { expect, test } from './test';

for (const phone of ['ios', 'android'] as const)
  test.describe(phone, () => {
    test.use({ phone, viewport: { width: 320, height: 568 } });

    test('suggestions show above the keyboard, and the next key goes on after the chosen one', async ({ page }) => {
      await openApp(page);
      await chooseCustomer(page, 'pending');
      // Both sheets must have finished opening, or the field could still be moving when it is
      // clicked.
      await expect(page.locator('ion-modal[data-phase="open"]')).toHaveCount(2);
      const field = page.getByRole('textbox', { name: 'Postleitzahl, Ort' });
      await field.click();
      await openKeyboard(page, phone);
      await field.pressSequentially('041');
      const row = button(page, '04109 Leipzig');
      // A ratio of 1 asks for the whole row, so one half covered fails.
      await expect(row).toBeInViewport({ ratio: 1 });
      await expect(field).toBeInViewport({ ratio: 1 });
      await row.click();
      await expect(field).toHaveValue('04109 Leipzig');
      // The key goes to whatever has the focus. That x lands at the end shows that choosing a
      // suggestion gave focus and caret back to the field.
      await page.keyboard.press('x');
      await expect(field).toHaveValue('04109 Leipzigx');
    });
  });

test.describe('on Android', () => {
  test.use({ phone: 'android', viewport: { width: 360, height: 640 } });

  test('the page stays where it is when the keyboard is closed by its own key', async ({ page }) => {
    await startAs(page, 'nx');
    await tab(page, 'Abschlag').click();
    const amount = amountField(page);
    await amount.click();
    const close = await openKeyboard(page, 'android');
    await expect(amount).toBeInViewport({ ratio: 1 });
    const end = page.locator('app-nx-prepayments .page > :last-child');
    await end.scrollIntoViewIfNeeded();
    // The field has to be out of view first; otherwise a jump back to it on closing would go
    // unnoticed.
    await expect(amount).not.toBeInViewport();
    await close();
    await expect(amount).toBeFocused();
    await expect(amount).not.toBeInViewport();
  });
});

test.describe('on an iPhone', () => {
  test.use({ phone: 'ios' });

  test('the tabs come back when the phone was turned since the first keyboard', async ({ page }) => {
    await openApp(page);
    await signIn(page, 'nx');
    await tab(page, 'Mehr').click();
    await page.getByTestId('logout').click();
    await page.getByTestId('confirm-logout').click();
    await signIn(page, 'nx');
    await tab(page, 'Abschlag').click();
    // The first round keeps the size, the second turns the phone to landscape, so a height
    // remembered from the first would be wrong.
    for (const viewport of [page.viewportSize()!, { width: 844, height: 390 }]) {
      await page.setViewportSize(viewport);
      await amountField(page).click();
      const close = await openKeyboard(page, 'ios');
      await expect(tab(page, 'Abschlag')).toBeHidden();
      await close();
      await expect(tab(page, 'Abschlag')).toBeVisible();
    }
  });
});
