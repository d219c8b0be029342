/*
 * Passes events and page views on to analytics while the user's stored consent is given. The
 * constructor follows that consent for the life of the service, and both tracking methods check
 * the flag it sets. Failures are logged and never reach the caller.
 */
import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { Analytics } from '../../platform/analytics';
import { TrackingStorageService } from '../storage/tracking-storage.service';
import { LoggingService } from './logging.service';

const source = '[src:app:services:general:tracking.service]: ';

/** Reports what users do, as long as they agree. */
@Injectable({ providedIn: 'root' })
export class TrackingService {
  private readonly analytics = inject(Analytics);
  private readonly log = inject(LoggingService);
  /**
   * Stays off until the storage reports a consent; what is tracked before that is dropped, not
   * queued.
   */
  trackingEnabled = false;
  /** Carries a login past the question for consent: the dashboard reports it on "COMPLETED". */
  readonly initialLoginTrack = new BehaviorSubject<'CLOSED' | 'INIT' | 'COMPLETED'>('CLOSED');

  constructor() {
    inject(TrackingStorageService).trackingValueObservable.subscribe((agreed) => {
      this.trackingEnabled = agreed;
      // Can go without waiting, as `report` catches a rejection itself.
      void this.report(this.analytics.setEnabled(agreed), 'An error occured while switching tracking.');
    });
  }

  async trackEvent(name: string, params: Record<string, unknown>): Promise<void> {
    if (!this.trackingEnabled) return;
    await this.report(this.analytics.logEvent(name, params), 'An error occured while tracking event.');
  }

  async trackPage(screenName: string): Promise<void> {
    if (!this.trackingEnabled) return;
    await this.report(this.analytics.setScreen(screenName, 'MainActivity'), 'An error occured while tracking page.');
  }

  /**
   * Takes a call that has already started, so the consent must be checked before calling this.
   */
  private async report(call: Promise<void>, message: string): Promise<void> {
    try {
      await call;
    } catch (error) {
      this.log.error(source, message, error);
    }
  }
}
