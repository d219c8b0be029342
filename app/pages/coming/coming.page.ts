import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { InformationBannerComponent } from '../../shell/information-banner/information-banner.component';

/** Stands where a screen is still to come. */
@Component({
  selector: 'app-coming',
  imports: [IonContent, InformationBannerComponent],
  template: `
    <ion-content>
      <div class="page">
        <nuvra-information-banner />
        <p>Dieser Bereich steht Ihnen bald zur Verfügung.</p>
      </div>
    </ion-content>
  `,
})
export class ComingPage {}
