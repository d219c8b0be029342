import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DealService } from '../../../services/deal/deal.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { DashboardScreen } from '../dashboard-screen';
import { overviewParts } from '../overview-parts';
import { reportLogin } from '../report-login';
import { ContractList } from '../tiles/contract-list';

/** The tiles and offers of an account on the older backend. */
@Component({
  selector: 'app-legacy-overview',
  imports: [overviewParts],
  providers: [ContractList, DashboardScreen],
  templateUrl: '../overview.html',
  styleUrl: '../overview.css',
})
export class LegacyOverviewComponent {
  protected readonly featureProvider = inject(FeatureProvider);
  readonly screen = inject(DashboardScreen);
  protected readonly deals = toSignal(inject(DealService).dealsObs, { requireSync: true });

  constructor() {
    reportLogin().subscribe();
  }
}
