/*
 * Hands addresses of the app's scheme to DeeplinkService and checks what becomes of the login:
 * which tokens are held, what was requested, which pages were opened and what stays in the phone's
 * secure store. Before each test a login with the nonce 4711 is opened through LoginService, so a
 * redirect with that nonce counts as its answer and one with another nonce does not. Some tests
 * start the module anew on stored data, as if the phone had ended the app between two steps.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { idToken, inSeconds, startPhone, type TestPhone } from '../../test/phone';
import { InAppBrowser } from '../../platform/in-app-browser';
import { HealthcheckService } from '../contract/healthcheck.service';
import { LookupService } from '../contract/lookup.service';
import { LoggingService } from '../general/logging.service';
import { TokenService } from '../general/token.service';
import { TrackingService } from '../general/tracking.service';
import { LoginStorageService } from '../storage/login-storage.service';
import { TrackingStorageService } from '../storage/tracking-storage.service';
import { AuthenticationService } from './authentication.service';
import { SheetService } from '../modal/sheet.service';
import { DeeplinkService } from './deeplink.service';
import { LoginService } from './login.service';

describe('a link of the app', () => {
  let phone: TestPhone;
  let links: DeeplinkService;
  let login: LoginService;

  // Builds what a provider sends back: the tokens stand behind the `#`, and the nonce sits inside
  // the ID token. `host` picks the provider: `auth` gives the address of `ciam`, `auth/nx` that of
  // `sf`.
  const redirect = (nonce: string, host = 'auth') => {
    const token = idToken({ nonce, exp: inSeconds(600), custom_attributes: { WKCID: '1' } });
    return `dovezivor://${host}/success#id_token=${token}&access_token=a&refresh_token=r`;
  };
  // One boolean for each provider, `ciam` before `sf`: `[true, false]` means that only the first
  // login is held.
  const idTokens = () => Object.values(TestBed.inject(TokenService).getTokens()).map((tokens) => tokens.idToken !== '');

  const kept = { idToken: 'id', accessToken: 'a', refreshToken: 'old', expiryTime: 0 };

  beforeEach(async () => {
    phone = startPhone({
      answers: {
        '/appIds': { appIds: [{ appId: '1006', existForApp: true, status: 'active' }] },
        '/status': { backendsAvailable: true },
      },
    });
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    links = TestBed.inject(DeeplinkService);
    login = TestBed.inject(LoginService);
    await login.login('https://login?nonce=4711');
  });

  test('signs in once, however often it is delivered', async () => {
    // Both calls find a valid answer, but `followAnswer` lets only the first one through, as the
    // second meets the same nonce in `answered`.
    await Promise.all([links.handleDeepLink(redirect('4711')), links.handleDeepLink(redirect('4711'))]);
    expect(idTokens()).toEqual([true, false]);
    expect(phone.requestsTo('/appIds')).toHaveLength(1);
    expect(phone.navigateRoot.mock.calls).toEqual([['/tabs/dashboard', { state: {} }]]);
    // By now `finishLoginProcess` has emptied `loginNonce`, so this delivery already fails at the
    // nonce check.
    await links.handleDeepLink(redirect('4711'));
    expect(phone.requestsTo('/appIds')).toHaveLength(1);
  });

  test('leaves nothing of somebody who was signed in before', async () => {
    const tokens = { idToken: 'id', accessToken: 'a', refreshToken: 'r', expiryTime: 0 };
    await TestBed.inject(TokenService).setTokens('all', { ciam: tokens, sf: tokens });
    await links.handleDeepLink(redirect('4711'));
    expect(idTokens()).toEqual([true, false]);
  });

  test('neither keeps the login nor reports because the customer before chose so', async () => {
    const tokens = { idToken: 'id', accessToken: 'a', refreshToken: 'r', expiryTime: 0 };
    await TestBed.inject(LoginStorageService).setLoginOptionType('biometric');
    await TestBed.inject(TokenService).setTokens('ciam', tokens);
    await TestBed.inject(TrackingStorageService).saveTrackingValue(true);
    await links.handleDeepLink(redirect('4711'));
    expect([...phone.secureStore.keys()]).toEqual([]);
    expect(TestBed.inject(TrackingService).trackingEnabled).toBe(false);
  });

  describe.each(['by hand', 'by itself'])('a login %s that is signed out meanwhile', (way) => {
    const nx = { appIds: [{ appId: '1002', existForApp: true, status: 'ACTIVE' }], WKCID: '2' };

    test.each([
      ['/appIds', nx],
      ['/status', { backendsAvailable: true }],
      ['/status', { backendsAvailable: false }],
    ])('does nothing with the late answer of %s: %j', async (path, body) => {
      let answer: (body: unknown) => void = () => {};
      phone.answers['/appIds'] = nx;
      // Replaces the line above when `path` is `/appIds`; with `/status` the lookup answers at
      // once and the health check hangs.
      phone.answers[path] = () => new Promise((resolve) => (answer = resolve));
      const tokens = { idToken: 'id', accessToken: 'a', refreshToken: 'r', expiryTime: inSeconds(600) * 1000 };
      await TestBed.inject(TokenService).setTokens('all', { ciam: tokens, sf: tokens });
      const told = vi.fn();
      login.backendObservable.subscribe(told);
      // `autoLogin` and not `autoLoginUnasked`, which would return at once because the login of
      // `beforeEach` is still open.
      const ended = way === 'by hand' ? links.handleDeepLink(redirect('4711')) : login.autoLogin();
      await expect.poll(() => phone.requestsTo(path)).toHaveLength(1);
      await TestBed.inject(AuthenticationService).logoutUser();
      const lookup = Object.assign(TestBed.inject(LookupService), { backendType: 'Legacy', wkcId: 'next' });
      answer(body);
      await ended;
      expect(told).not.toHaveBeenCalled();
      // The one page is that of `beforeEach`; a second would be the `sf` login that `loginCiam`
      // opens for a migrated customer.
      expect(phone.openedUrls).toHaveLength(1);
      expect(phone.navigateRoot).not.toHaveBeenCalled();
      expect([lookup.backendType, lookup.wkcId]).toEqual(['Legacy', 'next']);
      expect(TestBed.inject(HealthcheckService).backendAvailableNX).toBeUndefined();
    });
  });

  test.each(['the same', 'a new'])(
    'leads through both logins of the newer platform in %s run of the app',
    async (run) => {
      // A new run gets fresh services but the providers of the old phone, so what was stored,
      // answered and opened carries over and `phone` can still be asked. `login` keeps pointing to
      // the old module.
      const restart = () => {
        if (run === 'the same') return;
        TestBed.resetTestingModule();
        startPhone({}, phone.providers);
        links = TestBed.inject(DeeplinkService);
      };
      phone.answers['/appIds'] = { appIds: [{ appId: 1002, existForApp: true, status: 'ACTIVE' }], WKCID: '2' };
      // In a new run the nonce 4711 is known only through the pending login that `recall` reads
      // back.
      restart();
      await links.handleDeepLink(redirect('4711'));
      expect(phone.navigateRoot).not.toHaveBeenCalled();
      await expect.poll(() => phone.openedUrls).toHaveLength(2);
      const nonce = new URL(phone.openedUrls.at(-1)!).searchParams.get('nonce')!;
      expect(nonce).toMatch(/^\d+$/);
      restart();
      await Promise.all([1, 2].map(() => links.handleDeepLink(redirect(nonce, 'auth/nx'))));
      // In a new run the `ciam` tokens come from `firstLogin`, which was saved with the pending
      // login.
      expect(idTokens()).toEqual([true, true]);
      expect(phone.navigateRoot).toHaveBeenCalledOnce();
      await expect.poll(() => [...phone.secureStore.keys()]).not.toContain('DoveZIVORPendingLogin');
    },
  );

  test.each([
    ['long ago', 60],
    ['and given up for another', 0],
  ])('completes no login that was opened %s, and has its tokens revoked', async (_, minutes) => {
    // 60 minutes are 3,600,000 ms and exceed the 900,000 ms of `patience`, so `recall` revokes
    // `old` and leaves `loginNonce` empty. With 0 minutes the login is recalled, and the next
    // `login` gives it up and revokes its token.
    const pending = { nonce: '4711', opened: Date.now() - minutes * 60_000, ciam: kept };
    TestBed.resetTestingModule();
    phone = startPhone({ secureStore: new Map([['DoveZIVORPendingLogin', JSON.stringify(pending)]]) });
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    if (minutes === 0) await TestBed.inject(LoginService).login('https://login?nonce=0815');
    await TestBed.inject(DeeplinkService).handleDeepLink(redirect('4711', 'auth/nx'));
    expect(idTokens()).toEqual([false, false]);
    expect(phone.requestsTo('/revoke').map(({ params }) => params)).toEqual([{ token: 'old' }]);
    await expect.poll(() => [...phone.secureStore.keys()]).toEqual([]);
  });

  test('begins no login by itself before the dashboard shows', async () => {
    // Asks for an automatic login in the middle of the navigation. `byHand` is still `answered`
    // then, because `finishLoginProcess` clears it only after navigating.
    phone.navigateRoot.mockImplementationOnce(() => login.autoLoginUnasked());
    await links.handleDeepLink(redirect('4711'));
    expect(phone.navigateRoot).toHaveBeenCalledOnce();
    expect(phone.requestsTo('/appIds')).toHaveLength(1);
  });

  test('begins no login by itself behind one by hand, until that is closed', async () => {
    await TestBed.inject(TokenService).setTokens('ciam', { ...kept, expiryTime: inSeconds(600) * 1000 });
    await login.autoLoginUnasked();
    expect(phone.requestsTo('/appIds')).toEqual([]);
    await links.handleDeepLink('dovezivor://mfa/cancel');
    const loading = vi.fn();
    login.loadingObservable.subscribe(loading);
    expect(loading).toHaveBeenLastCalledWith(false);
    await login.autoLoginUnasked();
    expect(phone.requestsTo('/appIds')).not.toEqual([]);
  });

  test('keeps the customer waiting though a login has begun by itself just before', async () => {
    const loading = vi.fn();
    login.loadingObservable.subscribe(loading);
    phone.answers['/appIds'] = () => new Promise(() => {});
    TestBed.inject(InAppBrowser).closedByUser.next(); // a phone tells of this before it hands the link over
    const byItself = login.autoLoginUnasked();
    void links.handleDeepLink(redirect('4711'));
    // The automatic login finds itself overtaken once `byHand` is `answered`, and returns without
    // ending the wait that now belongs to the link.
    await byItself;
    await expect.poll(() => phone.requestsTo('/appIds')).toHaveLength(1);
    expect(loading).toHaveBeenLastCalledWith(true);
  });

  test('has the tokens revoked that the customer before has left, but not those that are new', async () => {
    // The earlier `ciam` login shares the refresh token `r` with the redirect; revoking it would
    // hit the new session, so only the `old` of `sf` may go.
    phone.secureStore.set('DoveZIVOR', JSON.stringify({ ciam: { ...kept, refreshToken: 'r' }, sf: kept }));
    await links.handleDeepLink(redirect('4711'));
    expect(phone.requestsTo('/revoke').map(({ params }) => params)).toEqual([{ token: 'old' }]);
  });

  // The rows stop at different points: the nonce comparison, the check for a missing token, the
  // `catch` around the decoding; the last address matches neither a fixed link, because of its
  // slash, nor a redirect.
  test.each([
    ['with the answer to another login', redirect('0815')],
    ['without a refresh token', redirect('4711').replace('&refresh_token=r', '')],
    ['with a text that is no address', 'dovezivor://auth/success#id_token=%E0%A4'],
    ['of an unknown kind', 'dovezivor://mfa/success/'],
  ])('signs nobody in %s, and leaves the login page usable', async (_, url) => {
    await links.handleDeepLink(url);
    expect(idTokens()).toEqual([false, false]);
    const loading = vi.fn();
    login.loadingObservable.subscribe(loading);
    expect(loading).toHaveBeenCalledWith(false);
  });

  test('signs nobody in when no login was opened', async () => {
    // Both nonces are empty and so equal; the answer is refused because an empty `loginNonce`
    // stands for no open login.
    login.loginNonce = '';
    await links.handleDeepLink(redirect(''));
    expect(idTokens()).toEqual([false, false]);
  });

  test.each(['dovezivor://pw/success', 'dovezivor://hm/success'])(
    'thanks nobody who has ordered nothing: %s',
    async (url) => {
      // The router isn't on `/tabs/menu/iframe`, so `leaveFinishedFlow` answers false before a
      // sheet is asked for.
      const open = vi.spyOn(TestBed.inject(SheetService), 'open');
      await links.handleDeepLink(url);
      expect(open).not.toHaveBeenCalled();
    },
  );

  test('ends on the login page when the backends are down', async () => {
    phone.answers['/status'] = { backendsAvailable: false };
    const healthy = vi.fn();
    login.backendObservable.subscribe(healthy);
    await links.handleDeepLink(redirect('4711'));
    expect(healthy).toHaveBeenCalledWith(false);
    expect(phone.navigateRoot).not.toHaveBeenCalled();
  });
});
