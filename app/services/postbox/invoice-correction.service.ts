import { inject, Injectable } from '@angular/core';
import { ContactService } from '../contact/contact.service';
import { ContractAccountService } from '../contract/contract-account.service';
import { LoggingService } from '../general/logging.service';
import { TokenService } from '../general/token.service';
import { ModalService } from '../modal/modal.service';

/** Asks the customer service to correct the selected account's latest invoice. */
@Injectable({ providedIn: 'root' })
export class InvoiceCorrectionService {
  private readonly contactService = inject(ContactService);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly tokenService = inject(TokenService);
  private readonly modalService = inject(ModalService);
  private readonly loggingService = inject(LoggingService);

  /**
   * True once the request is taken and the customer has closed the sheet that says so. Never fails: a refusal has a
   * sheet too. `about` names the account that they are about, if another one is shown by then.
   */
  async submitInvoiceCorrection(note: string, about?: () => string | undefined): Promise<boolean> {
    const sessionEnded = this.tokenService.watchSession();
    const taken = await this.send(note).catch((error: unknown) => {
      this.loggingService.error('Failed to submit the invoice correction.', error);
      return false;
    });
    if (sessionEnded()) return false;
    if (taken)
      await this.modalService.showSuccessModal({
        title: 'CONTACT.MESSAGE.SUCCESS_TITLE',
        text: 'CONTACT.MESSAGE.SUCCESS_TEXT',
        about: about?.(),
      });
    else void this.modalService.showError(undefined, { title: 'CONTACT.ERROR.SUBMIT_ERROR', about: about?.() });
    return taken;
  }

  private async send(note: string): Promise<boolean> {
    const { id, contract: account, type } = this.contractAccountService.getSelectedContract();
    const reasons = this.contactService.getContactReasonOptions(type);
    if (!account || !reasons) throw new Error('No account of the newer platform is selected');
    return this.contactService.submitContactRequest(account.links, 'NX', {
      AccountNumber: account.billingAddressCustomerName?.accountId,
      Note: note,
      Type: reasons.INVOICE,
      contractId: id,
    });
  }
}
