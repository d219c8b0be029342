/*
 * Checks how sending a reading and loading the meters work together, against a phone whose answers
 * each test sets. The subscription made before each test gathers the states that the service gives
 * out, so a test can look at the latest one.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import type { LoadState } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import type { Meter } from './meter';
import { MeterService } from './meter.service';

describe('the meters', () => {
  let phone: TestPhone;
  let service: MeterService;
  let states: LoadState<Meter[]>[];
  const links = [
    { rel: 'meters', href: 'https://nx/meters' },
    { rel: 'meterhistory', href: 'https://nx/history' },
  ];

  beforeEach(() => {
    phone = startPhone();
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
    service = TestBed.inject(MeterService);
    states = [];
    service.nx.subscribe((state) => states.push(state));
  });

  test('wait while a reading is on its way, until they are loaded again', async () => {
    // The keys are the ends of the addresses in `links`.
    phone.answers = { '/history': [{ saved: true }], '/meters': [{ serialNumber: '1' }] };
    const registers = [{ registerNumber: '001', readingResult: 4711 }];
    await expect(service.putNxMeter(registers, links)).resolves.toEqual([{ saved: true }]);
    expect(phone.requests).toMatchObject([{ method: 'PUT', url: 'https://nx/history', data: registers }]);
    // The reading has been answered by now, yet the meters still wait: the answer to a reading
    // doesn't bring the meters with it.
    expect(states.at(-1)?.status).toBe('PENDING');
    service.getNx(true, links);
    // `getNx` returns before the meters have arrived, so the test polls for the state.
    await expect.poll(() => states.at(-1)).toMatchObject({ status: 'SUCCESS', data: [{ serialNumber: '1' }] });
  });

  test('tell the caller when a reading is refused, or can go nowhere', async () => {
    // No answers are set, so the request itself fails; in the next line there is no link to send
    // it to, and that also arrives as a rejection.
    await expect(service.putLegacyMeter([], links)).rejects.toThrow('ERR_NOT_FOUND');
    await expect(service.putLegacyMeter([], [])).rejects.toThrow('no link "meters"');
  });
});
