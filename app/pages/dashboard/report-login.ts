import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, first, switchMap } from 'rxjs';
import { LoginTrackingService } from '../../services/authentication/login-tracking.service';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { TrackingService } from '../../services/general/tracking.service';

/** For each dashboard: reports the login that led to it, once the customer has said how to keep it. */
export function reportLogin(): void {
  const loginTracking = inject(LoginTrackingService);
  const { initialLoginTrack } = inject(TrackingService);
  inject(ContractAccountService)
    .selectedContractAccount.pipe(
      first(({ contract }) => contract !== undefined),
      switchMap(() => initialLoginTrack),
      first((step) => step !== 'INIT'),
      filter((step) => step === 'COMPLETED'),
      takeUntilDestroyed(),
    )
    .subscribe(() => {
      void loginTracking.trackLogin();
      initialLoginTrack.next('CLOSED');
    });
}
