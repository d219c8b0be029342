import { inject } from '@angular/core';
import { MfaService } from '../../services/mfa/mfa.service';
import { type PageAccount, pageAccount } from '../page/page-account';

/** The selected account; while the caller stands, its second factor is asked for at each change. */
export function accountWithMfa(): PageAccount {
  const mfaService = inject(MfaService);
  return pageAccount({ load: ({ links, type }) => links.length && mfaService.getMfaStatus(true, links, type) });
}
