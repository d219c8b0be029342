import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NavigationEnd, Router } from '@angular/router';
import { delay, distinct, filter, map } from 'rxjs';
import type { AccountType } from '../../services/contract/contract-account';
import { ContractAccountService } from '../../services/contract/contract-account.service';

/** Milliseconds that the first page has for itself. */
const headStart = 800;

async function fetchTabs(type: AccountType): Promise<void> {
  const nx = type === 'NX';
  // one after the other, so that a tap in between is heard; what fails is asked for again when its tab is opened
  await Promise.allSettled([
    import('../inbox/inbox.module'),
    nx ? import('../inbox/nx-inbox/nx-inbox.module') : import('../inbox/legacy-inbox/legacy-inbox.module'),
  ]);
  await Promise.allSettled([
    import('../my-meter/my-meter.module'),
    nx ? import('../my-meter/nx/nx-my-meter.module') : import('../my-meter/legacy/legacy-my-meter.module'),
  ]);
  await Promise.allSettled([
    import('../prepayments/prepayments.module'),
    nx ? import('../prepayments/nx/nx-prepayments.module') : import('../prepayments/legacy/legacy-prepayments.module'),
  ]);
  await Promise.allSettled([import('../menu/menu.module')]);
}

/** Fetches the tabs' first pages once an account is shown. The router would come to them many seconds later. */
export function preloadTabs(): void {
  const accounts = inject(ContractAccountService);
  inject(Router)
    .events.pipe(
      filter((event) => event instanceof NavigationEnd),
      map(() => accounts.getSelectedContract().type),
      filter(Boolean),
      distinct(),
      delay(headStart),
      takeUntilDestroyed(),
    )
    .subscribe((type) => void fetchTabs(type));
}
