import { TestBed } from '@angular/core/testing';
import { firstValueFrom, skipWhile } from 'rxjs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { NuvraPlusProvider } from '../config-providers/nuvra-plus.provider';
import { LoggingService } from '../general/logging.service';
import { TokenService } from '../general/token.service';
import { NuvraPlusService } from './nuvra-plus.service';

describe('the bundle programme', () => {
  let phone: TestPhone;
  let service: NuvraPlusService;

  beforeEach(async () => {
    phone = startPhone();
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
    const tokens = { idToken: 'id', accessToken: 'access', refreshToken: '', expiryTime: Date.now() + 3_600_000 };
    await TestBed.inject(TokenService).setTokens('ciam', tokens);
    service = TestBed.inject(NuvraPlusService);
  });

  test.each([
    [
      { contractBundles: [{ contractId: '1', bonusOptions: null }] },
      'SUCCESS',
      [{ contractId: '1', bonusOptions: [] }],
    ],
    [{ contractBundles: null }, 'SUCCESS', []],
    [{ contractBundles: 'none' }, 'FAILED', undefined],
    ['<html>', 'FAILED', undefined],
  ])('reads %j as %s', async (answer, status, bundles) => {
    phone.answers = { '/bundles': () => answer };
    service.getLegacy(true, [{ rel: 'contractBundles', href: '/bundles' }]);
    const state = await firstValueFrom(service.legacy.pipe(skipWhile((load) => load.status === 'PENDING')));
    expect([state.status, state.data?.contractBundles]).toEqual([status, bundles]);
  });

  test.each([
    [{ available: true }, true],
    [{ available: 'true' }, false],
  ])('lets a contract join after the answer %j: %s', async (answer, possible) => {
    phone.answers = { '/availability': () => answer };
    await expect(service.checkIfBundleIsPossible({ id: '../1' })).resolves.toBe(possible);
    expect(phone.requestsTo('/contract/..%2F1/availability')).toMatchObject([
      { headers: { Authorization: 'Bearer id' } },
    ]);
  });

  test.each([null, undefined, '<html>'])('takes the answer %j for no refusal', async (answer) => {
    phone.answers = { '/availability': () => answer };
    await expect(service.checkIfBundleIsPossible({ id: 1 })).rejects.toThrow();
  });

  test('checks nothing for nobody', async () => {
    TestBed.inject(TokenService).clearTokens();
    await expect(service.checkIfBundleIsPossible({ id: 1 })).rejects.toThrow();
    expect(phone.requests).toEqual([]);
  });

  test('fills no gaps of remote content with its own', async () => {
    const provider = TestBed.inject(NuvraPlusProvider);
    await expect(provider.getNuvraPlusAdvantages()).resolves.toHaveLength(3);
    phone.remoteConfig = { bundleContent: '{"bonusoptions":[{}]}', bundleURL: '' };
    await expect(provider.getNuvraPlusAdvantages()).resolves.toEqual([]);
    await expect(provider.getNuvraPlusBenefits()).resolves.toHaveLength(1);
    await expect(provider.getBundleURL()).resolves.toMatch(/vertrag=$/);
  });
});
