import { computed, inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { LegacyContract, NxContract } from '../../services/contract/contract';
import { ContractService } from '../../services/contract/contract.service';
import type { LoadState } from '../../services/general/cached-load';
import { getLink } from '../../services/general/resource-links';
import type { PageAccount } from './page-account';

/**
 * The contracts of a page's account, once the page has asked for them. The newer platform also lists those of other
 * accounts. Without its link a list would be pending for ever, so it counts as failed.
 */
export function ownContracts(account: PageAccount): Signal<LoadState<(NxContract | LegacyContract)[]>> {
  const contractService = inject(ContractService);
  const nx = toSignal(contractService.nx, { requireSync: true });
  const legacy = toSignal(contractService.legacy, { requireSync: true });

  return computed(() => {
    const type = account.type();
    if (!type) return { status: 'PENDING', type: 'UNIFIED', data: [] };
    if (!getLink(account.links(), type === 'NX' ? 'contracts' : 'contracts_v2'))
      return { status: 'FAILED', type, data: [] };
    if (type === 'Legacy') return legacy();
    return { ...nx(), data: nx().data.items.filter(({ id }) => Number(id) === Number(account.id())) };
  });
}
