import { Component } from '@angular/core';
import { giveWayToBackend, NeutralPageComponent } from '../../shell/page/neutral-page.component';

/** Waits for the account, and gives way to the meter page of its backend. */
@Component({ selector: 'app-my-meter', imports: [NeutralPageComponent], template: '<app-neutral-page />' })
export class MyMeterPage {
  constructor() {
    giveWayToBackend('/tabs/my-meter');
  }
}
