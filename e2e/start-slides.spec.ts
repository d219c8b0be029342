import { expect, test } from './test';

test.use({ firstStart: true });

test('slides introduce the app once', async ({ page, control }) => {
  await control.answer({ method: 'GET', path: '/remote-config', delay: 500 });
  await page.goto('/');
  await expect(page.locator('app-login')).toBeVisible();
  await expect(page.getByTestId('login')).toHaveCount(0);
  await expect(page.getByRole('heading', { name: 'Zählerstand fotografieren' })).toBeInViewport();
  await page.getByRole('button', { name: '3 / 3' }).first().click();
  await expect(page.getByRole('heading', { name: 'Volle Transparenz' })).toBeInViewport();
  await page.getByText('Start', { exact: true }).click();
  await expect(page.getByTestId('login')).toBeVisible();
  await page.reload();
  await expect(page.getByTestId('login')).toBeVisible();
  await expect(page.getByText('Überspringen')).toHaveCount(0);
});

test('a remote list that is none keeps nobody from signing in', async ({ page, control, allowError }) => {
  allowError(/The start slides/);
  await control.remoteConfig('welcomeSlides', [null]);
  await page.goto('/');
  await page.getByTestId('login').click();
  await expect(page.locator('dialog')).toBeVisible();
});

test('slides that are none keep nobody from the login', async ({ page, control }) => {
  await control.remoteConfig('welcomeSlides', [null, { version: 'default', slides: [null, 'x'] }]);
  await page.goto('/');
  await page.getByTestId('login').click();
  await expect(page.locator('dialog')).toBeVisible();
});
