import { inject, type Signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { switchMap } from 'rxjs';
import { type PricesOptions, PricesProvider } from '../../../services/config-providers/prices.provider';
import { RemoteConfigService } from '../../../services/firebase/remote-config.service';

/** Which prices may be shown, read anew whenever `shown` changes. Nothing until the first answer. */
export function priceOptions(shown: Signal<unknown>): Signal<PricesOptions | undefined> {
  const pricesProvider = inject(PricesProvider);
  const options = inject(RemoteConfigService).follow(() => pricesProvider.getPricesOptionsFromRemoteConfig());
  return toSignal(toObservable(shown).pipe(switchMap(() => options)));
}
