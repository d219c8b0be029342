import { Component } from '@angular/core';
import { giveWayToBackend, NeutralPageComponent } from '../../shell/page/neutral-page.component';

@Component({ selector: 'app-prepayments', imports: [NeutralPageComponent], template: '<app-neutral-page />' })
export class PrepaymentsPage {
  constructor() {
    giveWayToBackend('/tabs/prepayments');
  }
}
