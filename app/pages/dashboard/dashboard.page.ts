import { Component, CUSTOM_ELEMENTS_SCHEMA, DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { Subscription } from 'rxjs';
import { ConditionalRouter } from '../../services/contract/conditional-router.service';
import { ContractAccountService, type SelectedContractAccount } from '../../services/contract/contract-account.service';
import { LookupService } from '../../services/contract/lookup.service';
import { reloadApp } from '../../services/general/helper.service';
import { ContractStorageService } from '../../services/storage/contract-storage.service';
import { BusyDirective } from '../../shell/busy/busy.directive';

/** Where a login lands: fetches the accounts, waits until one is selected, and gives way to its dashboard. */
@Component({
  selector: 'app-dashboard',
  imports: [IonContent, BusyDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-content class="ion-padding" [fullscreen]="true" [busy]="!nothingToShow()">
      @if (nothingToShow()) {
        <p>{{ 'ERR_NO_BUSINESS_PARTNER_AVAILABLE.TEXT' | translate }}</p>
        <nuvra-ui-button full-width-on-mobile [text]="'ERROR.RELOAD' | translate" (click)="reloadApp()" />
      }
    </ion-content>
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
  protected readonly nothingToShow = this.contractAccountService.nothingToShow.asReadonly();
  protected readonly reloadApp = reloadApp;

  async ionViewWillEnter(): Promise<void> {
    this.leftView = false;
    this.selection?.unsubscribe();
    this.selection = this.contractAccountService.selectedContractAccount
      .pipe(takeUntilDestroyed(this.destroyed))
      .subscribe((account) => void this.follow(account));
    const backendType = await this.lookupService.getBackendType();
    await this.contractAccountService.getContractAccounts(true, backendType);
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
}
