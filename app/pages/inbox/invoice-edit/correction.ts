import { inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { ResetService } from '../../../services/general/reset.service';
import { inboxAddress, type InboxNavigationState, InboxSegment } from '../../../services/postbox/inbox-navigation';
import { InvoiceCorrectionService } from '../../../services/postbox/invoice-correction.service';
import { Sending } from '../../../shell/form/sending';

/** Sends the calling form's text. Once it is taken the invoices come back, and the form is gone with what it held. */
export class Correction {
  private readonly invoiceCorrectionService = inject(InvoiceCorrectionService);
  private readonly nav = inject(NavController);
  private readonly resetService = inject(ResetService);
  private readonly sending: Sending;

  /** `failure` is what the log says of a fault. */
  constructor(failure: string) {
    this.sending = new Sending(failure);
  }

  pendingRequest(): boolean {
    return this.sending.busy();
  }

  submit(note: string): Promise<void> {
    const state: InboxNavigationState = { segment: InboxSegment.INVOICES };
    const sameAccount = this.resetService.watchAccount();
    return this.sending.run({
      send: () => this.invoiceCorrectionService.submitInvoiceCorrection(note, () => this.sending.about()),
      saved: (taken) => taken && sameAccount() && this.nav.navigateBack(inboxAddress('NX'), { state }),
    });
  }
}
