import { expect, test } from './test';

test('the playground opens without a login, and its samples work together', async ({ page, allowError }) => {
  allowError(/fetching account|wrong backendtype/); // nobody is signed in
  await page.goto('/playground');
  const place = page.getByLabel('Ort');
  await place.pressSequentially('pots');
  await page.getByText('14469 Potsdam').click();
  await expect(place).toHaveValue('14469 Potsdam');
  await expect(page.getByText('14467 Potsdam')).toHaveCount(0);
  await page.getByText('mehr anzeigen (2)').click();
  await expect(page.getByText('Mai', { exact: true })).toBeVisible();
  await page.getByText('weniger anzeigen').click();
  await expect(page.getByText('Mai', { exact: true })).toHaveCount(0);
});
