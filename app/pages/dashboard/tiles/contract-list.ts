import { computed, inject, Injectable } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ContractFormatService } from '../../../services/contract/contract-format.service';
import { ContractService } from '../../../services/contract/contract.service';
import { accountList } from '../../../shell/page/account-list';
import { injectBackend } from '../dashboard-backend';
import { DashboardScreen, loadWithDashboard } from '../dashboard-screen';

/** The account's contracts, loaded once for all that need them on the dashboard. */
@Injectable()
export class ContractList {
  private readonly type = injectBackend();
  private readonly account = inject(DashboardScreen).account;
  private readonly contractService = inject(ContractService);
  private readonly contractFormatService = inject(ContractFormatService);
  private readonly nx = toSignal(this.contractService.nx, { requireSync: true });
  private readonly legacy = toSignal(this.contractService.legacy, { requireSync: true });
  private readonly cards = computed(() => {
    const deliveryStatus = this.account.record()?.deliveryStatus;
    return this.type === 'NX'
      ? this.contractFormatService.createDashboardContractNX(this.nx().data, deliveryStatus, this.account.id())
      : this.contractFormatService.createDashboardContractLegacy(this.legacy().data, deliveryStatus);
  });
  readonly state = accountList(
    this.account,
    this.type === 'NX' ? 'contracts' : 'contracts_v2',
    computed(() => ({ ...(this.type === 'NX' ? this.nx() : this.legacy()), data: this.cards() })),
  );

  constructor() {
    loadWithDashboard(({ links }) => this.contractService.getContracts(true, links, this.type));
  }
}
