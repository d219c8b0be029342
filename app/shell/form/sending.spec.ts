import { createEnvironmentInjector, EnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { LostAnswer } from '../../services/general/answers';
import { LoggingService } from '../../services/general/logging.service';
import { NetworkService } from '../../services/general/network.service';
import { ResetService } from '../../services/general/reset.service';
import { ModalService } from '../../services/modal/modal.service';
import { later } from '../../test/later';
import { startPhone } from '../../test/phone';
import { Sending } from './sending';

describe('sending', () => {
  let sending: Sending;
  const [saved, failed, logged] = [vi.fn(), vi.fn(), vi.fn()];

  beforeEach(() => {
    vi.resetAllMocks();
    startPhone();
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockImplementation(logged);
    sending = TestBed.runInInjectionContext(() => new Sending('[form]'));
  });

  afterEach(() => void vi.useRealTimers());

  test('is busy until the answer, and takes no second go until the customer has been told', async () => {
    const [answer, told] = [later<string>(), later<void>()];
    const send = vi.fn(() => answer.promise);
    const submit = () => sending.run({ send, saved: () => told.promise });
    const first = submit();
    await submit();
    expect(sending.busy()).toBe(true);
    answer.give('ok');
    await expect.poll(() => sending.busy()).toBe(false);
    await submit();
    expect(send).toHaveBeenCalledOnce();
    told.give();
    await first;
    await submit();
    expect(send).toHaveBeenCalledTimes(2);
  });

  test.each([
    ['a refusal', () => Promise.reject(new Error('{}'))],
    ['no answer', async () => undefined],
  ])('takes %s for a failure', async (_, send) => {
    await sending.run({ send, saved, failed });
    expect(saved).not.toHaveBeenCalled();
    expect(failed).toHaveBeenCalledOnce();
    expect(logged.mock.calls.filter(([source]) => source === '[form]')).toHaveLength(1);
  });

  test('only logs a fault after the backend has saved', async () => {
    await sending.run({ send: async () => null, saved: () => Promise.reject(new Error('No survey')), failed });
    expect(failed).not.toHaveBeenCalled();
    expect(logged).toHaveBeenCalledWith('[form]', new Error('No survey'));
  });

  test('takes a change whose answer got lost for saved if the record shows it, and loads it then', async () => {
    const send = () => Promise.reject(new LostAnswer());
    const [recheck, reload] = [vi.fn(async () => 'as asked'), vi.fn()];
    await sending.run({ send, recheck, reload, saved, failed });
    expect([saved.mock.calls, failed.mock.calls]).toEqual([[['as asked']], []]);
    expect(reload).toHaveBeenCalledAfter(recheck);
  });

  test.each([
    [12, 'the record does not show it', async () => undefined],
    [90, 'there is still no answer', () => Promise.reject(new LostAnswer())],
  ])('says that the answer got lost when after %i seconds %s', async (seconds, _, recheck) => {
    vi.useFakeTimers();
    const lost = new LostAnswer();
    const sent = sending.run({ send: () => Promise.reject(lost), recheck, saved, failed });
    await vi.advanceTimersByTimeAsync((seconds - 1) * 1000);
    expect(failed).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(20_000);
    await sent;
    expect([saved.mock.calls, failed.mock.calls]).toEqual([[], [[lost, true]]]);
  });

  test('still finds a saved change when the phone was put away for minutes meanwhile', async () => {
    vi.useFakeTimers();
    const recheck = vi
      .fn(async () => 'as asked')
      .mockImplementationOnce(() => {
        vi.setSystemTime(Date.now() + 600_000);
        return Promise.reject(new LostAnswer());
      });
    for (let looks = 0; looks < 5; looks++) recheck.mockRejectedValueOnce(new LostAnswer());
    const sent = sending.run({ send: () => Promise.reject(new LostAnswer()), recheck, saved, failed });
    await vi.advanceTimersByTimeAsync(60_000);
    await sent;
    expect([saved.mock.calls, failed.mock.calls]).toEqual([[['as asked']], []]);
  });

  test('looks up a lost answer once the phone is connected again, and sends nothing meanwhile', async () => {
    const online = TestBed.inject(NetworkService).internetConnectivitySubject;
    const recheck = vi.fn(async () => 'as asked');
    const again = vi.fn(async () => 'ok');
    const sent = sending.run({
      send: () => {
        online.next(false);
        return Promise.reject(new LostAnswer());
      },
      recheck,
      saved,
    });
    const reopened = TestBed.runInInjectionContext(() => new Sending('[form]'));
    await vi.waitFor(() => expect(reopened.busy()).toBe(true));
    await reopened.run({ send: again });
    expect([recheck, again, saved].map(({ mock }) => mock.calls.length)).toEqual([0, 0, 0]);
    online.next(true);
    await sent;
    expect([saved.mock.calls, reopened.busy()]).toEqual([[['as asked']], false]);
  });

  test('believes a refusal', async () => {
    const [refusal, recheck] = [new Error('{}'), vi.fn(async () => 'as before')];
    await sending.run({ send: () => Promise.reject(refusal), recheck, failed });
    expect(recheck).not.toHaveBeenCalled();
    expect(failed).toHaveBeenCalledWith(refusal, false);
  });

  test('tells of a failure wherever the customer is, and of which account once another one is shown', async () => {
    const showError = vi.spyOn(TestBed.inject(ModalService), 'showError').mockResolvedValue();
    const { selectedContractAccount } = TestBed.inject(ContractAccountService);
    selectedContractAccount.next({ id: '201234567', type: 'NX' });
    const send = () => Promise.reject(new Error('{}'));
    const switchAccount = () => selectedContractAccount.next({ id: '7', type: 'Legacy' });
    await sending.run({ send, errorSheet: { title: 'Nein' } });
    await sending.run({ send, failed: switchAccount, errorSheet: { title: 'Nein' } });
    expect(showError.mock.calls).toEqual([
      [undefined, { title: 'Nein', about: undefined }],
      [undefined, { title: 'Nein', about: 'USER.TITLE_NX 201 234 567' }],
    ]);
  });

  test('of one account keeps no other from its own, and tells each what became of it', async () => {
    const { selectedContractAccount } = TestBed.inject(ContractAccountService);
    const [first, second, told] = [later<string>(), later<string>(), vi.fn()];
    const submit = (send: () => Promise<string>) =>
      sending.run({
        send,
        saved: async (answer) => {
          await Promise.resolve();
          told(answer, sending.about());
        },
      });
    selectedContractAccount.next({ id: '1', type: 'NX' });
    const sent = [submit(() => first.promise)];
    selectedContractAccount.next({ id: '2', type: 'NX' });
    expect(sending.busy()).toBe(false);
    sent.push(submit(() => second.promise));
    expect(sending.busy()).toBe(true);
    first.give('first');
    second.give('second');
    await Promise.all(sent);
    expect(told.mock.calls).toEqual([
      ['first', 'USER.TITLE_NX 1'],
      ['second', undefined],
    ]);
  });

  test('sends nothing when the form turns out not to be ready', async () => {
    const send = vi.fn(async () => 'ok');
    await sending.run({ ready: async () => false, send, failed });
    expect([send.mock.calls, failed.mock.calls, sending.busy()]).toEqual([[], [], false]);
  });

  test.each([
    ['tells whoever has left the form that a value in it was wrong', { left: true, rejected: true, told: 1 }],
    ['leaves it to an open form to say what is wrong', { left: false, rejected: true, told: 0 }],
    ['tells of no failure when nothing was to be changed', { left: true, rejected: false, told: 0 }],
  ])('%s', async (_, { left, rejected, told }) => {
    const showError = vi.spyOn(TestBed.inject(ModalService), 'showError').mockResolvedValue();
    const [checked, send] = [later<boolean>(), vi.fn(async () => 'ok')];
    const form = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
    const sent = runInInjectionContext(form, () => new Sending('[form]')).run({
      ready: () => checked.promise,
      rejected: () => rejected,
      send,
      errorSheet: { title: 'Nein' },
    });
    if (left) form.destroy();
    checked.give(false);
    await sent;
    expect([send.mock.calls.length, showError.mock.calls.length]).toEqual([0, told]);
  });

  test('sends nothing for the next customer', async () => {
    const [checked, send] = [later<boolean>(), vi.fn(async () => 'ok')];
    const sent = sending.run({ ready: () => checked.promise, send, failed });
    TestBed.inject(ResetService).logout();
    TestBed.inject(ResetService).login();
    checked.give(true);
    await sent;
    expect([send.mock.calls, failed.mock.calls]).toEqual([[], []]);
  });

  test('tells nothing to the next customer', async () => {
    const answer = later<string>();
    const sent = sending.run({ send: () => answer.promise, saved });
    TestBed.inject(ResetService).logout();
    TestBed.inject(ResetService).login();
    answer.give('ok');
    await sent;
    expect(saved).not.toHaveBeenCalled();
  });
});
