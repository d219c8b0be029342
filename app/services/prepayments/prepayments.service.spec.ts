/*
 * Runs the billing plan service against a simulated phone, to check what its stream delivers after
 * a load and how a change fails when nobody is signed in. A fresh phone and service are set up
 * before each case.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { PrepaymentsService } from './prepayments.service';

describe('the billing plans', () => {
  let phone: TestPhone;
  let service: PrepaymentsService;
  const signedIn = (yes: boolean) =>
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(yes);

  beforeEach(() => {
    phone = startPhone();
    service = TestBed.inject(PrepaymentsService);
  });

  test('list their deductions with the latest first', async () => {
    signedIn(true);
    // Neither ascending nor descending, so a list passed on unsorted or merely reversed would
    // fail.
    const deductions = ['2024-03-01', '2024-05-01', '2024-04-01'].map((dueDate) => ({ dueDate }));
    // The second plan has null for its deductions; preparing it must not break the whole load.
    phone.answers = { '/plans': [{ deductions }, { deductions: null }] };
    service.getNx(false, [{ rel: 'billingplansV2', href: 'https://nx/plans' }]);
    // getNx returns nothing to wait for, so the stream is polled until the load is done.
    await expect.poll(async () => (await firstValueFrom(service.nx)).status).toBe('SUCCESS');
    const [plan] = (await firstValueFrom(service.nx)).data;
    expect(plan?.deductions?.map(({ dueDate }) => dueDate)).toEqual(['2024-05-01', '2024-04-01', '2024-03-01']);
  });

  test('take a change that was never sent for a failure', async () => {
    signedIn(false);
    const change = { newAmount: 90, validFrom: '2024-05-01', crsId: '1' };
    // The link must be present, or the call would be rejected for its absence and not for the
    // missing sign-in.
    const links = [{ rel: 'changeamount', href: '/amount' }];
    await expect(service.updateLegacyAmount(change, links)).rejects.toThrow('Nobody is signed in');
  });
});
