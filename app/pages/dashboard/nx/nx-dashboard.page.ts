import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ContractAccountService } from '../../../services/contract/contract-account.service';
import { ContractHeaderComponent } from '../../../shell/contract-switch/contract-header.component';
import { InformationBannerComponent } from '../../../shell/information-banner/information-banner.component';
import { GreetingComponent } from '../greeting.component';
import { reportLogin } from '../report-login';

/** The start page of an account on the newer platform. */
@Component({
  selector: 'app-nx-dashboard',
  imports: [ContractHeaderComponent, GreetingComponent, InformationBannerComponent, IonContent, TranslatePipe],
  template: `
    <nuvra-switch-contract-header [label]="'USER.TITLE_NX' | translate" [contractId]="account().id" />
    <ion-content class="ion-padding">
      <app-greeting />
      <nuvra-information-banner />
    </ion-content>
  `,
})
export class NxDashboardPage {
  protected readonly account = toSignal(inject(ContractAccountService).selectedContractAccount, { requireSync: true });

  constructor() {
    reportLogin();
  }
}
