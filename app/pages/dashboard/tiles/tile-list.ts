/*
 * Connects a list service to the dashboard for the tiles that show a plain list. It registers the
 * load with the dashboard, turns the backend's stream into a signal and lets `accountList` relate
 * that to the shown account. It has to be called in an injection context, such as a field
 * initialiser.
 */
import { inject, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import type { Observable } from 'rxjs';
import { type AccountType, streamOf } from '../../../services/contract/contract-account';
import type { LoadState } from '../../../services/general/cached-load';
import type { ResourceLink } from '../../../services/general/resource-links';
import { accountList } from '../../../shell/page/account-list';
import { injectBackend } from '../dashboard-backend';
import { DashboardScreen, loadWithDashboard } from '../dashboard-screen';

/**
 * Both backends must deliver the same load state, so that one tile can work with either of them.
 */
type ListService<T> = Record<'nx' | 'legacy', Observable<LoadState<T[]>>> &
  Record<'getNx' | 'getLegacy', (force: boolean, links: ResourceLink[]) => void>;

/** The list that a tile shows, loaded from the dashboard's backend, which names the list's link in its own way. */
export function tileList<T>(service: ListService<T>, relations: Record<AccountType, string>): Signal<LoadState<T[]>> {
  const type = injectBackend();
  loadWithDashboard(({ links }) => (type === 'NX' ? service.getNx(true, links) : service.getLegacy(true, links)));
  const state = toSignal(streamOf(service, type), { requireSync: true });
  return accountList(inject(DashboardScreen).account, relations[type], state);
}
