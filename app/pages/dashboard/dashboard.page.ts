import { Component, inject } from '@angular/core';
import { ConditionalRouter } from '../../services/contract/conditional-router.service';
import { giveWay, NeutralPageComponent } from '../../shell/page/neutral-page.component';

/** Where a login lands: gives way to the page that was asked for before it, or to the selected account's dashboard. */
@Component({ selector: 'app-dashboard', imports: [NeutralPageComponent], template: '<app-neutral-page />' })
export class DashboardPage {
  constructor() {
    const conditionalRouter = inject(ConditionalRouter);
    giveWay(() => conditionalRouter.getTargetRoute());
  }
}
