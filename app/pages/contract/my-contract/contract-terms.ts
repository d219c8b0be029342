/*
 * Turns a contract into a list of labelled terms, ready to be shown. Every possible term is first
 * written down in display order, with an empty value where the contract has nothing, and the empty
 * ones are dropped at the end. A further term therefore only needs an entry whose value is empty
 * when it does not apply.
 */
import type { BaseContract, Period } from '../../../services/contract/contract';
import { germanDay } from '../../../services/general/dates';
import type { TextOf } from '../../../services/general/texts';

export interface Term {
  /** A text key. */
  label: string;
  value: string;
  /** A sentence, which goes below its label. */
  long?: boolean;
}

/** Only those that the contract has. */
export function termsOf(contract: BaseContract, text: TextOf): Term[] {
  const { minTermPeriod, cancellationPeriod: notice, automaticRenewal: renewal } = contract;
  const length = (period?: Period) => (isSet(period) ? `${period.value} ${text(period.unit)}` : '');
  const terms: Term[] = [
    { label: 'MYCONTRACT.LABEL.SUPPLY_START', value: germanDay(contract.supplyStart) },
    { label: 'MYCONTRACT.LABEL.SUPPLY_END', value: germanDay(contract.supplyEnd) },
    { label: 'MYCONTRACT.LABEL.MIN_DATE', value: germanDay(contract.minTermDate) },
    { label: 'MYCONTRACT.LABEL.MIN_PERIOD', value: minTermPeriod?.value === 0 ? text('NONE') : length(minTermPeriod) },
    {
      label: 'MYCONTRACT.LABEL.CANCELATION_PERIOD',
      value: isSet(notice) ? `${length(notice)} ${text('MYCONTRACT.TEXT.CANCELATION_PERIOD')}` : '',
      long: true,
    },
    {
      label: 'MYCONTRACT.LABEL.AUTOMATIC_RENEWAL',
      value: isSet(renewal)
        ? text('MYCONTRACT.TEXT.AUTOMATIC_RENEWAL', { value: renewal.value, unit: text(renewal.unit) })
        : '',
      long: true,
    },
    { label: 'MYCONTRACT.LABEL.PRICE_GUARANTEE', value: germanDay(contract.priceGuarantee) },
  ];
  // A minimum period of 0 survives this because it has become a text by now.
  return terms.filter(({ value }) => value);
}

/**
 * Zero counts as set, so this compares with undefined instead of testing for truth: `{ value: 0 }`
 * passes, while `{}`, a null value and a missing period do not.
 */
const isSet = (period: Period | undefined): period is Period => (period?.value ?? undefined) !== undefined;
