import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { BusyDirective } from '../../shell/busy/busy.directive';
import { ContractHeaderComponent } from '../../shell/contract-switch/contract-header.component';
import { ErrorCardComponent } from '../../shell/error-card/error-card.component';
import { InformationBannerComponent } from '../../shell/information-banner/information-banner.component';
import { LiveChatModule } from '../../shell/live-chat/live-chat.module';
import { RefresherDirective } from '../../shell/refresher/refresher.directive';
import { BeforeDeliveryComponent } from './before-delivery.component';
import { MeterHistoryComponent } from './history/meter-history.component';
import { MeterNumberComponent } from './meter-number.component';
import { MeterStateBoxComponent } from './meter-state-box.component';
import { ReadingFormComponent } from './reading/reading-form.component';
import { ReadingReasonComponent } from './reading/reading-reason.component';

/** What the meter pages of both backends place. */
export const meterPageParts = [
  BeforeDeliveryComponent,
  BusyDirective,
  ContractHeaderComponent,
  ErrorCardComponent,
  InformationBannerComponent,
  IonContent,
  LiveChatModule,
  MeterHistoryComponent,
  MeterNumberComponent,
  MeterStateBoxComponent,
  ReadingFormComponent,
  ReadingReasonComponent,
  RefresherDirective,
  TranslatePipe,
] as const;
