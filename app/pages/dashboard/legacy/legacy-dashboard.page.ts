import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { InformationBannerComponent } from '../../../shell/information-banner/information-banner.component';
import { GreetingComponent } from '../greeting.component';

/** The start page of an account on the older backend. */
@Component({
  selector: 'app-legacy-dashboard',
  imports: [IonContent, GreetingComponent, InformationBannerComponent],
  template: `
    <ion-content class="ion-padding">
      <app-greeting accountLabel="USER.TITLE" />
      <nuvra-information-banner />
    </ion-content>
  `,
})
export class LegacyDashboardPage {}
