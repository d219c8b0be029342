import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { BusyDirective } from '../../shell/busy/busy.directive';
import { ContractHeaderComponent } from '../../shell/contract-switch/contract-header.component';
import { InformationBannerComponent } from '../../shell/information-banner/information-banner.component';
import { LiveChatModule } from '../../shell/live-chat/live-chat.module';
import { RefresherDirective } from '../../shell/refresher/refresher.directive';
import { OverviewPlaceholderComponent } from './overview-placeholder.component';
import { UserInformationComponent } from '../../shell/user-information/user-information.component';

/** What the dashboards of both backends place. */
export const dashboardPageParts = [
  BusyDirective,
  ContractHeaderComponent,
  InformationBannerComponent,
  IonContent,
  LiveChatModule,
  OverviewPlaceholderComponent,
  RefresherDirective,
  TranslatePipe,
  UserInformationComponent,
] as const;
