/*
 * Looks up the bank of a typed IBAN and shows the field for it. checkedIban builds the state, a
 * CheckedField that tidies the text, waits for a pause and keeps the verdict; the component merely
 * draws that state and passes keystrokes back. The form owns the field and can thus read the
 * verdict itself.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { CHECK_YOUR_IBAN, getIbanValidationErrorCode } from '../../services/contract-data/bank-account';
import { BankService } from '../../services/contract-data/bank.service';
import { isRejection } from '../../services/general/look-ups';
import { injectTexts, knownKey } from '../../services/general/texts';
import { CheckedField } from '../../shell/form/checked-field';
import { TypedDirective } from '../../shell/form/typed.directive';

/** The bank of an IBAN, or the key of the text that says why there is none. */
export interface IbanVerdict {
  bankName?: string;
  bic?: string;
  error?: string;
}

/** An IBAN that is looked up after so many milliseconds without a keystroke. */
export function checkedIban(quiet: number, found?: () => void): CheckedField<IbanVerdict> {
  // inject needs an injection context, so call checkedIban from a field initializer or a
  // constructor.
  const bankService = inject(BankService);
  const text = injectTexts();
  const lookUp = async (iban: string): Promise<IbanVerdict> => {
    // A blank text gets its verdict here, without a request.
    if (!iban.trim()) return { error: CHECK_YOUR_IBAN };
    const { bankname, bankName, bic } = await bankService.getBankInformation(iban);
    // The answer may carry the name under either spelling, and the first filled one counts.
    // Without a name the IBAN is taken as wrong, even if a BIC came along.
    return bankname || bankName ? { bankName: bankname || bankName, bic } : { error: CHECK_YOUR_IBAN };
  };
  return new CheckedField<IbanVerdict>({
    quiet,
    // 'de52' becomes 'DE52'.
    tidy: (text) => text.toUpperCase(),
    async check(iban) {
      const verdict = await lookUp(iban);
      if (verdict.bankName) found?.();
      return verdict;
    },
    // A rejection gets a text that depends on its code, with the general hint to check the IBAN
    // handed along as the alternative. Other failures say nothing about the IBAN and get the plain
    // error text.
    failed: (error) => ({
      error: isRejection(error) ? knownKey(text, getIbanValidationErrorCode(error), CHECK_YOUR_IBAN) : 'ERROR.LABEL',
    }),
  });
}

@Component({
  selector: 'app-iban-field',
  imports: [TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-input
      clear-input-icon
      autocomplete-keyword="off"
      [label]="('MY_BANK_DETAILS.PAYMENT_METHOD.LABEL.IBAN' | translate) + '*'"
      [value]="iban().text()"
      [error]="iban().result()?.error ?? '' | translate"
      (typed)="iban().type($event)"
    />
  `,
})
export class IbanFieldComponent {
  readonly iban = input.required<CheckedField<IbanVerdict>>();
}
