import type { Page } from '@playwright/test';
import type { Control } from '../sandbox/control';
import { accountHeader, tab } from './find';
import { switchTo } from './go-to';
import { readingField } from './meter';
import { sentTo } from './sent';
import { startAs } from './sign-in';
import { expect, test } from './test';

async function meet(page: Page, control: Control, campaign: 'OKO' | 'Consent') {
  await control.customer('campaigns', { popUps: [campaign] });
  await startAs(page, 'campaigns');
}

const answers = async (control: Control) =>
  ((await sentTo(control, '/campaign')) as Record<string, string>[]).map(
    (sent) => `${sent['campaign']}: ${sent['value']}`,
  );

test('the pop-up says yes to the campaign only once the delivery has changed', async ({
  page,
  control,
  allowError,
}) => {
  allowError(/Failed to (save oko|update communication prefs)/);
  await meet(page, control, 'OKO');
  const submit = page.getByRole('button', { name: 'Absenden' });
  await expect(submit).toBeDisabled();
  await page.getByText('Online Kommunikation umstellen').click();
  await control.answer({ method: 'PUT', path: '/prefcommchannel', status: 500 });
  await Promise.all([page.waitForResponse((answer) => answer.status() === 500), submit.click()]);
  await page.locator('error-modal').getByRole('button').first().click();
  await expect(page.locator('error-modal')).toHaveCount(0);
  await submit.click();
  await expect(page.getByText('Wir haben Ihre Änderung gespeichert.')).toBeVisible();
  await expect(page.locator('app-oko')).toHaveCount(0);
  await expect.poll(() => answers(control)).toEqual(['OKO: Yes - App']);
});

test('the campaign hears of the account that was asked about, also after a switch', async ({ page, control }) => {
  await control.customer('business', { popUps: ['OKO'] });
  await startAs(page, 'business');
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/\/210102764\/prefcommchannel$/, (route) => answered.then(() => route.continue()));
  await page.getByText('Online Kommunikation umstellen').click();
  await page.getByRole('button', { name: 'Absenden' }).click();
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await switchTo(page, '210102772');
  answer();
  await expect.poll(() => sentTo(control, '/campaign')).toMatchObject([{ contractNumber: '210102764' }]);
});

test('a consent given in the pop-up is saved, and the pop-up stays away', async ({ page, control }) => {
  // the service goes on naming the campaign
  await control.answer({ method: 'PUT', path: '/campaign', body: { status: 200 } });
  await meet(page, control, 'Consent');
  await page.getByRole('checkbox', { name: 'per SMS' }).click();
  await page.getByRole('button', { name: 'Ja, speichern' }).click();
  await page.locator('success-modal').getByRole('button').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  expect(await sentTo(control, '/consentsV2')).toMatchObject([
    [{ contactPointType: 'SMS', status: 'PENDING', inputChannel: 'Reri Nuvra App Pop-Up', version: 'U-2' }],
  ]);
  await expect.poll(() => answers(control)).toEqual(['Consent: Yes - App']);
});

for (const campaign of ['OKO', 'Consent'] as const)
  test(`a customer declines, and nothing changes: ${campaign}`, async ({ page, control }) => {
    await meet(page, control, campaign);
    await page.getByRole('button', { name: 'Nein, danke' }).click();
    await expect(page.locator('ion-modal')).toHaveCount(0);
    await expect.poll(() => answers(control)).toEqual([`${campaign}: No (Button) - App`]);
    expect([...(await sentTo(control, '/consentsV2')), ...(await sentTo(control, '/prefcommchannel'))]).toEqual([]);
  });

test('on a slow phone too, a customer who has declined is not asked again', async ({ page, control }) => {
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  // the service goes on naming the campaign, and takes longer than a second question would wait
  await control.answer({ method: 'PUT', path: '/campaign', body: { status: 200 }, delay: 2000 });
  await meet(page, control, 'Consent');
  const answered = page.waitForResponse((answer) => answer.request().method() === 'PUT');
  await page.getByRole('button', { name: 'Nein, danke' }).click();
  await answered;
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('the pop-up waits until the customer has closed the list of her accounts', async ({ page, control }) => {
  await control.customer('business', { popUps: ['OKO'] });
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/\/api\/campaign/, (route) => late.then(() => route.continue()));
  await startAs(page, 'business');
  await accountHeader(page).click();
  await expect(page.getByTestId('contract').first()).toBeVisible();
  const answered = page.waitForResponse(/\/api\/campaign/);
  answer();
  await (await answered).finished();
  for (const card of [1, 0, 1]) await page.getByTestId('contract').nth(card).click();
  await page.getByText('Schließen').click();
  await expect(page.locator('app-contract-selection')).toHaveCount(0);
  await expect(page.locator('app-oko')).toBeVisible();
});

test('a pop-up that is due leaves the focus to who types on another page, and comes on the dashboard', async ({
  page,
  control,
}) => {
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/\/api\/campaign/, (route) => late.then(() => route.continue()));
  await meet(page, control, 'Consent');
  await tab(page, 'Zählerstand').click();
  await readingField(page).waitFor();
  await tab(page, 'Startseite').click();
  await expect(page.getByTestId('greeting')).toBeVisible();
  await tab(page, 'Zählerstand').click(); // its page is there already, and comes at once
  const reading = readingField(page);
  await reading.click();
  // it can come back between two keys, and none is lost
  await reading.evaluate((input) => input.addEventListener('blur', () => input.toggleAttribute('data-left', true)));
  const popUpCode = page.waitForResponse(
    async (file) => file.url().endsWith('.js') && (await file.text()).includes('app-opt-in-sms-mail'),
  );
  answer();
  await popUpCode;
  await page.keyboard.type('12345678', { delay: 100 });
  await expect(reading).toHaveValue('12345678');
  await expect(reading).not.toHaveAttribute('data-left');
  await tab(page, 'Startseite').click();
  await expect(page.locator('app-opt-in-sms-mail')).toBeVisible();
});
