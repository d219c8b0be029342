/*
 * Drives the account service from the backends' answers through to the selected account, the
 * stored values and the sheets shown. Tests hand start() the phone's settings, call
 * getContractAccounts and then poll, because that call ends once the requests are sent and the
 * lists come in later. Logging out runs through a stub that still sends the reset event, so lists
 * and selection react to it. Answers that are held back or fail late fix the order in which the
 * backends reply.
 */
import { TestBed } from '@angular/core/testing';
import { describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { ModalService } from '../modal/modal.service';
import type { BackendType } from './contract-account';
import { ContractAccountService } from './contract-account.service';

const nxList = 'contracts/links';
const legacyList = 'custrefsigns';
const autoregistration = 'autoregistration';
const accounts = (...ids: string[]) => ids.map((id) => ({ id, links: [] }));
/**
 * Stands for a choice from an earlier run. The service reads it anew at each getContractAccounts,
 * not once at its start.
 */
const stored = (contractId: string, contractType: string) =>
  new Map([['selectedContract', JSON.stringify({ contractId, contractType })]]);

async function start(settings: Partial<TestPhone>) {
  const phone = startPhone(settings);
  // The arrival of the older list sets off this request too, so it gets an empty list by default.
  // A test that brings its own answer keeps it.
  phone.answers[autoregistration] ??= [];
  vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
  const auth = TestBed.inject(AuthenticationService);
  vi.spyOn(auth, 'isAuthenticated').mockResolvedValue(true);
  // The reset event must still go out: without it the lists and the selection would outlive the
  // logout.
  const logout = vi.spyOn(auth, 'logoutUser').mockImplementation(async () => TestBed.inject(ResetService).logout());
  const showError = vi.spyOn(TestBed.inject(ModalService), 'showError').mockResolvedValue();
  const service = TestBed.inject(ContractAccountService);
  // One timer turn lets the work begun at construction settle before a test changes the store or
  // counts requests.
  await new Promise((settled) => setTimeout(settled));
  return { phone, service, logout, showError };
}

describe('the selected account', () => {
  // A row holds the backends the customer lives on, the phone's settings and the id expected. In
  // the second row the stored L2 narrows the choice to the older backend, so N1 does not count
  // although its platform leads. Where the stored account's list fails or is empty, the choice
  // widens to both again: with L1 stored, N1 has to wait until the older list fails after 20 ms,
  // and is then selected.
  test.each<[string, BackendType, Partial<TestPhone>, string]>([
    [
      'the newer platform first',
      'LegacyNX',
      { answers: { [nxList]: accounts('N1', 'N2'), [legacyList]: accounts('L1') } },
      'N1',
    ],
    [
      'the one looked at last',
      'LegacyNX',
      {
        answers: { [nxList]: accounts('N1'), [legacyList]: accounts('L1', 'L2') },
        secureStore: stored('L2', 'Legacy'),
      },
      'L2',
    ],
    [
      'the first when that one is gone',
      'NX',
      { answers: { [nxList]: accounts('N1') }, secureStore: stored('N9', 'NX') },
      'N1',
    ],
    [
      'the other backend when one fails',
      'LegacyNX',
      { answers: { [legacyList]: accounts('L1') }, secureStore: stored('N1', 'NX') },
      'L1',
    ],
    [
      'one of the newer platform when the older backend fails',
      'LegacyNX',
      {
        answers: { [nxList]: accounts('N1'), [legacyList]: () => new Promise((_, fail) => setTimeout(fail, 20)) },
        secureStore: stored('L1', 'Legacy'),
      },
      'N1',
    ],
    [
      'the other backend when the last one was the only one on its own',
      'LegacyNX',
      { answers: { [nxList]: accounts('N1'), [legacyList]: [] }, secureStore: stored('L1', 'Legacy') },
      'N1',
    ],
    [
      'one of the older backend when there is none left on the newer platform',
      'LegacyNX',
      { answers: { [nxList]: [], [legacyList]: accounts('L1') }, secureStore: stored('N1', 'NX') },
      'L1',
    ],
    ['the first that has a number', 'NX', { answers: { [nxList]: [null, { id: null }, { id: 4711 }] } }, '4711'],
    [
      'one of the right backend',
      'Legacy',
      { answers: { [legacyList]: accounts('L1') }, secureStore: stored('N1', 'NX') },
      'L1',
    ],
  ])('is %s', async (_, backendType, settings, id) => {
    const { service } = await start(settings);
    await service.getContractAccounts(true, backendType);
    await expect.poll(() => service.getSelectedContract().id).toBe(id);
  });

  // L1 is selected in both rows; they differ in what is stored. An empty list proves that N1 is
  // gone, so L1 replaces it. A failed list proves nothing, so N1 stays stored for the next try.
  test.each([
    ['in the place of one that is gone', [], 'L1'],
    ['but not in the place of one whose list has only failed', undefined, 'N1'],
  ])('is remembered, %s', async (_, list, remembered) => {
    const answers = { [nxList]: () => list, [legacyList]: accounts('L1') };
    const { service, phone } = await start({ answers, secureStore: stored('N1', 'NX') });
    await service.getContractAccounts(true, 'LegacyNX');
    await expect.poll(() => service.getSelectedContract().id).toBe('L1');
    await expect.poll(() => phone.secureStore.get('selectedContract')).toContain(remembered);
  });

  test('is not on the platform of the customer before, who did not sign out', async () => {
    const answers = { [nxList]: accounts('N1'), [legacyList]: accounts('L1') };
    const { service, phone } = await start({ answers, secureStore: stored('L9', 'Legacy') });
    phone.secureStore.clear(); // the login of the next one
    // Reads the store again and finds no selection. Were L9 still in mind, only the older backend
    // would count and L1 would be selected.
    await service.getContractAccounts(true, 'LegacyNX');
    await expect.poll(() => service.getSelectedContract().id).toBe('N1');
  });

  test("is never another customer's, however late their list arrives", async () => {
    let answer: (body: unknown) => void = () => {};
    const { service, phone } = await start({
      answers: { [nxList]: () => new Promise((resolve) => (answer = resolve)) },
    });
    await service.getContractAccounts(true, 'NX');
    // The handler sets `answer` only when the request reaches it; before that, calling it would do
    // nothing.
    await expect.poll(() => phone.requests).toHaveLength(1);
    TestBed.inject(ResetService).logout();
    TestBed.inject(ResetService).login();
    answer(accounts('N1'));
    // Gives the late list time to arrive. A poll would pass at once, since nothing is selected
    // yet.
    await new Promise((settled) => setTimeout(settled));
    expect(service.getSelectedContract().contract).toBeUndefined();
  });

  test('is none at a logout while the newer platform still lists', async () => {
    const { service, phone } = await start({
      answers: { [nxList]: () => new Promise(() => {}), [legacyList]: accounts('L1') },
    });
    await service.getContractAccounts(true, 'LegacyNX');
    // This request goes out only when the older list has been received, so L1 is there but held
    // back by the pending newer platform.
    await expect.poll(() => phone.requestsTo(autoregistration)).toHaveLength(1);
    await new Promise((settled) => setTimeout(settled));
    const selected = vi.fn();
    service.selectedContractAccount.subscribe(({ id }) => selected(id));
    TestBed.inject(ResetService).logout();
    // Checked without waiting, to catch a selection made during the logout itself: if the newer
    // list were emptied first, L1 would for a moment be the only account left.
    expect(selected).not.toHaveBeenCalledWith('L1');
  });
});

test('an account without a customer type is a private one', async () => {
  const { service } = await start({ answers: { [nxList]: [{ id: '1', customerType: null, customerSegment: null }] } });
  await service.getContractAccounts(true, 'NX');
  await expect.poll(() => service.getSelectedContract().id).toBe('1');
  // The check turns the type into a string before it searches it, and takes a missing segment as
  // an empty one, so null neither throws nor matches.
  expect(service.checkForBusinessCustomer(service.getSelectedContract().contract)).toBe(false);
});

test('the accounts are counted once both backends have answered, and a list that fails changes nothing', async () => {
  let answer: (body: unknown) => void = () => {};
  const { service, phone } = await start({
    answers: { [nxList]: () => new Promise((resolve) => (answer = resolve)), [legacyList]: accounts('L1', 'L2') },
    secureStore: stored('L1', 'Legacy'),
  });
  await service.getContractAccounts(true, 'LegacyNX');
  await expect.poll(() => phone.requestsTo(autoregistration)).toHaveLength(1);
  // The older backend's two accounts are known by now, but a count of 2 would leave out the newer
  // platform's. With N1 it becomes 1 + 2 = 3.
  expect(phone.secureStore.has('numberOfContracts')).toBe(false);
  answer(accounts('N1'));
  await expect.poll(() => phone.secureStore.get('numberOfContracts')).toBe('3');
  phone.answers[nxList] = () => new Promise((_, fail) => setTimeout(fail, 20));
  await service.getContractAccounts(true, 'LegacyNX');
  // The signal skips the pending state and keeps the first round's true, so false marks the end of
  // the second fetch.
  await expect.poll(() => service.nxContractsFetched()).toBe(false);
  await new Promise((settled) => setTimeout(settled));
  TestBed.inject(ResetService).logout();
  await new Promise((settled) => setTimeout(settled));
  // Neither the failed list nor the lists emptied by the logout may overwrite the count, which is
  // kept for times without a connection.
  expect(phone.secureStore.get('numberOfContracts')).toBe('3');
});

describe('without an account', () => {
  test.each<[string, BackendType, Partial<TestPhone>, string]>([
    [
      'all cancelled',
      'NX',
      { refusalCode: 'ERR_ZLC_CONTRACT_ALL_CONTRACTS_CANCELLED' },
      'ERROR.ALL_CONTRACTS_CANCELLED.TITLE',
    ],
    ['a refusal', 'NX', { refusal: 401 }, 'ERR_NO_BUSINESS_PARTNER_AVAILABLE.TITLE'],
    [
      'nothing on the older backend',
      'Legacy',
      { refusal: 401, answers: { [legacyList]: [], [autoregistration]: () => undefined } },
      'ERR_NO_BUSINESS_PARTNER_AVAILABLE.TITLE',
    ],
  ])('the customer is signed out and told why: %s', async (_, backendType, settings, title) => {
    const { service, phone, logout, showError } = await start(settings);
    await service.getContractAccounts(true, backendType);
    // The sheet comes last, after the logout and the navigation, so the checks below need no
    // polling.
    await expect.poll(() => showError).toHaveBeenCalledWith('login', expect.objectContaining({ title }));
    expect(logout).toHaveBeenCalledOnce();
    expect(phone.navigateRoot).toHaveBeenCalledWith('/login');
    // The sheet that offers a reload must not come on top of this one; the service stops
    // evaluating the lists once it is logging out.
    expect(showError).toHaveBeenCalledOnce();
  });

  // A backend that is not asked stays at INIT. That counts as ended as long as some other list was
  // asked, so the single-backend rows get their sheet too.
  test.each<[string, BackendType, TestPhone['answers']]>([
    ['empty lists', 'LegacyNX', { [nxList]: [], [legacyList]: [] }],
    ['an unknown failure', 'NX', {}],
    ['a lost connection', 'NX', { [nxList]: () => Promise.reject(new Error('offline')) }],
    ['the older list failing alone', 'Legacy', { [legacyList]: () => Promise.reject(new Error('offline')) }],
  ])('nobody waits for ever: %s', async (_, backendType, answers) => {
    const { service, logout, showError } = await start({ answers });
    await service.getContractAccounts(true, backendType);
    await expect.poll(() => showError).toHaveBeenCalledWith(undefined, expect.objectContaining({ reloadButton: true }));
    expect(logout).not.toHaveBeenCalled();
  });
});
