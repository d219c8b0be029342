import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, output } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { swapVertical } from 'ionicons/icons';
import type { ConsumptionViewModel } from '../../../services/consumption/consumption';
import type { ContractAccount } from '../../../services/contract/contract-account';
import type { ColumnEntry, ContractViewModel } from '../../../services/contract/contract-format.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import type { LoadState } from '../../../services/general/cached-load';
import { SheetService } from '../../../services/modal/sheet.service';
import { DashboardStorageService } from '../../../services/storage/dashboard-storage.service';
import { CardSliderComponent } from '../../../shell/card-slider/card-slider.component';
import { CardWideComponent } from '../../../shell/card/card-wide.component';
import { ConsumptionForecastComponent } from '../../../shell/consumption/consumption-forecast.component';
import { injectBackend } from '../dashboard-backend';
import { InvoiceTileComponent } from './invoice-tile.component';
import { MeterTileComponent } from './meter-tile.component';
import { PaymentTileComponent } from './payment-tile.component';
import { TileComponent } from './tile.component';

/** The tiles that the customer has chosen, in their order. What the two backends tell in different forms is handed in. */
@Component({
  selector: 'app-dashboard-tiles',
  imports: [
    CardSliderComponent,
    CardWideComponent,
    ConsumptionForecastComponent,
    InvoiceTileComponent,
    IonIcon,
    MeterTileComponent,
    PaymentTileComponent,
    TileComponent,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'dashboard-tiles.component.html',
  styles: '.edit { display: flex; align-items: center; justify-content: end; gap: 4px; color: var(--nuvra-red) }',
  host: { class: 'stack' },
})
export class DashboardTilesComponent {
  private readonly type = injectBackend();
  private readonly featureProvider = inject(FeatureProvider);
  private readonly sheetService = inject(SheetService);
  private readonly layout = inject(DashboardStorageService).dashboardTiles;
  protected readonly nav = inject(NavController);
  readonly account = input.required<ContractAccount>();
  readonly contracts = input.required<LoadState<ContractViewModel[]>>();
  /** One chart for each. */
  readonly consumptions = input.required<LoadState<ConsumptionViewModel[]>[]>();
  readonly profile = input.required<LoadState<ColumnEntry[]>>();
  readonly profileName = input.required<string>();
  /** What failed is to be loaded again. */
  readonly reload = output();
  protected readonly tiles = computed(() => this.layout().filter(({ active }) => active));
  protected readonly showPrognosis = computed(
    () => this.featureProvider.features[`showConsumptionPrognosis${this.type}`] === true,
  );
  protected readonly historic = computed(() => this.type === 'Legacy' && this.account().migratedThereforeReadOnly);
  protected readonly swapVertical = swapVertical;

  protected openTileEditor(): void {
    void this.sheetService.open(import('../modals/edit-tile.modal').then((m) => m.EditTileModal));
  }
}
