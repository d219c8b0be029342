/*
 * Tests the banner rules as plain functions of a `Situation`, without Angular or storage. `on`
 * builds a situation in which a delivered account of the newer platform has a meter read today,
 * and each case changes only what it is about. The prepayment cases look for text and link, the
 * meter page cases for the exact text, and the last group for the entry that is picked from a
 * mapping. Relative dates come from `day`, so those cases hold on whatever day they run.
 */
import { addDays, addMonths } from 'date-fns';
import { describe, expect, test } from 'vitest';
import type { NxContract } from '../contract/contract';
import type { ContractAccount } from '../contract/contract-account';
import type { LoadState } from '../general/cached-load';
import { formatDate } from '../general/dates';
import type { TextOf } from '../general/texts';
import type { Meter, MeterHistoryEntry } from '../meter/meter';
import { mappedBanner, meterBanner, prepaymentBanner, type Situation } from './banner-rules';

const day = (offset: number) => formatDate(addDays(new Date(), offset));
const loaded = <T>(data: T): LoadState<T> => ({ status: 'SUCCESS', type: 'UNIFIED', data });
const account = (fields: Partial<ContractAccount>): ContractAccount => ({
  id: '471',
  links: [],
  deliveryStatus: 'IN_DELIVERY',
  ...fields,
});
const meters = (fields: Partial<Meter>) => loaded([{ lastReadingDate: day(0), ...fields } as Meter]);
const history = (...entries: Partial<MeterHistoryEntry>[]) => loaded(entries as MeterHistoryEntry[]);
/**
 * The whole list is wrapped as loaded; without arguments it has no contract, so neither a supply
 * end nor a smart meter gets in the way.
 */
const contracts = (...items: Partial<NxContract>[]) =>
  loaded({ itemName: '', items: items as NxContract[], links: [] });

/**
 * `changes` is spread last and replaces whole members: a case that sets `meters` must bring its
 * own reading date, which the `meters` helper fills in with today.
 */
const on = (url: string, changes: Partial<Situation>): Situation => ({
  url,
  type: 'NX',
  account: account({}),
  meters: meters({}),
  history: history(),
  contracts: contracts(),
  features: {},
  ...changes,
});
/**
 * Stands in for the translations: the last part of the key, then the values.
 * "MY_PREPAYMENTS.CHECK.HINT" with 7 days becomes "HINT 7", so key and figures can both be
 * checked.
 */
const texts: TextOf = (key, values = {}) => [key?.split('.').at(-1), ...Object.values(values)].join(' ');

/**
 * Plausible but not released. A single entry like this blocks the forecast; two of them don't,
 * since that rule asks for exactly one.
 */
const inReview = { readingStatus: 'MTR_BLOCKED', isPlausible: true };

describe('on the prepayments page', () => {
  const check = (changes: Partial<Situation>, url = '/tabs/prepayments') => {
    const found = prepaymentBanner(on(url, changes), texts);
    // A banner has either `text` or `htmlText`; the link is added so that one string shows both.
    // Without a banner the result stays undefined.
    return found && [found.text ?? found.htmlText, found.link].join(' ');
  };

  // The old readings lie one day past their limits: 8 days against 7, and 31 against 30. The
  // unlikely reading has a second, empty entry beside it, otherwise the rule for a single
  // unreleased reading would answer first.
  test.each<[string, Partial<Situation>, string]>([
    ['no reading', { meters: meters({ lastReadingDate: undefined }) }, 'ZLC_FORECAST_IMPOSSIBLE_NO_READING'],
    ['an old reading', { meters: meters({ lastReadingDate: day(-8) }) }, 'HINT 7 /tabs/my-meter/nx'],
    [
      'an old reading on the older backend',
      { type: 'Legacy', meters: meters({ lastReadingDate: day(-31) }) },
      'HINT 30 /tabs/my-meter/legacy',
    ],
    ['a single reading in review', { history: history(inReview) }, 'ZLC_FORECAST_IMPOSSIBLE_READING_NOT_APPROVED'],
    ['an unlikely reading', { history: history({ isPlausible: false }, {}) }, 'UNPLAUSIBLE'],
    [
      'an unlikely reading on the older backend',
      { type: 'Legacy', meters: meters({ state: 'CONTROL_IMPLAUSIBLE' }) },
      'UNPLAUSIBLE',
    ],
  ])('%s is told', (_, changes, text) => {
    expect(check(changes)).toContain(text);
  });

  // Forty days is beyond both limits, so where a case uses it, a banner would appear without the
  // one change under test.
  const old = meters({ lastReadingDate: day(-40) });
  // These are the near sides of the limits, 7 and 30 days, and the conditions that silence the
  // check before the age of a reading is looked at.
  test.each<[string, Partial<Situation>, string?]>([
    ['a fresh reading', { meters: meters({ lastReadingDate: day(-7) }) }],
    ['a fresh reading on the older backend', { type: 'Legacy', meters: meters({ lastReadingDate: day(-30) }) }],
    ['a reading in review among others', { history: history(inReview, inReview) }],
    ['a meter that reads itself', { type: 'Legacy', meters: meters({ ...old.data[0], state: 'IS_SMART_METER' }) }],
    ['a supply that ends soon', { meters: old, contracts: contracts({ supplyEnd: day(31) }) }],
    ['an account that gets nothing', { meters: old, account: account({ deliveryStatus: 'CANCELLED' }) }],
    ['the check switched off', { meters: old, features: { showAbschlagsCheckNX: false } }],
    ['readings under way', { meters: old, history: { ...history(), status: 'PENDING' } }],
    ['another page', { meters: old }, '/tabs/dashboard'],
  ])('nothing is told with %s', (_, changes, url) => {
    expect(check(changes, url)).toBeUndefined();
  });

  test('a supply that ends later changes nothing', () => {
    // Three months ahead is far enough for the hint to stay, while the 31 days in the table above
    // silence it.
    const supplyEnd = formatDate(addMonths(new Date(), 3));
    expect(check({ meters: old, contracts: contracts({ supplyEnd }) })).toContain('HINT');
  });
});

