import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ConsumptionFormatService } from '../../../services/consumption/consumption-format.service';
import { ConsumptionService } from '../../../services/consumption/consumption.service';
import { ContactService } from '../../../services/contact/contact.service';
import { InvoiceService } from '../../../services/contract-data/invoice.service';
import { ContractFormatService } from '../../../services/contract/contract-format.service';
import { ContractService } from '../../../services/contract/contract.service';
import { AddressService } from '../../../services/customerdata/address.service';
import { CustomerService } from '../../../services/customerdata/customer.service';
import { ProfileFormatService } from '../../../services/customerdata/profile-format.service';
import { DealService } from '../../../services/deal/deal.service';
import { personalOffers } from '../../../services/deal/personal-offers';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { MeterHistoryService } from '../../../services/meter/meterhistory.service';
import { NbaService } from '../../../services/nba/nba.service';
import { OptInService } from '../../../services/opt-in/opt-in.service';
import { PrepaymentsService } from '../../../services/prepayments/prepayments.service';
import { accountList } from '../../../shell/page/account-list';
import type { ShownAccount } from '../../../shell/page/page-account';
import { DashboardScreen } from '../dashboard-screen';
import { getName } from '../names';
import { overviewParts } from '../overview-parts';
import { reportLogin } from '../report-login';
import { initNBA } from './campaign-pop-ups';

/** The tiles and offers of an account on the newer platform. */
@Component({
  selector: 'app-nx-overview',
  imports: [overviewParts],
  templateUrl: 'nx-overview.component.html',
  styleUrl: '../overview.css',
})
export class NxOverviewComponent {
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
  private readonly nbaService = inject(NbaService);
  private readonly dealService = inject(DealService);
  private readonly contactService = inject(ContactService);
  private readonly optInService = inject(OptInService);
  protected readonly featureProvider = inject(FeatureProvider);

  protected readonly screen = new DashboardScreen((account) => this.fetchAdditionalContractData(account));
  protected readonly account = this.screen.account;
  readonly downloading = this.screen.downloading;
  private readonly contractList = toSignal(this.contractService.nx, { requireSync: true });
  private readonly years = toSignal(this.consumptionService.nx, { requireSync: true });

  protected readonly deals = personalOffers(TrackingPageName.START);
  protected readonly userName = computed(() => getName(this.account.record()?.billingAddressCustomerName));
  protected readonly contracts = accountList(
    this.account,
    'contracts',
    computed(() => ({
      ...this.contractList(),
      data: this.contractFormatService.createDashboardContractNX(
        this.contractList().data,
        this.account.record()?.deliveryStatus,
        this.account.id(),
      ),
    })),
  );
  protected readonly consumptions = computed(() => ({
    ...this.years(),
    data: this.consumptionFormatService.createConsumptionDashboardModel(this.years().data),
  }));
  protected readonly profile = computed(() =>
    this.profileFormatService.createProfileColumnsNX(this.screen.address(), this.screen.user()),
  );

  constructor() {
    initNBA(reportLogin());
  }

  reload(): void {
    this.account.reload();
  }

  private fetchAdditionalContractData({ id, links }: ShownAccount): void {
    this.addressService.getNXAdressData(true, links);
    this.customerService.getUser(true, 'NX', links);
    this.prepaymentsService.getNx(true, links);
    this.meterHistoryService.getNx(true, links);
    this.invoiceService.getNx(true, links);
    this.consumptionService.getNx(true, id, links);
    this.contractService.getContracts(true, links, 'NX');
    this.nbaService.getNBA(true);
    this.dealService.getDeals(true);
    this.contactService.getContacts(true, links);
    this.optInService.getOptInConsents(true, links);
  }
}
