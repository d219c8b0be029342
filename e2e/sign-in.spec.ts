import { chooseCustomer, signIn } from './sign-in';
import { expect, test } from './test';

test.describe('a customer signs in', () => {
  for (const [customer, account] of [
    ['nx', /Vertrag: \d/],
    ['legacy', /Vertragskonto: \d/],
    ['both', /Vertrag: \d/],
  ] as const)
    test(`and is greeted with the account: ${customer}`, async ({ page }) => {
      await page.goto('/');
      await signIn(page, customer);
      await expect(page.getByTestId('greeting')).toContainText(/Guten (Morgen|Tag|Abend), \w/);
      await expect(page.getByTestId('contract-header')).toContainText(account);
    });

  test('but not with an answer to another login', async ({ page, control }) => {
    await control.tokens({ nonce: '4711' });
    await page.goto('/');
    await chooseCustomer(page, 'nx');
    await expect(page.locator('dialog')).toBeHidden();
    await expect(page.getByTestId('login')).toBeVisible();
    await expect(page).toHaveURL(/\/login$/);
  });

  test('and is told when the backends are down', async ({ page, control }) => {
    await control.answer({ method: 'GET', path: '/status', body: { backendsAvailable: false }, times: 2 });
    await page.goto('/');
    await chooseCustomer(page, 'legacy');
    await expect(page.getByText('Es liegt aktuell eine Störung vor')).toBeVisible();
    await expect(page).toHaveURL(/\/login$/);
  });

  test('and is told why when no account can be shown', async ({ page, control, allowError }) => {
    allowError(/ERR_ZLC/);
    const body = { errors: [{ code: 'ERR_ZLC_CONTRACT_ALL_CONTRACTS_CANCELLED' }] };
    await control.answer({ method: 'GET', path: '/links', status: 404, body });
    await page.goto('/');
    await chooseCustomer(page, 'nx');
    await expect(page.getByText('Ups… es liegen keine aktiven Verträge vor')).toBeVisible();
    await expect(page).toHaveURL(/\/login$/);
    await expect(page.getByTestId('save-login-options')).toBeHidden();
  });
});

test('an unknown address leads to the start', async ({ page }) => {
  await page.goto('/nirgendwo');
  await expect(page.getByTestId('login')).toBeVisible();
});

test('a page whose code is missing says so, and offers to start anew', async ({ page, control, allowError }) => {
  await control.device({ platform: 'ios', passcode: false }); // else the question how to keep the login opens as well
  allowError(/A page could not be opened/);
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    return (await response.text()).includes('app-tabs') ? route.abort() : route.fulfill({ response });
  });
  await page.goto('/');
  await chooseCustomer(page, 'nx');
  // the question how to keep the login may lie above it
  await page.getByText('Neu laden').dispatchEvent('click');
  await expect(page.getByTestId('login')).toBeVisible();
});
