import { expect, test } from 'vitest';
import type { AccountType, ContractAccount } from '../contract/contract-account';
import { type Channel, mayChangeChannel } from './channel-rules';

test.each<[AccountType, Partial<ContractAccount>, Channel, boolean]>([
  ['NX', { deliveryStatus: 'IN_DELIVERY' }, 'EMAIL', false],
  ['NX', { deliveryStatus: 'IN_DELIVERY' }, 'POSTMAIL', true],
  ['NX', { deliveryStatus: 'BEFORE_DELIVERY' }, 'POSTMAIL', true],
  ['NX', { deliveryStatus: 'NO_DELIVERY' }, 'EMAIL', true],
  ['NX', { deliveryStatus: 'CANCELLED' }, 'POSTMAIL', false],
  ['Legacy', { onlineCustomer: true }, 'PAPER', true],
  ['Legacy', { onlineCustomer: true }, 'EMAIL_WITH_LINK', false],
  ['Legacy', {}, 'EMAIL_WITH_ATTACHMENT', true],
  ['Legacy', { migratedThereforeReadOnly: true }, 'PAPER', false],
])('an account on %s with %j on %s may change: %s', (type, account, channel, allowed) => {
  expect(mayChangeChannel({ id: '1', links: [], ...account }, type, channel)).toBe(allowed);
});
