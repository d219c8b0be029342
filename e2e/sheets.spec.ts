import type { Page } from '@playwright/test';
import { accountHeader, amountField, button, tab } from './find';
import { drag } from './finger';
import { goTo } from './go-to';
import { reports } from './sent';
import { signIn, startAs, startAtMore } from './sign-in';
import { tabRoundPageAndSheet } from './tab-key';
import { expect, test } from './test';

const sheet = (page: Page) => page.locator('ion-modal');
const openSheet = (page: Page) => page.locator('ion-modal[data-phase="open"]');

/** With pages and sheets that move. */
async function startMoving(page: Page, customer: string): Promise<void> {
  await page.goto('/');
  await signIn(page, customer);
  await expect(page.getByTestId('greeting')).toBeVisible();
}

test('the second of two taps does not go through a sheet that is closing', async ({ page }) => {
  await startMoving(page, 'both');
  await accountHeader(page).click();
  const { x, y, width, height } = (await openSheet(page).getByText('Schließen').boundingBox())!;
  await page.mouse.click(x + width / 2, y + height / 2);
  await expect(page.locator('ion-modal[data-phase="closing"]')).toHaveCount(1);
  await page.mouse.click(x + width / 2, y + height / 2);
  await expect(sheet(page)).toHaveCount(0);
  await expect(page).toHaveURL(/\/tabs\/dashboard\/nx$/);
});

test('by keys, the focus goes into a page and a sheet, and back to what opened them', async ({ page }) => {
  await startMoving(page, 'nx');
  await tab(page, 'Mehr').click();
  const settings = button(page, 'Einstellungen');
  await settings.press('Enter');
  await expect(page.locator('app-settings ion-content')).toBeFocused();
  await page.keyboard.press('Tab');
  await page.locator('app-settings nuvra-back-button button').press('Enter');
  await expect(settings).toBeFocused();

  await page.getByTestId('logout').press('Enter');
  await expect(openSheet(page)).toHaveCount(1);
  await page.keyboard.press('Escape');
  await expect(sheet(page)).toHaveCount(0);
  await expect(page.getByTestId('logout')).toBeFocused();
});

test('the Tab key goes round a page and a sheet, again and again', ({ page }) => tabRoundPageAndSheet(page));

for (const [device, width, height] of [
  ['a tablet', 820, 1180],
  ['a phone that is turned while it opens', 390, 844],
] as const)
  test.describe(() => {
    test.use({ viewport: { width, height } });

    test(`after a sheet the page is whole again on ${device}`, async ({ page }) => {
      await startMoving(page, 'nx');
      await tab(page, 'Mehr').click();
      const frame = page.locator('#root-outlet');
      const whole = await frame.boundingBox();
      await button(page, 'Kontakt').click();
      await sheet(page).and(page.locator('[data-phase]')).waitFor();
      if (width < 768) await page.setViewportSize({ width: height, height: width });
      await expect(openSheet(page)).toHaveCount(1);
      await sheet(page).press('Escape');
      await expect(sheet(page)).toHaveCount(0);
      await page.setViewportSize({ width, height });
      await expect.poll(() => frame.boundingBox()).toEqual(whole);
      await expect(frame).toHaveCSS('filter', 'none');
      await expect(page.locator('body')).toHaveCSS('background-color', 'rgba(0, 0, 0, 0)');
    });
  });

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test('the page is bright again once a sheet is swiped away', async ({ page }) => {
    await startMoving(page, 'nx');
    await tab(page, 'Mehr').click();
    await button(page, 'Kontakt').click();
    await expect(openSheet(page)).toHaveCount(1);
    const letGo = await drag(page, [200, 68], [200, 568]);
    const dimmedAtTheEnd = sheet(page).evaluate(
      (modal) =>
        new Promise((resolve) => {
          const backdrop = modal.shadowRoot!.querySelector('ion-backdrop')!;
          let last = '';
          const look = () => {
            if (!modal.isConnected) return resolve(Number(last));
            last = getComputedStyle(backdrop).opacity || last;
            requestAnimationFrame(look);
          };
          look();
        }),
    );
    await letGo();
    expect(await dimmedAtTheEnd).toBeLessThan(0.15);
  });
});

