import { TranslatePipe } from '@ngx-translate/core';
import { DealsSliderComponent } from '../../shell/deals-slider/deals-slider.component';
import { DeliveryInformationComponent } from '../../shell/delivery-information/delivery-information.component';
import { DashboardTilesComponent } from './tiles/dashboard-tiles.component';

/** What the dashboards of both backends place below the greeting. */
export const overviewParts = [
  DashboardTilesComponent,
  DealsSliderComponent,
  DeliveryInformationComponent,
  TranslatePipe,
] as const;
