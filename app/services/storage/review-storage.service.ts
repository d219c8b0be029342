import { inject, Injectable } from '@angular/core';
import { add } from 'date-fns';
import { LoggedStore } from './logged-store';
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
  private readonly store = new LoggedStore(source);

  storeReviewSchedule(schedule: ReviewSchedule): Promise<boolean> {
    return this.store.save(key, schedule, 'An error occured while saving review schedule to storage.');
  }

  getReviewSchedule(): Promise<ReviewSchedule | undefined> {
    return this.store.get(key, 'An error occured while retrieving review schedule from storage.');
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
