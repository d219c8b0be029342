/*
 * Shows a neutral page and, on construction, hands its own address to giveWayToBackend.
 */
import { Component } from '@angular/core';
import { giveWayToBackend, NeutralPageComponent } from '../../shell/page/neutral-page.component';

@Component({ selector: 'app-bankdetails', imports: [NeutralPageComponent], template: '<app-neutral-page />' })
export class BankdetailsPage {
  constructor() {
    giveWayToBackend('/tabs/menu/bank-details');
  }
}
