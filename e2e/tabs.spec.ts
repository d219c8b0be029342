import { accountHeader, tab } from './find';
import { drag } from './finger';
import { goTo, switchTo } from './go-to';
import { openApp, signIn } from './sign-in';
import { expect, test } from './test';

test.beforeEach(({ page }) => openApp(page));

test('a customer moves between the tabs, and each stays where it was left', async ({ page, control }) => {
  await signIn(page, 'nx');
  await expect(page.getByTestId('unread')).toBeVisible();
  expect((await control.requests('/postbox'))[0]?.path).toMatch(/\?addCustomerCases=true&contractId=210045871$/);
  await tab(page, 'Mehr').click();
  await page.getByRole('button', { name: 'Profil' }).click();
  await expect(page).toHaveURL(/\/menu\/profile\/nx$/);
  await tab(page, 'Startseite').click();
  await expect(page.getByTestId('greeting')).toBeVisible();
  await tab(page, 'Mehr').click();
  await expect(page).toHaveURL(/\/menu\/profile\/nx$/);
  await tab(page, 'Mehr').click();
  await expect(page.getByRole('heading').getByText('Nuvra Strom Öko 24')).toBeVisible();

  await control.device({ online: false });
  await expect(tab(page, 'Mehr')).toBeHidden();
  await control.device({ online: true });
  await expect(tab(page, 'Mehr')).toHaveClass(/tab-selected/);
});

test('the keyboard moves between the tabs as a finger does', async ({ page }) => {
  await signIn(page, 'nx');
  await expect(page.getByTestId('greeting')).toBeVisible();
  await page.getByRole('tab', { name: 'Mehr' }).press('Enter');
  await page.getByRole('button', { name: 'Profil' }).press('Enter');
  await expect(page).toHaveURL(/\/menu\/profile\/nx$/);
  await page.getByRole('tab', { name: 'Startseite' }).press('Space');
  await expect(page.getByTestId('greeting')).toBeVisible();
  await page.getByRole('tab', { name: 'Mehr' }).press('Enter', { delay: 100 });
  await expect(page.locator('app-profile-nx')).toBeVisible();
  await expect(page).toHaveURL(/\/menu\/profile\/nx$/);
});

test('of two taps in one frame the last one counts', async ({ page }) => {
  await signIn(page, 'nx');
  await tab(page, 'Mehr').click();
  await expect(page.getByTestId('logout')).toBeVisible();
  await page.evaluate(() => {
    for (const name of ['inbox', 'dashboard']) document.getElementById(`tab-button-${name}`)!.click();
  });
  await expect(page.getByTestId('greeting')).toBeVisible();
  await expect(page.locator('.tab-selected')).toHaveText('Startseite');
  await tab(page, 'Zählerstand').click();
  await expect(page.locator('app-reading-form')).toBeVisible();
  await expect(page.locator('app-nx-inbox')).toHaveCount(0);
});

