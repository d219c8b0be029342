import { Component, inject } from '@angular/core';
import { ContactService } from '../../../services/contact/contact.service';
import { DealService } from '../../../services/deal/deal.service';
import { personalOffers } from '../../../services/deal/personal-offers';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { NbaService } from '../../../services/nba/nba.service';
import { OptInService } from '../../../services/opt-in/opt-in.service';
import type { ShownAccount } from '../../../shell/page/page-account';
import { DashboardScreen, loadWithDashboard } from '../dashboard-screen';
import { overviewParts } from '../overview-parts';
import { reportLogin } from '../report-login';
import { ContractList } from '../tiles/contract-list';
import { initNBA } from './campaign-pop-ups';

/** The tiles and offers of an account on the newer platform. */
@Component({
  selector: 'app-nx-overview',
  imports: [overviewParts],
  providers: [ContractList, DashboardScreen],
  templateUrl: '../overview.html',
  styleUrl: '../overview.css',
})
export class NxOverviewComponent {
  private readonly nbaService = inject(NbaService);
  private readonly dealService = inject(DealService);
  private readonly contactService = inject(ContactService);
  private readonly optInService = inject(OptInService);
  protected readonly featureProvider = inject(FeatureProvider);
  readonly screen = inject(DashboardScreen);
  protected readonly deals = personalOffers(TrackingPageName.START);

  constructor() {
    inject(ContractList); // the offers depend on the contracts, also where no tile shows them
    loadWithDashboard((account) => this.loadOffers(account));
    initNBA(reportLogin());
  }

  private loadOffers({ links }: ShownAccount): void {
    this.nbaService.getNBA(true);
    this.dealService.getDeals(true);
    this.contactService.getContacts(true, links);
    this.optInService.getOptInConsents(true, links);
  }
}