test.describe('with a finger, while the phone is turned', () => {
  test.use({ hasTouch: true });

  test('a sheet that is pulled down goes', async ({ page }) => {
    await startMoving(page, 'nx');
    await tab(page, 'Mehr').click();
    await button(page, 'Kontakt').click();
    await expect(openSheet(page)).toHaveCount(1);
    const letGo = await drag(page, [200, 68], [200, 568]);
    // a finger that stays down for long after the turn no longer pulls
    await Promise.all([page.setViewportSize({ width: 844, height: 390 }), letGo()]);
    await expect(sheet(page)).toHaveCount(0);
    await tab(page, 'Startseite').click();
    await expect(page.getByTestId('greeting')).toBeVisible();
  });
});

test.describe('on a turned phone', () => {
  test.use({ viewport: { width: 844, height: 390 } });

  test("a sheet's footer scrolls along, so that its content has room", async ({ page }) => {
    await startAs(page, 'both');
    await accountHeader(page).click();
    await expect(page.getByTestId('contract').first()).toBeInViewport({ ratio: 0.3 });
    const close = sheet(page).getByText('Schließen');
    await expect(close).not.toBeInViewport();
    await close.scrollIntoViewIfNeeded();
    await expect(close).toBeInViewport();
    await close.click();
    await expect(sheet(page)).toHaveCount(0);
  });

  test('the field that the keyboard opens for stays in sight, on a page and in a sheet', async ({ page }) => {
    await startAs(page, 'arrears');
    await tab(page, 'Abschlag').click();
    const amount = amountField(page);
    await amount.click();
    await page.setViewportSize({ width: 844, height: 240 });
    await expect(amount).toBeInViewport({ ratio: 1 });

    await page.setViewportSize({ width: 844, height: 390 });
    await goTo(page, '/tabs/menu/bank-details');
    await page.getByText('Zahlungsart bearbeiten').click();
    const iban = page.getByRole('textbox', { name: 'IBAN/Kontonummer' });
    await iban.click();
    await page.setViewportSize({ width: 844, height: 190 });
    await expect(iban).toBeInViewport({ ratio: 1 });
  });

  test('a tile that is dragged to the edge scrolls the list', async ({ page }) => {
    await startAs(page, 'nx');
    await page.getByText('Kacheln anpassen').click();
    const grips = page.locator('ion-reorder');
    await expect(grips.last()).not.toBeInViewport();
    await grips.first().hover();
    await page.mouse.down();
    await expect(async () => {
      await page.mouse.move(600, 370);
      await page.mouse.move(600, 380, { steps: 10 });
      await expect(grips.last()).toBeInViewport({ timeout: 10 });
    }).toPass();
    await page.mouse.up();
    await expect(page.locator('app-edit-tile .row').last()).toContainText('Rechnung');
  });

  test('a tap beside a sheet closes it, but throws no written message away', async ({ page }) => {
    await startAtMore(page, 'nx');
    const beside = () => page.mouse.click(20, 200);
    await button(page, 'Kontakt').click();
    await expect(openSheet(page)).toHaveCount(1);
    await beside();
    await expect(sheet(page)).toHaveCount(0);

    await button(page, 'Kontakt').click();
    const message = page.getByRole('textbox', { name: 'Nachricht' });
    await message.fill('Wann endet mein Vertrag?');
    await beside();
    await message.press('End');
    await expect(message).toHaveValue('Wann endet mein Vertrag?');
    await message.fill('');
    await beside();
    await expect(sheet(page)).toHaveCount(0);
  });
});

test('a key pressed twice logs out once', async ({ page, control }) => {
  await page.goto('/');
  await signIn(page, 'legacy', { reports: true });
  await expect(page.getByTestId('greeting')).toBeVisible();
  await tab(page, 'Mehr').click();
  await page.getByTestId('logout').click();
  await expect(openSheet(page)).toHaveCount(1);
  await openSheet(page).getByRole('button', { name: 'Abmelden' }).press('Enter');
  await page.keyboard.press('Enter');
  await page.getByText('Impressum').click();
  const names = async () => (await reports(control)).map(({ name }) => name);
  await expect.poll(names).toContain('nav_click');
  expect((await names()).filter((name) => name === 'logout')).toHaveLength(1);
});
