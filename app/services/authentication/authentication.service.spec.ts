/*
 * Checks that signing out wins over a question, asked while the kept login is being removed,
 * whether somebody is signed in.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { SecureStore } from '../../platform/secure-store';
import { idToken, inSeconds, startPhone } from '../../test/phone';
import { TokenService } from '../general/token.service';
import { AuthenticationService } from './authentication.service';

test('a logout is not undone by a request that comes while the kept login is being removed', async () => {
  const tokens = { idToken: idToken({}), accessToken: 'a', refreshToken: '', expiryTime: inSeconds(600) * 1000 };
  const phone = startPhone({
    secureStore: new Map([
      ['DoveZIVOR', JSON.stringify({ ciam: tokens, sf: tokens })],
      ['LoginOption', '"permanent"'],
    ]),
  });
  const auth = TestBed.inject(AuthenticationService);
  expect(await auth.isAuthenticated()).toBe(true);
  let meanwhile: Promise<boolean> | undefined;
  vi.spyOn(TestBed.inject(SecureStore), 'remove').mockImplementation(async (key) => {
    // Asked once, at the first removal, when both entries are still in the store and the login
    // could be brought back.
    meanwhile ??= auth.isAuthenticated();
    await new Promise((written) => setTimeout(written, 5)); // a phone takes its time
    phone.secureStore.delete(key);
  });
  await auth.logoutUser();
  // Tokens and a permanent option were still there to be read, so only the logout itself can have
  // led to this no.
  expect(await meanwhile).toBe(false);
  expect(TestBed.inject(TokenService).getIdp()).toBeUndefined();
  expect([...phone.secureStore.keys()]).toEqual([]);
});
