/*
 * Collects new bank details in three sections, BOTH, DEBIT and CREDIT, and sends them. Each input
 * changes a signal of its section, from which the accounts to send and the validity are computed.
 * On confirmation these accounts and the links go to Sending, whose hooks send, look for the
 * change, reload and report the outcome.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonFooter } from '@ionic/angular/ion-footer';
import { TranslatePipe } from '@ngx-translate/core';
import { BankService } from '../../../services/contract-data/bank.service';
import { Sending } from '../../../shell/form/sending';
import { TickedDirective, TypedDirective } from '../../../shell/form/typed.directive';
import { pageAccount } from '../../../shell/page/page-account';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { bankChangeRefused, BankChangeOutcome } from '../bank-change-outcome';
import { IbanFieldComponent } from '../iban-field.component';
import { type IbanUsage, needsMandate } from '../iban-usage';
import { BankSection } from './bank-section';
import { accountsToSend } from './nx-bank-rules';

/** Takes one bank account for both purposes, or one for each. */
@Component({
  selector: 'app-update-nx-bankdetails-modal',
  imports: [IbanFieldComponent, IonFooter, SheetComponent, TickedDirective, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'update-nx-bankdetails.modal.html',
  styleUrl: '../../../shell/sheet/sheet.css',
})
export class UpdateNxBankdetailsModal {
  private readonly bankService = inject(BankService);
  private readonly outcome = inject(BankChangeOutcome);
  /** The customer is on the way to the GHG premium. */
  readonly isThg = input(false);
  private readonly account = pageAccount({
    type: 'NX',
    load: ({ links }) => this.bankService.getBankDetailsV2(false, links),
  });
  /**
   * The same stream that the page behind the sheet reads, so a reload from here shows up there
   * too.
   */
  protected readonly bankAccounts = toSignal(this.bankService.bankAccountsV2, { requireSync: true });
  protected readonly close = sheetCloser();
  protected readonly sending = new Sending('Failed to submit bank data!');
  protected readonly needsMandate = needsMandate;
  /** That of the section which was filled in last. */
  private trackedUsage: IbanUsage = 'BOTH';
  /**
   * Each section gets a callback bound to its own usage, so the last edited one leaves its usage
   * in trackedUsage for the tracking after saving.
   */
  protected readonly sections = (['BOTH', 'DEBIT', 'CREDIT'] as const).map(
    (usage) => new BankSection(usage, () => (this.trackedUsage = usage)),
  );
  /**
   * Reads the model of all three sections, so a change in one of them computes the list anew.
   */
  private readonly accounts = computed(() => accountsToSend(this.sections.map(({ model }) => model)));
  /**
   * The list is empty both when nothing is filled in and when a begun section is incomplete, so
   * one test covers both.
   */
  protected readonly isValid = computed(() => this.accounts().length > 0);

  /** One account for both purposes rules out separate ones, and the other way round. */
  protected isRuledOut({ usage }: BankSection): boolean {
    // With DEBIT ticked, BOTH is ruled out because just one of the two is 'BOTH', while CREDIT
    // stays free. A section does not rule out itself, since both sides of the comparison are then
    // equal.
    return this.sections.some((other) => other.ticked() && (other.usage === 'BOTH') !== (usage === 'BOTH'));
  }

  protected confirm(): Promise<void> {
    // Read once at the start, so that recheck looks for exactly the accounts that were sent, even
    // if the fields change meanwhile.
    const [accounts, links] = [this.accounts(), this.account.links()];
    return this.sending.run({
      ready: () => this.isValid(),
      send: () => this.bankService.updateBankDataV2(accounts, links),
      recheck: () => this.bankService.findChangeV2(accounts, links),
      reload: () => this.account.reload((shown) => this.bankService.getBankDetailsV2(true, shown.links)),
      saved: async () => {
        // The sheet is closed before the confirmation is requested, as each step waits for the one
        // before.
        this.outcome.track(this.trackedUsage);
        await this.close();
        await this.outcome.confirm('NX', this.isThg(), this.sending.about());
      },
      // When lost is set, the account is not reloaded here.
      failed: (_, lost) => lost || this.account.reload(),
      errorSheet: bankChangeRefused,
    });
  }
}
