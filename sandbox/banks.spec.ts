/*
 * Checks how IBANs are built, matched to a bank and refused.
 */
import { expect, test } from 'vitest';
import { bankOf, germanIban } from './banks';

test('a sound IBAN has its bank', () => {
  // The nine digits of the account number are padded to ten.
  expect(germanIban('37040044', '532013000')).toBe('DE89370400440532013000');
  expect(bankOf('DE89370400440532013000').bankname).toBe('Rheinbogen Bank');
  expect(bankOf('NL91ABNA0417164300').bic).toBe('KODINLFFXXX');
});

test.each([
  ['DE89370400440532013001', 'ERR_IBAN_INVALID'],
  ['DE8937040044053201300', 'ERR_IBAN_SHORT_SEPA'],
  ['DE893704004405320130000', 'ERR_IBAN_LONG'],
  ['NL91ABNA04171643000', 'ERR_IBAN_LONG_SEPA'],
  ['DE89 3704', 'ERR_IBAN_SPACE_SEPA'],
  ['DE89-3704', 'ERR_IBAN_FORMAT_SEPA'],
  ['8937040044', 'ERR_IBAN_FORMAT_COUNTRYCODE'],
  ['XY89370400440532013000', 'ERR_IBAN_FORMAT_COUNTRYCODE_FALSE'],
])('%s is refused with %s', (iban, code) => {
  // The anchors matter: without them ERR_IBAN_LONG would also match ERR_IBAN_LONG_SEPA.
  expect(() => bankOf(iban)).toThrow(new RegExp(`^${code}$`));
});
