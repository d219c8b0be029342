import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { from } from 'rxjs';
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
      @switch (selection()?.contractType) {
        @case ('NX') {
          <nx-offline-meter />
        }
        @case ('Legacy') {
          <legacy-offline-meter />
        }
      }
    </ion-content>
  `,
})
export class OfflineMeterPage {
  protected readonly selection = toSignal(from(inject(ContractStorageService).getContractSelection()));
}
