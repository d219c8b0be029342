/*
 * Checks how long a target route is kept: it outlives a navigation that did not arrive, and is
 * gone after one that did, after a logout, or once a dashboard is asked for.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import { startPhone } from '../../test/phone';
import { ResetService } from '../general/reset.service';
import { ConditionalRouter } from './conditional-router.service';

test('remembers the page that was asked for until the customer is there, or leaves', async () => {
  const { navigateRoot } = startPhone();
  const router = TestBed.inject(ConditionalRouter);
  // Only the first navigation is refused, so the same call must keep the target once and then drop
  // it.
  navigateRoot.mockResolvedValueOnce(false);
  router.setTargetRoute('/tabs/inbox');
  await router.initialRedirect('/tabs/inbox');
  expect(router.getTargetRoute()).toBe('/tabs/inbox');
  await router.initialRedirect('/tabs/inbox');
  expect(router.getTargetRoute()).toBeUndefined();

  router.setTargetRoute('/tabs/inbox');
  TestBed.inject(ResetService).logout();
  expect(router.getTargetRoute()).toBeUndefined();
});

test('needs to remember no dashboard', () => {
  startPhone();
  const router = TestBed.inject(ConditionalRouter);
  router.setTargetRoute('/tabs/inbox');
  router.setTargetRoute('/tabs/dashboard/nx');
  expect(router.getTargetRoute()).toBeUndefined();
});
