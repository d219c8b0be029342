/*
 * Builds a supply's meter and reading history for both backends and takes new readings through the
 * PUT routes. Both routes leave checking and saving to takeReading, which changes the account's
 * meter and history in place, and then shape its answer: one entry with billing metadata for the
 * newer backend, a list of meters for the older. Meters and registers keep the full serial number,
 * while the history has it without leading zeros.
 */
import { day } from '../../day';
import { type Division, readingDay, type Supply, supplyStart } from '../../supply';
import type { Area } from '../area';
import { answerFor, takeReading } from './take-reading';

export interface Register {
  /** A reading is sent as registers alone: by this the backend knows their meter. */
  serialNumber: string;
  registerNumber: string;
  registerType: 'ET' | 'HT' | 'NT';
  activeFrom?: string;
}

export interface Meter {
  serialNumber: string;
  division: Division;
  /** Whether and why a reading can be entered. */
  state: string;
  currentDate: string;
  lastReadingDate?: string;
  lastReadingReason?: string;
  moveInDate?: string;
  moveOutDate?: string;
  /**
   * A meter without registers can't be read: takeReading passes over it, and the older backend
   * leaves it out of its answer.
   */
  registers?: Register[];
}

export interface NxMeter extends Meter {
  nextReadingReason: string;
  periodicDate: string;
  turnusNotification: boolean;
  moveInNotification: boolean;
  moveOutNotification: boolean;
}

export interface Reading {
  serialNumber: string;
  readingDate: string;
  readingResult: number;
  readingUnit: 'KWH' | 'M3';
  readingReason: string;
  readingType: string;
  readingStatus: string;
  registerName: 'ET' | 'HT' | 'NT';
  isPlausible?: boolean;
}

export interface NxMeterResources {
  meters: NxMeter[];
  meterhistory: Reading[];
}

export interface LegacyMeterResources {
  meters: Meter[];
  meterhistory: Reading[];
}

export const meter: Area<NxMeterResources, LegacyMeterResources> = {
  nx: {
    resources: (supply) => ({
      meters: [
        {
          ...meterOf(supply),
          nextReadingReason: 'MTR_CONTROL',
          periodicDate: readingDay(supply, -1),
          turnusNotification: false,
          moveInNotification: false,
          moveOutNotification: false,
        },
      ],
      meterhistory: readingsOf(supply, 'T').map((reading) => ({ ...reading, isPlausible: true })),
    }),
    routes: {
      'PUT meterhistory': ({ req, account }) => {
        const { answer } = takeReading(req.body, account.resources, 'NX');
        // The reason alone would not do. A new meter already says MTR_PERIODIC from its last
        // reading, so an implausible, unsaved one would otherwise trigger an invoice. A saved
        // control reading gives 0.
        const isBilled = answer.saved && ['MTR_PERIODIC', 'MTR_MOVE_OUT'].includes(answer.lastReadingReason ?? '');
        return [{ ...answer, metadata: { triggerInvoice: isBilled ? 1 : 0 } }];
      },
    },
  },
  legacy: {
    resources: (supply) => ({ meters: [meterOf(supply)], meterhistory: readingsOf(supply, ' ') }),
    routes: {
      // it answers for all meters, though only one was read
      'PUT meters': ({ req, account: { resources } }) => {
        // This has to come first: it throws when no meter matches, which is why the meters can be
        // taken as present on the next line.
        const { read, answer } = takeReading(req.body, resources, 'Legacy');
        const meters = resources.meters!.filter(({ registers }) => registers);
        // The meter is recognised by identity, as takeReading returns the stored object itself.
        // The others answer with saved as false.
        return meters.map((each) => (each === read ? answer : answerFor(each)));
      },
    },
  },
};

export function meterOf(supply: Supply): Meter {
  return {
    serialNumber: supply.meter,
    division: supply.division,
    state: 'CONTROL',
    currentDate: day(0),
    lastReadingDate: readingDay(supply, 0),
    lastReadingReason: 'MTR_PERIODIC',
    registers: [
      {
        serialNumber: supply.meter,
        registerNumber: '001',
        registerType: 'ET',
        activeFrom: `${supplyStart(supply)}T00:00:00`,
      },
    ],
  };
}

/** The older backend writes a blank between day and time. Numbers stand here without leading zeros. */
export function readingsOf(supply: Supply, separator: 'T' | ' '): Reading[] {
  // As the newest reading comes first, the last index is the reading from moving in. The meter
  // '000123' appears here as '123', and takeReading strips the zeros in the same way to find its
  // history.
  const { division, readings } = supply;
  return readings.map((readingResult, years) => ({
    serialNumber: supply.meter.replace(/^0+/, ''),
    readingDate: `${readingDay(supply, years)}${separator}00:00:00`,
    readingResult,
    readingUnit: division === 'GAS' ? 'M3' : 'KWH',
    readingReason: years === readings.length - 1 ? 'MTR_MOVE_IN' : 'MTR_PERIODIC',
    readingType: 'MTR_BY_CUSTOMER',
    readingStatus: 'MTR_RELEASED',
    registerName: 'ET',
  }));
}
