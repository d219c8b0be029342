import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { swapVertical } from 'ionicons/icons';
import { SheetService } from '../../../services/modal/sheet.service';
import { DashboardStorageService, isTileKey } from '../../../services/storage/dashboard-storage.service';
import { ConsumptionTileComponent } from './consumption-tile.component';
import { ContractTileComponent } from './contract-tile.component';
import { InvoiceTileComponent } from './invoice-tile.component';
import { MeterTileComponent } from './meter-tile.component';
import { PaymentTileComponent } from './payment-tile.component';
import { ProfileTileComponent } from './profile-tile.component';

/** The tiles that the customer has chosen, in their order. Each loads what it shows. */
@Component({
  selector: 'app-dashboard-tiles',
  imports: [
    ConsumptionTileComponent,
    ContractTileComponent,
    InvoiceTileComponent,
    IonIcon,
    MeterTileComponent,
    PaymentTileComponent,
    ProfileTileComponent,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @for (key of tiles(); track key) {
      @switch (key) {
        @case ('INVOICE') {
          <app-invoice-tile />
        }
        @case ('METER') {
          <app-meter-tile />
        }
        @case ('PAYMENT') {
          <app-payment-tile />
        }
        @case ('CONTRACT') {
          <app-contract-tile />
        }
        @case ('CONSUMPTION') {
          <app-consumption-tile />
        }
        @case ('PROFILE') {
          <app-profile-tile />
        }
        @default never;
      }
    }
    <div class="edit">
      <ion-icon aria-hidden="true" [icon]="swapVertical" />
      <nuvra-ui-link
        scheme="red"
        hide-icon
        [text]="'DASHBOARD.DIVIDER.EDIT_TILES' | translate"
        (click)="openTileEditor()"
      />
    </div>
  `,
  styles: '.edit { display: flex; align-items: center; justify-content: end; gap: 4px; color: var(--nuvra-red) }',
  host: { class: 'stack' },
})
export class DashboardTilesComponent {
  private readonly sheetService = inject(SheetService);
  private readonly layout = inject(DashboardStorageService).dashboardTiles;
  /** A layout can name a tile that this version doesn't know. */
  protected readonly tiles = computed(() =>
    this.layout()
      .filter(({ active }) => active)
      .map(({ key }) => key)
      .filter(isTileKey),
  );
  protected readonly swapVertical = swapVertical;

  protected openTileEditor(): void {
    void this.sheetService.open(import('../modals/edit-tile.modal').then((m) => m.EditTileModal));
  }
}
