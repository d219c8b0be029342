import { inject, Injectable } from '@angular/core';
import { isKeptFor, type Meter, type ReadableMeter, readableMeters } from '../../../services/meter/meter';
import { MeterStorageService } from '../../../services/storage/meter-storage.service';
import { isSameMeter } from '../serial-number';

const hasReading = ({ registers }: ReadableMeter) => registers.some(({ readingResult }) => readingResult !== undefined);

/** The readings that were noted without a connection and wait to be sent. */
@Injectable({ providedIn: 'root' })
export class OfflineReadings {
  private readonly meterStorage = inject(MeterStorageService);

  /** True only if they can be read back: the customer walks away from the meter on this word. */
  async store(meters: Meter[]): Promise<boolean> {
    const timestamp = new Date();
    await this.meterStorage.saveOfflineMeterPayloadToStorage(timestamp, meters);
    return (await this.meterStorage.getOfflineMeterPayloadFromStorage())?.timestamp === timestamp.toISOString();
  }

  /** Those of one account. */
  async waiting(accountId: string): Promise<ReadableMeter[]> {
    const payload = await this.meterStorage.getOfflineMeterPayloadFromStorage<Meter>();
    return readableMeters(payload?.meters).filter((meter) => hasReading(meter) && isKeptFor(accountId, meter));
  }

  /** Forgets one meter's reading, and tells whether there was one. The others keep their age. */
  async remove(accountId: string, serialNumber: string): Promise<boolean> {
    const payload = await this.meterStorage.getOfflineMeterPayloadFromStorage<Meter>();
    if (!payload) return false;
    const meters = readableMeters(payload.meters);
    const others = meters.filter(
      (meter) => !(isKeptFor(accountId, meter) && isSameMeter(meter.serialNumber, serialNumber)),
    );
    if (others.some(hasReading))
      await this.meterStorage.saveOfflineMeterPayloadToStorage(new Date(payload.timestamp), others);
    else await this.meterStorage.removeOfflineMeterPayloadFromStorage();
    return meters.some((meter) => hasReading(meter) && !others.includes(meter));
  }
}
