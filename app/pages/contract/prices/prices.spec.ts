/*
 * Pins down how price lists and tariffs become panes and notes, with the German texts as the
 * expected output. The first group covers lists of the older backend: band titles, the meter note
 * and the announcement of coming prices. The second starts with the choice of tariffs and the end
 * of discounts, then follows a tariff into its panes and small print. Both groups share one fixed
 * point in time and the texts set up before each test.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import type { BaseContract } from '../../../services/contract/contract';
import type { FlexBonus, LegacyPrice, NxTariff, PriceDetails } from '../../../services/contract/prices';
import { formatDate } from '../../../services/general/dates';
import type { TextOf } from '../../../services/general/texts';
import { germanTexts } from '../../../test/german-texts';
import { hasTiers, checkIfFuturePricesShouldBeShown, legacyPanes, meterNote } from './legacy-prices';
import { meterPanes, pricePanes, tariffNotes } from './tariff-block';
import { getDiscountEndDate, getTariff } from './tariff-rules';

/**
 * Filled before each test, so it can be used inside test bodies but not in the tables of
 * `test.each`, which are built earlier. The `void` matters: Vitest would take a function returned
 * from `beforeEach` as a cleanup and call it after the test.
 */
let text: TextOf;
beforeEach(() => void (text = germanTexts()));

/**
 * Noon, so that a start at midnight of the same day already lies in the past. 42 days later is
 * noon on 2025-04-12, which puts that day inside the period and 2025-04-13 outside.
 */
const now = new Date('2025-03-01T12:00');
const tariff = (fields: Partial<NxTariff>): NxTariff => ({ product: '', activeFrom: '2024-01-01', ...fields });

describe('a price list of the older backend', () => {
  // An `until` of 0 or none leaves the band open at its top. The net price has three decimals to
  // show the rounding: 1234.005 is expected as 1.234,01.
  const price = (from: number, until?: number, priceType = ''): LegacyPrice => ({
    priceDescription: 'Arbeitspreis',
    priceType,
    minYearCons: { value: from, unit: 'KWH' },
    maxYearCons: until ? { value: until, unit: 'KWH' } : undefined,
    netPrice: 1234.005,
    grossPrice: 7,
    currencyUnitPerConsumptionOrTimeUnitDescription: 'ct/kWh',
  });

  test('names each band, and shows an open upper one only on request', () => {
    // The last price also has no upper end but starts at 0, so it covers all consumption and is
    // titled without a band.
    const list = { prices: [price(0, 10000), price(10001, 20000), price(20001), price(0)] };
    const all = legacyPanes(list, true, text);
    expect(all.map(({ title }) => title)).toEqual([
      'Arbeitspreis bis 10.000 kWh',
      'Arbeitspreis ab 10.001 kWh bis 20.000 kWh',
      'Arbeitspreis ab 20.001 kWh',
      'Arbeitspreis',
    ]);
    expect(all[0]).toMatchObject({ net: '1.234,01 ct/kWh', gross: '7,00 ct/kWh' });
    // The open band from 20001 is gone, while the open price from 0 stays. Slots keep the position
    // in the full list, hence the gap between Pane1-1 and Pane3-1.
    expect(legacyPanes(list, false, text).map(({ slot }) => slot)).toEqual(['Pane0-1', 'Pane1-1', 'Pane3-1']);
    // The bands stand in the coming list alone, and that must not count as having tiers.
    expect(hasTiers({ priceDetails: { prices: [price(5)] }, futurePriceDetails: list })).toBe(false);
  });

  test.each<[PriceDetails['meterType'], string, boolean]>([
    ['KME', '', false],
    ['KME', '4_GP_MSB', true],
    ['MESSFREMD', '', true],
    [undefined, '4_GP_MSB', false],
  ])('for the meter %s with a coming price of type %j has a note: %s', (meterType, type, noted) => {
    // The type is set on the coming price only. KME needs it for a note, MESSFREMD gets its note
    // without it, and an unknown meter gets none even with it.
    const contract = { priceDetails: { prices: [price(0)] }, futurePriceDetails: { prices: [price(0, 0, type)] } };
    expect(meterNote(contract, { meterType })).toBe(noted ? `MYCONTRACT.TEXT.${meterType}` : undefined);
  });

  test.each([
    ['2025-02-01', true],
    ['2025-04-12', true],
    ['2025-04-13', false],
    ['soon', false],
  ])('from %s is announced 42 days ahead: %s', (validFrom, announced) => {
    // A start that cannot be read as a date, such as "soon", is not announced.
    expect(checkIfFuturePricesShouldBeShown({ prices: [], validFrom }, 42, now)).toBe(announced);
  });
});

