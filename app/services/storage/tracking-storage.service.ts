/*
 * Holds the customer's consent twice: stored under one key, and as a subject that tells listeners
 * of changes. Listeners hear false until the stored value has been read.
 */
import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { LoggingService } from '../general/logging.service';
import { StorageService } from './storage.service';

const source = '[src:app:services:storage:tracking-storage.service]: ';
const key = 'DoveZIVORTracking';

/** Whether the customer agrees that the app reports what they do. */
@Injectable({ providedIn: 'root' })
export class TrackingStorageService {
  private readonly storage = inject(StorageService);
  private readonly log = inject(LoggingService);
  private readonly consent = new BehaviorSubject(false);
  readonly trackingValueObservable = this.consent.asObservable();

  constructor() {
    // A missing or unreadable entry comes back as undefined and counts as no consent.
    void this.getTrackingValue().then((value) => this.consent.next(value === true));
  }

  async saveTrackingValue(value: boolean): Promise<void> {
    // Stored first, then announced, so listeners don't act on an answer that was not kept.
    if (await this.storage.saveEntry(key, value)) this.consent.next(value);
    else this.log.error(source, `Error while saving data, key: ${key}`);
  }

  /** Nobody has agreed, until the customer is asked again. */
  async removeTrackingValue(): Promise<void> {
    // Announced before the deletion, so listeners need not wait for the store.
    this.consent.next(false);
    await this.storage.deleteEntry(key);
  }

  getTrackingValue(): Promise<boolean | undefined> {
    return this.storage.getEntry(key);
  }
}
