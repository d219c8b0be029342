import { dayOf } from '../../../services/general/dates';
import { isSameReading, type MeterHistoryEntry } from '../../../services/meter/meter';
import type { MeterNavigationState } from '../../../services/meter/meter-navigation';

/** The readings of one meter. */
export interface MeterHistoryGroup {
  serialNumber: string;
  /** Those that are shown. */
  history: MeterHistoryEntry[];
  /** The day of its newest reading, shown or not. */
  dateFrom?: string;
  /** The day of its oldest, if it has several. */
  dateTo?: string;
}

/** The first so many readings by meter, in the order in which the meters occur. */
export function groupByMeter(list: MeterHistoryEntry[], visible: number): MeterHistoryGroup[] {
  const shown = list.slice(0, visible);
  return [...new Set(shown.map(({ serialNumber }) => serialNumber))].map((serialNumber) => {
    const isOwn = (entry: MeterHistoryEntry) => entry.serialNumber === serialNumber;
    const days = list.filter(isOwn).flatMap(({ readingDate }) => dayOf(readingDate) ?? []);
    days.sort();
    const dateTo = days.length > 1 ? days[0] : undefined;
    return { serialNumber, history: shown.filter(isOwn), dateFrom: days.at(-1), dateTo };
  });
}

/** What the registers showed, each with the key of its label. */
export function valuesOf(entry: MeterHistoryEntry): { label: string; value: number }[] {
  const { readingResult, readingResultHT: high, readingResultNT: low } = entry;
  if (!low?.length) return readingResult ? [{ label: 'MY_METER.TITLE', value: readingResult }] : [];
  if (!high?.length) return [];
  return [
    ...high.map((value) => ({ label: 'MY_METER.LABEL.METER_HT', value: value ?? 0 })),
    ...low.map((value) => ({ label: 'MY_METER.LABEL.METER_NT', value: value ?? 0 })),
  ];
}

/** A value that was estimated for an invoice is called an interim reading. */
export const reasonOf = ({ readingType, readingReason }: MeterHistoryEntry): string =>
  readingType === 'MTR_BY_ESTIMATION' && readingReason === 'MTR_01' ? 'MTR_CONTROL' : readingReason;

/**
 * The pane to open, counted within its meter; -1 for none. The dashboard counts otherwise where meters alternate or
 * where two tariffs share a row, so the reading itself is looked for first.
 */
export function paneOf(asked: MeterNavigationState, history: MeterHistoryEntry[], rows: MeterHistoryEntry[]): number {
  const reading = history[asked.totalIndex ?? -1];
  const own = rows.filter(({ serialNumber }) => serialNumber === asked.accordionSerial);
  const row =
    reading &&
    (own.find((each) => isSameReading(each, reading)) ??
      own.find(({ readingDate }) => readingDate === reading.readingDate));
  return row ? own.indexOf(row) : (asked.expandAccordion ?? -1);
}
