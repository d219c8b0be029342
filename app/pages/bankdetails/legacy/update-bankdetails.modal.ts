/*
 * Collects a new IBAN and its usage and sends them as a change of the legacy bank data. The
 * offered usages come from the loaded accounts, the bank from the IBAN's look-up, and isValid
 * needs both. confirm hands the steps of the change to Sending, as functions for sending, checking
 * again, reloading and finishing. After a saved change the sheet closes, and BankChangeOutcome
 * takes over.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonFooter } from '@ionic/angular/ion-footer';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map } from 'rxjs';
import { BankService } from '../../../services/contract-data/bank.service';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { Sending } from '../../../shell/form/sending';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { pageAccount } from '../../../shell/page/page-account';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { bankChangeRefused, BankChangeOutcome } from '../bank-change-outcome';
import { checkedIban, IbanFieldComponent } from '../iban-field.component';
import { needsMandate, usageLabels } from '../iban-usage';
import { changeBody, offeredUsages } from './legacy-bank-rules';

/** Takes one bank account, and what it is to be used for. */
@Component({
  selector: 'app-update-bankdetails',
  imports: [ErrorCardComponent, IbanFieldComponent, IonFooter, SheetComponent, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'update-bankdetails.modal.html',
  styleUrl: '../../../shell/sheet/sheet.css',
  styles: '.mandate { margin-block: 0 var(--nuvra-margin-small); white-space: normal; }',
})
export class UpdateBankdetailsModal {
  private readonly bankService = inject(BankService);
  private readonly outcome = inject(BankChangeOutcome);
  /** The customer is on the way to the GHG premium. */
  readonly isThg = input(false);
  protected readonly account = pageAccount({
    type: 'Legacy',
    load: ({ links }) => this.bankService.getBankDetails(false, 'Legacy', links),
  });
  /**
   * The stream must hold a value at once, as on the page, or requireSync throws.
   */
  protected readonly bankAccount = toSignal(this.bankService.bankAccount, { requireSync: true });
  private readonly close = sheetCloser();
  protected readonly sending = new Sending('Failed to submit bank data!');
  protected readonly usageLabels = usageLabels;
  protected readonly needsMandate = needsMandate;

  /** They stay while a change is under way, and when it has failed. */
  protected readonly usages = toSignal(
    this.bankService.bankAccount.pipe(
      filter(({ status }) => status === 'SUCCESS'),
      map(({ data = {} }) => offeredUsages(data)),
    ),
    { initialValue: [] },
  );
  /**
   * The empty text matches no usage, so the first offered one applies until the customer chooses.
   */
  protected readonly chosen = signal('');
  /**
   * A choice counts only while it is offered: 'DEBIT' chosen with just CREDIT on offer gives
   * CREDIT. With nothing on offer the result is undefined, and isValid stays false.
   */
  protected readonly ibanUsage = computed(
    () => this.usages().find((usage) => usage === this.chosen()) ?? this.usages().at(0),
  );
  /**
   * Looks the IBAN up after one second without a keystroke. Created in a field initializer,
   * because checkedIban injects services.
   */
  protected readonly iban = checkedIban(1000);
  /**
   * Stricter than the field: a verdict with a bank name but no BIC shows no error there, yet
   * doesn't suffice here.
   */
  protected readonly isValid = computed(() => Boolean(this.iban.result()?.bic && this.ibanUsage()));

  protected async confirm(): Promise<void> {
    const usage = this.ibanUsage();
    // Checked again here, so confirm does nothing without a usage and a bank, whoever calls it.
    if (!usage || !this.isValid()) return;
    // Body and links are fixed before sending, so that send and recheck deal with the same change
    // even if the customer types on. For BOTH the IBAN goes into b2c and c2b; for DEBIT into c2b
    // alone.
    const body = changeBody(usage, this.iban.text());
    const links = this.account.links();
    await this.sending.run({
      send: () => this.bankService.updateBankData(body, links, 'Legacy'),
      recheck: () => this.bankService.findChange(body, links),
      // Takes the links of the account as reloaded, not the ones kept above.
      reload: () => this.account.reload((shown) => this.bankService.getBankDetails(true, 'Legacy', shown.links)),
      saved: async () => {
        this.outcome.track(usage);
        // This sheet has to be gone before the success sheet comes up.
        await this.close();
        await this.outcome.confirm('Legacy', this.isThg(), this.sending.about());
      },
      errorSheet: bankChangeRefused,
    });
  }
}
