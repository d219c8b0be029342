import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { CardSliderComponent } from '../../../shell/card-slider/card-slider.component';
import { CardWideComponent } from '../../../shell/card/card-wide.component';
import { injectBackend } from '../dashboard-backend';
import { DashboardScreen } from '../dashboard-screen';
import { ContractList } from './contract-list';
import { TileComponent } from './tile.component';

/** The account's contracts. A tap leads to their page. */
@Component({
  selector: 'app-contract-tile',
  imports: [CardSliderComponent, CardWideComponent, TileComponent, TranslatePipe],
  template: `
    <app-tile key="CONTRACT">
      <nuvra-card-slider
        [isLargeSlide]="true"
        [status]="state().status"
        [length]="state().data.length"
        (reload)="screen.reload()"
      >
        @for (contract of state().data; track $index) {
          <nuvra-card-wide
            class="swiper-slide"
            [title]="contract.productName"
            [subTitle]="historic() ? ('HISTORIC_DATA' | translate) : contract.inDelivery"
            [subTitleColor]="historic() ? 'turquoise' : contract.deliveryColor"
            [columnLeft]="contract.columnLeft"
            [columnRight]="contract.columnRight"
            (click)="nav.navigateForward('/tabs/menu/my-contract')"
          />
        }
      </nuvra-card-slider>
    </app-tile>
  `,
})
export class ContractTileComponent {
  private readonly type = injectBackend();
  protected readonly nav = inject(NavController);
  protected readonly screen = inject(DashboardScreen);
  protected readonly state = inject(ContractList).state;
  protected readonly historic = computed(
    () => this.type === 'Legacy' && this.screen.account.record()?.migratedThereforeReadOnly,
  );
}
