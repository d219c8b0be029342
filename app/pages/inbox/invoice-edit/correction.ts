import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { ContractAccountService } from '../../../services/contract/contract-account.service';
import { ResetService } from '../../../services/general/reset.service';
import { inboxAddress, type InboxNavigationState, InboxSegment } from '../../../services/postbox/inbox-navigation';
import { InvoiceCorrectionService } from '../../../services/postbox/invoice-correction.service';
import { Sending } from '../../../shell/form/sending';
import { pageEvent } from '../../../shell/page/page-event';

/** Sends the calling form's text. Once it is taken the invoices come back, and the form is gone with what it held. */
export class Correction {
  private readonly invoiceCorrectionService = inject(InvoiceCorrectionService);
  private readonly accountService = inject(ContractAccountService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  private readonly resetService = inject(ResetService);
  private readonly sending: Sending;
  private taken = false;

  /** `failure` is what the log says of a fault. */
  constructor(failure: string) {
    this.sending = new Sending(failure);
    // the page lives on while the customer waits in another tab
    pageEvent('ionViewWillEnter').subscribe(() => this.taken && this.leave());
  }

  pendingRequest(): boolean {
    return this.sending.busy();
  }

  submit(note: string): Promise<void> {
    const page = this.router.url;
    const sameAccount = this.resetService.watchAccount();
    const account = this.accountService.getSelectedContract();
    return this.sending.run({
      send: () => this.invoiceCorrectionService.submitInvoiceCorrection(note, () => this.sending.about(account)),
      saved: (taken) => {
        this.taken = taken;
        if (taken && sameAccount() && this.router.url === page) this.leave();
      },
    });
  }

  private leave(): void {
    const state: InboxNavigationState = { segment: InboxSegment.INVOICES };
    void this.nav.navigateBack(inboxAddress('NX'), { state });
  }
}
