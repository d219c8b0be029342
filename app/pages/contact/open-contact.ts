import { inject } from '@angular/core';
import type { ContactReason } from '../../services/contact/contact.service';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { BrowserService } from '../../services/general/browser.service';
import { SheetService } from '../../services/modal/sheet.service';

/** Leads the calling page's customer to the customer service. With a reason she can't choose another. */
export function contactOpener(): (preSelection?: ContactReason) => Promise<void> {
  const { selectedContractAccount } = inject(ContractAccountService);
  const browserService = inject(BrowserService);
  const sheetService = inject(SheetService);
  return async (preSelection) => {
    // only the newer platform takes what the app's own form sends
    if (selectedContractAccount.value.type !== 'NX')
      return browserService.openUrlInBrowser('CONTACT_LEGACY', '', [], true);
    const sheet = import('./contact.page').then((m) => m.ContactPage);
    await sheetService.open(sheet, { inputs: { preSelection }, presenting: 'router' });
  };
}
