/*
 * Shows the bank accounts of an NX account and opens the sheet for changing them. The page account
 * triggers the load, the bank service publishes the result on its stream, and the computed
 * accounts sort it into both, debit and credit. The page thus takes its data from the stream and
 * not from the load call.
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
import { classifyAccounts } from './nx-bank-rules';

/** Where we collect from and where credits go; without a direct debit, where to transfer to. */
@Component({
  selector: 'app-nx-bankdetails',
  imports: [
    BankAccountComponent,
    ErrorCardComponent,
    IonContent,
    LiveChatModule,
    SharedComponentsModule,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'nx-bankdetails.page.html',
})
export class NxBankdetailsPage {
  private readonly bankService = inject(BankService);
  private readonly sheetService = inject(SheetService);
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly account = pageAccount({
    type: 'NX',
    pageName: TrackingPageName.BANK_DETAILS,
    load: ({ links }) => this.bankService.getBankDetailsV2(true, links),
  });
  /** Some accounts have no such resource. */
  protected readonly known = computed(() => getLink(this.account.links(), 'bankaccountsV2') !== undefined);
  /**
   * With requireSync the stream has to emit on subscription, or toSignal throws; in return the
   * value is not undefined at the start.
   */
  protected readonly bankAccountsV2 = toSignal(this.bankService.bankAccountsV2, { requireSync: true });
  /**
   * Two entries with the same IBAN come out as one account for both purposes; otherwise the first
   * of each direction is taken.
   */
  protected readonly accounts = computed(() => classifyAccounts(this.bankAccountsV2().data));

  protected async edit(): Promise<void> {
    // The sheet's code is fetched on the first call. The promise is handed over unawaited, so the
    // sheet service deals with the loading.
    const sheet = import('./update-nx-bankdetails.modal').then((m) => m.UpdateNxBankdetailsModal);
    await this.sheetService.open(sheet, { presenting: 'router' });
  }
}