describe('the tariffs of the newer platform', () => {
  test.each([
    [true, 42, ['2025-03-01', '2025-03-11']],
    [true, undefined, ['2025-03-01']],
    [false, 42, ['2025-03-01']],
  ])('with coming prices on: %s, and %s days ahead, are those from %j', (showFuturePrices, NX, shown) => {
    // Of the two tariffs that have started, the later one wins and 2024-01-01 is dropped.
    // 2025-03-11 falls within 42 days and 2025-04-20 does not. The unreadable start counts neither
    // as begun nor as coming.
    const starts = ['2025-04-20', '2025-03-11', '2025-03-01', '2024-01-01', 'never'];
    const options = { priceChangePeriods: { NX }, displayOptions: { NX: { showFuturePrices } } };
    const chosen = getTariff(
      starts.map((activeFrom) => tariff({ activeFrom })),
      options,
      now,
    );
    expect(chosen.map(({ activeFrom }) => activeFrom)).toEqual(shown);
  });

  // The end is the start plus duration plus first month minus 1: 12 + 1 - 1 = 12 months lead from
  // 2024-03-01 to 2025-03-01. One month from 2024-01-31 is cut to the last day of February, and
  // without a duration there is no end.
  const months = { considerValidFromAndValidUntil: '0', durationFromMonth: '1' } as const;
  const dated = { considerValidFromAndValidUntil: '1' } as const;

  test.each<[Partial<FlexBonus>, string]>([
    [{ ...months, validFrom: '2024-03-01', durationInMonths: '12' }, '2025-03-01'],
    [{ ...months, validFrom: '2024-01-31', durationInMonths: '1' }, '2024-02-29'],
    [{ ...months, validFrom: '2024-03-01' }, ''],
    [{ ...dated, validUntil: '2025-05-05' }, '2025-05-05'],
    [{ ...dated, validUntil: '9999-12-31' }, ''],
    [{ ...dated, validUntil: '2026-01-01' }, ''],
    [{ ...dated, validUntil: '2027-01-01' }, ''],
  ])('give the discount %j the end %j', (fields, end) => {
    const discount = { identifier: '', amount: 1, ...fields };
    // The second and third arguments are the ends of the tariff and of the supply. A discount that
    // ends on either of them is expected to have no end of its own.
    expect(formatDate(getDiscountEndDate(discount, '2026-01-01', '2027-01-01T00:00:00'))).toBe(end);
  });

  const tier = (usageFrom: string, usageUntil: string, ...registers: ('ANY' | 'HT' | 'NT')[]) => ({
    usageFrom,
    usageUntil,
    workingPrices: registers.map((registerName) => ({
      registerName,
      workingPriceNetto: '27',
      workingPriceBrutto: 32.13,
    })),
    basePriceNetto: 1000,
    basePriceBrutto: 1190,
  });
  // One discount of each sort: the first gets neither pane nor note, the second gets both, and the
  // third gets a note alone.
  const flexBonus: FlexBonus[] = [
    { identifier: 'NEUKUNDENBONUS', amount: 50 },
    { identifier: 'GRUNDPREISRABATT', amount: 11.9, amountNet: '10' },
    { identifier: 'PROZENTUALERRABATT', amount: 5, ...dated, validUntil: '2025-05-05' },
  ];

  test('give each tier panes of its own', () => {
    const complexPrices = [tier('0', '1000', 'ANY'), tier('1000', '9000', 'ANY')];
    expect(pricePanes(tariff({ complexPrices }), text).map(({ slot, title }) => [slot, title])).toEqual([
      ['PaneWorkingPriceRange-2', 'Arbeitspreis bis 1000.00 kWh'],
      ['PaneBasePriceRange-1', 'Grundpreis bis 1000.00 kWh'],
      ['PaneWorkingPriceRange-2-1', 'Arbeitspreis ab 1000.00 kWh'],
      ['PaneBasePriceRange-1-1', 'Grundpreis ab 1000.00 kWh'],
    ]);
  });

  test('list two rates, the base price and discounts by an amount', () => {
    // The registers are given as NT, HT but expected as HT, NT, so the order comes from the code
    // and not from the data. With a single tier, the titles carry no band.
    const panes = pricePanes(tariff({ complexPrices: [tier('0', '1000', 'NT', 'HT')], flexBonus }), text);
    expect(panes.map(({ title, net, gross }) => [title, net, gross])).toEqual([
      ['Arbeitspreis HT', '27,00 ct/kWh', '32,13 ct/kWh'],
      ['Arbeitspreis NT', '27,00 ct/kWh', '32,13 ct/kWh'],
      ['Grundpreis', '1.000,00 €/Jahr', '1.190,00 €/Jahr'],
      ['Rabatt auf Grundpreis', '-10,00 €/Jahr', '-11,90 €/Jahr'],
    ]);
  });

  test('explain their meters, discounts, tax and minimum', () => {
    const charge = { priceNetto: 1, priceBrutto: 1, usageFrom: '0', usageUntil: '6000' };
    // The charge with the empty type gets no pane, and the one of an unknown type falls back to
    // the general title.
    const meterCharges = ['meter_charge_ims', '', 'meter_charge_kme', 'meter_charge_new'].map((priceType) => ({
      ...charge,
      priceType,
    }));
    const shown = tariff({ meterCharges, flexBonus, energyTax: 0.19, minimumConsumption: 1500 });
    const contract = { division: 'GAS', deliveryPoint: { postalCode: '01067', city: 'Dresden' } } as BaseContract;
    expect(meterPanes(shown, text).map(({ title }) => title)).toEqual([
      'Intelligenter Zähler*** bis 6000 kWh',
      'Konventioneller Zähler*',
      'Zähler',
    ]);
    // Comparing whole arrays fixes the order and the number of the notes as well as their wording.
    // The `\s` before the percent sign also matches the non-breaking space of German number
    // formatting.
    expect(tariffNotes(shown, contract, 'MESSFREMD', text)).toEqual(
      [
        /^\* weder/,
        /^\*\*\* entspricht/,
        /anderen Messstellenbetreiber/,
        /Rabatt auf den Grundpreis\. Wir/,
        /5 % Rabatt auf Ihren Gesamtrechnungsbetrag\. Der Rabatt ist bis zum 05\.05\.2025/,
        /inkl\. 19\s% Umsatzsteuer\. Die Preisstellung gilt für 01067 Dresden/,
        /^Einmalige Boni/,
        /Jahresrechnung Gas unter 1500 kWh/,
      ].map((note) => expect.stringMatching(note) as string),
    );
  });
});
