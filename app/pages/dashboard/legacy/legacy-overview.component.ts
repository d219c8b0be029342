import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ConsumptionFormatService } from '../../../services/consumption/consumption-format.service';
import { ConsumptionService } from '../../../services/consumption/consumption.service';
import { InvoiceService } from '../../../services/contract-data/invoice.service';
import { ContractFormatService } from '../../../services/contract/contract-format.service';
import { ContractService } from '../../../services/contract/contract.service';
import { AddressService } from '../../../services/customerdata/address.service';
import { CommunicationService } from '../../../services/customerdata/communication.service';
import { CustomerService } from '../../../services/customerdata/customer.service';
import { ProfileFormatService } from '../../../services/customerdata/profile-format.service';
import { DealService } from '../../../services/deal/deal.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { MeterHistoryService } from '../../../services/meter/meterhistory.service';
import { PrepaymentsService } from '../../../services/prepayments/prepayments.service';
import { accountList } from '../../../shell/page/account-list';
import type { ShownAccount } from '../../../shell/page/page-account';
import { DashboardScreen } from '../dashboard-screen';
import { fullName } from '../names';
import { overviewParts } from '../overview-parts';
import { reportLogin } from '../report-login';

/** The tiles and offers of an account on the older backend. */
@Component({
  selector: 'app-legacy-overview',
  imports: [overviewParts],
  templateUrl: 'legacy-overview.component.html',
  styleUrl: '../overview.css',
})
export class LegacyOverviewComponent {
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

  protected readonly screen = new DashboardScreen((account) => this.fetchAdditionalContractData(account));
  protected readonly account = this.screen.account;
  readonly downloading = this.screen.downloading;
  private readonly commData = toSignal(this.communicationService.comm, { requireSync: true });
  private readonly contractList = toSignal(this.contractService.legacy, { requireSync: true });
  private readonly years = toSignal(this.consumptionService.legacy, { requireSync: true });

  protected readonly deals = toSignal(inject(DealService).dealsObs, { requireSync: true });
  protected readonly profileName = computed(() =>
    fullName(this.screen.user().data?.firstName, this.screen.user().data?.lastName),
  );
  protected readonly contracts = accountList(
    this.account,
    'contracts_v2',
    computed(() => ({
      ...this.contractList(),
      data: this.contractFormatService.createDashboardContractLegacy(
        this.contractList().data,
        this.account.record()?.deliveryStatus,
      ),
    })),
  );
  protected readonly consumptions = computed(() =>
    this.consumptionFormatService.createConsumptionDashboardModelLegacy(this.years()).map((item) => item.consumptions),
  );
  protected readonly profile = computed(() =>
    this.profileFormatService.createProfileColumnsLegacy(this.screen.address(), this.screen.user(), this.commData()),
  );

  constructor() {
    reportLogin().subscribe();
    // each contract names the address of its consumption
    this.contractService.legacy.pipe(takeUntilDestroyed()).subscribe(({ status, data }) => {
      if (status === 'SUCCESS') this.consumptionService.getLegacy(true, data);
    });
  }

  reload(): void {
    this.account.reload();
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
