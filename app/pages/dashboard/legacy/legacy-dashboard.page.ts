import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ConsumptionFormatService } from '../../../services/consumption/consumption-format.service';
import { ConsumptionService } from '../../../services/consumption/consumption.service';
import { InvoiceService } from '../../../services/contract-data/invoice.service';
import { ContractFormatService } from '../../../services/contract/contract-format.service';
import { ContractService } from '../../../services/contract/contract.service';
import { AddressService, defaultAddressOf } from '../../../services/customerdata/address.service';
import { CommunicationService } from '../../../services/customerdata/communication.service';
import { CustomerService } from '../../../services/customerdata/customer.service';
import { ProfileFormatService } from '../../../services/customerdata/profile-format.service';
import { DealService } from '../../../services/deal/deal.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { MeterHistoryService } from '../../../services/meter/meterhistory.service';
import { PrepaymentsService } from '../../../services/prepayments/prepayments.service';
import { BusyDirective } from '../../../shell/busy/busy.directive';
import { ContractHeaderComponent } from '../../../shell/contract-switch/contract-header.component';
import { DealsSliderComponent } from '../../../shell/deals-slider/deals-slider.component';
import { InformationBannerComponent } from '../../../shell/information-banner/information-banner.component';
import { LiveChatModule } from '../../../shell/live-chat/live-chat.module';
import { pageAccount, type ShownAccount } from '../../../shell/page/page-account';
import { RefresherDirective } from '../../../shell/refresher/refresher.directive';
import { DASHBOARD_BACKEND } from '../dashboard-backend';
import { daytime, downloading } from '../dashboard-state';
import { DeliveryInformationComponent } from '../delivery-information.component';
import { fullName, getLegacyName } from '../names';
import { reportLogin } from '../report-login';
import { DashboardTilesComponent } from '../tiles/dashboard-tiles.component';
import { UserInformationComponent } from '../user-information.component';

/** The start page of an account on the older backend. */
@Component({
  selector: 'app-legacy-dashboard',
  imports: [
    BusyDirective,
    ContractHeaderComponent,
    DashboardTilesComponent,
    DealsSliderComponent,
    DeliveryInformationComponent,
    InformationBannerComponent,
    IonContent,
    LiveChatModule,
    RefresherDirective,
    TranslatePipe,
    UserInformationComponent,
  ],
  providers: [{ provide: DASHBOARD_BACKEND, useValue: 'Legacy' }],
  templateUrl: 'legacy-dashboard.page.html',
  styleUrl: '../dashboard.css',
})
export class LegacyDashboardPage {
  private readonly addressService = inject(AddressService);
  private readonly customerService = inject(CustomerService);
  private readonly prepaymentsService = inject(PrepaymentsService);
  private readonly meterHistoryService = inject(MeterHistoryService);
  private readonly invoiceService = inject(InvoiceService);
  private readonly consumptionService = inject(ConsumptionService);
  private readonly contractService = inject(ContractService);
  private readonly consumptionFormatService = inject(ConsumptionFormatService);
  private readonly contractFormatService = inject(ContractFormatService);
  private readonly profileFormatService = inject(ProfileFormatService);
  private readonly communicationService = inject(CommunicationService);
  protected readonly featureProvider = inject(FeatureProvider);

  protected readonly account = pageAccount({
    type: 'Legacy',
    pageName: TrackingPageName.START,
    load: (account) => this.fetchAdditionalContractData(account),
  });
  private readonly addresses = toSignal(this.addressService.legacy, { requireSync: true });
  private readonly user = toSignal(this.customerService.user, { requireSync: true });
  private readonly commData = toSignal(this.communicationService.comm, { requireSync: true });
  private readonly contractList = toSignal(this.contractService.legacy, { requireSync: true });
  private readonly years = toSignal(this.consumptionService.legacy, { requireSync: true });

  protected readonly daytime = daytime();
  protected readonly downloading = downloading();
  protected readonly deals = toSignal(inject(DealService).dealsObs, { requireSync: true });
  protected readonly userName = computed(() => getLegacyName(this.account.contract()?.billingAddressCustomerName));
  protected readonly profileName = computed(() => fullName(this.user().data?.firstName, this.user().data?.lastName));
  protected readonly contracts = computed(() => ({
    ...this.contractList(),
    data: this.contractFormatService.createDashboardContractLegacy(
      this.contractList().data,
      this.account.contract()?.deliveryStatus,
    ),
  }));
  protected readonly consumptions = computed(() =>
    this.consumptionFormatService.createConsumptionDashboardModelLegacy(this.years()).map((item) => item.consumptions),
  );
  protected readonly profile = computed(() =>
    this.profileFormatService.createProfileColumnsLegacy(
      { ...this.addresses(), data: defaultAddressOf(this.addresses().data) },
      this.user(),
      this.commData(),
    ),
  );

  constructor() {
    reportLogin().subscribe();
    // each contract names the address of its consumption
    this.contractService.legacy.pipe(takeUntilDestroyed()).subscribe(({ status, data }) => {
      if (status === 'SUCCESS') this.consumptionService.getLegacy(true, data);
    });
  }

  private fetchAdditionalContractData({ links }: ShownAccount): void {
    this.addressService.getLegacyAddressData(true, links);
    this.customerService.getUser(true, 'Legacy', links);
    this.invoiceService.getLegacy(true, links);
    this.prepaymentsService.getLegacy(true, links);
    this.meterHistoryService.getLegacy(true, links);
    this.contractService.getContracts(true, links, 'Legacy');
    this.communicationService.getCommunicationData(true, 'Legacy', links);
  }
}
