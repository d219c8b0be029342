/*
 * Builds a landlord whose houses each show one kind or state of meter, on both platforms. Every
 * house starts from the same ordinary supply; supply overrides change what its figures are derived
 * from, and account changes then adjust the result. Three helpers make the cases that need more:
 * two tariffs, an exchanged meter, and power with gas in one account.
 */
import { meterOf, readingsOf } from '../areas/meter';
import { day } from '../day';
import type { Changes } from '../merge';
import type { Supply } from '../supply';
import { legacyAccount, nxAccount } from './account';
import type { Customer, LegacyAccount, NxAccount } from './customer';

/**
 * Shared by all houses; its accountId is also the customer's wkcId.
 */
const holder = { firstName: 'Martin', lastName: 'Vogt', accountId: '7001260954' };

/** The states in which no reading can be entered, and what the house number says of them. */
const closedStates = {
  BLOCKED: 'gesperrt',
  CONTROL_IMPLAUSIBLE: 'unplausibel',
  CONTROL_TOO_MANY: 'zu oft abgelesen',
  LAST_READING_NOT_YET_PROCESSED: 'in Prüfung',
  MOVE_IN_NOTE: 'Hinweis zum Einzug',
  MOVE_OUT_NOTE: 'Hinweis zum Auszug',
  MOVE_IN_FUTURE: 'Einzug steht bevor',
  IS_SMART_METER: 'Smart Meter',
  CANCELED: 'gekündigt',
  MIGRATED: 'umgestellt',
  NO_READING: 'ohne Ablesung',
};

/** A landlord with a house for each kind and state of a meter; the house number tells which. */
export function meters(): Customer {
  // The date matches the end in `ended`; the houses that have been moved out of use both.
  const movedOut = { state: 'MOVE_OUT', moveOutDate: `${day(-2)}T00:00:00` };
  const nxMovedOut = { ...movedOut, moveOutNotification: true, nextReadingReason: 'MTR_MOVE_OUT' };
  const movedIn = { state: 'MOVE_IN', moveInDate: `${day(-4)}T00:00:00`, lastReadingDate: null };
  // The move-in was 4 days ago but the register is active only since yesterday, which leaves days
  // without an active register.
  const tooEarly = { ...movedIn, moveInNotification: true, registers: [{ activeFrom: `${day(-1)}T00:00:00` }] };
  const ended = { end: day(-2) };
  // The 4 goes with the move-in date 4 days ago. A single reading makes no billed year, so the
  // usual consumption applies.
  const justBegun = { readings: [0], lastReading: 4 };
  const notBegun = { readings: [0], lastReading: 0 };
  // The supply overrides are applied before the account is built, so its resources follow from
  // them; the changes come afterwards.
  const nx = (number: number, what: string, changes: Changes<NxAccount>, supply?: Partial<Supply>) =>
    nxAccount({ ...house(number, what), ...supply }, changes);
  const legacy = (number: number, what: string, changes: Changes<LegacyAccount>, supply?: Partial<Supply>) =>
    legacyAccount({ ...house(number, what), ...supply }, changes);
  // The closed states take house numbers from 10 on by their place in closedStates, now 10 to 20.
  // Reordering them renumbers the houses, and more than 20 states would reach 30, where house
  // switches to the other id range.
  return {
    about: 'Vermieter mit Zählern jeder Art',
    person: { firstName: 'Martin', lastName: 'Vogt', email: 'martin.vogt@example.com' },
    wkcId: holder.accountId,
    mfa: { hasMfaMethodRegistered: false, enabled: false },
    nx: [
      twoTariffs(house(1, 'Doppeltarif')),
      exchanged(house(2, 'Zählerwechsel')),
      nx(3, 'ausgezogen', { resources: { meters: [nxMovedOut] } }, ended),
      nx(4, 'Einzug vor Einbau', { resources: { meters: [tooEarly], meterhistory: [] } }, justBegun),
      nx(5, 'schlussabgelesen', {
        deliveryStatus: 'NO_DELIVERY',
        resources: { meters: [{ state: 'CANCELED', lastReadingReason: 'MTR_MOVE_OUT' }] },
      }),
      nx(6, 'storniert', { deliveryStatus: 'CANCELLED' }),
      nx(7, 'vor Lieferbeginn', { deliveryStatus: 'BEFORE_DELIVERY' }, notBegun),
      ...Object.entries(closedStates).map(([state, what], place) =>
        nx(10 + place, what, { resources: { meters: [{ state }] } }),
      ),
    ],
    legacy: [
      powerAndGas(house(31, 'Strom und Gas')),
      legacy(32, 'eingezogen', { resources: { meters: [movedIn], meterhistory: [] } }, justBegun),
      legacy(33, 'ausgezogen', { resources: { meters: [movedOut] } }, ended),
      legacy(
        34,
        'Wechsel zu Nuvra',
        { deliveryStatus: 'SWITCH_TO_NUVRA', resources: { billingplans_v2: [] } },
        notBegun,
      ),
    ],
  };
}

