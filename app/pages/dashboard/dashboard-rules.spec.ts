/*
 * Checks the rules behind the dashboard, from the figures in its consumption tile to the order of
 * its tiles. Most tests ask a real format or storage service from the test injector for its view
 * model and compare the German wording, while the slider, forecast, deal and name rules are called
 * as plain functions. The setup before each test supplies the feature flags and German texts that
 * the services draw on. Dates and amounts are chosen to sit on the edges of the rules, such as
 * equal values, zeros and missing fields.
 */
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { beforeEach, describe, expect, test } from 'vitest';
import german from '../../../assets/i18n/de.json';
import type { ConsumptionEntry, ConsumptionViewModel } from '../../services/consumption/consumption';
import { ConsumptionFormatService } from '../../services/consumption/consumption-format.service';
import type { LegacyContract } from '../../services/contract/contract';
import { ContractFormatService } from '../../services/contract/contract-format.service';
import { ProfileFormatService } from '../../services/customerdata/profile-format.service';
import type { Deal } from '../../services/deal/deal.service';
import { FeatureProvider } from '../../services/feature/feature.provider';
import type { MeterHistoryEntry } from '../../services/meter/meter';
import { MeterFormatService } from '../../services/meter/meter-format.service';
import type { BillingPlan } from '../../services/prepayments/billing-plan';
import { PrepaymentsFormatService } from '../../services/prepayments/prepayments-format.service';
import { DashboardStorageService } from '../../services/storage/dashboard-storage.service';
import { nextDeductionCard, statusCard } from '../../shell/card-slider/slider-rules';
import { byPriority } from '../../shell/deals-slider/deals-slider.component';
import { startPhone } from '../../test/phone';
import { chartPlace, forecastOf } from '../../shell/consumption/forecast';
import { getLegacyName, getName } from './names';

beforeEach(async () => {
  // The flag is handed over here and takes effect with the fetch below, which has to be awaited
  // before a test asks for bars. It is on for NX alone, which is what the forecast test relies on.
  startPhone({ remoteConfig: { featureFlags: '{"showConsumptionPrognosisNX":true}' } });
  await TestBed.inject(FeatureProvider).fetchRemoteFeatures();
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('de', german);
  translate.use('de');
});

describe('the consumption tile', () => {
  const year = (from: string, to: string, consumption: number, cyclus = 'YEARLY'): ConsumptionEntry => ({
    from,
    to,
    consumption,
    cyclus,
  });
  // Neither sorted nor complete on purpose: the forecast stands first, and one entry has a start
  // that cannot be read. The results are expected in order of time and without that entry.
  const entries = [
    year('2024-10-01', '2025-09-30', 3600, 'PROGNOSIS'),
    year('2022-10-01', '2023-09-30', 3500),
    year('never', '2023-09-30', 1),
    year('2023-01-01', '2023-12-31', 3500),
  ];
  const bars = (type: 'NX' | 'Legacy') =>
    TestBed.inject(ConsumptionFormatService)
      .createConsumptionDashboardModel(entries, type)
      .map(({ displayYear, status, color }) => `${displayYear} ${status} ${color}`);

  test('compares each year to the one before, and has a forecast where the flag of the backend is on', () => {
    // The first year has nothing to compare with and is the "Basis". 3500 after 3500 counts as
    // "gesunken", so an equal year is not marked as a rise; 3600 after 3500 is one. A period
    // across two calendar years is labelled 2022/23, a full calendar year 2023.
    expect(bars('NX')).toEqual(['2022/23 Basis turquoise', '2023 gesunken turquoise', '2024/25 gestiegen red']);
    expect(bars('Legacy')).toEqual(['2022/23 Basis turquoise', '2023 gesunken turquoise']);
  });

  // The header takes the forecast if there is one, otherwise the last year, and `saved` is the
  // year before minus that year: 3500 - 3200 = 300, and 3200 - 3500 = -300. In the second row the
  // 100 after the forecast is ignored. A single year has no `saved` and no place for a chart.
  test.each([
    [[3500, 3200], 1, { year: 1, consumption: 3200, saved: 300 }, 'beside'],
    [[3200, 3500, 100], 1, { year: 1, consumption: 3500, saved: -300 }, 'below'],
    [[0, 10, 10], undefined, { year: 2, consumption: 10, saved: 0 }, 'below'],
    [[0], undefined, { year: 0, consumption: 0 }, undefined],
  ])('tells of %j with the forecast at %s', (amounts, forecastAt, header, place) => {
    // The position serves as the year, so the `year` in the result tells which entry was picked.
    const years = amounts.map(
      (consumption, at) => ({ year: at, consumption, isPrognosis: at === forecastAt }) as ConsumptionViewModel,
    );
    expect(forecastOf(years)).toEqual(header);
    expect(chartPlace(years)).toBe(place);
  });
});

