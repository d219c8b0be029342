/*
 * Collects a contract number, a place and a name and sends them as one request to add the contract
 * to the login. The fields feed addContractPayload, which stays undefined until everything is
 * there; submitForm takes it once and hands the sending to Sending. Success and failure open the
 * same sheet with a different status, and a success first takes the form back to its first step.
 * Reports go through track, which adds the condition for the selected account's type.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { type AddContractPayload, AddContractService } from '../../../services/contract/add-contract.service';
import type { AccountType } from '../../../services/contract/contract-account';
import { injectTexts } from '../../../services/general/texts';
import { TrackingCategory, TrackingEvent } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { SheetService } from '../../../services/modal/sheet.service';
import { ArrivalDirective } from '../../../shell/arrival/arrival.directive';
import { AutocompleteComponent } from '../../../shell/autocomplete/autocomplete.component';
import { conditionOf } from '../../../shell/contract-switch/contract-tracking';
import { placeSuggestions } from '../../../shell/form/address-suggestions';
import { CheckedField } from '../../../shell/form/checked-field';
import { Sending } from '../../../shell/form/sending';
import { TypedDirective } from '../../../shell/form/typed.directive';
import type { AddContractResult } from './add-contract-info.modal';
import { confirmation, includer } from './add-contract-tracking';
import { validateContractNumber } from './contract-number';
import { PowerOfAttorneyComponent } from './power-of-attorney.component';

const source = '[src:app:services:contract:add-contract.service]:';

/** Asks which contract is meant, then for proof that the customer may see it. */
@Component({
  selector: 'app-add-contract-form',
  imports: [ArrivalDirective, AutocompleteComponent, PowerOfAttorneyComponent, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'add-contract-form.component.html',
  // on a small phone the second step's name needs the page's margins
  styles: '@media (max-width: 380px) { nuvra-ui-steps { margin-inline: calc(-1 * var(--nuvra-margin)) } }',
  host: { class: 'stack' },
})
export class AddContractFormComponent {
  private readonly addContractService = inject(AddContractService);
  private readonly sheetService = inject(SheetService);
  private readonly trackingService = inject(TrackingService);
  private readonly text = injectTexts();
  /** The selected account's, for the reports. */
  readonly contractType = input<AccountType>();

  protected readonly addContractStep = signal<1 | 2>(1);
  protected readonly contractNumber = new CheckedField({ quiet: 1000, check: validateContractNumber });
  /**
   * Only the empty text counts as valid: '400123456' gives it, while '40012345' gives the key of
   * an error text and so blocks the payload.
   */
  protected readonly contractNumberValid = computed(() => this.contractNumber.result() === '');
  /**
   * Each option is also the last part of a text key below CONTRACT.CONTRACT_RELATION_OPTIONS, so a
   * further one needs its text there.
   */
  protected readonly contractRelationOptions = ['SAME_CONTRACT_PARTNER', 'AUTHORIZER', 'HEIR', 'CARETAKER'];
  /**
   * Not part of the payload: submitForm uses it for the report alone, so an empty choice does not
   * hold up the request.
   */
  protected readonly contractRelation = signal('');

  protected readonly zip = placeSuggestions(({ zipCode }) => zipCode);
  /**
   * Typed text without a chosen suggestion is the error; an empty field shows none, though it
   * still prevents the payload.
   */
  protected readonly zipError = computed(() =>
    this.zip.text() && !this.zip.chosen() ? this.text('MY_DATA.ADDRESS_DATA.VALIDATION.ZIP.REQUIRED') : '',
  );
  protected readonly firstName = signal('');
  protected readonly lastName = signal('');
  protected readonly sending = new Sending(source, 'customer');

  /** There is none until all is filled in. */
  protected readonly addContractPayload = computed((): AddContractPayload | undefined => {
    const payload = {
      contractId: this.contractNumber.text(),
      firstName: this.firstName(),
      lastName: this.lastName(),
      zipCode: this.zip.chosen()?.zipCode ?? '',
    };
    // Values are trimmed for this test only, so a name of two blanks counts as missing, while a
    // filled one is sent as typed. Without a chosen place the zip code is '' and fails here as
    // well.
    return this.contractNumberValid() && Object.values(payload).every((value) => value.trim()) ? payload : undefined;
  });

  protected async submitForm(): Promise<void> {
    // The same object serves the sending, the recheck and the comparison afterwards, whatever is
    // typed in the meantime.
    const payload = this.addContractPayload();
    if (!payload) return;
    await this.sending.run({
      send: () => {
        // The report carries the translated text and not the key, so its value depends on the
        // texts in use.
        const relationship = this.text(`CONTRACT.CONTRACT_RELATION_OPTIONS.${this.contractRelation()}`);
        this.track(TrackingEvent.SUBMIT, { ...includer, category: TrackingCategory.CONVERSION, relationship });
        return this.addContractService.addContract(payload);
      },
      // Looks for the contract that was sent, not for what the fields hold by now.
      recheck: () => this.addContractService.findAdded(payload),
      saved: async () => {
        // whoever did not wait here comes back to a form that would send it once more, or has typed the next number
        if (this.contractNumber.text() === payload.contractId) {
          // An empty number alone makes the payload undefined, whatever the last check said, so
          // the same contract can't be sent twice. Name and place are kept for a further one.
          this.contractNumber.set('');
          this.addContractStep.set(1);
        }
        await this.showInfoModal('STATUS_SUCCESS');
        // Comes after the sheet, so a sheet that fails to open is not reported as opened.
        this.track(TrackingEvent.OPEN, confirmation);
      },
      failed: () => this.showInfoModal('STATUS_FAILED'),
    });
  }

  private async showInfoModal(type: AddContractResult): Promise<void> {
    const sheet = import('./add-contract-info.modal').then((m) => m.AddContractInfoModal);
    await this.sheetService.open(sheet, { inputs: { type }, cssClass: 'nuvra-half-modal' });
  }

  /**
   * The condition is written last and so wins over one in the details; an unknown account type is
   * reported as the older backend's.
   */
  private track(event: TrackingEvent, details: object): void {
    void this.trackingService.trackEvent(event, {
      ...details,
      condition: conditionOf(this.contractType() ?? 'Legacy'),
    });
  }
}
