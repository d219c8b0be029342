/*
 * Tests `LoggedStore` through `MeterStorageService`, one of its owners: failures must show up in
 * the log under the owner's tag and as plain return values, never as exceptions.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { SecureStore } from '../../platform/secure-store';
import { startPhone } from '../../test/phone';
import { LoggingService } from '../general/logging.service';
import { MeterStorageService } from './meter-storage.service';

function start() {
  const phone = startPhone();
  const log = TestBed.inject(LoggingService);
  vi.spyOn(log, 'warn').mockReturnValue();
  const error = vi.spyOn(log, 'error').mockReturnValue();
  // The stores below log through the same service, so only entries with the owner's tag count.
  // Being a function, it sees the calls made up to the moment it is asked.
  const told = () => error.mock.calls.filter(([tag]) => String(tag).includes('meter-storage')).map(([, text]) => text);
  return { phone, told, meters: TestBed.inject(MeterStorageService) };
}

test('a value that was never stored is no failure', async () => {
  const { meters, told } = start();
  expect(await meters.getMeterFromStorage()).toBeUndefined();
  expect(await meters.removeMeterFromStorage()).toBe(true);
  expect(told()).toEqual([]);
});

test('says what could not be read, written or deleted, and passes no failure on', async () => {
  const { phone, meters, told } = start();
  // Text that is no valid JSON makes reading fail without a mocked `get`; writing and deleting are
  // made to fail by the rejections below.
  phone.secureStore.set(meters.meterStorageKey, '{ cut off');
  for (const call of ['set', 'remove'] as const)
    vi.spyOn(TestBed.inject(SecureStore), call).mockRejectedValue(new Error('Locked'));

  expect(await meters.getMeterFromStorage()).toBeUndefined();
  expect(await meters.saveMeterToStorage([])).toBe(false);
  expect(await meters.removeMeterFromStorage()).toBe(false);
  // One message for each failed call, in the order of the calls above.
  expect(told()).toEqual([
    'Error while loading meter from storage',
    'Error while storing meter',
    'Could not delete meter from storage',
  ]);
});