describe('the cards', () => {
  const contract = (changes: Partial<LegacyContract>): LegacyContract => ({ id: '1', division: 'GAS', ...changes });

  // The terms are minimum term, start of supply and notice period. A minimum term of 0 reads
  // "Keine", while a notice period of 0 keeps its number; a missing term becomes a dash.
  test.each([
    [{ minTermDate: '2025-03-01', supplyStart: '2023-03-01' }, ['01.03.2025', '01.03.2023', '–']],
    [
      { minTermPeriod: { value: 0, unit: 'MONTHS' }, cancellationPeriod: { value: 0, unit: 'WEEK' } },
      ['Keine', '–', '0 Woche'],
    ],
    [{ minTermPeriod: { value: 2, unit: 'YEARS' } }, ['2 Jahr(e)', '–', '–']],
  ])('of the contract %j name its terms', (changes, terms) => {
    const [card] = TestBed.inject(ContractFormatService).createDashboardContractLegacy(
      [contract(changes)],
      'CANCELLED',
    );
    expect([...card!.columnLeft, ...card!.columnRight].map(({ value }) => value)).toEqual(terms);
    expect(card).toMatchObject({ inDelivery: 'nicht in Belieferung', deliveryColor: 'red' });
  });

  test("of the newer platform show only the account's own contract", () => {
    const list = {
      itemName: '',
      links: [],
      items: [contract({ id: '1' }), contract({ id: '2', productName: 'Mine' })],
    };
    // Matching against an array of one also checks the length, so a card for contract 1 would fail
    // the test.
    expect(TestBed.inject(ContractFormatService).createDashboardContractNX(list, 'IN_DELIVERY', '2')).toMatchObject([
      { productName: 'Mine', deliveryColor: 'turquoise' },
    ]);
  });

  test('of readings count within each run of one meter, and mark an estimate', () => {
    // The last A follows a B and so starts a new run at 0 instead of going on from the first two.
    const history = ['A', 'A', 'B', 'A'].map(
      (serialNumber) =>
        ({ serialNumber, readingDate: '2024-02-03 00:00:00', readingType: 'MTR_BY_ESTIMATION' }) as MeterHistoryEntry,
    );
    const cards = TestBed.inject(MeterFormatService).createHistoryDashboardViewModelLegacy(history);
    expect(cards.map(({ indexBySerial }) => indexBySerial)).toEqual([0, 1, 0, 0]);
    // The entry holds no reading at all, and the result is still written as "0".
    expect(cards[0]).toMatchObject({
      readingResult: '0',
      subTitleColor: 'red',
      readingDate: 'am 03.02.2024 errechnet',
    });
  });

  test("of deductions interleave the plans, and open at the first plan's next one", () => {
    // The deductions keep the order in which the dates are written in the object.
    const plan = (nextDeduction: string, statuses: Record<string, string>): BillingPlan => ({
      nextAmount: 1,
      currency: 'EUR',
      nextDeduction,
      deductions: Object.entries(statuses).map(([dueDate, status]) => ({ dueDate, status, amount: 1 })),
    });
    const plans = [
      plan('2024-02-01', { '2024-01-01': 'FULLY_PAID', '2024-02-01': 'OPEN' }),
      plan('2024-03-01', { '2024-02-01': 'PARTLY_PAID', '2024-03-01': 'DUE' }),
    ];
    const cards = TestBed.inject(PrepaymentsFormatService).createPrepaymentsDashboardModelNX(plans);
    // Cards run from the latest due date to the earliest. Both plans have one on 2024-02-01, and
    // there the second plan comes first. Of the statuses, PARTLY_PAID is red, FULLY_PAID
    // turquoise, and OPEN and DUE are grey.
    expect(cards.map(({ planNumber, dueDate, subTitleColor }) => `${planNumber} ${dueDate} ${subTitleColor}`)).toEqual([
      '1 am 01.03.2024 fällig middlegrey',
      '1 am 01.02.2024 fällig red',
      '0 am 01.02.2024 fällig middlegrey',
      '0 am 01.01.2024 fällig turquoise',
    ]);
    // The first plan's next deduction is due on 2024-02-01 and stands third among the cards above,
    // so its index is 2. The card of the other plan with the same date, at index 1, must not be
    // taken.
    expect(nextDeductionCard(plans)).toBe(2);
    // Only the second plan has a deduction on 2024-03-01, so the first plan's date finds no card.
    expect(nextDeductionCard([{ ...plans[0]!, nextDeduction: '2024-03-01' }, plans[1]!])).toBeUndefined();
  });

  // A failure outweighs a part that is still loading, and INIT counts as PENDING. Rows appear once
  // both parts have succeeded, even when their data is undefined.
  test.each([
    ['FAILED', 'PENDING', 'FAILED', 0],
    ['SUCCESS', 'INIT', 'PENDING', 0],
    ['SUCCESS', 'SUCCESS', 'SUCCESS', 2],
  ] as const)('of the profile, with the address %s and the user %s, are %s', (address, user, status, rows) => {
    const card = TestBed.inject(ProfileFormatService).createProfileColumnsNX(
      { status: address, data: undefined },
      { status: user, data: undefined },
    );
    expect([card.status, card.data.length]).toEqual([status, rows]);
  });

  // A pending slider shows the placeholder even if it already has cards. After a success the extra
  // card depends on the slider being empty, and then on its type; a missing delivery changes it
  // for payments but not for a slider without a type.
  test.each([
    [{ status: 'PENDING', length: 3 }, 'placeholder'],
    [{ status: 'SUCCESS', length: 3 }, undefined],
    [{ status: undefined }, undefined],
    [{ status: 'FAILED' }, 'error'],
    [{ status: 'SUCCESS', type: 'INVOICE' }, 'noinvoice'],
    [{ status: 'SUCCESS', type: 'PAYMENT', deliveryStatus: 'NO_DELIVERY' }, 'nodeliverypayment'],
    [{ status: 'SUCCESS', type: 'PAYMENT', deliveryStatus: 'IN_DELIVERY' }, 'nodata'],
    [{ status: 'SUCCESS', deliveryStatus: 'NO_DELIVERY' }, 'nodata'],
  ] as const)('of a slider with %j are followed by %s', (state, card) => {
    // The state is spread last, so a row overrides the defaults of an empty slider without a type.
    expect(statusCard({ length: 0, type: '', ...state })).toBe(card);
  });
});

