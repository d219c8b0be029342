/*
 * Asks for a place and sends its postcode to confirm the first contract of a list. The place must
 * be picked from the suggestions, as typed text alone has no postcode to send. `Sending` runs the
 * request with the handlers given to it, and these lead either to the sheet of thanks or to an
 * error message. When the outcome is unclear, the list of waiting contracts is asked whether the
 * confirmation got through.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { AutoregistrationAccount } from '../../services/contract/contract-account';
import { LegacyService } from '../../services/contract/legacy.service';
import { demandRecord, demandRecords } from '../../services/general/answers';
import { codeOf } from '../../services/general/refusals';
import { injectTexts, knownKey } from '../../services/general/texts';
import { SheetService } from '../../services/modal/sheet.service';
import { AutocompleteComponent } from '../autocomplete/autocomplete.component';
import { placeSuggestions } from '../form/address-suggestions';
import { Sending } from '../form/sending';
import { TypedDirective } from '../form/typed.directive';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

/**
 * Serves as the message for an answer without success and as the fallback for an error without a
 * text of its own. `failed` compares with it to tell an unclear outcome from a definite refusal.
 */
const technicalFailure = 'ERR_TECH_FUNCTIONAL_FAILURE';

/** Lets a customer confirm a contract signed on the web, by the postcode of its invoices. */
@Component({
  selector: 'app-contract-validation',
  imports: [AutocompleteComponent, SheetComponent, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'contract-validation.modal.html',
  styleUrl: '../sheet/sheet.css',
})
export class ContractValidationModal {
  private readonly legacyService = inject(LegacyService);
  private readonly sheetService = inject(SheetService);
  private readonly text = injectTexts();
  private readonly close = sheetCloser();
  /** One after the other: the first is shown and sent. */
  readonly unvalidatedContracts = input.required<AutoregistrationAccount[]>();
  /**
   * The list must hold at least one contract, since the fields are read without a check.
   */
  protected readonly contract = computed(() => this.unvalidatedContracts()[0]!);

  protected readonly place = placeSuggestions();
  /**
   * An empty field is no error; text without a chosen suggestion is.
   */
  protected readonly placeError = computed(() =>
    this.place.text() && !this.place.chosen() ? 'CONTRACT_VALIDATION.ERRORS.INPUT_INVALID' : '',
  );
  protected readonly sending = new Sending('Failed to validate Location', 'customer');
  protected readonly errorMessage = signal('');

  protected async submitLocation(): Promise<void> {
    const zipCode = this.place.chosen()?.zipCode;
    if (!zipCode) return;
    const { autoregId, crsId } = this.contract();
    // Clears the message of the previous try, so that it doesn't stand beside the new one.
    this.errorMessage.set('');
    await this.sending.run({
      send: async () => demandRecord(await this.legacyService.validateLegacyContract({ autoregId, crsId, zipCode })),
      recheck: () => this.findConfirmed(autoregId),
      // Only a literal `true` counts as confirmed; an answer without the field shows the failure.
      saved: (answer) => (answer.success === true ? this.thank() : this.errorMessage.set(technicalFailure)),
      failed: async (error) => {
        const reason = knownKey(this.text, `CONTRACT_VALIDATION.ERRORS.${codeOf(error)}`, technicalFailure);
        // an earlier try may have been saved late, and whoever has no other contract can't leave this sheet
        const confirmed = reason === technicalFailure && (await this.findConfirmed(autoregId).catch(() => undefined));
        if (confirmed) await this.thank();
        else this.errorMessage.set(reason);
      },
    });
  }

  /** Nothing is known as long as the contract still waits. */
  private async findConfirmed(autoregId: string): Promise<{ success: boolean } | undefined> {
    const waiting = demandRecords(await this.legacyService.getAutoregistrationContractAccounts());
    // A contract that has left the list counts as confirmed: if "a" and "b" wait, "a" gives
    // undefined and "c" gives success. An empty list confirms any id.
    return waiting.some((contract) => contract.autoregId === autoregId) ? undefined : { success: true };
  }

  private async thank(): Promise<void> {
    // This sheet is closed before the next one opens, so the two don't lie on top of each other.
    await this.close();
    const sheet = import('./contract-validation-success.modal').then((m) => m.ContractValidationSuccessModal);
    await this.sheetService.open(sheet, { cssClass: 'nuvra-half-modal', backdropDismiss: false });
  }
}
