import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { first, type Observable, switchMap, tap } from 'rxjs';
import { LoginTrackingService } from '../../services/authentication/login-tracking.service';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { TrackingService } from '../../services/general/tracking.service';

/**
 * For each dashboard to subscribe to: reports the login that led to it, once the customer has said how to keep it.
 * Emits when no question about the login is open any more.
 */
export function reportLogin(): Observable<unknown> {
  const loginTracking = inject(LoginTrackingService);
  const { initialLoginTrack } = inject(TrackingService);
  return inject(ContractAccountService).selectedContractAccount.pipe(
    first(({ contract }) => contract !== undefined),
    switchMap(() => initialLoginTrack),
    first((step) => step !== 'INIT'),
    tap((step) => {
      if (step !== 'COMPLETED') return;
      void loginTracking.trackLogin();
      initialLoginTrack.next('CLOSED');
    }),
    takeUntilDestroyed(),
  );
}
