import { Component, inject } from '@angular/core';
import { ConditionalRouter } from '../../services/contract/conditional-router.service';
import { ContractStorageService } from '../../services/storage/contract-storage.service';
import { giveWay, NeutralPageComponent } from '../../shell/page/neutral-page.component';
import { pageAccount, type ShownAccount } from '../../shell/page/page-account';

/** Where a login lands: gives way to the page that was asked for before it, or to the selected account's dashboard. */
@Component({ selector: 'app-dashboard', imports: [NeutralPageComponent], template: '<app-neutral-page />' })
export class DashboardPage {
  private readonly contractStorage = inject(ContractStorageService);

  constructor() {
    const conditionalRouter = inject(ConditionalRouter);
    pageAccount({ load: (account) => this.keepFirstSelection(account) });
    giveWay(() => conditionalRouter.getTargetRoute());
  }

  private async keepFirstSelection({ id, type }: ShownAccount): Promise<void> {
    if (!(await this.contractStorage.getContractSelection()))
      await this.contractStorage.saveContractSelection(id, type);
  }
}
