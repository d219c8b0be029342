import { inject, Injectable } from '@angular/core';
import { Preferences } from '../../platform/preferences';
import { LoggingService } from '../general/logging.service';

const source = '[src:app:services:storage:local-storage.service]: ';

/** Display state under keys in the phone's preferences, as JSON. No failure reaches the caller. */
@Injectable({ providedIn: 'root' })
export class LocalStorageService {
  private readonly preferences = inject(Preferences);
  private readonly log = inject(LoggingService);

  /** For later callers. */
  checkIfStorageExists(): Promise<boolean> {
    return Promise.resolve(true);
  }

  async checkIfEntryExistsInKeychain(key: string): Promise<boolean> {
    return (await this.getStoredKeys()).includes(key);
  }

  /** False if the value could not be written. */
  async saveEntry(key: string, value: unknown): Promise<boolean> {
    try {
      this.log.debug(source, `Key: ${key}, value: ${String(value)}`);
      await this.preferences.set(key, JSON.stringify(value));
      this.log.info(source, 'Data saved successfully', value);
      return true;
    } catch (error) {
      this.log.error(source, `Error while saving data, key: ${key}`, error);
      return false;
    }
  }

  /** Nothing for a value that is not stored, or can't be read; only the latter calls `failed`. */
  async getEntry<T>(key: string, failed?: () => void): Promise<T | undefined> {
    try {
      const value = JSON.parse((await this.preferences.get(key)) ?? 'null') as T | null;
      this.log.info(source, 'Read from storage was successful', value);
      return value ?? undefined;
    } catch (error) {
      this.log.warn(source, `User aborted authentication or entry could not be read. Key: ${key}`, error);
      failed?.();
      return undefined;
    }
  }

  /** False if the value could not be deleted. */
  async deleteEntry(key: string): Promise<boolean> {
    try {
      if (await this.checkIfEntryExistsInKeychain(key)) await this.preferences.remove(key);
      return true;
    } catch (error) {
      this.log.error(source, 'Error while deleting key from storage', error);
      return false;
    }
  }

  async getStoredKeys(): Promise<string[]> {
    try {
      return await this.preferences.keys();
    } catch (error) {
      this.log.warn(source, 'Error while fetching keys: ', error);
      return [];
    }
  }
}
