import type { Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { type AccountType, streamOf } from '../../../services/contract/contract-account';
import type { LoadState } from '../../../services/general/cached-load';
import { accountList } from '../../../shell/page/account-list';
import { pageAccount } from '../../../shell/page/page-account';
import { injectBackend } from '../dashboard-backend';

/** What the service behind a tile publishes for the dashboard's backend, which names the list's link in its own way. */
export function tileList<T>(
  service: Record<'nx' | 'legacy', Observable<LoadState<T[]>>>,
  relations: Record<AccountType, string>,
): Signal<LoadState<T[]>> {
  const type = injectBackend();
  return accountList(pageAccount({ type }), relations[type], toSignal(streamOf(service, type), { requireSync: true }));
}
