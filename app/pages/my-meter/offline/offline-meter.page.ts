import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { from, map } from 'rxjs';
import { ContractStorageService } from '../../../services/storage/contract-storage.service';
import { ContractHeaderComponent } from '../../../shell/contract-switch/contract-header.component';
import { LegacyOfflineMeterForm } from './legacy-offline-meter.component';
import { NxOfflineMeterForm } from './nx-offline-meter.component';

/** Notes a reading without a connection and without a login, from what the meter page has left on the phone. */
@Component({
  selector: 'app-offline-meter',
  imports: [ContractHeaderComponent, IonContent, LegacyOfflineMeterForm, NxOfflineMeterForm],
  template: `
    <nuvra-switch-contract-header offlineMode />
    <ion-content>
      @if (account(); as account) {
        @if (account.type === 'Legacy') {
          <legacy-offline-meter />
        } @else {
          <nx-offline-meter />
        }
      }
    </ion-content>
  `,
})
export class OfflineMeterPage {
  /** Also without one a form shows: it says that there is nothing to note. */
  protected readonly account = toSignal(
    from(inject(ContractStorageService).getContractSelection()).pipe(
      map((selection) => ({ type: selection?.contractType })),
    ),
  );
}
