/*
 * Checks valid numbers of both backends, wrong lengths or characters behind a known beginning, and
 * unknown beginnings.
 */
import { expect, test } from 'vitest';
import { validateContractNumber } from './contract-number';

test.each([
  ['400123456', ''],
  ['230000123456', ''],
  ['280000123456', ''],
  ['40012345', 'CONTRACT_NUMBER_ERROR_NX_LENGTH'],
  ['4001234e5', 'CONTRACT_NUMBER_ERROR_NX_LENGTH'],
  ['270012345', 'CONTRACT_NUMBER_ERROR_LEGACY_LENGTH'],
  ['250000123456', 'CONTRACT_NUMBER_ERROR'],
  ['', 'CONTRACT_NUMBER_ERROR'],
])('the number %j has the fault %j', (number, fault) => {
  // The shared prefix is cut to keep the table short.
  expect(validateContractNumber(number).replace('CONTRACT.TEXT.', '')).toBe(fault);
});