/**
 * Numbers below 30 get ids of the newer platform, the rest those of the older: 5 gives 210300005
 * and 31 gives 400300031, with meter 0055210031. The five readings can all be divided by 3, so
 * twoTariffs splits them into whole numbers.
 */
const house = (number: number, what: string): Supply => ({
  id: String((number < 30 ? 210_300_000 : 400_300_000) + number),
  holder,
  address: { street: 'Mühlenweg', houseNumber: `${number} (${what})`, postalCode: '04109', city: 'Leipzig' },
  division: 'POWER',
  productName: 'Nuvra Strom Öko 24',
  gridOperator: 'Netz Leipzig Mitte GmbH',
  meter: `00${55_210_000 + number}`,
  readings: [15_300, 12_300, 9_450, 6_600, 3_900],
  lastReading: 60,
});

/** A third of the power is used at night. */
function twoTariffs(supply: Supply): NxAccount {
  const account = nxAccount(supply);
  const { meters: [meter] = [], meterhistory = [] } = account.resources;
  // Relies on nxAccount giving a meter with at least one register; otherwise this throws.
  const register = meter!.registers![0]!;
  meter!.registers = [
    { ...register, registerNumber: '1.8.1', registerType: 'HT' },
    { ...register, registerNumber: '1.8.2', registerType: 'NT' },
  ];
  // Each reading becomes two entries, HT before NT, in the old order: 15300 turns into 10200 and
  // 5100, which add up to the total again.
  account.resources.meterhistory = meterhistory.flatMap((reading) => [
    { ...reading, registerName: 'HT', readingResult: (reading.readingResult * 2) / 3 },
    { ...reading, registerName: 'NT', readingResult: reading.readingResult / 3 },
  ]);
  return account;
}

/** The three oldest readings are of the meter before, and one of them was estimated. */
function exchanged(supply: Supply): NxAccount {
  const serialNumber = '41900377';
  const estimated = { serialNumber, readingType: 'MTR_BY_ESTIMATION', readingReason: 'MTR_01' };
  // One entry for each of the five readings of house, newest first. Another number of readings
  // there needs another number here.
  const meterhistory = [{}, { readingReason: 'MTR_21' }, estimated, { serialNumber }, { serialNumber }];
  return nxAccount(supply, { resources: { meterhistory } });
}

function powerAndGas(power: Supply): LegacyAccount {
  // Id, holder and address stay those of the power supply, since both divisions belong to one
  // account.
  const gas: Supply = { ...power, division: 'GAS', meter: '0030918842', readings: [5120, 3790], lastReading: 20 };
  // accountOf lists just the division of its supply, so both are named here.
  const account = legacyAccount(power, { energytypes: ['POWER', 'GAS'] });
  account.resources.meters!.push(meterOf(gas));
  account.resources.meterhistory!.push(...readingsOf(gas, ' '));
  // The gas readings were appended behind the power ones, so the list is sorted newest first
  // again. Comparing text works because the dates begin with the year. The sort is stable: on the
  // same day power stays ahead of gas.
  account.resources.meterhistory!.sort((one, other) => other.readingDate.localeCompare(one.readingDate));
  return account;
}
