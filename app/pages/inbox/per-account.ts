import { linkedSignal, type WritableSignal } from '@angular/core';

/** What the customer has chosen or typed for one account: with another it begins anew. */
export const perAccount = <T>(accountId: () => string, first: T): WritableSignal<T> =>
  linkedSignal({ source: accountId, computation: () => first });
