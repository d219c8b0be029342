import { inject, Injectable } from '@angular/core';
import { Device } from '../../platform/device';
import { SecureStore } from '../../platform/secure-store';
import { LoggingService } from '../general/logging.service';

const source = '[src:app:services:storage:storage.service]: ';

/** Values under keys in the phone's secure store, as JSON. No failure reaches the caller; no value reaches the log. */
@Injectable({ providedIn: 'root' })
export class StorageService {
  private readonly store = inject(SecureStore);
  private readonly log = inject(LoggingService);
  private readonly device = inject(Device);
  readonly storageInitialized = this.create();

  checkIfStorageExists(): Promise<boolean> {
    return this.storageInitialized;
  }

  async checkIfEntryExistsInKeychain(key: string): Promise<boolean> {
    try {
      const keys = await this.keys();
      this.log.debug(source, 'The keychain contains the following keys: ', keys);
      return keys.includes(key);
    } catch (error) {
      this.log.warn('', 'Eintrag existiert noch nicht in keychain!', error);
      return false;
    }
  }

  /** False if the value could not be written. */
  async saveEntry(key: string, value: unknown): Promise<boolean> {
    try {
      this.log.debug(source, `Saving key: ${key}`);
      await this.opened();
      await this.store.set(key, JSON.stringify(value));
      this.log.info(source, 'Data saved successfully');
      return true;
    } catch (error) {
      this.log.error(source, `Error while saving data, key: ${key}`, error);
      return false;
    }
  }

  /** Nothing for a value that is not stored, or can't be read; only the latter calls `failed`. */
  async getEntry<T>(key: string, failed?: () => void): Promise<T | undefined> {
    if (!(await this.checkIfStorageExists())) return undefined;
    const message = `User aborted authentication or entry could not be read. Key: ${key}`;
    try {
      const text = await this.store.get(key);
      if (text === null) {
        this.log.info(source, message);
        return undefined;
      }
      const value = JSON.parse(text) as T;
      this.log.info(source, 'Read from storage was successful');
      return value;
    } catch (error) {
      const missing = String(error).includes('the specified item could not be found');
      this.log[missing ? 'info' : 'warn'](source, message, nameOf(error));
      if (!missing) failed?.();
      return undefined;
    }
  }

  /** False if the value could not be deleted. */
  async deleteEntry(key: string): Promise<boolean> {
    try {
      if (await this.checkIfEntryExistsInKeychain(key)) await this.store.remove(key);
      return true;
    } catch (error) {
      this.log.error(source, 'Error while deleting key from storage', error);
      return false;
    }
  }

  async getStoredKeys(): Promise<string[]> {
    try {
      return await this.keys();
    } catch (error) {
      this.log.warn(source, 'Error while fetching keys: ', error);
      return [];
    }
  }

  /** For later callers. */
  async clearStorage(): Promise<void> {
    try {
      await this.opened();
      await this.store.clear();
    } catch (error) {
      this.log.warn(source, 'Error while clearing the storage.', error);
    }
  }

  private async create(): Promise<boolean> {
    try {
      await this.device.ready;
      await this.store.open('DoveZivorSecureStorage');
      this.log.debug('SecureStorage is initialized and available');
      return true;
    } catch (error) {
      this.log.error('SecureStorage could not be initialized', error);
      return false;
    }
  }

  private async opened(): Promise<void> {
    if (!(await this.storageInitialized)) throw new Error('The secure store is not available');
  }

  private async keys(): Promise<string[]> {
    await this.opened();
    return this.store.keys();
  }
}

/** A parser quotes the text that it could not read: of such an error only the kind may be logged. */
const nameOf = (error: unknown): unknown => (error instanceof SyntaxError ? error.name : error);
