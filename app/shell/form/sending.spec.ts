import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { LoggingService } from '../../services/general/logging.service';
import { ResetService } from '../../services/general/reset.service';
import { later } from '../../test/later';
import { startPhone } from '../../test/phone';
import { Sending } from './sending';

describe('sending', () => {
  let sending: Sending;
  const [saved, failed, logged] = [vi.fn(), vi.fn(), vi.fn()];

  beforeEach(() => {
    vi.resetAllMocks();
    startPhone({}, [{ provide: LoggingService, useValue: { error: logged } }]);
    sending = TestBed.runInInjectionContext(() => new Sending('[form]'));
  });

  test('is busy until the answer, and takes no second go until the customer has been told', async () => {
    const [answer, told] = [later<string>(), later<void>()];
    const send = vi.fn(() => answer.promise);
    const submit = () => sending.run({ send, saved: () => told.promise });
    const first = submit();
    await submit();
    expect(sending.busy()).toBe(true);
    answer.give('ok');
    await vi.waitFor(() => expect(sending.busy()).toBe(false));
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
    expect(logged).toHaveBeenCalledOnce();
  });

  test('only logs a fault after the backend has saved', async () => {
    await sending.run({ send: async () => null, saved: () => Promise.reject(new Error('No survey')), failed });
    expect(failed).not.toHaveBeenCalled();
    expect(logged).toHaveBeenCalledWith('[form]', new Error('No survey'));
  });

  test('sends nothing when the form turns out not to be ready', async () => {
    const send = vi.fn(async () => 'ok');
    await sending.run({ ready: async () => false, send, failed });
    expect([send.mock.calls, failed.mock.calls, sending.busy()]).toEqual([[], [], false]);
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
