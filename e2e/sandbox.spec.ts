import { keys } from '../sandbox/keys';
import { expect, test } from './test';

test("the supplier's pages lead back into the app", async ({ page, baseURL }) => {
  const opened: string[] = [];
  await page.exposeFunction('handleOpenURL', (url: string) => opened.push(url));

  const request = new URLSearchParams({
    client_id: keys.sCiamClientId,
    redirect_uri: 'dovezivor://auth/success',
    response_type: 'token id_token',
    nonce: '4711',
  });
  await page.goto(`/sandbox/ciam/services/oauth2/authorize?${request.toString()}`);
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect.poll(() => opened).toEqual([expect.stringContaining('dovezivor://auth/success#id_token=')]);

  await page.goto('/sandbox/ciam/s/2fa-registration?expId=1006de');
  await page.getByRole('link', { name: 'Abbrechen' }).click();
  await page.getByRole('button', { name: 'Aktivieren' }).click();
  await expect.poll(() => opened.slice(1)).toEqual(['dovezivor://mfa/cancel', 'dovezivor://mfa/success']);

  const tokens = new URLSearchParams(opened[0]!.split('#')[1]);
  const session = new URLSearchParams({
    access_token_legacy: tokens.get('access_token')!,
    id_token_legacy: tokens.get('id_token')!,
    access_token: '',
    id_token: '',
    state: `${baseURL}/sandbox/site/de/vuvedezarev/vertrag/reri-umzug-app.html?cid=YWNjb3VudA%3D%3D`,
    usertypes: '1002',
    instance_url: 'diravu-rudiv-azo',
  });
  await page.goto(`/sandbox/site/de/login.external.html#${session.toString()}`);
  await expect(page.getByText('Angemeldet als Anna Ahrens')).toBeVisible();
  await page.getByRole('link', { name: 'Umzug abschließen' }).click();
  await expect.poll(() => opened.at(-1)).toBe('dovezivor://hm/success');
});
