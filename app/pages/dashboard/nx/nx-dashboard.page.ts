import { Component, computed, inject, viewChild } from '@angular/core';
import { now, setSalutation } from '../../../services/general/dates';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { DashboardStorageService } from '../../../services/storage/dashboard-storage.service';
import { pageAccount } from '../../../shell/page/page-account';
import { DASHBOARD_BACKEND } from '../dashboard-backend';
import { dashboardPageParts } from '../dashboard-page-parts';
import { getName } from '../names';
import { NxOverviewComponent } from './nx-overview.component';

/** The start page of an account on the newer platform. It greets before the code of its tiles and their services is there. */
@Component({
  selector: 'app-nx-dashboard',
  imports: [dashboardPageParts, NxOverviewComponent],
  providers: [{ provide: DASHBOARD_BACKEND, useValue: 'NX' }],
  templateUrl: 'nx-dashboard.page.html',
})
export class NxDashboardPage {
  protected readonly account = pageAccount({ type: 'NX', pageName: TrackingPageName.START });
  protected readonly daytime = computed(() => setSalutation(now()));
  protected readonly userName = computed(() => getName(this.account.record()?.billingAddressCustomerName));
  /** Tiles in the usual order would be drawn first, and then jump. */
  protected readonly layoutIsKnown = inject(DashboardStorageService).known;
  private readonly overview = viewChild<NxOverviewComponent>('below');
  protected readonly screen = computed(() => this.overview()?.screen);
}
