/*
 * Pins down the rules for legacy accounts: what is shown, what a new account may serve as, and
 * what is sent. c2b is the account we collect from, b2c the one for credits.
 */
import { expect, test } from 'vitest';
import type { LegacyBankAccounts } from '../../../services/contract-data/bank-account';
import { changeBody, offeredUsages, shownAccounts } from './legacy-bank-rules';

test.each<[LegacyBankAccounts, string[]]>([
  [{ c2b: { iban: 'A' }, b2c: { iban: 'A' } }, ['DEBIT_CREDIT A']],
  [{ c2b: { iban: 'A' }, b2c: { iban: 'B' } }, ['DEBIT A', 'CREDIT B']],
  [{ b2c: { iban: 'B' } }, ['CREDIT B']],
  [{ c2b: { iban: '' }, b2c: { iban: '' } }, []],
])('%j is shown as %j', (record, expected) => {
  // Boils an account down to the last part of its purpose key and its IBAN, such as 'DEBIT A'.
  // rows[1] relies on the IBAN being the second row.
  const shown = shownAccounts(record).map(({ purpose, rows }) => `${purpose.split('.').at(-1)} ${rows[1]?.[1]}`);
  expect(shown).toEqual(expected);
});

const restricted = { iban: 'A', changeRestricted: true };

// A missing account doesn't count as restricted, so an empty record offers every usage.
test.each<[LegacyBankAccounts, string[]]>([
  [{}, ['BOTH', 'DEBIT', 'CREDIT']],
  [{ c2b: restricted }, ['CREDIT']],
  [{ c2b: { iban: 'B' }, b2c: restricted }, ['DEBIT']],
  [{ c2b: restricted, b2c: restricted }, []],
])('beside %j a new account may serve as %j', (record, expected) => {
  expect(offeredUsages(record)).toEqual(expected);
});

test.each([
  ['BOTH', '{"b2c":{"iban":"A"},"c2b":{"iban":"A"}}'],
  ['DEBIT', '{"c2b":{"iban":"A"}}'],
  ['CREDIT', '{"b2c":{"iban":"A"}}'],
] as const)('%s sends %s', (usage, body) => {
  // Compared as text, so b2c has to come before c2b.
  expect(JSON.stringify(changeBody(usage, 'A'))).toBe(body);
});
