/*
 * Checks how a contract and its account become readable lines: the terms, the billing address and
 * the address of a move. The cases are tables of partial objects that hold only the fields that
 * matter, and the expected values are the finished German texts.
 */
import { expect, test } from 'vitest';
import type { BaseContract } from '../../../services/contract/contract';
import type { AccountType, ContractAccount } from '../../../services/contract/contract-account';
import type { BillingAddress } from '../../../services/customerdata/address.service';
import { germanTexts } from '../../../test/german-texts';
import { billingLines, completeLines } from './address-lines';
import { termsOf } from './contract-terms';

// The first row shows what drops out: a date that cannot be read, a null period and a renewal
// without a value. A period of 0 stays, as "Keine", and a unit without a text of its own appears
// as it came, as in "2 QUARTERS".
test.each<[object, unknown[]]>([
  [{ supplyStart: '2024-03-05', supplyEnd: 'never', minTermPeriod: null, automaticRenewal: {} }, ['05.03.2024']],
  [{ minTermPeriod: { value: 0, unit: 'MONTHS' } }, ['Keine']],
  [{ minTermPeriod: { value: 2, unit: 'QUARTERS' } }, ['2 QUARTERS']],
  [{ cancellationPeriod: { value: 4, unit: 'WEEKS' } }, ['4 Woche(n) zum Ablauf der jeweiligen Vertragslaufzeit.']],
  [{ automaticRenewal: { value: 1, unit: 'YEAR' } }, [expect.stringContaining('automatisch um 1 Jahr, wenn')]],
])('a contract with %j has the terms %j', (contract, values) => {
  // `toEqual` on the whole list also fixes the order and that nothing else is listed; the labels
  // are not compared.
  expect(termsOf(contract as BaseContract, germanTexts()).map(({ value }) => value)).toEqual(values);
});

/**
 * The account and the address carry different names in these fixtures, so the expected line
 * reveals which of the two was used.
 */
const own = { billingAddressType: 'DEFAULT' };
const person = { firstName: 'Anna', lastName: 'Ahrens' };
const named = { firstName: 'Bo', lastName: 'Berg', name1: 'Berg', name3: 'KG' };

// On NX the account's name wins for a DEFAULT address, and a company name replaces the person; an
// ALTERNATIVE address brings its own name. On Legacy the address names the recipient even if the
// account has a name. A house number without a street gives no line.
test.each<[AccountType, Partial<ContractAccount>, BillingAddress, string[]]>([
  [
    'NX',
    { billingAddressCustomerName: person },
    { ...named, ...own, coName: 'c/o X', street: 'Weg', houseNo: '1' },
    ['Anna Ahrens', 'c/o X', 'Weg 1'],
  ],
  ['NX', { billingAddressCustomerName: { ...person, companyName: 'AG' } }, { ...own, houseNo: '1' }, ['AG']],
  ['NX', { billingAddressCustomerName: person }, { ...named, billingAddressType: 'ALTERNATIVE' }, ['Bo Berg']],
  [
    'Legacy',
    { billingAddressCustomerName: person },
    { ...named, postCode: '24103', city: 'Kiel' },
    ['Bo Berg', '24103 Kiel'],
  ],
  ['Legacy', {}, { ...named, '@type': 'Organization' }, ['Berg', 'KG', 'Bo Berg']],
  ['Legacy', { customerType: 'BUSINESS_SLP' }, { name1: 'Berg' }, ['Berg']],
])('on %s, the account %j with the address %j is written %j', (type, account, address, lines) => {
  expect(billingLines(address, { id: '', links: [], ...account }, type)).toEqual(lines);
});

test('the address of a move leaves half lines out', () => {
  // The street lacks a house number and the name a last name, so only the postcode with its city
  // is left.
  const contract = { deliveryPoint: { street: 'Weg', postalCode: '24103', city: 'Kiel' } } as BaseContract;
  const account = { id: '', links: [], billingAddressCustomerName: { firstName: 'Anna' } };
  expect(completeLines(contract, account)).toEqual(['24103 Kiel']);
});
