/*
 * Pins down both directions of the bank rules: how a list of accounts is sorted for display, and
 * which entries a filled sheet yields. Accounts and sections are written as short strings, so that
 * each table row reads as one case.
 */
import { describe, expect, test } from 'vitest';
import type { BankAccountV2 } from '../../../services/contract-data/bank-account';
import type { IbanUsage } from '../iban-usage';
import { accountsToSend, classifyAccounts, type SectionModel } from './nx-bank-rules';

test.each([
  ['A in, A out', { both: 'A' }],
  ['B out, A in', { debit: 'A', credit: 'B' }],
  ['A out', { credit: 'A' }],
  ['A in, A out, C out', { debit: 'A', credit: 'A' }],
])('the accounts %s are shown as %o', (text, expected) => {
  // 'B out' becomes the IBAN 'B', its first character, and the direction 'out', everything from
  // index 2 on.
  const list = text.split(', ').map((entry) => ({ iban: entry[0], direction: entry.slice(2) }) as BankAccountV2);
  // The second cell of the second row is the IBAN. A missing account gives undefined, which
  // toEqual treats like an absent key.
  const shown = Object.entries(classifyAccounts(list)).map(([name, account]) => [name, account?.rows[1]?.[1]]);
  expect(Object.fromEntries(shown)).toEqual(expected);
});

describe('the sheet sends', () => {
  // The usage doubles as the IBAN, so the result tells which section an entry came from.
  const section = (ibanUsage: IbanUsage, changes: Partial<SectionModel> = {}): SectionModel => ({
    ibanUsage,
    accountHolder: 'Anna',
    iban: ibanUsage,
    bankName: 'Bank',
    ...changes,
  });
  const empty = { accountHolder: '', iban: '', bankName: '' };

  test.each<[string, SectionModel[], string[]]>([
    ['one account twice', [section('BOTH')], ['BOTH in true', 'BOTH out false']],
    ['two accounts', [section('DEBIT'), section('CREDIT')], ['DEBIT in true', 'CREDIT out false']],
    ['one account beside an empty section', [section('DEBIT', empty), section('CREDIT')], ['CREDIT out false']],
    ['nothing beside a begun section', [section('DEBIT'), section('CREDIT', { ...empty, accountHolder: 'A' })], []],
    ['nothing without a holder', [section('BOTH', { accountHolder: ' ' })], []],
    ['nothing before the bank is known', [section('BOTH', { bankName: '' })], []],
  ])('%s', (_, sections, expected) => {
    const sent = accountsToSend(sections).map((entry) => `${entry.iban} ${entry.direction} ${entry.directDebit}`);
    expect(sent).toEqual(expected);
  });
});