test('a tap on the tab that still waits for its page does not keep that away', async ({ page }) => {
  const held: (() => void)[] = [];
  await page.route('/*.js', async (route) => {
    const response = await route.fetch();
    if ((await response.text()).includes('app-nx-dashboard')) await new Promise<void>((go) => held.push(go));
    await route.fulfill({ response });
  });
  await signIn(page, 'nx');
  await expect.poll(() => held).toHaveLength(1);
  await tab(page, 'Startseite').click();
  held[0]!();
  await expect(page.getByTestId('greeting')).toBeVisible();
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test('a tab opens that is tapped while a swipe still leads back', async ({ page }) => {
    await page.goto('/');
    await signIn(page, 'nx');
    await tab(page, 'Mehr').click();
    await page.getByRole('button', { name: 'Profil' }).click();
    await expect(page.locator('app-menu')).toBeHidden();
    const letGo = await drag(page, [5, 400], [335, 400]);
    await page.evaluate(() => {
      const tapTab = () => document.getElementById('tab-button-dashboard')!.click();
      addEventListener('touchend', () => setTimeout(tapTab), { once: true });
    });
    await letGo();
    await expect(page.getByTestId('greeting')).toBeVisible();
    await tab(page, 'Mehr').click();
    await expect(page.getByTestId('logout')).toBeVisible();
    await expect(page).toHaveURL(/\/menu$/);
  });

  test('no link opens while a swipe back waits for the login, and all tabs go on', async ({ page, control }) => {
    await control.tokens({ lifetime: 30 }); // due at once
    await page.goto('/');
    await signIn(page, 'nx');
    await tab(page, 'Mehr').click();
    await page.locator('app-menu').getByRole('button', { name: 'Vertrag', exact: true }).click();
    const link = page.getByText('Zahlungsart prüfen');
    await link.click();
    await expect(page.locator('app-my-contract')).toBeHidden();

    let renew = () => {};
    const due = new Promise<void>((resolve) => (renew = resolve));
    await page.route(/\/token$/, (route) => due.then(() => route.continue()));
    const renewal = page.waitForRequest(/\/token$/);
    await (
      await drag(page, [5, 400], [335, 400])
    )();
    await renewal;
    const { x, y } = (await link.boundingBox())!;
    await page.touchscreen.tap(x + 20, y + 5);
    renew();
    await expect(page).toHaveURL(/\/my-contract$/);
    await tab(page, 'Startseite').click();
    await expect(page.getByTestId('greeting')).toBeVisible();
  });
});

test('a customer switches to an account on the other backend, and nothing of the old one stays', async ({ page }) => {
  await signIn(page, 'both');
  await expect(page.getByTestId('unread')).toBeVisible();
  await tab(page, 'Mehr').click();
  await expect(page.getByRole('heading').getByText('Nuvra Strom Öko 12')).toBeVisible();
  await page.getByRole('button', { name: 'Zahlungsart' }).click();
  await tab(page, 'Startseite').click();

  await page.locator('app-nx-dashboard').getByTestId('contract-header').click();
  await page.locator('nuvra-switch-contract-card').getByText('Erdgas').click();
  await page.getByRole('button', { name: 'Vertrag anzeigen' }).click();
  await expect(page).toHaveURL(/\/dashboard\/legacy$/);
  await expect(accountHeader(page).filter({ hasText: 'Vertragskonto: 400 655 019' })).toBeVisible();
  await expect(page.getByTestId('unread')).toBeHidden();

  await tab(page, 'Mehr').click();
  await expect(page.getByRole('heading').getByText('Nuvra Erdgas Klassik')).toBeVisible();
  await expect(page.getByText('Nuvra Strom Öko 12')).toHaveCount(0);
});

test('a postbox that does not answer has no dot from the account before', async ({ page, allowError }) => {
  allowError(/postbox.service/);
  await signIn(page, 'business');
  await expect(page.getByTestId('unread')).toBeVisible();
  await page.route(/210102772\/postbox/, (route) => route.fulfill({ status: 500 }));
  await switchTo(page, '210102772');
  await expect(page.getByTestId('unread')).toBeHidden();
});

test('the list of accounts leads back where it stands as a page', async ({ page }) => {
  await signIn(page, 'both');
  await tab(page, 'Mehr').click();
  await expect(page.getByRole('heading').getByText('Nuvra Strom Öko 12')).toBeVisible();
  await goTo(page, '/tabs/select-contract');
  await page.locator('nuvra-switch-contract-card').getByText('Erdgas').click();
  await page.getByRole('button', { name: 'Vertragskonto anzeigen' }).click();
  await expect(page).toHaveURL(/\/tabs\/menu$/);
  // one of them, once the page that is built anew has taken the place of the old one
  await expect(page.getByRole('heading').getByText('Nuvra Erdgas Klassik')).toHaveCount(1);
});

test('a customer signs out for good', async ({ page, control }) => {
  await signIn(page, 'business');
  await tab(page, 'Mehr').click();
  await page.getByTestId('logout').click();
  await page.getByTestId('confirm-logout').click();
  await expect(page.getByTestId('login')).toBeVisible();
  await expect(page.locator('app-tabs')).toHaveCount(0);
  await expect.poll(() => control.requests('/revoke')).toHaveLength(2);
  await page.goto('/tabs/menu');
  await expect(page.getByTestId('login')).toBeVisible();
});
