import { Refusal } from './refusal';

/** The length of an IBAN by its country. */
const lengths: Partial<Record<string, number>> = { AT: 20, BE: 16, CH: 21, DE: 22, ES: 24, FR: 27, IT: 27, NL: 18 };

/** By the first digit of a German bank code, which names the region. */
const banks: Partial<Record<string, Bank>> = {
  1: { bankname: 'Havelländische Sparbank', bic: 'HAVLDEBBXXX' },
  2: { bankname: 'Nordufer Bank', bic: 'NOUFDEHHXXX' },
  3: { bankname: 'Rheinbogen Bank', bic: 'RHBODEDDXXX' },
};

interface Bank {
  bankname: string;
  bic: string;
}

/** Country and check digits go to the end, and letters count from 10. */
const remainder = (iban: string) =>
  Number(BigInt((iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, (letter) => `${parseInt(letter, 36)}`)) % 97n);

export function germanIban(bankCode: string, accountNumber: string): string {
  const account = bankCode + accountNumber.padStart(10, '0');
  return `DE${`${98 - remainder(`DE00${account}`)}`.padStart(2, '0')}${account}`;
}

function faultOf(iban: string): string | undefined {
  const length = lengths[iban.slice(0, 2)];
  if (/\s/.test(iban)) return 'ERR_IBAN_SPACE_SEPA';
  if (/[^A-Z\d]/.test(iban)) return 'ERR_IBAN_FORMAT_SEPA';
  if (!/^[A-Z]{2}/.test(iban)) return 'ERR_IBAN_FORMAT_COUNTRYCODE';
  if (!length) return 'ERR_IBAN_FORMAT_COUNTRYCODE_FALSE';
  if (iban.length < length) return 'ERR_IBAN_SHORT_SEPA';
  if (iban.length > length) return iban.startsWith('DE') ? 'ERR_IBAN_LONG' : 'ERR_IBAN_LONG_SEPA';
  return remainder(iban) === 1 ? undefined : 'ERR_IBAN_INVALID';
}

/** Refuses an IBAN that no bank would take. */
export function bankOf(iban: string): Bank {
  const fault = faultOf(iban);
  if (fault) throw new Refusal(400, fault);
  const regional = iban.startsWith('DE') ? banks[iban[4]!] : undefined;
  return regional ?? { bankname: 'Kontinent Direktbank', bic: `KODI${iban.slice(0, 2)}FFXXX` };
}
