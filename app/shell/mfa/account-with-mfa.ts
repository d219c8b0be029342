import { inject, type Signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ContractAccountService, type SelectedContractAccount } from '../../services/contract/contract-account.service';
import { MfaService } from '../../services/mfa/mfa.service';

/** The selected account; while the caller stands, its second factor is asked for at each change. */
export function accountWithMfa(): Signal<SelectedContractAccount> {
  const mfaService = inject(MfaService);
  const { selectedContractAccount } = inject(ContractAccountService);
  selectedContractAccount.pipe(takeUntilDestroyed()).subscribe(({ contract, type }) => {
    if (type && contract?.links.length) mfaService.getMfaStatus(true, contract.links, type);
  });
  return toSignal(selectedContractAccount, { requireSync: true });
}
