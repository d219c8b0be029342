/*
 * Sends one LOGIN event that combines the stored login option with the type and segment of the
 * selected contract account.
 */
import { inject, Injectable } from '@angular/core';
import { ContractAccountService } from '../contract/contract-account.service';
import { TrackingCategory, TrackingEvent, TrackingId } from '../general/tracking-vocabulary';
import { TrackingService } from '../general/tracking.service';
import { LoginStorageService } from '../storage/login-storage.service';

/** Reports whether the customer stays signed in: after a login, and when that changes. */
@Injectable({ providedIn: 'root' })
export class LoginTrackingService {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly trackingService = inject(TrackingService);
  private readonly loginStorage = inject(LoginStorageService);

  async trackLogin(): Promise<void> {
    // Read anew at each call, so a changed option has to be stored before this runs.
    const option = await this.loginStorage.getLoginOptionType();
    const { contract: account } = this.contractAccountService.getSelectedContract();
    // `permanent` and `biometric` give `yes`; any other option, or none, gives `no`. Without an
    // account, or with an empty type, `customer_type` becomes `not_exists`, while the segment is
    // passed on as it is.
    await this.trackingService.trackEvent(TrackingEvent.LOGIN, {
      category: TrackingCategory.INTERACTION,
      journey_id: TrackingId.ZLC_LOGIN,
      tool_id: TrackingId.ZLC_LOGIN,
      element_id: TrackingId.ZLC_LOGIN,
      step_id: TrackingId.ZLC_LOGIN,
      customer_type: account?.customerType || 'not_exists',
      customer_segment: account?.customerSegment,
      stay_logged_in: option === 'permanent' || option === 'biometric' ? 'yes' : 'no',
    });
  }
}
