import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

/** Stands where a screen is still to come. */
@Component({
  selector: 'app-coming',
  imports: [IonContent],
  template: `
    <ion-content class="ion-padding"><p>Dieser Bereich steht Ihnen bald zur Verfügung.</p></ion-content>
  `,
})
export class ComingPage {}
