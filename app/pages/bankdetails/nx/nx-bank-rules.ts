import type { BankAccountV2 } from '../../../services/contract-data/bank-account';
import type { ShownBankAccount } from '../bank-account.component';
import type { IbanUsage } from '../iban-usage';

/** One account for both purposes, or up to one for each. */
export function classifyAccounts(
  list: BankAccountV2[],
): Partial<Record<'both' | 'debit' | 'credit', ShownBankAccount>> {
  const [first, second] = list;
  if (list.length === 2 && first?.iban === second?.iban) return { both: shown(first, 'DEBIT_CREDIT_NX') };
  const going = (way: string) => list.find(({ direction }) => direction === way);
  return { debit: shown(going('in'), 'DEBIT_NX'), credit: shown(going('out'), 'CREDIT_NX') };
}

const shown = (account: BankAccountV2 | undefined, purpose: string): ShownBankAccount | undefined =>
  account && {
    purpose: `MY_BANK_DETAILS.PAYMENT_METHOD.SUBTITLE.${purpose}`,
    rows: [
      ['ACCOUNT_HOLDER', account.alternativeAccountHolder],
      ['IBAN', account.iban],
      ['BANK', account.bank],
    ],
  };

/** What stands in a section of the sheet. There is a bank name only while it is that of this very IBAN. */
export interface SectionModel {
  ibanUsage: IbanUsage;
  accountHolder: string;
  iban: string;
  bankName: string;
}

const directions = { BOTH: ['in', 'out'], DEBIT: ['in'], CREDIT: ['out'] } as const;

/** None while a section is only partly filled; one that is still empty is left out. */
export function accountsToSend(sections: SectionModel[]): BankAccountV2[] {
  const begun = sections.filter(({ accountHolder, iban }) => accountHolder.trim() || iban);
  if (begun.some(({ accountHolder, iban, bankName }) => !accountHolder.trim() || !iban || !bankName)) return [];
  return begun.flatMap(({ ibanUsage, accountHolder, iban, bankName }) =>
    directions[ibanUsage].map((direction) => ({
      iban,
      bank: bankName,
      directDebit: direction === 'in',
      direction,
      alternativeAccountHolder: accountHolder,
    })),
  );
}