describe('on the meter page', () => {
  const check = (changes: Partial<Situation>) => meterBanner(on('/tabs/my-meter/nx', changes), texts)?.text;
  // The register starts on the same day as both moves, which still counts. Set to 2024-04-30, the
  // move lies before the register's start and belongs to no banner.
  const registers = [{ activeFrom: '2024-05-01T00:00:00' }];
  const moveOut = { moveOutNotification: true, moveOutDate: '2024-05-01T00:00:00', registers };
  const moveIn = { moveInNotification: true, moveInDate: '2024-05-01T00:00:00', registers };
  const noDelivery = account({ deliveryStatus: 'NOT_IN_DELIVERY' });
  // A positive offset is an invoice to come, a negative one an invoice that is past; both count up
  // to ten days.
  const periodic = (offset: number) => ({ turnusNotification: true, periodicDate: day(offset) });

  // The two moves write their day differently, "1.5.2024" and "01.05.2024", because the rules use
  // different formatters for them.
  test.each<[string, Partial<Situation>, string | undefined]>([
    [
      'moving out, also without a delivery',
      { meters: meters(moveOut), account: noDelivery },
      'MOVE_OUT_BANNER 1.5.2024',
    ],
    [
      'moving out of a meter that began later',
      { meters: meters({ ...moveOut, moveOutDate: '2024-04-30' }) },
      undefined,
    ],
    ['moved out and read', { meters: meters({ ...moveOut, lastReadingReason: 'MTR_MOVE_OUT' }) }, undefined],
    ['moving in', { meters: meters(moveIn) }, 'MOVE_IN_BANNER 01.05.2024'],
    ['moving in without a delivery', { meters: meters(moveIn), account: noDelivery }, undefined],
    ['moving in on the older backend', { type: 'Legacy', meters: meters(moveIn) }, undefined],
    ['an invoice 11 days ago', { meters: meters(periodic(-11)) }, undefined],
    [
      'an invoice of a smart meter',
      { meters: meters(periodic(0)), contracts: contracts({ smartMeter: true }) },
      undefined,
    ],
  ])('%s', (_, changes, text) => {
    expect(check(changes)).toBe(text);
  });

  test.each([-10, 10])('an invoice %i days from now', (offset) => {
    // The date moves with today, so only a digit after the key is asked for; the bounds of ten
    // days on either side are what matters.
    expect(check({ meters: meters(periodic(offset)) })).toMatch(/^INVOICE_HINT \d/);
  });
});

describe("the supplier's own banner", () => {
  const forEnergy = (text: string, showForEnergyTypes?: string[]) => ({
    path: '/tabs/menu',
    banner: { show: true, text, showForEnergyTypes },
  });
  // The address is longer than the mapped path: an entry for "/tabs/menu" also holds for the pages
  // below it.
  const found = (changes: Partial<Situation>, ...mapping: ReturnType<typeof forEnergy>[]) =>
    mappedBanner(mapping, on('/tabs/menu/profile', changes))?.text;

  test('is the first that is meant for the account', () => {
    const power = { account: account({ energytypes: ['POWER'] }) };
    // The gas entry stands first but doesn't fit a power account, so the search goes on to the
    // entry without energy types, which is open to every account.
    expect(found(power, forEnergy('gas', ['GAS']), forEnergy('all'))).toBe('all');
    expect(found(power, forEnergy('gas', ['GAS']))).toBeUndefined();
    // Without an account there is no energy to compare, and only "ALL" or a missing list lets an
    // entry through.
    expect(found({ type: undefined, account: undefined }, forEnergy('gas', ['GAS']), forEnergy('all', ['ALL']))).toBe(
      'all',
    );
  });

  test("goes by the contract's energy where there is a contract", () => {
    // The contract's id equals that of the default account, so its energy replaces the account's
    // own list. The power entry comes first and would win if the list still counted.
    const heating = {
      account: account({ energytypes: ['POWER'] }),
      contracts: contracts({ id: '471', energyType: 'HEATING' }),
    };
    expect(found(heating, forEnergy('power', ['POWER']), forEnergy('heating', ['HEATING']))).toBe('heating');
  });
});
