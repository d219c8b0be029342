import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import { startPhone } from '../../test/phone';
import { ContractTypeGuard } from './contract-type.guard';

test.each([
  ['nx', '/tabs/inbox', '/tabs/inbox/nx'],
  ['nx', '/tabs/inbox/legacy', '/tabs/inbox/nx'],
  ['nx', '/tabs/inbox/nx', 'passes'],
  ['legacy', '/tabs/inbox/legacy/plan', 'passes'],
  ['', '/tabs/inbox', 'passes'],
  ['', '/tabs/inbox/nx', '/tabs/inbox'],
  ['', '/tabs/inbox/legacy/plan', '/tabs/inbox'],
  ['nx', '/tabs/inbox?x=1#top', '/tabs/inbox/nx?x=1#top'],
  ['nx', '/tabs/inbox/legacy#top', '/tabs/inbox/nx#top'],
  ['nx', '/tabs/inbox/nx?x=1', 'passes'],
  ['', '/tabs/inbox?from=/tabs/dashboard/nx', 'passes'],
  ['', '/tabs/inbox/legacy/plan?x=1', '/tabs/inbox?x=1'],
] as const)('with an account of type "%s" %s leads to %s', (segment, url, target) => {
  startPhone();
  const guard = TestBed.inject(ContractTypeGuard);
  expect(guard.canBeActivated(url, segment) ? 'passes' : guard.createRoute(url, segment)).toBe(target);
});
