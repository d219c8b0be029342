/*
 * Turns two small forms, a written message and the wish for a callback, into one kind of contact
 * request for the selected account. What is typed and chosen sits in signals, and content derives
 * from them what each form would send. submitRequest takes that content, lets Sending run the
 * number check and the call, and ends in thank, which empties the fields and closes the sheet if
 * there is one. A reason is chosen by its key but sent as the value that the contact service gives
 * for the account's type.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, linkedSignal, signal } from '@angular/core';
import { IonModalToken } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { type ContactReason, type ContactRequest, ContactService } from '../../services/contact/contact.service';
import { FeatureProvider } from '../../services/feature/feature.provider';
import { LoggingService } from '../../services/general/logging.service';
import { isRejection } from '../../services/general/look-ups';
import { PhoneValidationService } from '../../services/general/phone-validation.service';
import { passes } from '../../services/general/validation-result';
import { ModalService } from '../../services/modal/modal.service';
import { FormEntryComponent } from '../../shell/form-entry/form-entry.component';
import { Sending } from '../../shell/form/sending';
import { TypedDirective } from '../../shell/form/typed.directive';
import { pageAccount } from '../../shell/page/page-account';
import { sheetCloser } from '../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../shell/sheet/sheet.component';
import { contactOpener } from './open-contact';

const source = '[src:app:pages:contact:contact.page]:';

/** A message to the customer service, or the wish to be called back. It is a sheet, and a page as well. */
@Component({
  selector: 'app-contact',
  imports: [FormEntryComponent, SheetComponent, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'contact.page.html',
  styleUrl: '../../shell/sheet/sheet.css',
  styles: 'section + section { margin-top: var(--nuvra-margin-large); }',
})
export class ContactPage {
  private readonly contactService = inject(ContactService);
  private readonly phoneValidationService = inject(PhoneValidationService);
  private readonly modalService = inject(ModalService);
  private readonly log = inject(LoggingService);
  /**
   * Ionic provides the token inside a modal only, so null means that the page was reached by its
   * route and has no sheet to close.
   */
  private readonly isSheet = inject(IonModalToken, { optional: true }) !== null;
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly account = pageAccount();
  protected readonly close = sheetCloser();
  /** The older backend takes no message from the app: there it opens the portal. */
  protected readonly openPortal = contactOpener();
  protected readonly sending = new Sending(`${source} Failed to send the contact form.`);
  readonly preSelection = input<ContactReason>();

  /**
   * An empty object where the service has no options: every key then yields undefined, and both
   * forms stay incomplete.
   */
  private readonly reasons = computed<Partial<Record<string, string>>>(
    () => this.contactService.getContactReasonOptions(this.account.type()) ?? {},
  );
  protected readonly reasonKeys = computed(() => Object.keys(this.reasons()).sort());
  /**
   * Starts with the reason the opener passed in, can be overwritten by the form, and is set anew
   * when the input changes.
   */
  protected readonly messageReason = linkedSignal<string>(() => this.preSelection() ?? '');
  protected readonly callbackReason = signal('');
  protected readonly contactFormText = signal('');
  protected readonly contactFormPhoneNumber = signal('');
  protected readonly invalidNumber = signal(false);
  /** A number that was emptied after its request is not missing. */
  protected readonly justSent = signal(false);

  /** What each form says; nothing while it is incomplete. */
  protected readonly content = computed(() => {
    // The capitals are those of the request's fields, as the shorthand below uses the names as
    // keys.
    const [Note, PhoneNumber] = [this.contactFormText(), this.contactFormPhoneNumber()];
    // A key that this type of account does not offer gives undefined, so an unsuitable
    // preselection sends nothing.
    const message = this.reasons()[this.messageReason()];
    const callback = this.reasons()[this.callbackReason()];
    return {
      MESSAGE: message && Note ? { Type: message, Note } : undefined,
      CALLBACK: callback && PhoneNumber ? { Type: callback, PhoneNumber } : undefined,
    };
  });

  /**
   * Both marks belong to the text before: the verdict to the old number, justSent to the field
   * that thank emptied.
   */
  protected typeNumber(text: string): void {
    this.contactFormPhoneNumber.set(text);
    this.invalidNumber.set(false);
    this.justSent.set(false);
  }

  protected async submitRequest(kind: 'MESSAGE' | 'CALLBACK'): Promise<void> {
    // All three are read before the first await, so typing on or switching the account does not
    // change a request under way.
    const [content, account, type] = [this.content()[kind], this.account.record(), this.account.type()];
    if (!content || !account || !type) return;
    const AccountNumber = account.billingAddressCustomerName?.accountId;
    const body: ContactRequest = { AccountNumber, contractId: account.id, ...content };
    await this.sending.run({
      // Only a callback has a number; a message goes out without this check.
      ready: () => body.PhoneNumber === undefined || this.checkNumber(body.PhoneNumber),
      rejected: this.invalidNumber,
      // a request that is not taken counts as unsent
      send: async () => (await this.contactService.submitContactRequest(account.links, type, body)) || undefined,
      saved: () => this.thank(),
      errorSheet: { title: 'CONTACT.ERROR.SUBMIT_ERROR' },
    });
  }

  /** Fails when nobody can say whether the number is valid. */
  private async checkNumber(typed: string): Promise<boolean> {
    // Blanks are dropped for the check alone: '+49 30 123' is tested as '+4930123', while the
    // request keeps the text as typed.
    const value = typed.replace(/\s/g, '');
    let valid = /^[+-]?\d+$/.test(value);
    try {
      // The service is asked only if the pattern fits; '030/123' fails on its slash without a
      // call.
      valid &&= passes(await this.phoneValidationService.validatePhone({ value, oldmode: 'true', format: 'true' }));
    } catch (error) {
      // Only a rejection is a verdict on the number. Any other error goes on to the caller and
      // leaves invalidNumber as it was.
      if (!isRejection(error)) throw error;
      this.log.warn(source, 'Value is invalid', error);
      valid = false;
    }
    this.invalidNumber.set(!valid);
    return valid;
  }

  private async thank(): Promise<void> {
    await this.modalService.showSuccessModal({
      title: 'CONTACT.MESSAGE.SUCCESS_TITLE',
      text: 'CONTACT.MESSAGE.SUCCESS_TEXT',
      about: this.sending.about(),
    });
    // The fields are emptied through their signals and not through typeNumber, which would take
    // this mark back.
    this.justSent.set(true);
    this.contactFormText.set('');
    this.contactFormPhoneNumber.set('');
    if (this.isSheet) await this.close();
  }
}
