import type { LegacyBankAccount, LegacyBankAccounts } from '../../../services/contract-data/bank-account';
import type { ShownBankAccount } from '../bank-account.component';
import type { IbanUsage } from '../iban-usage';

/** An account that serves both purposes is shown once. */
export function shownAccounts({ c2b, b2c }: LegacyBankAccounts): ShownBankAccount[] {
  if (b2c?.iban && b2c.iban === c2b?.iban) return [shown(b2c, 'DEBIT_CREDIT')];
  return [...(c2b?.iban ? [shown(c2b, 'DEBIT')] : []), ...(b2c?.iban ? [shown(b2c, 'CREDIT')] : [])];
}

const shown = ({ holder, iban, bankName, bic }: LegacyBankAccount, purpose: string): ShownBankAccount => ({
  purpose: `MY_BANK_DETAILS.PAYMENT_METHOD.SUBTITLE.${purpose}`,
  rows: [
    ['ACCOUNT_HOLDER', holder],
    ['IBAN', iban],
    ['BANK', bankName],
    ['BIC', bic],
  ],
});

/** What a new account may be used for: it can't take the place of a restricted one. */
export function offeredUsages({ c2b, b2c }: LegacyBankAccounts): IbanUsage[] {
  const debit = !c2b?.changeRestricted;
  const credit = !b2c?.changeRestricted;
  if (debit && credit) return ['BOTH', 'DEBIT', 'CREDIT'];
  if (debit) return ['DEBIT'];
  return credit ? ['CREDIT'] : [];
}

export const changeBody = (usage: IbanUsage, iban: string): LegacyBankAccounts => ({
  ...(usage !== 'DEBIT' && { b2c: { iban } }),
  ...(usage !== 'CREDIT' && { c2b: { iban } }),
});
