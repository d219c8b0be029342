/*
 * Checks how OfflineReadings stores, lists and removes readings against a test phone that is
 * started anew for each test. The cases cover removal by serial number, separation by account, and
 * the read-back that decides whether a reading counts as stored.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { SecureStore } from '../../../platform/secure-store';
import { LoggingService } from '../../../services/general/logging.service';
import type { Meter } from '../../../services/meter/meter';
import { startPhone, type TestPhone } from '../../../test/phone';
import { OfflineReadings } from './offline-readings';

/**
 * Without a second argument the register has no reading, while 0 is a real one.
 */
const meter = (serialNumber: string, readingResult?: number) =>
  ({ serialNumber, contractId: 'mine', registers: [{ readingResult }] }) as Meter;

describe('readings noted without a connection', () => {
  let phone: TestPhone;
  let readings: OfflineReadings;

  beforeEach(() => {
    phone = startPhone();
    readings = TestBed.inject(OfflineReadings);
  });

  test('go one by one, and the record with the last of them', async () => {
    await readings.store([meter('01', 5), meter('2', 0), meter('3')]);
    await expect(readings.remove('mine', '9')).resolves.toBe(false);
    // '1' finds the meter stored as '01', since leading zeros do not count.
    await expect(readings.remove('mine', '1')).resolves.toBe(true);
    await expect(readings.waiting('mine')).resolves.toMatchObject([{ serialNumber: '2' }]);
    await readings.remove('mine', '2');
    // Meter '3' is still left at this point but has no reading, so nothing waits any more and the
    // whole record goes.
    expect(phone.secureStore.has('offlineMeterPayloadStorageKey')).toBe(false);
  });

  test('are neither given to nor taken by another account with the same meter', async () => {
    await readings.store([meter('1', 5)]);
    await expect(readings.waiting('next tenant')).resolves.toEqual([]);
    await expect(readings.remove('next tenant', '1')).resolves.toBe(false);
    await expect(readings.waiting('mine')).resolves.toHaveLength(1);
  });

  test('are not called stored when the phone keeps only an earlier one', async () => {
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    const earlier = { meters: [meter('1', 4)], timestamp: '2024-03-01T10:00:00.000Z' };
    phone.secureStore.set('offlineMeterPayloadStorageKey', JSON.stringify(earlier));
    // This one write resolves without storing anything. The read-back then finds the earlier
    // timestamp instead of the new one, and store answers false. The next call writes for real.
    vi.spyOn(TestBed.inject(SecureStore), 'set').mockResolvedValueOnce();
    await expect(readings.store([meter('1', 5)])).resolves.toBe(false);
    await expect(readings.store([meter('1', 5)])).resolves.toBe(true);
  });
});
