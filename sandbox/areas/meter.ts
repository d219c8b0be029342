/*
 * Derives a supply's meter and its past readings in the form of either backend. Both start from
 * meterOf and readingsOf; the newer backend then adds the notification fields to the meter and a
 * plausibility flag to the readings. The dates come from the supply, so the meter and its history
 * agree on the latest reading day.
 */
import { day } from '../day';
import { type Division, readingDay, type Supply, supplyStart } from '../supply';
import type { Area } from './area';

export interface Meter {
  serialNumber: string;
  division: Division;
  /** Whether and why a reading can be entered. */
  state: string;
  currentDate: string;
  /**
   * Days are plain ISO dates here, whereas readingDate in the history carries a time as well.
   */
  lastReadingDate?: string;
  lastReadingReason?: string;
  moveInDate?: string;
  moveOutDate?: string;
  registers: { registerNumber: string; registerType: string; activeFrom?: string }[];
}

interface NxMeter extends Meter {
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
    // Reading -1 is the one after the latest, so periodicDate names the next regular reading.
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
  },
  legacy: {
    resources: (supply) => ({ meters: [meterOf(supply)], meterhistory: readingsOf(supply, ' ') }),
  },
};

function meterOf(supply: Supply): Meter {
  return {
    serialNumber: supply.meter,
    division: supply.division,
    state: 'CONTROL',
    currentDate: day(0),
    lastReadingDate: readingDay(supply, 0),
    lastReadingReason: 'MTR_PERIODIC',
    registers: [
      {
        registerNumber: '001',
        registerType: 'ET',
        activeFrom: `${supplyStart(supply)}T00:00:00`,
      },
    ],
  };
}

/** The older backend writes a blank between day and time. */
function readingsOf(supply: Supply, separator: 'T' | ' '): Reading[] {
  // The readings are ordered newest first, and the index doubles as the number of years back.
  // Given three of them, index 0 falls on the latest reading day and index 2 is the one from
  // moving in.
  const { division, readings } = supply;
  return readings.map((readingResult, years) => ({
    serialNumber: supply.meter,
    readingDate: `${readingDay(supply, years)}${separator}00:00:00`,
    readingResult,
    readingUnit: division === 'GAS' ? 'M3' : 'KWH',
    readingReason: years === readings.length - 1 ? 'MTR_MOVE_IN' : 'MTR_PERIODIC',
    readingType: 'MTR_BY_CUSTOMER',
    readingStatus: 'MTR_RELEASED',
    registerName: 'ET',
  }));
}
