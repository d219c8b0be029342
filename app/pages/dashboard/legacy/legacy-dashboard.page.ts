import { Component, computed, inject, viewChild } from '@angular/core';
import { now, setSalutation } from '../../../services/general/dates';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { DashboardStorageService } from '../../../services/storage/dashboard-storage.service';
import { pageAccount } from '../../../shell/page/page-account';
import { DASHBOARD_BACKEND } from '../dashboard-backend';
import { dashboardPageParts } from '../dashboard-page-parts';
import { getLegacyName } from '../names';
import { LegacyOverviewComponent } from './legacy-overview.component';

/** The start page of an account on the older backend. It greets before the code of its tiles and their services is there. */
@Component({
  selector: 'app-legacy-dashboard',
  imports: [dashboardPageParts, LegacyOverviewComponent],
  providers: [{ provide: DASHBOARD_BACKEND, useValue: 'Legacy' }],
  templateUrl: 'legacy-dashboard.page.html',
})
export class LegacyDashboardPage {
  protected readonly account = pageAccount({ type: 'Legacy', pageName: TrackingPageName.START });
  protected readonly daytime = computed(() => setSalutation(now()));
  protected readonly userName = computed(() => getLegacyName(this.account.record()?.billingAddressCustomerName));
  /** Tiles in the usual order would be drawn first, and then jump. */
  protected readonly layoutIsKnown = inject(DashboardStorageService).known;
  private readonly overview = viewChild<LegacyOverviewComponent>('below');
  protected readonly screen = computed(() => this.overview()?.screen);
}
