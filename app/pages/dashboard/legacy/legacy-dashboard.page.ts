import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { GreetingComponent } from '../greeting.component';
import { reportLogin } from '../report-login';

/** The start page of an account on the older backend. */
@Component({
  selector: 'app-legacy-dashboard',
  imports: [IonContent, GreetingComponent],
  template: `
    <ion-content class="ion-padding"><app-greeting accountLabel="USER.TITLE" /></ion-content>
  `,
})
export class LegacyDashboardPage {
  constructor() {
    reportLogin();
  }
}
