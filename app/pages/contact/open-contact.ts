import { inject, type Signal, signal } from '@angular/core';
import type { ContactReason } from '../../services/contact/contact.service';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { BrowserService } from '../../services/general/browser.service';
import { SheetService } from '../../services/modal/sheet.service';

interface ContactOpener {
  (preSelection?: ContactReason): Promise<void>;
  /** For the link that was tapped: the way leads over a login elsewhere. */
  readonly waiting: Signal<boolean>;
}

/** Leads the calling page's customer to the customer service. With a reason she can't choose another. */
export function contactOpener(): ContactOpener {
  const { selectedContractAccount } = inject(ContractAccountService);
  const browserService = inject(BrowserService);
  const sheetService = inject(SheetService);
  const waiting = signal(false);
  const open = async (preSelection?: ContactReason) => {
    waiting.set(true);
    try {
      // only the newer platform takes what the app's own form sends
      if (selectedContractAccount.value.type !== 'NX')
        return await browserService.openUrlInBrowser('CONTACT_LEGACY', '', [], true);
      const sheet = import('./contact.page').then((m) => m.ContactPage);
      await sheetService.open(sheet, { inputs: { preSelection }, presenting: 'router' });
    } finally {
      waiting.set(false);
    }
  };
  return Object.assign(open, { waiting });
}
