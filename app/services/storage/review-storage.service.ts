import { inject, Injectable } from '@angular/core';
import { add } from 'date-fns';
import { LoggingService } from '../general/logging.service';
import { StorageService } from './storage.service';

const source = '[src:app:services:storage:review-storage.service]';
const key = 'reviewSchedule';

/** How long nobody is asked again. */
const REVIEW_SCHEDULE_INTERVAL = { months: 4 };

/** Two days, as ISO texts of their beginnings. */
export interface ReviewSchedule {
  lastPresented: string;
  nextScheduledPresentation: string;
}

/** When the customer was last asked for a rating, and may be asked again. */
@Injectable({ providedIn: 'root' })
export class ReviewStorageService {
  private readonly storage = inject(StorageService);
  private readonly log = inject(LoggingService);

  async storeReviewSchedule(schedule: ReviewSchedule): Promise<boolean> {
    const saved = await this.storage.saveEntry(key, schedule);
    if (!saved) this.log.error(source, 'An error occured while saving review schedule to storage.');
    return saved;
  }

  getReviewSchedule(): Promise<ReviewSchedule | undefined> {
    return this.storage.getEntry(key);
  }

  calculateNextSchedule(day: Date): ReviewSchedule {
    return {
      lastPresented: day.toISOString(),
      nextScheduledPresentation: add(day, REVIEW_SCHEDULE_INTERVAL).toISOString(),
    };
  }

  checkStorageAvailability(): Promise<boolean> {
    return this.storage.checkIfStorageExists();
  }
}
