import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { filter } from 'rxjs';
import { ContractAccountService, type SelectedContractAccount } from '../../services/contract/contract-account.service';
import { ContractService } from '../../services/contract/contract.service';
import { FeatureProvider } from '../../services/feature/feature.provider';
import { BrowserService } from '../../services/general/browser.service';
import { TrackingEvent, TrackingPageName } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { ModalService } from '../../services/modal/modal.service';
import { LoginStorageService } from '../../services/storage/login-storage.service';
import { ContractHeaderComponent } from '../../shell/contract-switch/contract-header.component';
import {
  accessOptions,
  addContractPath,
  addContractText,
  conditionOf,
} from '../../shell/contract-switch/contract-tracking';
import { LiveChatModule } from '../../shell/live-chat/live-chat.module';
import { MenuCardComponent } from './menu-card.component';

/** Leads to everything that has no tab of its own, and out of the app. */
@Component({
  selector: 'app-menu',
  imports: [
    ContractHeaderComponent,
    IonContent,
    IonFooter,
    IonSkeletonText,
    LiveChatModule,
    MenuCardComponent,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'menu.page.html',
  styleUrl: 'menu.page.css',
})
export class MenuPage {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly contractService = inject(ContractService);
  private readonly browserService = inject(BrowserService);
  private readonly trackingService = inject(TrackingService);
  private readonly modalService = inject(ModalService);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly translate = inject(TranslateService);
  private readonly nav = inject(NavController);
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly addContractText = addContractText;

  private readonly selections = this.contractAccountService.selectedContractAccount.pipe(
    filter(({ contract }) => contract !== undefined),
  );
  protected readonly selected = toSignal(this.selections, { initialValue: { id: '' } as SelectedContractAccount });
  protected readonly isBusinessCustomer = computed(() =>
    this.contractAccountService.checkForBusinessCustomer(this.selected().contract),
  );

  private readonly nxContracts = toSignal(this.contractService.nx, { requireSync: true });
  private readonly legacyContracts = toSignal(this.contractService.legacy, { requireSync: true });
  private readonly baseContracts = computed(() => {
    const { id, type } = this.selected();
    if (type === 'Legacy') return this.contractService.convertToBaseContract(this.legacyContracts().data, type);
    const contracts = this.contractService.convertToBaseContract(this.nxContracts().data, 'NX');
    return contracts.filter((contract) => `${contract.id}` === id);
  });
  protected readonly productNames = computed(() => {
    const { contract, type } = this.selected();
    const names = type === 'NX' ? [contract?.productName] : this.baseContracts().map(({ productName }) => productName);
    return names.filter(Boolean);
  });
  /** A product is still to be named. */
  protected readonly awaitsProduct = computed(() => {
    const { contract, type } = this.selected();
    const unsupplied = type === 'NX' ? ['SWITCH_TO_NUVRA', 'BEFORE_DELIVERY'] : ['SWITCH_TO_NUVRA'];
    return this.productNames().length === 0 && !unsupplied.includes(contract?.deliveryStatus ?? '');
  });
  protected readonly cards = computed(() => {
    const { contract } = this.selected();
    const bundles = this.featureProvider.features.showNuvraPlus && contract?.deliveryStatus !== 'SWITCH_TO_NUVRA';
    return [
      { path: 'my-contract', title: 'USER.CONTRACT', icon: 'contract' },
      { path: 'bank-details', title: 'USER.PAYMENT', icon: 'credit_card' },
      { path: 'profile', title: 'USER.PROFILE', icon: 'user_outline' },
      ...(contract && bundles ? [{ path: 'nuvra-plus', title: 'USER.NUVRA_PLUS', icon: 'home_add_solution' }] : []),
    ];
  });
  protected readonly showBenefits = computed(() => {
    const { showPerkaroNX, showPerkaroLegacy } = this.featureProvider.features;
    const offered = this.selected().type === 'NX' ? showPerkaroNX : showPerkaroLegacy;
    return offered && !this.isBusinessCustomer() && Boolean(this.baseContracts()[0]?.supplyStart);
  });

  constructor() {
    this.selections.pipe(takeUntilDestroyed()).subscribe(({ contract, type }) => {
      this.contractService.getContracts(true, contract!.links, type!);
      void this.trackingService.trackEvent(TrackingEvent.VIEW, { ...accessOptions, condition: conditionOf(type!) });
    });
  }

  ionViewDidEnter(): void {
    void this.trackingService.trackPage(TrackingPageName.MORE);
  }

  protected open(path: string): Promise<boolean> {
    return this.nav.navigateForward(`/tabs/menu/${path}`);
  }

  protected async navigateToAddContractView(): Promise<void> {
    const { type } = this.selected();
    const link_text = this.translate.instant(addContractText(type)) as string;
    await this.nav.navigateForward(addContractPath);
    void this.trackingService.trackEvent(TrackingEvent.CLICK_LINK, {
      ...accessOptions,
      link_text,
      link_path: addContractPath,
      condition: conditionOf(type!),
    });
  }

  protected async openContactModal(): Promise<void> {
    const sheet = import('../coming/coming.page').then((m) => m.ComingPage);
    await this.modalService.open(sheet, { cssClass: '', presenting: 'router' });
  }

  protected openLinkInBrowser(key: string): Promise<void> {
    return this.browserService.openUrlInBrowser(key);
  }

  protected async showLogoutModal(): Promise<void> {
    const loginOptionType = await this.loginStorage.getLoginOptionType();
    const { contract, type: contractType } = this.selected();
    await this.modalService.open(
      import('./logout.modal').then((m) => m.LogoutModal),
      { inputs: { contractType, customerSegment: contract?.customerSegment, loginOptionType }, presenting: 'router' },
    );
  }
}
