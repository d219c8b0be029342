/*
 * Checks the automatic login of LoginService with a login that the phone has kept in its secure
 * store: how often it asks the customer, and what it does when it ends after the customer has
 * moved to another page. The last two tests change `location` while the login runs, because its
 * end is judged by the page shown then.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { Biometry } from '../../platform/biometry';
import { idToken, inSeconds, startPhone } from '../../test/phone';
import { NetworkService } from '../general/network.service';
import { ModalService } from '../modal/modal.service';
import { LoginService } from './login.service';

const tokens = {
  idToken: idToken({ custom_attributes: {} }),
  accessToken: 'a',
  refreshToken: 'r',
  expiryTime: inSeconds(600) * 1000,
};

test('who declines the check of a finger is asked again only by a tap, and two taps sign in once', async () => {
  const verify = vi.fn().mockRejectedValue(new Error('userCancel'));
  const phone = startPhone(
    {
      answers: { '/appIds': { appIds: [{ appId: '1006', existForApp: true, status: 'active' }] } },
      secureStore: new Map([
        ['DoveZIVOR', JSON.stringify({ ciam: tokens })],
        ['LoginOption', '"biometric"'],
      ]),
    },
    [{ provide: Biometry, useValue: { check: async () => ({ available: true, kind: 'faceId' }), verify } }],
  );
  const login = TestBed.inject(LoginService);
  const loading = vi.fn();
  login.loadingObservable.subscribe(loading);
  // the phone's question makes the app inactive, and active again
  await Promise.all([login.autoLoginUnasked(), login.autoLoginUnasked()]);
  // Puts the page back into waiting, so the false expected below must come from the branch for a
  // refused question.
  login.setLoadingStatus(true);
  await login.autoLoginUnasked();
  expect(verify).toHaveBeenCalledOnce();
  expect(loading).toHaveBeenLastCalledWith(false);
  verify.mockResolvedValue(undefined);
  // `autoLogin` stands for the tap and skips the refusal check; the second call gets the promise
  // in `running`, so `verify` reaches two calls in all, not three.
  await Promise.all([login.autoLogin(), login.autoLogin()]);
  expect(verify).toHaveBeenCalledTimes(2);
  expect(phone.requestsTo('/appIds')).toHaveLength(1);
});

test.each([
  ['/login', 1],
  ['/offline-meter', 0],
])('an automatic login that ends late leads on from %s: %s', async (page, led) => {
  const phone = startPhone({
    answers: {
      '/appIds': { appIds: [{ appId: '1006', existForApp: true, status: 'active' }] },
      '/status': { backendsAvailable: true },
    },
    secureStore: new Map([
      ['DoveZIVOR', JSON.stringify({ ciam: tokens })],
      ['LoginOption', '"permanent"'],
    ]),
  });
  // With `permanent` no finger is asked for. Not awaited yet, so that the page changes before the
  // login ends.
  const signingIn = TestBed.inject(LoginService).autoLogin();
  const before = location.href;
  history.replaceState(null, '', page);
  await signingIn;
  // Put back before the expectation, so that a failing row doesn't leave its page to the next.
  history.replaceState(null, '', before);
  expect(phone.navigateRoot).toHaveBeenCalledTimes(led);
});

test.each([
  ['/login', true, true],
  ['/login', false, false], // a missing connection has been told already
  ['/offline-meter', true, false],
  ['/offline-meter', false, false],
])('a kept login that fails late is told on %s, online or not (%s): %s', async (page, online, told) => {
  // An `expiryTime` of 1 ms lies long past, so the tokens must be renewed; the phone refuses with
  // 500, and `isAuthenticated` rejects.
  startPhone({
    refusal: 500,
    secureStore: new Map([
      ['DoveZIVOR', JSON.stringify({ ciam: { ...tokens, expiryTime: 1 } })],
      ['LoginOption', '"permanent"'],
    ]),
  });
  vi.spyOn(console, 'error').mockReturnValue();
  const showError = vi.spyOn(TestBed.inject(ModalService), 'showError').mockResolvedValue();
  const signingIn = TestBed.inject(LoginService).autoLogin();
  TestBed.inject(NetworkService).internetConnectivitySubject.next(online);
  const before = location.href;
  history.replaceState(null, '', page);
  await signingIn;
  history.replaceState(null, '', before);
  expect(showError.mock.calls.length > 0).toBe(told);
});
