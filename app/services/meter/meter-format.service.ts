import { Injectable } from '@angular/core';
import { germanDay } from '../general/dates';
import { injectTexts } from '../general/texts';
import type { MeterHistoryEntry } from './meter';

/** A reading as its card on the dashboard shows it. */
export interface MeterHistoryViewModel {
  /** Why it was taken. */
  status: string;
  serial: string;
  /** Its place among the readings of its meter that stand together. */
  indexBySerial: number;
  readingResult: string;
  readingUnit: string;
  subTitleColor: 'red' | 'turquoise';
  /** The whole line that says when, and whether it was read or estimated. */
  readingDate: string;
}

/** Makes the reading cards of the dashboard. */
@Injectable({ providedIn: 'root' })
export class MeterFormatService {
  private readonly text = injectTexts();

  createHistoryDashboardViewModelNX(history: MeterHistoryEntry[]): MeterHistoryViewModel[] {
    let indexBySerial = 0;
    return history.map((entry, place) => {
      indexBySerial = place > 0 && entry.serialNumber === history[place - 1]?.serialNumber ? indexBySerial + 1 : 0;
      const date = germanDay(entry.readingDate);
      return {
        status: this.text(entry.readingReason),
        serial: entry.serialNumber,
        indexBySerial,
        readingResult: String(entry.readingResult || 0),
        readingUnit: this.text(entry.readingUnit),
        subTitleColor: entry.readingType === 'MTR_BY_ESTIMATION' ? 'red' : 'turquoise',
        readingDate:
          date && this.text('DASHBOARD.METER.LABEL.LAST_READING_DATE', { date, type: this.text(entry.readingType) }),
      };
    });
  }

  createHistoryDashboardViewModelLegacy(history: MeterHistoryEntry[]): MeterHistoryViewModel[] {
    return this.createHistoryDashboardViewModelNX(history);
  }
}
