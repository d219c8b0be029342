import type { Page } from '@playwright/test';
import type { issueTokens } from '../sandbox/tokens';

type Issued = ReturnType<typeof issueTokens>;

const prefix = 'DoveZivorSecureStorage_';

function asKept({ id_token, access_token, refresh_token }: Issued) {
  const { exp } = JSON.parse(Buffer.from(id_token.split('.')[1]!, 'base64url').toString()) as { exp: number };
  return { idToken: id_token, accessToken: access_token, refreshToken: refresh_token, expiryTime: exp * 1000 };
}

/**
 * Puts a kept login into the phone's secure store, so that the app signs in by itself at its next start.
 * Once that is taken back, a further start ends on the login page.
 */
export async function lendLogin(page: Page, customer: string, reports: boolean): Promise<() => Promise<void>> {
  const answer = await page.request.post(`/sandbox/control/customers/${customer}/tokens`, { failOnStatusCode: true });
  const { ciam, sf } = (await answer.json()) as { ciam: Issued; sf?: Issued };
  const none = { idToken: '', accessToken: '', refreshToken: '', expiryTime: 0 };
  const entries = {
    DoveZIVOR: { ciam: asKept(ciam), sf: sf ? asKept(sf) : none },
    LoginOption: 'permanent',
    DoveZIVORTracking: reports,
  };
  const items = Object.entries(entries).map(([key, value]) => [prefix + key, JSON.stringify(value)] as const);
  const script = await page.addInitScript((kept) => {
    if (window === top) for (const [key, value] of kept) sessionStorage.setItem(key, value);
  }, items);

  return async () => {
    await script.dispose();
    await page.evaluate((store) => {
      sessionStorage.removeItem(`${store}DoveZIVOR`);
      sessionStorage.setItem(`${store}LoginOption`, '"non-permanent"');
    }, prefix);
  };
}
