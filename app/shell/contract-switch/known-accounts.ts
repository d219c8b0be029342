import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, merge, scan } from 'rxjs';
import type { AccountType, BaseAccount } from '../../services/contract/contract-account';
import { ContractAccountService } from '../../services/contract/contract-account.service';

interface KnownAccounts {
  accounts: BaseAccount[];
  /** The backend that listed accounts last. */
  type?: AccountType;
}

const none: KnownAccounts = { accounts: [] };

/** The customer's accounts on both backends, in the order of their arrival. They stay while a list is loaded again. */
export function knownAccounts(): Signal<KnownAccounts> {
  const service = inject(ContractAccountService);
  const addOrUpdateContractAccount = (known: BaseAccount[], more: BaseAccount[]) => [
    ...new Map([...known, ...more].map((account) => [account.id, account])).values(),
  ];
  return toSignal(
    merge(service.nx, service.legacy).pipe(
      filter(({ status, data }) => status === 'SUCCESS' && data.length > 0),
      scan(({ accounts }, list) => {
        const type = list.type as AccountType;
        return { accounts: addOrUpdateContractAccount(accounts, service.convertToBaseContract(list.data, type)), type };
      }, none),
    ),
    { initialValue: none },
  );
}
