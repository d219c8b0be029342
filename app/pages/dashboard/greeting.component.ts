import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { setSalutation } from '../../services/general/dates';
import { EscapeHtmlPipe } from '../../shell/escape-html.pipe';

/** Greets the customer. */
@Component({
  selector: 'app-greeting',
  imports: [EscapeHtmlPipe, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-headline
      data-test="greeting"
      size="h3"
      [text]="('global.SALUTATIONS.' + salutation | translate) + (name() && ', ' + (name() | escapeHtml))"
    />
  `,
})
export class GreetingComponent {
  protected readonly salutation = setSalutation(new Date()).toUpperCase();
  private readonly account = toSignal(inject(ContractAccountService).selectedContractAccount, { requireSync: true });
  protected readonly name = computed(() => {
    const { firstName, lastName, companyName } = this.account().contract?.billingAddressCustomerName ?? {};
    return companyName ?? [firstName, lastName].filter(Boolean).join(' ');
  });
}
