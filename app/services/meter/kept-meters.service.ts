import { inject, Injectable } from '@angular/core';
import { today } from '../general/dates';
import { ContractStorageService } from '../storage/contract-storage.service';
import { MeterStorageService } from '../storage/meter-storage.service';
import { isKeptFor, isReadToday, type Meter, type ReadableMeter, readableMeters } from './meter';

/** The meters that the meter page has left on the phone, for a reading without a connection. */
@Injectable({ providedIn: 'root' })
export class KeptMetersService {
  private readonly contractStorage = inject(ContractStorageService);
  private readonly meterStorage = inject(MeterStorageService);

  /** Those of the account that was selected last. */
  async getMeters(): Promise<ReadableMeter[]> {
    const selection = await this.contractStorage.getContractSelection();
    const kept = readableMeters(await this.meterStorage.getMeterFromStorage<Meter>());
    return kept.filter((meter) => isKeptFor(selection?.contractId, meter));
  }

  /** Whether there is one to note a reading for. */
  async takeReading(): Promise<boolean> {
    const selection = await this.contractStorage.getContractSelection();
    const meters = await this.getMeters();
    // of the newer platform's meters only the first is shown
    return (selection?.contractType === 'NX' ? meters.slice(0, 1) : meters).map(asOfToday).some(takesReading);
  }
}

/** The day on which it was kept is over: the phone alone tells the present one. */
export const asOfToday = (meter: ReadableMeter): ReadableMeter => ({ ...meter, currentDate: today() });

export const takesReading = (meter: Meter): boolean => meter.meterreaddingAllowed === true && !isReadToday(meter);
