/*
 * Asks for confirmation and, once it is given, ends the session, goes to the login page and then
 * sees to tracking, the review request and the survey. The inputs do not affect the logout itself:
 * one decides about the hint, the other two go into the tracking event. Choosing to stay just
 * closes the sheet.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { AuthenticationService } from '../../services/authentication/authentication.service';
import { LoggingService } from '../../services/general/logging.service';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { ReviewService } from '../../services/review/review.service';
import type { LoginOption } from '../../services/storage/login-storage.service';
import { SurveyService } from '../../services/survey/survey.service';
import { sheetCloser } from '../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../shell/sheet/sheet.component';

/** Asks before the customer is signed out. */
@Component({
  selector: 'app-logout',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline scheme="darkgrey" size="h4" [text]="'LOGIN.POPUP.LOGOUT.MESSAGE' | translate" />
      @if (loginOptionType() === 'permanent' || loginOptionType() === 'biometric') {
        <p>{{ 'LOGIN.POPUP.LOGOUT.HINT' | translate }}</p>
      }
      <nuvra-ui-button
        full-width-on-mobile
        data-test="confirm-logout"
        [text]="'LOGIN.POPUP.LOGOUT.LOGOUT' | translate"
        (click)="logout()"
      />
      <nuvra-ui-link hide-icon [text]="'LOGIN.POPUP.LOGOUT.STAY' | translate" (click)="modalDismiss()" />
    </nuvra-modal>
  `,
  styleUrl: '../../shell/sheet/sheet.css',
})
export class LogoutModal {
  private readonly authService = inject(AuthenticationService);
  protected readonly modalDismiss = sheetCloser();
  private readonly trackingService = inject(TrackingService);
  private readonly reviewService = inject(ReviewService);
  private readonly qualtricsService = inject(SurveyService);
  private readonly nav = inject(NavController);
  private readonly log = inject(LoggingService);
  readonly contractType = input<string>();
  readonly customerSegment = input<string>();
  /**
   * The hint appears for permanent and biometric; with another value, or none, it is left out.
   */
  readonly loginOptionType = input<LoginOption>();

  protected async logout(): Promise<void> {
    // Both inputs are read before the sheet is dismissed, so the event sent later does not depend
    // on a component that is already closed. A missing value is reported as not_exists.
    const customer_type = this.contractType() ?? 'not_exists';
    const customer_segment = this.customerSegment() ?? 'not_exists';
    // Not awaited, so the sheet closes while the logout is under way.
    void this.modalDismiss();
    try {
      // The order matters: the login page may open only after the session has ended. If this call
      // fails, the catch takes over and there is no navigation, event, review request or survey.
      await this.authService.logoutUser();
      await this.nav.navigateRoot('/login');
      // Sent after the navigation, so the event stands for a logout that went through.
      void this.trackingService.trackEvent(TrackingEvent.LOGOUT, {
        category: TrackingCategory.INTERACTION,
        journey_id: TrackingId.ZLC_LOGOUT,
        tool_id: TrackingId.ZLC_LOGOUT,
        element_id: TrackingId.ZLC_LOGOUT,
        step_id: TrackingId.ZLC_LOGOUT,
        customer_type,
        customer_segment,
      });
      void this.reviewService.requestReview();
      // Awaited, unlike the tracking and the review request, so that a failing survey is logged by
      // the catch below.
      await this.qualtricsService.showSurvey({ currentView: '/tabs/menu' });
    } catch (error) {
      this.log.error('An error occured while logging out.', error);
    }
  }
}
