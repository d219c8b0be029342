import { Component } from '@angular/core';
import { giveWayToBackend, NeutralPageComponent } from '../../shell/page/neutral-page.component';

/** Waits for the account, and gives way to the profile on its backend. */
@Component({ selector: 'app-profile', imports: [NeutralPageComponent], template: '<app-neutral-page />' })
export class ProfilePage {
  constructor() {
    giveWayToBackend('/tabs/menu/profile');
  }
}
