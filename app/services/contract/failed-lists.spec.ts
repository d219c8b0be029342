import { expect, test } from 'vitest';
import { FailedAnswer, LoginNotRenewed, LostAnswer } from '../general/answers';
import type { LoadState } from '../general/cached-load';
import type { BackendType, ContractAccount } from './contract-account';
import { endOfSession } from './failed-lists';

const list = (status: LoadState<unknown>['status'], ...data: ContractAccount[]) =>
  ({ status, type: 'UNIFIED', data }) as const;
const init = list('INIT');
const failed = list('FAILED');
const empty = list('SUCCESS');
const filled = list('SUCCESS', { id: '1', links: [] });

const coded = (status: number, code = 'ERR') => new FailedAnswer(status, { errors: [{ code }] });
const cancelled = 'ERR_ZLC_CONTRACT_ALL_CONTRACTS_CANCELLED';
const general = 'ERR_NO_BUSINESS_PARTNER_AVAILABLE.TITLE';

test.each<[BackendType, unknown, LoadState<ContractAccount[]>[], string | undefined]>([
  ['NX', coded(401), [failed, init, init], general],
  ['NX', new FailedAnswer(400, '<html>'), [failed, init, init], undefined],
  ['NX', coded(404, cancelled), [failed, init, init], 'ERROR.ALL_CONTRACTS_CANCELLED.TITLE'],
  ['NX', coded(404), [failed, init, init], undefined],
  ['NX', coded(500), [failed, init, init], undefined],
  ['NX', new LostAnswer('timeout'), [failed, init, init], undefined],
  ['NX', new LoginNotRenewed(), [failed, init, init], undefined],
  ['NX', coded(401), [filled, failed, init], undefined],
  ['Legacy', coded(401), [init, failed, init], undefined],
  ['Legacy', coded(401), [init, failed, empty], general],
  ['Legacy', coded(401), [init, empty, failed], general],
  ['Legacy', coded(500), [init, empty, failed], undefined],
  ['Legacy', coded(401), [init, filled, failed], undefined],
  ['LegacyNX', coded(401), [failed, failed, empty], undefined],
  ['LegacyNX', coded(401), [failed, failed, failed], general],
  ['LegacyNX', coded(503), [failed, failed, failed], undefined],
])('on %s a failure %s of the lists %j ends the session with %s', (backendType, failure, lists, title) => {
  const [nx, legacy, autoregistration] = lists as [typeof init, typeof init, LoadState<never[]>];
  expect(endOfSession(failure, { nx, legacy, autoregistration }, backendType)?.title).toBe(title);
});
