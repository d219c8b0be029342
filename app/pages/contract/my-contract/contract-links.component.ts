/*
 * Shows a headline and five links that lead from a contract to related pages. Three of them open a
 * fixed route directly, while invoices and the postbox both go through the shared inbox helper,
 * told apart by the segment. The component loads and keeps nothing; it only hands its input and
 * the navigation controller on.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import type { AccountType } from '../../../services/contract/contract-account';
import { openInbox } from '../../../services/postbox/inbox-navigation';

/** Leads to what else belongs to a contract. */
@Component({
  selector: 'app-contract-links',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'MYCONTRACT.SUBTITLE.LINKS_TO_CONTRACT' | translate" />
    <nuvra-ui-link [text]="'MYCONTRACT.LINKS.ADJUST_PREPAYMENT' | translate" (click)="open('/tabs/prepayments')" />
    <nuvra-ui-link [text]="'MYCONTRACT.LINKS.METER_READ' | translate" (click)="open('/tabs/my-meter')" />
    <nuvra-ui-link [text]="'MYCONTRACT.LINKS.VIEW_INVOICES' | translate" (click)="openInbox('invoices')" />
    <nuvra-ui-link [text]="'MYCONTRACT.LINKS.CHECK_PAYMENT' | translate" (click)="open('/tabs/menu/bank-details')" />
    <nuvra-ui-link [text]="'MYCONTRACT.LINKS.VIEW_POSTBOX' | translate" (click)="openInbox('notifications')" />
  `,
  host: { class: 'stack' },
})
export class ContractLinksComponent {
  private readonly nav = inject(NavController);
  readonly contractType = input.required<AccountType>();

  protected open(page: string): void {
    void this.nav.navigateForward(page);
  }

  /**
   * The bare name in the body is the imported function, since a method is reached only through
   * `this`, so this does not call itself. The account type is read at the click and thus fits the
   * account shown then.
   */
  protected openInbox(segment: 'invoices' | 'notifications'): void {
    void openInbox(this.nav, this.contractType(), { segment });
  }
}
