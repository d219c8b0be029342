import { inject, NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { MeterStorageService } from '../../../services/storage/meter-storage.service';
import { OfflineMeterPage } from './offline-meter.page';
import { preloadOfflineForm } from './preload-offline-form';

@NgModule({ imports: [RouterModule.forChild([{ path: '', component: OfflineMeterPage }])] })
export class OfflineMeterPageModule {
  /** The router loads this ahead of time. The meters may be from an earlier run, in which case no meter page has helped. */
  constructor() {
    void inject(MeterStorageService)
      .getMeterFromStorage()
      .then((meters) => meters && preloadOfflineForm());
  }
}
