/*
 * Decides whether a rating request is due and passes it to the platform. A request needs the
 * feature flag, usable storage and a schedule that has been reached or doesn't exist yet; the next
 * date is then fixed before the store is asked. The app's own question is a separate path that
 * neither reads nor moves the schedule.
 */
import { inject, Injectable } from '@angular/core';
import { startOfToday } from 'date-fns';
import { AppReview } from '../../platform/app-review';
import { FeatureProvider } from '../feature/feature.provider';
import { LoggingService } from '../general/logging.service';
import { SheetService } from '../modal/sheet.service';
import { type ReviewSchedule, ReviewStorageService } from '../storage/review-storage.service';

const source = '[src:app:services:review:review.service]';

/** Asks for a rating in the store, at good moments and not too often. */
@Injectable({ providedIn: 'root' })
export class ReviewService {
  private readonly reviewStorage = inject(ReviewStorageService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly sheetService = inject(SheetService);
  private readonly appReview = inject(AppReview);
  private readonly log = inject(LoggingService);
  private currentReviewSchedule?: ReviewSchedule;

  async requestReview(): Promise<void> {
    if (!this.featureProvider.features.showRatingPopUp) {
      this.log.debug(source, 'Review popup feature disabled.');
      return;
    }
    if (!(await this.reviewStorage.checkStorageAvailability())) return;
    // Read from storage until a schedule is found, then kept in memory for the rest of the run.
    this.currentReviewSchedule ??= await this.reviewStorage.getReviewSchedule();
    const today = startOfToday();
    // The scheduled day itself is already due: with 30 March stored, 29 March returns here and 30
    // March goes on.
    if (this.currentReviewSchedule && today < new Date(this.currentReviewSchedule.nextScheduledPresentation)) {
      this.log.debug(source, 'Not showing review popup');
      return;
    }
    // Set before the request, so a request that fails also uses up its turn, and a later call in
    // this run sees the new date even if writing it fails.
    this.currentReviewSchedule = this.reviewStorage.calculateNextSchedule(today);
    void this.reviewStorage.storeReviewSchedule(this.currentReviewSchedule);
    try {
      await this.appReview.request();
      this.log.debug(source, 'Native App Review');
    } catch {
      // a phone without its store: the customer misses nothing
    }
  }

  /** The app's own question, for later callers; true if the customer wants to rate it. */
  async openReviewModal(): Promise<boolean> {
    const component = import('../../shell/modals/review.modal').then((m) => m.ReviewModal);
    const { closed } = await this.sheetService.open<boolean>(component, { cssClass: 'nuvra-half-modal' });
    // Closing the sheet without an answer counts as no, since only a strict true passes.
    return (await closed).data === true;
  }
}
