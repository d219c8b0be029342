import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { GreetingComponent } from '../greeting.component';
import { reportLogin } from '../report-login';

/** The start page of an account on the newer platform. */
@Component({
  selector: 'app-nx-dashboard',
  imports: [IonContent, GreetingComponent],
  template: `
    <ion-content class="ion-padding"><app-greeting accountLabel="USER.TITLE_NX" /></ion-content>
  `,
})
export class NxDashboardPage {
  constructor() {
    reportLogin();
  }
}
