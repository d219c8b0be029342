/*
 * Shows the accounts of a legacy contract and opens the sheet that changes them. pageAccount
 * supplies the contract account and starts the load; the bank data itself arrives through the
 * stream of BankService, from which the signals below are derived. The sheet reads the same
 * stream. What may be shown or changed is decided in the legacy bank rules, not here.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { BankService } from '../../../services/contract-data/bank.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { getLink } from '../../../services/general/resource-links';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { SheetService } from '../../../services/modal/sheet.service';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { LiveChatModule } from '../../../shell/live-chat/live-chat.module';
import { pageAccount } from '../../../shell/page/page-account';
import { SharedComponentsModule } from '../../../shell/shared-components.module';
import { BankAccountComponent } from '../bank-account.component';
import { offeredUsages, shownAccounts } from './legacy-bank-rules';

/** Where we collect from and where credits go; without either, an invitation to a direct debit. */
@Component({
  selector: 'app-legacy-bankdetails',
  imports: [
    BankAccountComponent,
    ErrorCardComponent,
    IonContent,
    LiveChatModule,
    SharedComponentsModule,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'legacy-bankdetails.page.html',
  styles: '.reminder { color: var(--nuvra-text-red); }',
})
export class LegacyBankdetailsPage {
  private readonly bankService = inject(BankService);
  private readonly sheetService = inject(SheetService);
  private readonly featureProvider = inject(FeatureProvider);
  protected readonly account = pageAccount({
    type: 'Legacy',
    pageName: TrackingPageName.BANK_DETAILS,
    // The request goes by the account's links, so they have to be known first.
    load: ({ links }) => this.bankService.getBankDetails(true, 'Legacy', links),
  });
  /** Some accounts have no such resource. */
  protected readonly known = computed(() => getLink(this.account.links(), 'bankaccounts') !== undefined);
  /**
   * requireSync throws unless the stream emits on subscription; in return the signal is never
   * without a value.
   */
  protected readonly bankAccount = toSignal(this.bankService.bankAccount, { requireSync: true });
  /**
   * Stands in as an empty record while there is no data: that yields no accounts to show, but all
   * three usages.
   */
  protected readonly record = computed(() => this.bankAccount().data ?? {});
  protected readonly accounts = computed(() => shownAccounts(this.record()));
  /**
   * Three things must hold: the feature is on, the account isn't read-only after a migration, and
   * a usage is left. With only c2b restricted, CREDIT remains and the change is allowed; with both
   * restricted, the list is empty and it is not.
   */
  protected readonly changeAllowed = computed(
    () =>
      this.featureProvider.features.showEditBankDataLegacy &&
      !this.account.record()?.migratedThereforeReadOnly &&
      offeredUsages(this.record()).length > 0,
  );

  protected async edit(): Promise<void> {
    // Not awaited here: the sheet service gets the promise while the sheet's code is still
    // loading.
    const sheet = import('./update-bankdetails.modal').then((m) => m.UpdateBankdetailsModal);
    await this.sheetService.open(sheet, { presenting: 'router' });
  }
}
