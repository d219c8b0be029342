/*
 * Holds the state of one section of the sheet in signals: the tick, the holder and the checked
 * IBAN. The model getter puts them together for accountsToSend, so a computed that reads it
 * follows each change.
 */
import { signal } from '@angular/core';
import { checkedIban } from '../iban-field.component';
import type { IbanUsage } from '../iban-usage';
import type { SectionModel } from './nx-bank-rules';

const checkboxes = {
  BOTH: { name: 'credit_and_debit', label: 'MY_BANK_DETAILS.MODAL.EDIT_DEBIT_AND_CREDIT' },
  DEBIT: { name: 'debit', label: 'MY_BANK_DETAILS.MODAL.EDIT_DEBIT' },
  CREDIT: { name: 'credit', label: 'MY_BANK_DETAILS.MODAL.EDIT_CREDIT' },
};

/** One checkbox of the sheet, with the fields that it brings out. */
export class BankSection {
  readonly ticked = signal(false);
  readonly holder = signal('');
  readonly iban = checkedIban(1500, () => this.edited());

  constructor(
    readonly usage: IbanUsage,
    private readonly edited: () => void,
  ) {}

  get checkbox(): { name: string; label: string } {
    return checkboxes[this.usage];
  }

  get model(): SectionModel {
    // While there is no check result the name is empty, and accountsToSend then returns nothing
    // for a begun section.
    const bankName = this.iban.result()?.bankName ?? '';
    return { ibanUsage: this.usage, accountHolder: this.holder(), iban: this.iban.text(), bankName };
  }

  /**
   * Both directions empty the fields, so a section just ticked or unticked counts as not begun.
   */
  tick(ticked: boolean): void {
    this.ticked.set(ticked);
    this.holder.set('');
    this.iban.set('');
  }

  typeHolder(holder: string): void {
    this.holder.set(holder);
    this.edited();
  }
}
