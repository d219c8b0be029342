/*
 * Runs a whole customer session with every log level switched on and collects all console output,
 * to prove that none of the tokens or credentials it used appears there. The phone stub answers
 * the requests. The steps build on each other: remote configuration, login, deep link, accounts,
 * an opened page, an unreadable stored login, a failing renewal and the logout.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, expect, test, vi } from 'vitest';
import { builtIn } from '../../environments';
import { idToken, inSeconds, startPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { DeeplinkService } from '../authentication/deeplink.service';
import { LoginService } from '../authentication/login.service';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { ContractAccountService } from '../contract/contract-account.service';
import { ModalService } from '../modal/modal.service';
import { LoginStorageService } from '../storage/login-storage.service';
import { BrowserService } from './browser.service';
import { TokenService } from './token.service';

const levels = ['debug', 'info', 'log', 'warn', 'error'] as const;
const { oLogging } = builtIn.record;
const usual = { ...oLogging };
// The flags belong to a record shared with the code under test, so they are put back.
afterEach(() => Object.assign(oLogging, usual));

test('no token, credential or secret reaches the log, whatever level is switched on', async () => {
  for (const level of levels) oLogging[level] = true;
  let logged = '';
  for (const method of [...levels, 'trace'] as const)
    vi.spyOn(console, method).mockImplementation((...lines) => void (logged += JSON.stringify(lines)));

  // The nonce matches the login address below. With 30 seconds left the token falls within the
  // one-minute reserve, so asking for it starts a renewal.
  const token = idToken({ nonce: '4711', exp: inSeconds(30), custom_attributes: { WKCID: '1' } });
  const secrets = [token, 'ACCESS', 'REFRESH', 'REMOTE', ...Object.values(builtIn.record).filter(isCredential)];
  // Four values are named above, so at least three must come from the record. A filter that found
  // none would make the last check worthless.
  expect(secrets.length).toBeGreaterThan(6);
  const phone = startPhone({
    remoteConfig: {
      environmentVariables: JSON.stringify({ PROD: { ...builtIn.record, sNXEndpointClientSecret: 'REMOTE' } }),
    },
    answers: {
      '/token': { id_token: token, access_token: 'ACCESS', refresh_token: 'REFRESH' },
      '/appIds': { appIds: [{ appId: '1006', existForApp: true, status: 'ACTIVE' }] },
      '/status': { backendsAvailable: true },
      custrefsigns: [{ id: '1', links: [], encryptedId: 'E' }],
      autoregistration: [],
    },
  });

  vi.spyOn(TestBed.inject(ModalService), 'showError').mockResolvedValue();
  const environment = TestBed.inject(EnvironmentProvider);
  environment.setEnvironmentFromRemoteConfig();
  await environment.environmentReady;
  await TestBed.inject(LoginStorageService).setLoginOptionType('permanent');
  await TestBed.inject(LoginService).login('https://login?nonce=4711');
  const redirect = `dovezivor://auth/success#id_token=${token}&access_token=ACCESS&refresh_token=REFRESH`;
  await TestBed.inject(DeeplinkService).handleDeepLink(redirect);
  const accounts = TestBed.inject(ContractAccountService);
  await accounts.getContractAccounts(true, 'Legacy');
  // The selection may follow after the accounts have been returned, hence the polling.
  await expect.poll(() => accounts.getSelectedContract().id).toBe('1');
  await TestBed.inject(BrowserService).openUrlInBrowser('MOVE', '', [], true);
  // Proves that the real token was in use here, and not an empty one.
  expect(phone.openedUrls.at(-1)).toContain('ACCESS');
  // A stored login that can't be parsed, with the token inside.
  phone.secureStore.set('DoveZIVOR', `{"broken ${token}`);
  await TestBed.inject(LoginStorageService).getLoginData();
  phone.answers = {};
  await TestBed.inject(TokenService).getToken('ciam', 'id');
  await TestBed.inject(AuthenticationService).logoutUser();

  // An empty log would pass the next check too, so one known message must be there.
  expect(logged).toContain('Triggered DeepLink');
  expect(secrets.filter((secret) => logged.includes(secret))).toEqual([]);
});

/**
 * Whole strings of 28 or more letters, digits, underscores or dots. Addresses fall out because of
 * their colon and slashes.
 */
const isCredential = (value: unknown): value is string => typeof value === 'string' && /^[\w.]{28,}$/.test(value);
