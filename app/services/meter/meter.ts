import { dayOf } from '../general/dates';

/** One counting part of a meter. It is sent back with a reading as it came, with the reading added. */
export interface MeterRegister {
  registerNumber?: string;
  registerType?: string;
  readingResult?: number;
  readingDate?: string;
  /** Newer platform: the first day that it counts. */
  activeFrom?: string;
  /** In the answer to a reading: the value that was saved. */
  previousReadingAmount?: number;
  /** Newer platform: why the reading is taken. */
  readingReason?: string;
  /** Why the customer says that an unlikely reading is right. */
  noteKey?: string;
}

/** Whether a reading can be entered, and why or why not: "CONTROL", "BLOCKED" … Each refusal has a text. */
export type MeterState = string;

/** Told by the newer platform alone. */
interface NxMeterDetails {
  nextReadingReason?: string;
  periodicDate?: string;
  turnusNotification?: boolean;
  moveInNotification?: boolean;
  moveOutNotification?: boolean;
}

/** Added to a meter that is kept for a reading without a connection. */
interface KeptMeterDetails {
  meterreaddingAllowed?: boolean;
  minDate?: string;
  /** The account that it was kept for. */
  contractId?: string;
}

export interface Meter extends NxMeterDetails, KeptMeterDetails {
  /** May begin with zeros that nobody wants to see. */
  serialNumber: string;
  division: string;
  state: MeterState;
  /** The backend's today. */
  currentDate: string;
  lastReadingDate?: string;
  lastReadingReason?: string;
  moveInDate?: string;
  moveOutDate?: string;
  registers?: MeterRegister[];
}

/** A meter that has something to read. */
export type ReadableMeter = Meter & { registers: MeterRegister[] };

export const readableMeters = (meters: Meter[] | undefined): ReadableMeter[] =>
  Array.isArray(meters) ? meters.filter((meter): meter is ReadableMeter => Boolean(meter?.registers?.length)) : [];

/** A meter takes one reading a day. */
export function isReadToday({ currentDate, lastReadingDate }: Meter): boolean {
  const lastDay = dayOf(lastReadingDate);
  return lastDay !== undefined && lastDay === dayOf(currentDate);
}

/**
 * What is kept on the phone outlives a session that expired, and the meter's number does not tell whose it is: the next
 * tenant has the same one.
 */
export const isKeptFor = (accountId: string | undefined, { contractId }: Meter): boolean =>
  contractId === undefined || contractId === accountId;

/** What the backend makes of a reading that was sent. */
export interface MeterReadingResult {
  /** False if the reading is so unlikely that the customer has to confirm it. */
  saved: boolean;
  /** Reasons to choose from, by key, when it was not saved. */
  possibleNotes?: Record<string, string>;
  registers: MeterRegister[];
  readingUnit: string;
  lastReadingReason: string;
  serialNumber: string;
  /** Newer platform; 1 asks for an invoice at once. */
  metadata?: { triggerInvoice?: number };
}

/** An invoice follows a reading that was taken for one of these reasons. */
export const endsBillingPeriod = (readingReason: string | undefined): boolean =>
  ['MTR_03', 'MTR_MOVE_OUT', 'MTR_PERIODIC'].includes(readingReason ?? '');

export interface MeterHistoryEntry {
  serialNumber: string;
  /** The older backend writes a blank between day and time. */
  readingDate: string;
  readingResult: number;
  readingUnit: string;
  readingReason: string;
  /** Read or estimated. */
  readingType: string;
  readingStatus: string;
  /** Single, high or low tariff. */
  registerName?: string;
  isPlausible?: boolean;
  /** Added for display: what stood on both registers that day. */
  readingResultHT?: number[];
  readingResultNT?: number[];
  registerType?: string;
}

export const isSameReading = (one: MeterHistoryEntry, other: MeterHistoryEntry): boolean =>
  one.readingDate === other.readingDate &&
  one.registerName === other.registerName &&
  one.readingResult === other.readingResult;
