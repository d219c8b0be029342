import { inject } from '@angular/core';
import { LoggingService } from '../general/logging.service';
import type { LocalStorageService } from './local-storage.service';
import { StorageService } from './storage.service';

/** A store knows only keys. Through this one the log also says, under the owner's tag, what was not kept or found. */
export class LoggedStore {
  private readonly log = inject(LoggingService);

  constructor(
    private readonly source: string,
    private readonly storage: StorageService | LocalStorageService = inject(StorageService),
  ) {}

  /** False if the value could not be written. */
  async save(key: string, value: unknown, failure: string): Promise<boolean> {
    const saved = await this.storage.saveEntry(key, value);
    if (!saved) this.log.error(this.source, failure);
    return saved;
  }

  /** A value that is not stored is no failure. */
  get<T>(key: string, failure: string): Promise<T | undefined> {
    return this.storage.getEntry<T>(key, () => this.log.error(this.source, failure));
  }

  /** False if the value may still be there. */
  async remove(key: string, failure: string): Promise<boolean> {
    const removed = await this.storage.deleteEntry(key);
    if (!removed) this.log.error(this.source, failure);
    return removed;
  }
}
