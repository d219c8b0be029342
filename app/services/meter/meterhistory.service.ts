import { inject, Injectable } from '@angular/core';
import type { AccountType } from '../contract/contract-account';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { demandRecords } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { demandLink, getLink, type ResourceLink } from '../general/resource-links';
import { isSameReading, type MeterHistoryEntry } from './meter';

const source = '[src:app:services:meter:meterhistory.service]:';

/** What the meters of the selected account showed in the past. */
@Injectable({ providedIn: 'root' })
export class MeterHistoryService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly log = inject(LoggingService);
  private readonly nxHistory = new CachedLoad<MeterHistoryEntry[]>(source, 'NX', []);
  private readonly legacyHistory = new CachedLoad<MeterHistoryEntry[]>(source, 'Legacy', []);
  readonly nx = this.nxHistory.state;
  readonly legacy = this.legacyHistory.state;

  getNx(force: boolean, links: ResourceLink[]): void {
    this.nxHistory.load(force, getLink(links, 'meterhistory'), (link) => this.nxService.getData(link), {
      prepare: (list) => this.filterNxMeterhistory(list),
    });
  }

  getLegacy(force: boolean, links: ResourceLink[]): void {
    this.legacyHistory.load(force, getLink(links, 'meterhistory'), (link) => this.legacyService.getData(link));
  }

  /** What the backend says now, past cache and streams: they may be about another account. */
  async ask(type: AccountType, links: ResourceLink[]): Promise<MeterHistoryEntry[]> {
    const client = type === 'NX' ? this.nxService : this.legacyService;
    return demandRecords(await client.getData<MeterHistoryEntry[]>(demandLink(links, 'meterhistory')));
  }

  /** Writes every day and time in the one form that can be read as a date. */
  formatMeterhistoryDate(list: MeterHistoryEntry[]): MeterHistoryEntry[] {
    return list.map((entry) => ({ ...entry, readingDate: entry.readingDate?.replaceAll(' ', 'T') }));
  }

  /** The rows to show: of a meter with two tariffs one for each day, with what both registers showed. */
  prepareMeterHistory(list: MeterHistoryEntry[], serialNumber?: string): MeterHistoryEntry[] {
    const selected = serialNumber ? list.filter((entry) => entry.serialNumber === serialNumber) : list;
    if (list.some(({ registerName }) => registerName === 'ET')) return selected;
    const high = selected.filter(({ registerName }) => registerName === 'HT');
    const low = selected.filter(({ registerName }) => registerName === 'NT');
    return high.map((entry) => {
      const readingResultHT = resultsOf(high, entry.readingDate);
      const readingResultNT = resultsOf(low, entry.readingDate);
      const single = readingResultNT.length === 0 && { registerType: 'ET' };
      return { ...entry, readingResultHT, readingResultNT, ...single };
    });
  }

  /** The newer platform lists a reading again for each check that it went through: one of them is enough. */
  filterNxMeterhistory(list: MeterHistoryEntry[]): MeterHistoryEntry[] {
    try {
      const readings: MeterHistoryEntry[][] = [];
      for (const entry of list) {
        const same = readings.find(([first]) => first && isSameReading(first, entry));
        if (same) same.push(entry);
        else readings.push([entry]);
      }
      return readings.flatMap((entries) => this.filterMeterhistory(entries).slice(0, 1));
    } catch (error) {
      this.log.error(source, 'Failed to filter the meterhistory.', error);
      return list;
    }
  }

  /** Where some entries are plausible and others not, only the plausible ones count. */
  filterMeterhistory(group: MeterHistoryEntry[]): MeterHistoryEntry[] {
    const agreed = group.every(({ isPlausible }) => isPlausible === group[0]?.isPlausible);
    return this.getUniqueMeterReads(agreed ? group : group.filter(({ isPlausible }) => isPlausible === true));
  }

  getUniqueMeterReads(list: MeterHistoryEntry[]): MeterHistoryEntry[] {
    const results = list.map(({ readingResult }) => readingResult);
    return list.filter(({ readingResult }, place) => results.indexOf(readingResult) === place);
  }
}

const resultsOf = (entries: MeterHistoryEntry[], day: string): number[] =>
  entries.filter(({ readingDate }) => readingDate === day).map(({ readingResult }) => readingResult);
