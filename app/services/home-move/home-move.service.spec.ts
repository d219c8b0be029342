/*
 * Drives the real `HomeMoveService` against a phone whose answers are faked by address. `load`
 * sets the account list, the old contract and the new one, then starts both loads, and the
 * service, created before them, works out the state from what arrives. The table covers the
 * outcomes by status, dates and take-away, and the last test holds back an answer to see what a
 * change of account does to it.
 */
import { TestBed } from '@angular/core/testing';
import { addDays } from 'date-fns';
import { firstValueFrom, skipWhile } from 'rxjs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import type { NxContract } from '../contract/contract';
import { ContractAccountService } from '../contract/contract-account.service';
import { ContractService } from '../contract/contract.service';
import { formatDate } from '../general/dates';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { HomeMoveService } from './home-move.service';

const day = (offset: number) => formatDate(addDays(new Date(), offset));
/**
 * The reason is in capitals because the comparison ignores case. `newContractId` matches the
 * second account in `load`. The supply end two days ahead shows which path was taken: an unknown
 * id such as "3" falls back to MOVE_OUT_DATE_IN_FUTURE.
 */
const takenAlong = { cancellationReason: 'UMZUG MIT VERTRAGSMITNAHME', newContractId: '2', supplyEnd: day(2) };

describe('the state of a home move', () => {
  let phone: TestPhone;
  let service: HomeMoveService;

  async function load(deliveryStatus: string, contract: Partial<NxContract>, newContract: () => unknown) {
    const links = [{ rel: 'contracts', href: 'https://nx/old' }];
    phone.answers = {
      '/links': [
        { id: '1', deliveryStatus, links },
        { id: '2', links: [{ rel: 'contract', href: 'https://nx/new' }] },
      ],
      'nx/old': { items: [{ id: '1', ...contract }] },
      'nx/new': newContract,
    };
    await TestBed.inject(ContractAccountService).getContractAccounts(true, 'NX');
    TestBed.inject(ContractService).getContracts(true, links, 'NX');
  }

  beforeEach(() => {
    phone = startPhone();
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
    service = TestBed.inject(HomeMoveService);
  });

  test.each<[string, Partial<NxContract>, string | undefined, string | undefined]>([
    ['IN_DELIVERY', {}, undefined, 'IN_DELIVERY'],
    ['IN_DELIVERY', { cancellationDate: day(9) }, undefined, 'IN_CANCELLATION'],
    ['IN_DELIVERY', { cancellationDate: day(9), supplyEnd: day(1) }, undefined, 'MOVE_OUT_DATE_IN_FUTURE'],
    ['IN_DELIVERY', { supplyEnd: day(0) }, undefined, 'MOVE_OUT_DATE_IN_PAST'],
    ['SWITCH_TO_NUVRA', {}, undefined, 'SWITCH_TO_NUVRA'],
    ['BEFORE_DELIVERY', {}, undefined, 'BEFORE_DELIVERY'],
    ['CANCELLED', {}, undefined, undefined],
    ['IN_DELIVERY', takenAlong, day(0), 'MOVE_OUT_TAKE_AWAY_PAST'],
    ['IN_DELIVERY', takenAlong, day(1), 'MOVE_OUT_TAKE_AWAY_FUTURE'],
    ['IN_DELIVERY', takenAlong, undefined, 'MOVE_OUT_TAKE_AWAY_FUTURE'],
    ['IN_DELIVERY', { ...takenAlong, newContractId: '3' }, day(0), 'MOVE_OUT_DATE_IN_FUTURE'],
  ])('for %s, %j and a new contract from %s is %s', async (deliveryStatus, contract, supplyStart, process) => {
    await load(deliveryStatus, contract, () => supplyStart && { supplyStart });
    // The subject replays its undecided state to a new subscriber, so INIT is skipped until a
    // result is there. A cancelled delivery still arrives as a result, with an undefined process.
    const { data } = await firstValueFrom(
      service.homeMoveObservable.pipe(skipWhile(({ status }) => status === 'INIT')),
    );
    expect(data).toEqual({
      homeMoveProcess: process,
      supplyStartNewContract: process === 'MOVE_OUT_TAKE_AWAY_PAST' ? supplyStart : undefined,
    });
  });

  test('is not told after the account was switched meanwhile', async () => {
    let answer: ((contract: object) => void) | undefined;
    // The promise stays open and its `resolve` is kept, so the test decides when the new contract
    // arrives.
    await load('IN_DELIVERY', takenAlong, () => new Promise((resolve) => (answer = resolve)));
    // Waits until the service has really asked for the new contract; switching earlier would leave
    // no lookup to interrupt.
    await expect.poll(() => answer).toBeDefined();
    TestBed.inject(ResetService).contractSwitch();
    answer?.({ supplyStart: day(0) });
    // The timer fires after the pending promise callbacks, so a late result would have had its
    // chance to show by now.
    await new Promise((resolve) => setTimeout(resolve));
    await expect(firstValueFrom(service.homeMoveObservable)).resolves.toMatchObject({ status: 'INIT' });
  });
});
