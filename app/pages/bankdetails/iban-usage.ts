/** What a bank account is there for: we collect from it, we pay credits to it, or both. */
export type IbanUsage = 'BOTH' | 'DEBIT' | 'CREDIT';

export const usageLabels: Record<IbanUsage, string> = {
  BOTH: 'MY_BANK_DETAILS.PAYMENT_METHOD.LABEL.CREDIT_DEBIT',
  DEBIT: 'MY_BANK_DETAILS.PAYMENT_METHOD.LABEL.DEBIT_ONLY',
  CREDIT: 'MY_BANK_DETAILS.PAYMENT_METHOD.LABEL.CREDIT_ONLY',
};

export const needsMandate = (usage: IbanUsage): boolean => usage !== 'CREDIT';
