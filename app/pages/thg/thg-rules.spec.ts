/*
 * Pins down the pure rules behind the GHG premium with plain values, without Angular or a backend.
 * The tables cover the verdict, the consent and the way to mend what is missing; the other tests
 * cover bank data and the parameters for the partner.
 */
import { describe, expect, test } from 'vitest';
import type { BankAccountV2 } from '../../services/contract-data/bank-account';
import { hasConsent, isMendable, legacyBankdata, nxBankdata, thgParametersToPass, verdictOf } from './thg-rules';

describe('the GHG premium', () => {
  // A lack counts only where its check is on: the fifth row has no bank data and still passes,
  // since `checkBankdata` is false. With both missing, `checkFailed` says 'both' but the consent
  // sheet comes first.
  test.each([
    [true, true, true, true, undefined, undefined],
    [true, true, false, true, 'bankdata', 'bankdata'],
    [true, true, true, false, 'oko', 'oko'],
    [true, true, false, false, 'both', 'oko'],
    [true, false, false, true, undefined, undefined],
    [true, false, false, false, 'oko', 'oko'],
    [false, true, true, false, undefined, undefined],
    [false, true, false, false, 'bankdata', 'bankdata'],
  ])(
    'checking consent (%s) and bank data (%s), with bank data (%s) and consent (%s), lacks %s and opens %s',
    (checkOko, checkBankdata, bankdataSet, consent, lacking, sheet) => {
      const { thgIsPossible, checkFailed, modalToShow } = verdictOf(
        { checkOko, checkBankdata },
        { bankdataSet },
        consent,
      );
      // `!lacking` turns the undefined of a passing row into the expected `true`.
      expect([thgIsPossible, checkFailed, modalToShow]).toEqual([!lacking, lacking, sheet]);
    },
  );

  test.each([
    ['NX', { communicationChannel: 'EMAIL' }, true],
    ['NX', { communicationChannel: 'POSTMAIL' }, false],
    ['Legacy', { type: 'EMAIL_WITH_LINK' }, true],
    ['Legacy', { type: 'PAPER' }, false],
    ['Legacy', {}, false],
    ['Legacy', undefined, false],
  ] as const)('on %s takes %j for a consent: %s', (type, prefs, given) => expect(hasConsent(prefs, type)).toBe(given));

  // On NX only an account with direction 'out' counts, though both carry an IBAN.
  test('needs an account that can be paid to', () => {
    const accounts = (direction: string) => [{ direction, iban: 'DE89' } as BankAccountV2];
    expect([nxBankdata(accounts('out')), nxBankdata(accounts('in'))]).toEqual([
      { bankdataSet: true },
      { bankdataSet: false },
    ]);
    // The older backend needs the IBAN under `b2c` and a mandate status of '1'. The same data
    // under `c2b` is not looked at, and an IBAN without the status does not count either.
    expect(legacyBankdata({ b2c: { iban: 'DE89', mandateStatus: '1' } }).bankdataSet).toBe(true);
    expect(legacyBankdata({ c2b: { iban: 'DE89', mandateStatus: '1' } }).bankdataSet).toBe(false);
    expect(legacyBankdata({ b2c: { iban: 'DE89', changeRestricted: true } })).toEqual({
      bankdataSet: false,
      changeRestricted: true,
    });
  });

  test.each([
    ['oko', true, true],
    ['bankdata', false, true],
    ['bankdata', true, false],
  ] as const)(
    'offers a way to what is missing (%s; may not be changed: %s): %s',
    (modalToShow, changeRestricted, way) => {
      // The restriction matters for bank data alone, so a missing consent stays mendable with it.
      const bankdata = { bankdataSet: false, changeRestricted };
      expect(isMendable({ thgIsPossible: false, modalToShow, bankdata })).toBe(way);
    },
  );

  test('passes what is allowed and known, in a fixed order', () => {
    // The campaign has a value but no flag, and the first name has a flag but an empty value, so
    // both drop out.
    const candidates = { email: 'a@b.de', campaign: '1', firstname: '', lastname: 'Müller' };
    const passed = thgParametersToPass(candidates, { email: true, firstname: true, lastname: true });
    // Compared as entries, because `toEqual` on two objects would not notice a different order of
    // keys.
    expect(Object.entries(passed)).toEqual([
      ['lastname', 'Müller'],
      ['email', 'a@b.de'],
    ]);
  });
});
