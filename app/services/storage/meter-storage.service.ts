/*
 * Keeps four separate entries on the phone: the meters, their history, a reading taken offline and
 * the date of the last submitted one. Each has its own key with a method to save, get and remove
 * it, and these hand the key and a message for the failure case to one shared `LoggedStore`.
 * Nothing is cached here, so a get asks the store again each time.
 */
import { Injectable } from '@angular/core';
import { LoggedStore } from './logged-store';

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
  private readonly store = new LoggedStore(source);
  readonly meterStorageKey = 'meterStorageKey';
  readonly meterHistoryStorageKey = 'meterHistoryStorageKey';
  readonly offlineMeterPayloadStorageKey = 'offlineMeterPayloadStorageKey';
  /**
   * This text lacks the ending of the other keys. Entries are found by it, so a changed text would
   * no longer find what phones have already stored.
   */
  readonly lastSubmittedMeterDateStorageKey = 'lastSubmittedMeterDate';

  saveMeterToStorage(meters: unknown[]): Promise<boolean> {
    return this.store.save(this.meterStorageKey, meters, 'Error while storing meter');
  }

  /**
   * `Meter` is the caller's claim about what was saved; nothing here checks the entry against it.
   */
  getMeterFromStorage<Meter>(): Promise<Meter[] | undefined> {
    return this.store.get(this.meterStorageKey, 'Error while loading meter from storage');
  }

  removeMeterFromStorage(): Promise<boolean> {
    return this.store.remove(this.meterStorageKey, 'Could not delete meter from storage');
  }

  saveMeterHistoryToStorage(history: unknown[]): Promise<boolean> {
    return this.store.save(this.meterHistoryStorageKey, history, 'Error while storing meter history');
  }

  /** For later callers. */
  getMeterHistoryFromStorage<Entry>(): Promise<Entry[] | undefined> {
    return this.store.get(this.meterHistoryStorageKey, 'Error while loading meter history from storage');
  }

  removeMeterHistoryFromStorage(): Promise<boolean> {
    return this.store.remove(this.meterHistoryStorageKey, 'Could not delete meter history from storage');
  }

  /**
   * There is one key, so a new reading replaces the one before. The `Date` becomes ISO text once
   * it is written as JSON, which is why `OfflineMeterPayload` declares a string.
   */
  saveOfflineMeterPayloadToStorage(timestamp: Date, meters: unknown[]): Promise<boolean> {
    return this.store.save(
      this.offlineMeterPayloadStorageKey,
      { meters, timestamp },
      'Error while storing meter registers',
    );
  }

  getOfflineMeterPayloadFromStorage<Meter>(): Promise<OfflineMeterPayload<Meter> | undefined> {
    return this.store.get(this.offlineMeterPayloadStorageKey, 'Error while loading meter registers from storage');
  }

  removeOfflineMeterPayloadFromStorage(): Promise<boolean> {
    return this.store.remove(this.offlineMeterPayloadStorageKey, 'Could not delete meter payload from storage');
  }

  saveLastSubmittedMeterDate(date: Date | string): Promise<boolean> {
    const message = 'Error while storing last submitted meter date';
    // Brings both accepted forms to a `Date`, so that one format is stored. A text with only a day
    // counts as midnight UTC, not local time.
    return this.store.save(this.lastSubmittedMeterDateStorageKey, new Date(date), message);
  }

  /** As ISO text. */
  getLastSubmittedMeterDate(): Promise<string | undefined> {
    return this.store.get(
      this.lastSubmittedMeterDateStorageKey,
      'Error while loading last submitted meter date from storage',
    );
  }

  removeLastSubmittedMeterDate(): Promise<boolean> {
    return this.store.remove(
      this.lastSubmittedMeterDateStorageKey,
      'Could not delete last submitted meter date from storage',
    );
  }

  /**
   * One removal after the other. Their results are not looked at: one that answers false does not
   * keep the next from running, and the caller doesn't learn of it. A new key needs its removal
   * added here.
   */
  async removeAll(): Promise<void> {
    await this.removeMeterFromStorage();
    await this.removeMeterHistoryFromStorage();
    await this.removeOfflineMeterPayloadFromStorage();
    await this.removeLastSubmittedMeterDate();
  }
}
