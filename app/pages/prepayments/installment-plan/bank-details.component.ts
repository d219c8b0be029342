/*
 * Shows the account that is debited, or the details for a transfer where there is none. Loading
 * and display are separate: pageAccount is given the request, while the template reads the
 * service's bankAccount stream as a signal. Data with an IBAN comes first whatever the status, so
 * known details stay visible during a reload or after a failed one. The transfer details are the
 * last case, reached only when nothing is pending or has failed.
 */
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { BankService } from '../../../services/contract-data/bank.service';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { pageAccount } from '../../../shell/page/page-account';

/** How the instalments are paid: from the customer's account, or by transfer to ours. */
@Component({
  selector: 'bank-details',
  imports: [ErrorCardComponent, IonSkeletonText, TranslatePipe],
  template: `
    @let debit = bankAccount().data?.c2b;
    @if (debit && debit.iban) {
      <p>{{ 'INSTALLMENT_PLAN.SUMMARY.INSTALLMENT_PLAN.DEBIT_ACTIVE' | translate }}</p>
      <div class="panel">
        <div>{{ debit.holder }}</div>
        <div>{{ debit.bankName }}</div>
        <div>{{ debit.iban }}</div>
      </div>
    } @else if (bankAccount().status === 'PENDING') {
      <ion-skeleton-text animated />
    } @else if (bankAccount().status === 'FAILED') {
      <app-error-card (reload)="account.reload()" />
    } @else {
      <p>{{ 'INSTALLMENT_PLAN.SUMMARY.INSTALLMENT_PLAN.NO_BANKDATA' | translate }}</p>
      <div class="panel">
        @for (line of ['NAME', 'BANK', 'IBAN']; track line) {
          <div>{{ 'INSTALLMENT_PLAN.SUMMARY.INSTALLMENT_PLAN.NUVRA_BANKDATA.' + line | translate }}</div>
        }
      </div>
    }
  `,
  styles: '.panel { overflow-wrap: anywhere; }',
  host: { class: 'stack' },
})
export class BankDetailsComponent {
  private readonly bankService = inject(BankService);
  /**
   * With requireSync the stream must emit as soon as it is subscribed to, or this throws; in
   * return the template needs no case for undefined.
   */
  protected readonly bankAccount = toSignal(this.bankService.bankAccount, { requireSync: true });
  /**
   * Kept as a field because the error card calls its reload.
   */
  protected readonly account = pageAccount({
    type: 'Legacy',
    load: ({ links }) => this.bankService.getBankDetails(false, 'Legacy', links),
  });
}
