import { inject, Injectable } from '@angular/core';
import { LoggingService } from '../general/logging.service';
import { StorageService } from './storage.service';

const source = '[src:app:services:storage:meter-storage.service]';

/** A reading taken without a connection. */
export interface OfflineMeterPayload<Meter = unknown> {
  meters: Meter[];
  /** When it was taken, as ISO text. */
  timestamp: string;
}

/** What the phone keeps of the selected account's meters, so that a reading can be taken without a connection. */
@Injectable({ providedIn: 'root' })
export class MeterStorageService {
  private readonly storage = inject(StorageService);
  private readonly log = inject(LoggingService);
  readonly meterStorageKey = 'meterStorageKey';
  readonly meterHistoryStorageKey = 'meterHistoryStorageKey';
  readonly offlineMeterPayloadStorageKey = 'offlineMeterPayloadStorageKey';
  readonly lastSubmittedMeterDateStorageKey = 'lastSubmittedMeterDate';

  saveMeterToStorage(meters: unknown[]): Promise<boolean> {
    return this.save(this.meterStorageKey, meters, 'Error while storing meter');
  }

  getMeterFromStorage<Meter>(): Promise<Meter[] | undefined> {
    return this.storage.getEntry(this.meterStorageKey);
  }

  removeMeterFromStorage(): Promise<void> {
    return this.storage.deleteEntry(this.meterStorageKey);
  }

  saveMeterHistoryToStorage(history: unknown[]): Promise<boolean> {
    return this.save(this.meterHistoryStorageKey, history, 'Error while storing meter history');
  }

  getMeterHistoryFromStorage<Entry>(): Promise<Entry[] | undefined> {
    return this.storage.getEntry(this.meterHistoryStorageKey);
  }

  removeMeterHistoryFromStorage(): Promise<void> {
    return this.storage.deleteEntry(this.meterHistoryStorageKey);
  }

  saveOfflineMeterPayloadToStorage(timestamp: Date, meters: unknown[]): Promise<boolean> {
    return this.save(this.offlineMeterPayloadStorageKey, { meters, timestamp }, 'Error while storing meter registers');
  }

  getOfflineMeterPayloadFromStorage<Meter>(): Promise<OfflineMeterPayload<Meter> | undefined> {
    return this.storage.getEntry(this.offlineMeterPayloadStorageKey);
  }

  removeOfflineMeterPayloadFromStorage(): Promise<void> {
    return this.storage.deleteEntry(this.offlineMeterPayloadStorageKey);
  }

  saveLastSubmittedMeterDate(date: Date | string): Promise<boolean> {
    const message = 'Error while storing last submitted meter date';
    return this.save(this.lastSubmittedMeterDateStorageKey, new Date(date), message);
  }

  /** As ISO text. */
  getLastSubmittedMeterDate(): Promise<string | undefined> {
    return this.storage.getEntry(this.lastSubmittedMeterDateStorageKey);
  }

  removeLastSubmittedMeterDate(): Promise<void> {
    return this.storage.deleteEntry(this.lastSubmittedMeterDateStorageKey);
  }

  private async save(key: string, value: unknown, message: string): Promise<boolean> {
    const saved = await this.storage.saveEntry(key, value);
    if (!saved) this.log.error(source, message);
    return saved;
  }
}
