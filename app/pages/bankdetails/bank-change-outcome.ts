/*
 * Does what comes after a bank account was changed, for accounts of either type. A form calls
 * track once the change is saved, then confirm, which goes from the success sheet to the survey
 * and on to the review request. A logout in the meantime ends that chain after the sheet.
 */
import { inject, Injectable } from '@angular/core';
import { type AccountType, backendSegment } from '../../services/contract/contract-account';
import { ResetService } from '../../services/general/reset.service';
import { injectTexts } from '../../services/general/texts';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import type { SuccessModalOptions } from '../../services/modal/modal-options';
import { ModalService } from '../../services/modal/modal.service';
import { ReviewService } from '../../services/review/review.service';
import { SurveyService } from '../../services/survey/survey.service';
import { type IbanUsage, usageLabels } from './iban-usage';

const title = 'MY_BANK_DETAILS.SUCCESS.UPDATE_SUCCESS';
/**
 * THG stands beside the account types because it takes precedence: confirm('Legacy', true) shows
 * its sheet, confirm('Legacy', false) the plain title. The Record type demands a sheet for each
 * account type.
 */
const successSheets: Record<AccountType | 'THG', SuccessModalOptions> = {
  NX: { title, button: 'MY_BANK_DETAILS.SUCCESS.BUTTON_TEXT', cssClass: 'nuvra-quarter-modal' },
  Legacy: { title },
  THG: {
    title: 'THG.MODAL.BANKDATA.TITLE',
    text: 'THG.MODAL.BANKDATA.DESCRIPTION',
    textIcon: 'car_electric',
    titleIcon: 'rating_positive',
  },
};

export const bankChangeRefused = { title: 'MY_BANK_DETAILS.ERROR.SUBMIT_ERROR', withContact: false };

/** What follows a change of the bank accounts, on either backend. */
@Injectable({ providedIn: 'root' })
export class BankChangeOutcome {
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);
  private readonly surveyService = inject(SurveyService);
  private readonly reviewService = inject(ReviewService);
  private readonly resetService = inject(ResetService);
  private readonly text = injectTexts();

  /**
   * Not awaited, so tracking holds nothing up. What is sent as the option is the translated label,
   * not the code such as 'DEBIT'.
   */
  track(usage: IbanUsage): void {
    void this.trackingService.trackEvent(TrackingEvent.SUBMIT, {
      category: TrackingCategory.CONVERSION,
      journey_id: TrackingId.PAYMENT_METHOD,
      tool_id: TrackingId.PAYMENT_METHOD,
      element_id: TrackingId.PAYMENT_METHOD,
      step_id: TrackingId.BANK_DETAILS,
      option: this.text(usageLabels[usage]),
    });
  }

  /** Somebody on the way to the GHG premium is not held up by a survey. */
  async confirm(type: AccountType, isThg: boolean, about?: string): Promise<void> {
    // The spread makes a copy, so the `about` of one change doesn't stay behind in the shared
    // sheets.
    await this.modalService.showSuccessModal({ ...successSheets[isThg ? 'THG' : type], about });
    // Has to be read after the await, because the customer may have been logged out by then;
    // neither survey nor review should follow in that case.
    if (this.resetService.loggedOut) return;
    // 'Legacy' gives the view /tabs/menu/bank-details/legacy. The survey is not awaited, so the
    // review request doesn't depend on its end.
    if (!isThg) void this.surveyService.showSurvey({ currentView: `/tabs/menu/bank-details/${backendSegment(type)}` });
    await this.reviewService.requestReview();
  }
}
