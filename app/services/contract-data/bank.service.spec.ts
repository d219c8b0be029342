/*
 * Drives `BankService` through a simulated phone whose answers a test can swap and whose recorded
 * requests it can read back. Before each test of the `describe` group one load from the older
 * backend has finished, so the state holds the IBAN OLD and one GET is on record. From there the
 * tests follow changes, an account switch, odd answers and the IBAN look-up, while the helpers of
 * `bank-account` are checked below without a phone.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, skip } from 'rxjs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { FailedAnswer } from '../general/answers';
import type { LoadState } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import {
  type BankAccountV2,
  CHECK_YOUR_IBAN,
  getIbanValidationErrorCode,
  holdsAccounts,
  type LegacyBankAccounts,
  listsAccounts,
} from './bank-account';
import { BankService } from './bank.service';

describe('the bank accounts', () => {
  let phone: TestPhone;
  let service: BankService;
  let state: LoadState<LegacyBankAccounts | undefined>;
  const links = [{ rel: 'bankaccounts', href: '/banks' }];
  const change = { c2b: { iban: 'NEW' } };
  const methods = () => phone.requests.map(({ method }) => method);

  beforeEach(async () => {
    phone = startPhone({ answers: { '/banks': { c2b: { iban: 'OLD' } } } });
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
    service = TestBed.inject(BankService);
    service.bankAccount.subscribe((next) => (state = next));
    service.getBankDetails(false, 'Legacy', links);
    // Without this wait a test could begin while the first GET is still out, and neither the kept
    // OLD nor the leading GET in `methods()` would be certain.
    await expect.poll(() => state.status).toBe('SUCCESS');
  });

  test('are read again after a change', async () => {
    phone.answers = { '/banks': change };
    await service.updateBankData(change, links, 'Legacy');
    await expect.poll(() => state).toEqual({ status: 'SUCCESS', type: 'Legacy', data: change });
    // The second GET is the forced load that `changeAndReload` starts after the PUT.
    expect(methods()).toEqual(['GET', 'PUT', 'GET']);
  });

  test('stay as they were when a change is refused', async () => {
    phone.answers = {};
    await expect(service.updateBankData(change, links, 'Legacy')).rejects.toThrow('ERR_NOT_FOUND');
    // A failed change keeps the loaded data but carries the type the service built its
    // `CachedLoad` with, not the one of the last load.
    expect(state).toEqual({ status: 'FAILED', type: 'UNIFIED', data: { c2b: { iban: 'OLD' } } });
    expect(methods()).toEqual(['GET', 'PUT']);
  });

  test('of an account that was left during a change are not read for the next one', async () => {
    const saved = service.updateBankData(change, links, 'Legacy');
    // The switch happens while the PUT is still unanswered. A reload with the old links would move
    // the state out of INIT.
    TestBed.inject(ResetService).contractSwitch();
    await saved;
    expect(state.status).toBe('INIT');
  });

  // `askV2` throws on a string, whereas `recordsOf` makes an empty list of {}.
  test.each([
    [{}, 'SUCCESS'],
    ['<html>Wartung</html>', 'FAILED'],
  ])('of the newer platform, answered with %j in place of a list, end as %s', async (answer, status) => {
    phone.answers = { '/list': () => answer };
    // Subscribed before the load starts, so that the two states ahead of the outcome are counted
    // and skipped.
    const ended = firstValueFrom(service.bankAccountsV2.pipe(skip(2)));
    service.getBankDetailsV2(true, [{ rel: 'bankaccountsV2', href: '/list' }]);
    expect(await ended).toEqual({ status, type: 'NX', data: [] });
  });

  test('have their IBAN looked up without blanks and without a token', async () => {
    phone.answers = { bankname: { bankname: 'Hansebank' } };
    await service.getBankInformation('DE12 34\t&5');
    const { url, headers } = phone.requests.at(-1)!;
    // DE12 34\t&5 loses its space and tab and becomes DE1234&5, then DE1234%265. Left unencoded,
    // the & would begin another query parameter.
    expect(url).toMatch(/accountNumber=DE1234%265$/);
    expect(Object.keys(headers ?? {})).toEqual(['Content-Type', 'Accept', 'X-Request-ID']);
  });
});

test('what the backends keep shows whether a change was saved whose answer got lost', () => {
  const kept = { c2b: { iban: 'DE12' }, b2c: { iban: 'DE34' } };
  expect(holdsAccounts(kept, { c2b: { iban: 'DE 12' } })).toBe(true);
  // One purpose that differs is enough: `b2c` is still DE34.
  expect(holdsAccounts(kept, { c2b: { iban: 'DE12' }, b2c: { iban: 'DE12' } })).toBe(false);
  const [account, other] = ['Anna', 'Paul'].map(
    (name) => ({ direction: 'in', iban: 'DE12', alternativeAccountHolder: name }) as BankAccountV2,
  );
  expect(listsAccounts([account!], [{ ...account!, iban: 'DE 12' }])).toBe(true);
  // Direction and IBAN match here, so the holder alone decides.
  expect(listsAccounts([account!], [other!])).toBe(false);
  expect(listsAccounts([account!], [account!, { ...account!, direction: 'out' }])).toBe(false);
});

test.each([
  [{ errors: [{ code: 'ERR_IBAN_SHORT' }, { code: 'OTHER' }] }, 'MY_BANK_DETAILS.VALIDATION.ERROR.ERR_IBAN_SHORT'],
  [{ errors: [] }, CHECK_YOUR_IBAN],
  [{ errors: [{ code: 7 }] }, CHECK_YOUR_IBAN],
  ['<html>', CHECK_YOUR_IBAN],
  [undefined, CHECK_YOUR_IBAN],
])('a look-up that is refused with %j shows %s', (body, key) => {
  // The first error's code ends up in the key; a code that is no string, such as 7, falls back to
  // the general text.
  expect(getIbanValidationErrorCode(new FailedAnswer(400, body))).toBe(key);
});
