import { codeOf } from '../general/refusals';

export interface LegacyBankAccount {
  holder?: string;
  /** Empty when no account is stored for the purpose. */
  iban: string;
  bankName?: string;
  bic?: string;
  changeRestricted?: boolean;
  /** "1" for a mandate that can be used. */
  mandateStatus?: string;
}

/** Older backend. A change names only the IBANs. */
export interface LegacyBankAccounts {
  /** Credits are paid out to it. */
  b2c?: LegacyBankAccount;
  /** Open amounts are collected from it. */
  c2b?: LegacyBankAccount;
}

/** Newer platform. An account for both purposes is listed twice. */
export interface BankAccountV2 {
  iban: string;
  bank: string;
  directDebit: boolean;
  /** Seen from the supplier: "in" pays, "out" receives credits. */
  direction: 'in' | 'out';
  alternativeAccountHolder: string;
}

const withoutBlanks = (iban: string | undefined) => iban?.replace(/\s/g, '');

/** Whether the older backend's accounts already are as a change has asked for. */
export const holdsAccounts = (kept: LegacyBankAccounts, asked: LegacyBankAccounts): boolean =>
  (['b2c', 'c2b'] as const).every(
    (purpose) => !asked[purpose] || withoutBlanks(kept[purpose]?.iban) === withoutBlanks(asked[purpose].iban),
  );

/** The same on the newer platform. */
export const listsAccounts = (kept: BankAccountV2[], asked: BankAccountV2[]): boolean =>
  asked.every(({ direction, iban, alternativeAccountHolder }) =>
    kept.some(
      (account) =>
        account.direction === direction &&
        account.alternativeAccountHolder === alternativeAccountHolder &&
        withoutBlanks(account.iban) === withoutBlanks(iban),
    ),
  );

/** The bank of an IBAN; its name comes in either spelling. */
export interface BankInformation {
  bankname?: string;
  bankName?: string;
  bic?: string;
}

export const CHECK_YOUR_IBAN = 'MY_BANK_DETAILS.VALIDATION.IBAN.VALIDATED_BY_API';

/** The key of the text that says why an IBAN was not found. */
export function getIbanValidationErrorCode(error: unknown): string {
  const code = codeOf(error);
  return code ? `MY_BANK_DETAILS.VALIDATION.ERROR.${code}` : CHECK_YOUR_IBAN;
}
