import { Component } from '@angular/core';
import { giveWayToBackend, NeutralPageComponent } from '../../shell/page/neutral-page.component';

/** Stands for the inbox until an account is selected. */
@Component({ selector: 'app-inbox', imports: [NeutralPageComponent], template: '<app-neutral-page />' })
export class InboxPage {
  constructor() {
    giveWayToBackend('/tabs/inbox');
  }
}