test('deals without a priority come last, in their order', () => {
  // The title records the original place. Priority 0 is a real priority and comes first, so a
  // check for a falsy value would wrongly send it to the end.
  const deals = [3, undefined, 0, undefined].map((priority, place) => ({ priority, title: `${place}` }) as Deal);
  expect(byPriority(deals).map(({ title }) => title)).toEqual(['2', '0', '1', '3']);
});

test.each([
  [{ companyName: 'Köhler GmbH', firstName: 'Sabine', lastName: 'Köhler' }, 'Köhler GmbH', 'Sabine Köhler'],
  [{ firstName: 'Sabine' }, '', 'Sabine'],
  [{ name1: 'Bäckerei', name2: 'Köhler' }, '', 'Bäckerei Köhler'],
])('%j is greeted as "%s", on the older backend as "%s"', (name, onNx, onLegacy) => {
  // On NX a first name alone gives no name to greet with, while the older backend uses whatever
  // parts there are. There the person comes before the company.
  expect([getName(name), getLegacyName(name)]).toEqual([onNx, onLegacy]);
});

test('an older stored layout keeps its order and gets the newer tiles at its end', () => {
  // The stored tiles are all switched off, which tells them from the added ones. GONE is not among
  // the default tiles but is kept in its place, and PROFILE is added switched off.
  const stored = ['CONSUMPTION', 'GONE', 'INVOICE'].map((key, position) => ({ key, active: false, position }));
  const merged = TestBed.inject(DashboardStorageService).mergeDashboardConfigStorageAndDefault(stored);
  expect(merged.map(({ key, active }) => (active ? key : `no ${key}`)).join()).toBe(
    'no CONSUMPTION,no GONE,no INVOICE,METER,PAYMENT,CONTRACT,no PROFILE',
  );
});

test('every tile has a heading', () => {
  const tiles = TestBed.inject(DashboardStorageService).mergeDashboardConfigStorageAndDefault([]);
  // An empty stored layout yields the default tiles. The texts may hold further headings, but a
  // tile without one fails here.
  expect(Object.keys(german.DASHBOARD.DIVIDER)).toEqual(expect.arrayContaining(tiles.map(({ key }) => key)));
});
