import { computed, type Signal } from '@angular/core';
import type { LoadState } from '../../services/general/cached-load';
import { getLink } from '../../services/general/resource-links';
import type { PageAccount } from './page-account';

/** A list that belongs to the page's account. Without its link the account has none, and would wait for it for ever. */
export const accountList = <T>(
  account: Pick<PageAccount, 'record' | 'links'>,
  relation: string,
  state: Signal<LoadState<T[]>>,
): Signal<LoadState<T[]>> =>
  computed(() =>
    account.record() && !getLink(account.links(), relation) ? { ...state(), status: 'SUCCESS', data: [] } : state(),
  );
