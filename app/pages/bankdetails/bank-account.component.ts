/*
 * Draws one bank account as a headline with a labelled entry for each row. It looks nothing up:
 * the caller hands over text keys and finished values.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FormEntryComponent } from '../../shell/form-entry/form-entry.component';

export interface ShownBankAccount {
  /** The text key of what it is used for. */
  purpose: string;
  /** By the end of their labels' text keys. */
  rows: [label: 'ACCOUNT_HOLDER' | 'IBAN' | 'BANK' | 'BIC', value: string | undefined][];
}

/**
 * The label is the track key of a row, so it may occur once per account. The schema lets the
 * template use the design system's elements, which Angular doesn't know.
 */
@Component({
  selector: 'app-bank-account',
  imports: [FormEntryComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-headline size="h5" scheme="darkgrey" [text]="account().purpose | translate" />
    @for (row of account().rows; track row[0]) {
      <nuvra-form-entry
        linebreakAfterLabel
        [label]="'MY_BANK_DETAILS.PAYMENT_METHOD.LABEL.' + row[0] | translate"
        [value]="row[1]"
      />
    }
  `,
  host: { class: 'stack' },
})
export class BankAccountComponent {
  readonly account = input.required<ShownBankAccount>();
}
