import { expect, test } from 'vitest';
import type { Consent, ConsentStatus } from '../../../services/opt-in/consent';
import { changeSet, overallStatus, rowsOf, statusAfterTick } from './consent-rules';

const consent = (status: ConsentStatus, value = '', type = 'SMS') =>
  ({ contactPointType: type, status, value }) as Consent;

test.each<[ConsentStatus, string, boolean, string, [ConsentStatus, string] | undefined]>([
  // stored status and value; ticked and typed; what is sent
  ['GIVEN', '1', false, '1', ['WITHDRAW', '']],
  ['PENDING', '1', false, '1', ['WITHDRAW', '']],
  ['GIVEN', '1', true, '1', undefined],
  ['GIVEN', '1', true, '2', ['PENDING', '2']],
  ['PENDING', '1', true, '2', ['PENDING', '2']],
  ['GIVEN', '', true, '2', undefined],
  ['NOT_GIVEN', '', true, '2', ['PENDING', '2']],
  ['WITHDRAW', '', true, '2', ['PENDING', '2']],
  ['NOT_GIVEN', '1', false, '2', undefined],
  ['WITHDRAW', '1', false, '2', undefined],
])('a consent that is %s for "%s", left ticked: %s with "%s", sends %j', (status, stored, ticked, value, sent) => {
  const row = { ...consent(statusAfterTick(ticked, status)), value, inputChannel: 'test' };
  const changes = changeSet([consent('GIVEN', 'a', 'EMAIL'), consent(status, stored)], [row]);
  expect(changes.map((change) => [change.status, change.value])).toEqual(sent ? [sent] : []);
});

test('rows are those of the screen, and propose the default entry where nothing is stored', () => {
  const stored = [
    consent('GIVEN', '', 'MAIL'),
    consent('NOT_GIVEN'),
    consent('GIVEN', 'a@b.de', 'EMAIL'),
    consent('NOT_GIVEN', '', 'LANDLINE'),
  ];
  const contacts = {
    emails: [{ value: 'c@d.de', defaultEntry: true }],
    phones: [{ value: '030' }],
    mobilephones: [{ value: '0170' }, { value: '0171', defaultEntry: true }],
  };
  const rows = rowsOf(stored, contacts, ['EMAIL', 'LANDLINE', 'SMS'], 'test');
  expect(rows.map(({ value }) => value)).toEqual(['0171', 'a@b.de', '']);
});

test.each([
  [[consent('GIVEN', '', 'EMAIL'), consent('PENDING')], 'PENDING'],
  [[consent('GIVEN'), consent('WITHDRAW', '', 'EMAIL')], 'ACTIVE'],
  [[consent('GIVEN', '', 'MAIL')], 'INACTIVE'],
  [[], 'INACTIVE'],
])('the tile sums %j up as %s', (consents, status) => expect(overallStatus(consents)).toBe(status));
