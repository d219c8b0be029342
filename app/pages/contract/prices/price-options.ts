import { inject, type Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import { type PricesOptions, PricesProvider } from '../../../services/config-providers/prices.provider';

/** Which prices may be shown, read anew whenever `shown` changes. Nothing until the first answer. */
export function priceOptions(shown: Signal<unknown>): Signal<PricesOptions | undefined> {
  const pricesProvider = inject(PricesProvider);
  return toSignal(toObservable(shown).pipe(switchMap(() => pricesProvider.getPricesOptionsFromRemoteConfig())));
}
