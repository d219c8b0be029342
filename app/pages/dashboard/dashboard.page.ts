import { Component, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { combineLatest, type Subscription, takeWhile } from 'rxjs';
import type { BackendType } from '../../services/contract/contract-account';
import { ConditionalRouter } from '../../services/contract/conditional-router.service';
import { ContractAccountService, type SelectedContractAccount } from '../../services/contract/contract-account.service';
import { LookupService } from '../../services/contract/lookup.service';
import type { LoadState } from '../../services/general/cached-load';
import { ContractStorageService } from '../../services/storage/contract-storage.service';
import { BusyDirective } from '../../shell/busy/busy.directive';

/** Where a login lands: fetches the accounts, waits until one is selected, and gives way to its dashboard. */
@Component({
  selector: 'app-dashboard',
  imports: [IonContent, BusyDirective],
  template: `
    <ion-content [fullscreen]="true" [busy]="true" />
  `,
})
export class DashboardPage {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly contractStorage = inject(ContractStorageService);
  private readonly conditionalRouter = inject(ConditionalRouter);
  private readonly lookupService = inject(LookupService);
  private readonly destroyed = inject(DestroyRef);
  private leftView = false;
  private selection?: Subscription;

  async ionViewWillEnter(): Promise<void> {
    this.leftView = false;
    this.selection?.unsubscribe();
    this.selection = this.contractAccountService.selectedContractAccount
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe((account) => void this.follow(account));
    const backendType = await this.lookupService.getBackendType();
    await this.contractAccountService.getContractAccounts(true, backendType);
    if (backendType) this.saveNumberOfContractsToStorage(backendType);
  }

  ionViewWillLeave(): void {
    this.leftView = true;
  }

  private async follow({ id, contract, type }: SelectedContractAccount): Promise<void> {
    if (!contract || !type) return;
    if (!(await this.contractStorage.getContractSelection()))
      await this.contractStorage.saveContractSelection(id, type);
    if (!this.leftView) await this.conditionalRouter.initialRedirect(this.conditionalRouter.getTargetRoute());
  }

  /** Goes on after the page has given way: the second backend may answer later. */
  private saveNumberOfContractsToStorage(backendType: BackendType): void {
    const { nx, legacy } = this.contractAccountService;
    const pending = (list: LoadState<unknown>) => list.status === 'PENDING';
    combineLatest([nx, legacy])
      .pipe(takeWhile((lists) => lists.some(pending), true))
      .subscribe((lists) => {
        const ours = lists.filter(({ type }) => backendType.includes(type));
        if (ours.some(({ status }) => status === 'PENDING' || status === 'INIT')) return;
        void this.contractStorage.saveNumberOfContracts(ours.flatMap(({ data }) => data).length);
      });
  }
}
