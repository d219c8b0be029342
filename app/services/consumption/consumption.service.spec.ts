/*
 * Tests how the consumption service builds its addresses and how it handles answers that arrive
 * late, out of order or not at all usable. The phone double answers requests by a piece of their
 * address, and `shown` holds the latest list the service has sent out. Held-back answers let a
 * test decide in which order the requests end.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import type { ContractConsumption } from './consumption';
import { ConsumptionService } from './consumption.service';

describe('the consumption', () => {
  let phone: TestPhone;
  let service: ConsumptionService;
  let shown: ContractConsumption[];
  const link = (href: string) => [{ rel: 'privateconsumption_v2', href }];
  const statuses = () => shown.map(({ contractId, consumptions }) => `${contractId} ${consumptions.status}`);

  // Leaves requests whose address contains `piece` open until the returned function is called with
  // the answer.
  function holdBack(piece: string): (answer: unknown) => void {
    // The promise runs its callback at once, so `release` is set before it is returned; the
    // compiler can't see that.
    let release!: (answer: unknown) => void;
    const answer = new Promise((resolve) => (release = resolve));
    phone.answers[piece] = () => answer;
    return release;
  }

  beforeEach(() => {
    phone = startPhone();
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
    service = TestBed.inject(ConsumptionService);
    // The list is sent on subscribing, so `shown` is filled before a test begins.
    service.legacy.subscribe((list) => (shown = list));
  });

  // The built-in Legacy address already asks for the forecast and stays as it is; the linked one
  // doesn't, and gets the state of the feature.
  test.each([
    ['NX', undefined, /\/contracts\/7\/privateconsumptions$/],
    ['NX', link('https://nx/years'), /^https:\/\/nx\/years$/],
    ['Legacy', undefined, /^\/privateconsumptions\/v2\?contractId=7&prognosis=true$/],
    ['Legacy', link('/years?id={CONTRACT_ID}'), /^\/years\?id=7&prognosis=false$/],
  ] as const)('is asked for on %s with the links %j at %s', (type, links, address) => {
    expect(service.getPrivateApiLink('7', type, links && [...links])).toMatch(address);
  });

  test('keeps the order of the contracts, and lets each one fail by itself', async () => {
    const answerFirst = holdBack('contractId=1');
    // A text instead of a list makes this contract fail without touching its neighbours.
    phone.answers['contractId=2'] = () => '<html>';
    phone.answers['contractId=3'] = [{ consumption: 3 }];
    service.getLegacy(true, [{ id: '1' }, { id: '2' }, { id: '3' }]);
    // The waiting items are sent out before any answer, so no polling is needed here.
    expect(statuses()).toEqual(['1 PENDING', '2 PENDING', '3 PENDING']);
    await expect.poll(statuses).toEqual(['1 PENDING', '2 FAILED', '3 SUCCESS']);
    answerFirst([{ consumption: 1 }]);
    await expect
      .poll(() => shown.map(({ consumptions }) => consumptions.data[0]?.consumption))
      .toEqual([1, undefined, 3]);
  });

  test("does not show an earlier account's answer", async () => {
    const [answerOld, answerNew] = [holdBack('contractId=1'), holdBack('contractId=2')];
    service.getLegacy(true, [{ id: '1' }]);
    // The request must be under way before the switch, or there would be no late answer to ignore.
    await expect.poll(() => phone.requests).toHaveLength(1);
    TestBed.inject(ResetService).contractSwitch();
    expect(shown).toEqual([]);
    service.getLegacy(true, [{ id: '2' }]);
    // Both contracts have place 0 in their lists, so a check of the place alone would let the old
    // answer in.
    answerOld([{ consumption: 1 }]);
    answerNew([{ consumption: 2 }]);
    await expect.poll(() => shown).toMatchObject([{ contractId: '2', consumptions: { data: [{ consumption: 2 }] } }]);
  });
});
