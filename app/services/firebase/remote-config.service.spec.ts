import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RemoteConfig } from '../../platform/remote-config';
import { startPhone } from '../../test/phone';
import { LoggingService } from '../general/logging.service';
import { RemoteConfigService } from './remote-config.service';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const later = <T>(ms: number, value: T) => new Promise<T>((resolve) => setTimeout(() => resolve(value), ms));

function start({ fetchTakes = 0, readTakes = 0, text = '"remote"' }) {
  const fetch = vi.fn(() => later(fetchTakes, undefined));
  const getText = () => later(readTakes, text);
  startPhone({}, [{ provide: RemoteConfig, useValue: { fetch, getText, activate: async () => {} } }]);
  vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
  return { service: TestBed.inject(RemoteConfigService), fetch };
}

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

test.each([
  ['a slow fetch', { fetchTakes: 4000 }],
  ['a slow read', { readTakes: 3000 }],
])('gives the default after 2.5 seconds of %s', async (_, delays) => {
  const { service } = start(delays);
  const read = service.getFirebaseValue('key', 'default');
  await vi.advanceTimersByTimeAsync(2501);
  expect(await read).toBe('default');
  await vi.runAllTimersAsync();
});

test('fetches again after a minute, once for all who read', async () => {
  const { service, fetch } = start({});
  const read = async () => {
    const value = service.getFirebaseValue('key');
    await vi.advanceTimersByTimeAsync(5);
    return value;
  };
  await read();
  await read();
  expect(fetch).toHaveBeenCalledTimes(1);
  await vi.advanceTimersByTimeAsync(61_000);
  expect(await Promise.all([service.getFirebaseValue('a'), service.getFirebaseValue('b'), read()])).toEqual([
    'remote',
    'remote',
    'remote',
  ]);
  expect(fetch).toHaveBeenCalledTimes(2);
});
