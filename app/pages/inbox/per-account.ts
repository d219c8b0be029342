import { linkedSignal, type Signal, type WritableSignal } from '@angular/core';
import type { LoadState } from '../../services/general/cached-load';

/** What the customer has chosen or typed for one account: with another it begins anew. */
export const perAccount = <T>(accountId: () => string, first: T): WritableSignal<T> =>
  linkedSignal({ source: accountId, computation: () => first });

/** What a load has brought. It stays on the screen, and that at its place, while the same account's is loaded again. */
export const lastLoaded = <T>(accountId: () => string, state: () => LoadState<T>): Signal<T> =>
  linkedSignal<LoadState<T> & { id: string }, T>({
    source: () => ({ id: accountId(), ...state() }),
    computation: ({ id, status, data }, previous) =>
      status === 'PENDING' && previous?.source.id === id ? previous.value : data,
  });
