/*
 * Runs RemoteConfigService on fake timers against a RemoteConfig whose fetch and read take a
 * chosen time. `start` already sets off a first fetch through the service's constructor, which is
 * why later tests let more than 60 seconds pass before they expect another one. A changed
 * `supplier.text` reaches a read only after a further fetch has been activated, so the tests can
 * tell a fetched value from one that is merely waiting at the supplier.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RemoteConfig } from '../../platform/remote-config';
import { startPhone } from '../../test/phone';
import { LoggingService } from '../general/logging.service';
import { NetworkService } from '../general/network.service';
import { RemoteConfigService } from './remote-config.service';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

/**
 * `value` is fixed when the call is made: a read under way keeps the old text even if an
 * activation comes before it ends.
 */
const later = <T>(ms: number, value: T) => new Promise<T>((resolve) => setTimeout(() => resolve(value), ms));

function start({ fetchTakes = 0, readTakes = 0, text = '"remote"' }) {
  const supplier = { text };
  let active = '';
  const fetch = vi.fn(() => later(fetchTakes, undefined));
  const activate = async () => void (active = supplier.text);
  const getText = () => later(readTakes, active);
  startPhone({}, [{ provide: RemoteConfig, useValue: { fetch, getText, activate } }]);
  vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
  return { service: TestBed.inject(RemoteConfigService), fetch, supplier };
}

// Text that is no JSON, such as 5.1.46, is taken as it is. A default that is a string accepts
// every kind of value, so 14 stays a number here.
test.each([
  ['true', true],
  ['14', 14],
  ['{"a":1}', { a: 1 }],
  ['5.1.46', '5.1.46'],
  ['', 'default'],
  ['null', 'default'],
])('reads %j as %j', async (text, value) => {
  const { service } = start({ text });
  const read = service.getFirebaseValue<unknown>('key', 'default');
  await vi.runAllTimersAsync();
  expect(await read).toEqual(value);
});

// A list and a record are both "object" to typeof, so the second and third row need the separate
// check for arrays. `toBe` demands the caller's own default back, not a copy.
test.each([
  ['broken {', { a: 1 }],
  ['[]', { a: 1 }],
  ['{}', [1]],
  ['two weeks', 14],
])('keeps the default when %j should be like %j', async (text, value) => {
  const { service } = start({ text });
  const read = service.getFirebaseValue<unknown>('key', value);
  await vi.runAllTimersAsync();
  expect(await read).toBe(value);
});

// The fetch ends at once, so the whole wait of 2500 ms belongs to the read. The last line lets the
// read of 3000 ms run out before the real timers return.
test('gives the default after 2.5 seconds of a slow read', async () => {
  const { service } = start({ readTakes: 3000 });
  const read = service.getFirebaseValue('key', 'default');
  await vi.advanceTimersByTimeAsync(2501);
  expect(await read).toBe('default');
  await vi.runAllTimersAsync();
});

// The first fetch runs from 0 to 4000 ms and reads give up on it at 2500.
test('on a slow network what was fetched last holds, all reads share one wait, and followers read again', async () => {
  const { service, fetch, supplier } = start({ fetchTakes: 4000, text: '' });
  const seen: unknown[] = [];
  service.follow(() => service.getFirebaseValue('key', 'default')).subscribe((value) => seen.push(value));
  await vi.advanceTimersByTimeAsync(2501);
  expect(seen).toEqual(['default']);
  const next = service.getFirebaseValue('key', 'default');
  // One millisecond is enough: the shared wait is over, and a new read doesn't begin another 2500
  // ms although the fetch is still running.
  await vi.advanceTimersByTimeAsync(1);
  expect(await next).toBe('default');
  supplier.text = '"first"';
  // This passes the 4000 ms mark, where the text set just before is activated and the follower
  // reads again.
  await vi.advanceTimersByTimeAsync(1500);
  expect(seen).toEqual(['default', 'first']);

  // The last fetch is now 61 seconds old, over the limit of 60, so the next read starts the second
  // fetch.
  await vi.advanceTimersByTimeAsync(61_000);
  supplier.text = '"second"';
  const read = service.getFirebaseValue('key', 'default');
  await vi.advanceTimersByTimeAsync(2501);
  expect(await read).toBe('first');
  await vi.advanceTimersByTimeAsync(1500);
  expect(seen).toEqual(['default', 'first', 'second']);
  expect(fetch).toHaveBeenCalledTimes(2);
});

// The first fetch succeeds at 4000 ms and is 62 seconds old when the follower reads, so that read
// starts the second, which fails after 4000 ms. The failure resets the time of the last fetch to
// 0, hence the third fetch without a minute's wait. Only its success makes the follower read
// again.
test('a fetch that fails late tells nobody, and the next read tries again', async () => {
  const { service, fetch } = start({ fetchTakes: 4000 });
  fetch.mockImplementationOnce(() => later(4000, undefined).then(() => Promise.reject(new Error('offline'))));
  await vi.advanceTimersByTimeAsync(66_000);
  const read = vi.fn(() => service.getFirebaseValue('key'));
  service.follow(read).subscribe();
  await vi.advanceTimersByTimeAsync(5000);
  expect(read).toHaveBeenCalledTimes(1);
  void service.getFirebaseValue('key');
  await vi.advanceTimersByTimeAsync(5000);
  expect(fetch).toHaveBeenCalledTimes(3);
  expect(read).toHaveBeenCalledTimes(2);
});

// Here the fetch fails at once instead of running into the timeout, which must count as missed
// just the same. Otherwise the success after the reconnection would not reach the follower.
test('what could not be fetched for want of a connection comes with it, also to who has read already', async () => {
  const { service, fetch, supplier } = start({ text: '' });
  const seen: unknown[] = [];
  fetch.mockRejectedValue(new Error('offline'));
  await vi.advanceTimersByTimeAsync(61_000);
  service.follow(() => service.getFirebaseValue('key', 'default')).subscribe((value) => seen.push(value));
  await vi.advanceTimersByTimeAsync(5000);
  expect(seen).toEqual(['default']);
  fetch.mockResolvedValue(undefined);
  supplier.text = '"remote"';
  TestBed.inject(NetworkService).internetConnectivitySubject.next(true);
  await vi.advanceTimersByTimeAsync(1);
  expect(seen).toEqual(['default', 'remote']);
});

test('fetches again after a minute, once for all who read', async () => {
  const { service, fetch } = start({});
  const read = async () => {
    // The promise is kept without awaiting it, because it can't settle before the next line moves
    // the clock.
    const value = service.getFirebaseValue('key');
    await vi.advanceTimersByTimeAsync(5);
    return value;
  };
  await read();
  await read();
  expect(fetch).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(61_000);
  // `read` has to be in the same group: it moves the clock for the other two as well. The first of
  // the three starts the fetch, and the others find it pending.
  expect(await Promise.all([service.getFirebaseValue('a'), service.getFirebaseValue('b'), read()])).toEqual([
    'remote',
    'remote',
    'remote',
  ]);
  expect(fetch).toHaveBeenCalledTimes(2);
});
