/*
 * Loads the meters and sends readings for two platforms, each with its own cache and backend
 * service. Loaded meters aren't returned but come through `nx` and `legacy`; the answer to a
 * reading goes straight to the caller. After sending a reading, a caller has to load the meters
 * again.
 */
import { inject, Injectable } from '@angular/core';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { CachedLoad } from '../general/cached-load';
import { demandLink, getLink, type ResourceLink } from '../general/resource-links';
import type { Meter, MeterReadingResult, MeterRegister } from './meter';

const source = '[src:app:services:meter:meter.service]:';

/** The meters of the selected account. */
@Injectable({ providedIn: 'root' })
export class MeterService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly nxMeters = new CachedLoad<Meter[]>(source, 'NX', []);
  private readonly legacyMeters = new CachedLoad<Meter[]>(source, 'Legacy', []);
  readonly nx = this.nxMeters.state;
  readonly legacy = this.legacyMeters.state;
  /** The states of a meter in which a reading can be entered. */
  readonly allowedMeterReadingStates = ['MOVE_IN', 'CONTROL', 'PERIODIC', 'MOVE_OUT'];

  getNx(force: boolean, links: ResourceLink[]): void {
    this.nxMeters.load(force, getLink(links, 'meters'), (link) => this.nxService.getData(link));
  }

  getLegacy(force: boolean, links: ResourceLink[]): void {
    this.legacyMeters.load(force, getLink(links, 'meters'), (link) => this.legacyService.getData(link));
  }

  /** The meters stay pending until they are loaded again. */
  async putNxMeter(registers: MeterRegister[], links: ResourceLink[]): Promise<MeterReadingResult[]> {
    // Set before the request, so that subscribers don't take the old meters for current ones.
    // Nothing in this method ends the wait, even if the reading is refused.
    this.nxMeters.pending();
    // Here a reading goes to the history's link, on the older platform to that of the meters. As
    // the method is async, a missing link becomes a rejection.
    return this.nxService.putData(demandLink(links, 'meterhistory'), registers);
  }

  async putLegacyMeter(registers: MeterRegister[], links: ResourceLink[]): Promise<MeterReadingResult[]> {
    this.legacyMeters.pending();
    return this.legacyService.change('PUT', demandLink(links, 'meters'), registers);
  }
}
