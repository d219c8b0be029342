/*
 * Removes the second factor against canned answers and checks which outcomes are emitted and which
 * sheet opens. Each row of the table gives the answers by path, the expected success and the one
 * sheet that may open.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import type { HttpRequest } from '../../platform/http-transport';
import { startPhone } from '../../test/phone';
import { LoggingService } from '../general/logging.service';
import { ModalService } from '../modal/modal.service';
import { MfaService } from './mfa.service';

/**
 * The deletion fails with a timeout while a status request still gets its answer, so the status
 * decides the outcome.
 */
const silence = (status: object) => ({
  '/mfa': ({ method }: HttpRequest) => (method === 'DELETE' ? Promise.reject(new Error('timeout')) : status),
});

test.each([
  ['works', { '/mfa': {} }, true, 'showSuccessModal'],
  ['works without an answer', silence({ enabled: false }), true, 'showSuccessModal'],
  ['gets lost', silence({ enabled: true }), false, 'showError'],
  ['is refused', {}, false, 'showError'],
] as const)('the customer is told when the removal of the second factor %s', async (_, answers, success, sheet) => {
  startPhone({ answers });
  vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
  const modals = TestBed.inject(ModalService);
  const sheets = {
    showSuccessModal: vi.spyOn(modals, 'showSuccessModal').mockResolvedValue(),
    showError: vi.spyOn(modals, 'showError').mockResolvedValue(),
  };
  const outcomes: unknown[] = [];
  const service = TestBed.inject(MfaService);
  service.mfaDeleteStatusObs.subscribe((outcome) => outcomes.push(outcome.success));
  // Switched before the call, so that the waits of the look-up run on the fake clock.
  vi.useFakeTimers();
  const removal = service.deactivateMfa([], 'Legacy');
  await vi.advanceTimersByTimeAsync(20_000); // a lost answer is looked up for a while
  await removal;
  vi.useRealTimers();
  await service.deactivateMfa([], 'NX'); // an account without the link
  // The first undefined is the value held at subscription, the second the reset by the Legacy
  // call. The last is the reset by the NX call, which ends there for want of an address.
  expect(outcomes).toEqual([undefined, undefined, success, undefined]);
  for (const [name, spy] of Object.entries(sheets)) expect(spy).toHaveBeenCalledTimes(name === sheet ? 1 : 0);
});
