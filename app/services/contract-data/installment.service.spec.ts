/*
 * Checks that `InstallmentPlanService` does not send a binding agreement twice when the answer to
 * the first was lost. The phone answers GET and POST on the same path from two variables,
 * `running` for the plan the backend holds and `gone` for the methods whose answers get lost, and
 * the tests change them between calls. The number of POSTs then shows whether an agreement was
 * repeated.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { beforeEach, expect, test, vi } from 'vitest';
import type { HttpRequest } from '../../platform/http-transport';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { LostAnswer } from '../general/answers';
import { InstallmentPlanService } from './installment.service';

const links = [{ rel: 'installmentPlan', href: '/plan' }];
let phone: TestPhone;
let running: object | undefined;
let gone: string[];
/**
 * Within a test `inject` hands out the same service, so a second call still knows of the
 * unanswered first one.
 */
const agree = () => TestBed.inject(InstallmentPlanService).submitLegacyInstallmentPlan(links, '1', 6, '2024-05-15');
const agreements = () => phone.requests.filter(({ method }) => method === 'POST').length;

beforeEach(() => {
  [running, gone] = [undefined, ['POST']];
  // Reads both variables at the time of the request, so a test can change them without replacing
  // the answers.
  const answer = ({ method }: HttpRequest) => {
    if (gone.includes(method)) throw new TypeError('Failed to fetch');
    return method === 'POST' ? {} : running;
  };
  phone = startPhone({ answers: { '/plan': answer } });
  vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
});

test('a plan whose answer got lost is not agreed again while it runs, or while nobody knows', async () => {
  await expect(agree()).rejects.toBeInstanceOf(LostAnswer);
  // Now the question about the plan fails too. That is no refusal, so `findAgreedPlan` throws and
  // no second POST goes out.
  gone = ['GET'];
  await expect(agree()).rejects.toBeInstanceOf(LostAnswer);
  gone = [];
  running = { status: 'ACTIVE' };
  expect(await agree()).toEqual(running);
  expect(agreements()).toBe(1);
});

test('an agreement that never arrived can be sent again', async () => {
  await expect(agree()).rejects.toBeInstanceOf(LostAnswer);
  gone = [];
  // The GET finds no plan this time, which frees the way for a second POST.
  await agree();
  expect(agreements()).toBe(2);
});

test('a plan that ran before is not taken for the new one', async () => {
  const service = TestBed.inject(InstallmentPlanService);
  running = { status: 'ACTIVE', installments: [{ dueDate: '2024-04-15', amount: 80, status: 'OPEN' }] };
  // Has to finish before `agree`, which remembers the cached plan as the one known before.
  service.getLegacyInstallmentPlan(true, links);
  await expect.poll(async () => (await firstValueFrom(service.legacyInstallmentObs)).status).toBe('SUCCESS');
  await expect(agree()).rejects.toBeInstanceOf(LostAnswer);
  // Only the status of the instalment changed. `termsOf` compares due date and amount, 2024-04-15
  // and 80 in both, so this is still the earlier plan.
  running = { status: 'ACTIVE', installments: [{ dueDate: '2024-04-15', amount: 80, status: 'FULLY_PAID' }] };
  expect(await service.findAgreedPlan(links)).toBeUndefined();
  running = { status: 'ACTIVE', installments: [{ dueDate: '2024-05-15', amount: 80, status: 'OPEN' }] };
  expect(await agree()).toEqual(running);
  expect(agreements()).toBe(1);
});
