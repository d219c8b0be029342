import { inject, Injectable } from '@angular/core';
import { TrackingCategory, TrackingEvent, TrackingId, TrackingPageName } from '../general/tracking-vocabulary';
import { TrackingService } from '../general/tracking.service';
import { ModalService } from '../modal/modal.service';

/** The switch to another tariff, which runs on the supplier's site. */
@Injectable({ providedIn: 'root' })
export class ProductSwitchService {
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);
  /** Nobody has to be asked before the site is left: the flow there is finished or given up. */
  hideLeaveProductSwitchViewModal = false;

  async showProductSwitchSuccessModal(): Promise<void> {
    await this.openSuccessModal();
    this.trackSuccessModal(TrackingEvent.VIEW, TrackingId.PW_SUBMIT, 'dovezivor://pw/success');
  }

  /** Thanks the customer and tells what comes next, which is the same for a home move. */
  async openSuccessModal(): Promise<void> {
    const sheet = import('../../shell/modals/product-switch-success.modal').then((m) => m.ProductSwitchSuccessModal);
    await this.modalService.open(sheet, { backdrop: false });
  }

  trackSuccessModal(event: TrackingEvent, link_text: string, link_path: string): void {
    void this.trackingService.trackEvent(event, {
      category: TrackingCategory.INTERACTION,
      journey_id: TrackingId.PW_B2C,
      tool_id: TrackingId.PW_MODAL,
      element_id: TrackingId.PW_MODAL,
      step_id: TrackingId.PW_TY,
      link_text,
      link_path,
      condition: location.href.includes('dashboard') ? TrackingPageName.START : TrackingPageName.CONTRACT,
    });
  }
}
