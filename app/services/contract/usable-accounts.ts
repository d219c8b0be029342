import { isStringValid, recordsOf } from '../general/usable-data';
import type { ContractAccount } from './contract-account';

/** The accounts of a list that can be shown and selected: each with its number as a text, and with a list of links. */
export const usableAccounts = (listed: ContractAccount[]): ContractAccount[] =>
  listed
    .filter(({ id }) => isStringValid(id) || typeof id === 'number')
    .map((account) => ({ ...account, id: String(account.id), links: recordsOf(account.links) }));
