/*
 * Tests how the token service renews, shares, drops and revokes tokens against a phone stub that
 * records requests. Each test stores tokens with a chosen time left, sets the answer or the
 * refusal status, and then asks for a token. What counts is the difference between a refused
 * renewal, which ends the session, and one that merely failed, which keeps it.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { later } from '../../test/later';
import { idToken, inSeconds, startPhone, type TestPhone } from '../../test/phone';
import { ModalService } from '../modal/modal.service';
import { LoginStorageService } from '../storage/login-storage.service';
import { LoginNotRenewed } from './answers';
import { LoggingService } from './logging.service';
import { NetworkService } from './network.service';
import { ResetService } from './reset.service';
import { TokenService } from './token.service';

describe('the token store', () => {
  let phone: TestPhone;
  let tokens: TokenService;
  let showError: ReturnType<typeof vi.spyOn>;

  // The service keeps expiry in milliseconds, while `exp` in a token counts seconds, hence the
  // factor.
  const expiringIn = (seconds: number, refreshToken = 'old') => ({
    idToken: 'id',
    accessToken: 'access',
    refreshToken,
    expiryTime: inSeconds(seconds) * 1000,
  });
  const fresh = (more = {}) => ({ id_token: idToken({ exp: inSeconds(600) }), access_token: 'new', ...more });

  beforeEach(() => {
    phone = startPhone();
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    tokens = TestBed.inject(TokenService);
    showError = vi.spyOn(TestBed.inject(ModalService), 'showError').mockResolvedValue();
  });

  test('renews a token that expires within a minute, and keeps the refresh token if none came', async () => {
    phone.answers = { 'ciam/services/oauth2/token': fresh({ refresh_token: null }) };
    // The reserve is 60 seconds: 62 leaves two to spare, so the stored token is returned, while 58
    // is two short and causes the single request counted below.
    await tokens.setTokens('ciam', expiringIn(62));
    expect(await tokens.getToken('ciam', 'access')).toBe('access');
    await tokens.setTokens('ciam', expiringIn(58));
    expect(await tokens.getToken('ciam', 'access')).toBe('new');
    expect(phone.requests).toHaveLength(1);
    expect(phone.requests[0]!.data).toMatchObject({ grant_type: 'refresh_token', refresh_token: 'old' });
    expect(tokens.getTokens().ciam.refreshToken).toBe('old');
  });

  test('sends one renewal for each provider, however many ask at once', async () => {
    phone.answers = { '/token': fresh({ refresh_token: 'next' }) };
    await tokens.setTokens('all', { ciam: expiringIn(0), sf: expiringIn(0) });
    // Two askers for each provider share one running renewal, so four calls make two requests.
    const asked = (['ciam', 'sf', 'ciam', 'sf'] as const).map((idp) => tokens.getToken(idp, 'access'));
    expect(await Promise.all(asked)).toEqual(['new', 'new', 'new', 'new']);
    expect(phone.requests).toHaveLength(2);
    // Called directly, this renews without looking at the expiry, and shows that the refresh token
    // from the last answer was kept.
    await tokens.refreshToken('ciam');
    expect(phone.requests[2]!.data).toMatchObject({ refresh_token: 'next' });
  });

  test("lets no customer wait for the renewal of another's session", async () => {
    // This renewal never settles. The second customer gets a token only because `clearTokens` also
    // forgets the running renewals.
    phone.answers = { '/token': () => new Promise(() => {}) };
    await tokens.setTokens('ciam', expiringIn(0));
    void tokens.getToken('ciam', 'id');
    tokens.clearTokens();
    phone.answers = { '/token': fresh() };
    await tokens.setTokens('ciam', expiringIn(0));
    expect(await tokens.getToken('ciam', 'access')).toBe('new');
  });

  test.each([400, 401])('ends the session when a renewal is refused with %d', async (status) => {
    phone.refusal = status;
    const events: string[] = [];
    TestBed.inject(ResetService).resetObservable.subscribe((event) => events.push(event));
    await TestBed.inject(LoginStorageService).setLoginOptionType('permanent');
    // The second login is still good for ten minutes, yet it goes too, since a refusal for one
    // provider ends the whole session.
    await tokens.setTokens('sf', expiringIn(600));
    await tokens.setTokens('ciam', expiringIn(0));
    // The renewal itself ends without an error once the session is closed. It is `getToken` that
    // notices the sign-out and throws.
    await expect(tokens.getToken('ciam', 'id')).rejects.toThrow('ended');
    expect(tokens.getTokens().sf.accessToken).toBe('');
    expect(events).toEqual(['INIT', 'LOGOUT']);
    expect([...phone.secureStore.keys()]).toEqual([]);
    expect(phone.navigateRoot).toHaveBeenCalledWith('/login');
    expect(showError).toHaveBeenCalledWith('login', expect.objectContaining({ title: 'global.SESSION_EXPIRED' }));
  });

  // Whether the answer is a string, null or lacks the access token, no usable pair comes out of
  // it, which counts as trouble at the provider and not as a refusal.
  test.each([
    ['a service in trouble', undefined],
    ['a web page', () => '<html>'],
    ['nothing', () => null],
    ['no access token', () => fresh({ access_token: undefined })],
    ['silence', () => Promise.reject(new Error('timeout'))],
  ])('keeps the login when a renewal is answered with %s, and tries again', async (_, answer) => {
    phone.refusal = 500;
    if (answer) phone.answers = { '/token': answer };
    await TestBed.inject(LoginStorageService).setLoginOptionType('permanent');
    await tokens.setTokens('ciam', expiringIn(30));
    // Thirty seconds are within the reserve, so a renewal is tried, but the token has not expired
    // and the failure is swallowed.
    expect(await tokens.getToken('ciam', 'access')).toBe('access'); // it still serves
    await tokens.setTokens('ciam', expiringIn(0));
    // With no time left there is nothing to fall back on, so the failure reaches the caller.
    await expect(tokens.getToken('ciam', 'id')).rejects.toBeInstanceOf(LoginNotRenewed);
    expect([...phone.secureStore.keys()]).toContain('DoveZIVOR');
    expect(phone.navigateRoot).not.toHaveBeenCalled();
    // The failed renewal was removed from the running ones and the old refresh token kept, so the
    // next call sends a new request.
    phone.answers = { '/token': fresh() };
    expect(await tokens.getToken('ciam', 'access')).toBe('new');
  });

  test('hands out no token when even the sheet about the ended session fails', async () => {
    phone.refusal = 400;
    // The sheet comes last, after the tokens are cleared. Its failure is logged, and the ended
    // session still makes `getToken` throw.
    showError.mockRejectedValue(new Error('Its code did not arrive'));
    await tokens.setTokens('ciam', expiringIn(0));
    expect(await tokens.getToken('ciam', 'id').catch(() => undefined)).toBeUndefined();
  });

  test('keeps everything when a renewal fails for want of a connection', async () => {
    TestBed.inject(NetworkService).internetConnectivitySubject.next(false);
    await tokens.setTokens('ciam', expiringIn(0));
    // Offline the renewal gives up quietly, and the old token is handed out although its time is
    // up.
    expect(await tokens.getToken('ciam', 'id')).toBe('id');
    expect(showError).not.toHaveBeenCalled();
  });

  // The empty string leaves the phone signed out, while "next" signs in another customer before
  // the late answer arrives.
  test.each(['', 'next'])(
    'signs nobody in with an answer that comes after the logout, and hands out no token %s',
    async (next) => {
      const answer = later<object>();
      phone.answers = { '/token': () => answer.promise };
      await tokens.setTokens('ciam', expiringIn(0));
      const token = tokens.getToken('ciam', 'id');
      // The request must be out before the logout, or the answer would not belong to an ended
      // session.
      await expect.poll(() => phone.requests).toHaveLength(1);
      tokens.clearTokens();
      if (next) await tokens.setTokens('ciam', { ...expiringIn(600), idToken: next });
      answer.give(fresh({ refresh_token: 'late' }));
      // The caller gets an error even if a new session has a valid token, since that one belongs
      // to someone else.
      await expect(token).rejects.toThrow('ended');
      expect(tokens.getTokens().ciam.idToken).toBe(next);
    },
  );

  test('revokes what can be refreshed, the second login first', async () => {
    await tokens.setTokens('all', { ciam: expiringIn(600, 'C'), sf: expiringIn(600, 'S') });
    await tokens.revokeOAuthTokens();
    // Clearing at once does no harm: the tokens to revoke were read before.
    tokens.clearTokens();
    expect(phone.requests.map(({ url, params }) => [url.includes('/sf/'), params])).toEqual([
      [true, { token: 'S' }],
      [false, { token: 'C' }],
    ]);
  });
});
