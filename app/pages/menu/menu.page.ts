/*
 * Works out from the shown account what the menu offers and leads the customer on to it.
 * pageAccount gets load as its callback, which requests the contracts and tracks the view;
 * ownContracts supplies their status and data. Product names, failure, placeholder and benefits
 * are computed from these two, so they follow a change of account or a finished load without a
 * further call. The other methods navigate, open the browser or show the logout sheet.
 */
import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { largeText } from '../../platform/text-size';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { ContractService } from '../../services/contract/contract.service';
import { FeatureProvider } from '../../services/feature/feature.provider';
import { BrowserService } from '../../services/general/browser.service';
import { getLink } from '../../services/general/resource-links';
import { injectTexts } from '../../services/general/texts';
import { TrackingEvent, TrackingPageName } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { SheetService } from '../../services/modal/sheet.service';
import { LoginStorageService } from '../../services/storage/login-storage.service';
import { ContractHeaderComponent } from '../../shell/contract-switch/contract-header.component';
import {
  accessOptions,
  addContractPath,
  addContractText,
  conditionOf,
} from '../../shell/contract-switch/contract-tracking';
import { ErrorCardComponent } from '../../shell/error-card/error-card.component';
import { LiveChatModule } from '../../shell/live-chat/live-chat.module';
import { EscapeHtmlPipe } from '../../shell/escape-html/escape-html.pipe';
import { ownContracts } from '../../shell/page/own-contracts';
import { pageAccount, type ShownAccount } from '../../shell/page/page-account';
import { contactOpener } from '../contact/open-contact';
import { MenuCardComponent } from './menu-card.component';

/** Leads to everything that has no tab of its own, and out of the app. */
@Component({
  selector: 'app-menu',
  imports: [
    ContractHeaderComponent,
    ErrorCardComponent,
    IonContent,
    IonFooter,
    IonSkeletonText,
    LiveChatModule,
    EscapeHtmlPipe,
    MenuCardComponent,
    NgTemplateOutlet,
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
  private readonly sheetService = inject(SheetService);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly text = injectTexts();
  private readonly nav = inject(NavController);
  protected readonly openContactModal = contactOpener();
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly addContractText = addContractText;
  protected readonly largeText = largeText;

  /**
   * Has to be declared before contracts, which takes the account while the fields are being
   * initialized.
   */
  protected readonly account = pageAccount({ pageName: TrackingPageName.MORE, load: (account) => this.load(account) });
  protected readonly isBusinessCustomer = computed(() =>
    this.contractAccountService.checkForBusinessCustomer(this.account.record()),
  );

  private readonly contracts = ownContracts(this.account);
  private readonly baseContracts = computed(() => this.contracts().data);
  /**
   * An NX account carries its product on the record itself; for other accounts the names come from
   * the base contracts. Entries without a name are dropped, so A, undefined and B give A and B,
   * and an NX account without a record gives an empty list.
   */
  protected readonly productNames = computed(() => {
    const named = this.account.type() === 'NX' ? [this.account.record()] : this.baseContracts();
    return named.map((entry) => entry?.productName).filter(Boolean);
  });
  /** An account without the list has nothing to load again. */
  protected readonly contractsFailed = computed(() => {
    // The contracts hang on a different link for each account type. Looking for the wrong one
    // would give undefined and hide a failed load.
    const listed = getLink(this.account.links(), this.account.type() === 'NX' ? 'contracts' : 'contracts_v2');
    return listed !== undefined && this.contracts().status === 'FAILED';
  });
  /** A product is still to be named. */
  protected readonly awaitsProduct = computed(() => {
    // Legacy names come from the contracts, so the waiting ends with that load, even if it failed
    // or brought no name. NX is not covered here, because its name does not depend on the load.
    if (this.account.type() === 'Legacy' && ['SUCCESS', 'FAILED'].includes(this.contracts().status)) return false;
    // In these states no product name is waited for, and BEFORE_DELIVERY counts only for NX. An NX
    // account without a name in BEFORE_DELIVERY gives false, while a Legacy one in the same state
    // gives true as long as its contracts are loading. A missing status is in neither list, so the
    // waiting goes on.
    const unsupplied = this.account.type() === 'NX' ? ['SWITCH_TO_NUVRA', 'BEFORE_DELIVERY'] : ['SWITCH_TO_NUVRA'];
    return this.productNames().length === 0 && !unsupplied.includes(this.account.record()?.deliveryStatus ?? '');
  });
  /**
   * Three cards are fixed. The fourth needs the feature, a record and a status other than
   * SWITCH_TO_NUVRA. The record is checked separately in the spread, because a missing one also
   * has a status different from SWITCH_TO_NUVRA and would pass the comparison. open appends each
   * path to /tabs/menu/, so it has to be a route of the menu module.
   */
  protected readonly cards = computed(() => {
    const account = this.account.record();
    const bundles = this.featureProvider.features.showNuvraPlus && account?.deliveryStatus !== 'SWITCH_TO_NUVRA';
    return [
      { path: 'my-contract', title: 'USER.CONTRACT', icon: 'contract' },
      { path: 'bank-details', title: 'USER.PAYMENT', icon: 'credit_card' },
      { path: 'profile', title: 'USER.PROFILE', icon: 'user_outline' },
      ...(account && bundles ? [{ path: 'nuvra-plus', title: 'USER.NUVRA_PLUS', icon: 'home_add_solution' }] : []),
    ];
  });
  /**
   * Each account type has its own feature switch. Business customers get no benefits, and neither
   * does an account whose first base contract has no supplyStart. With an empty list the first
   * entry is undefined, which gives false as well.
   */
  protected readonly showBenefits = computed(() => {
    const { showPerkaroNX, showPerkaroLegacy } = this.featureProvider.features;
    const offered = this.account.type() === 'NX' ? showPerkaroNX : showPerkaroLegacy;
    return offered && !this.isBusinessCustomer() && Boolean(this.baseContracts()[0]?.supplyStart);
  });

  protected open(path: string): Promise<boolean> {
    return this.nav.navigateForward(`/tabs/menu/${path}`);
  }

  protected async navigateToAddContractView(): Promise<void> {
    // Type and text are taken before the navigation, so the event describes what the customer
    // tapped even if the account changes meanwhile.
    const type = this.account.type();
    const link_text = this.text(addContractText(type));
    await this.nav.navigateForward(addContractPath);
    void this.trackingService.trackEvent(TrackingEvent.CLICK_LINK, {
      ...accessOptions,
      link_text,
      link_path: addContractPath,
      condition: conditionOf(type!),
    });
  }

  protected openLinkInBrowser(key: string): Promise<void> {
    return this.browserService.openUrlInBrowser(key);
  }

  /**
   * The login option has to be read from the storage before the sheet opens, since the sheet's
   * hint depends on it. The other two values are only passed on for the tracking of the logout.
   */
  protected async showLogoutModal(): Promise<void> {
    const loginOptionType = await this.loginStorage.getLoginOptionType();
    const contractType = this.account.type();
    // The keys have to be the names of LogoutModal's inputs.
    const inputs = { contractType, customerSegment: this.account.record()?.customerSegment, loginOptionType };
    const sheet = import('./logout.modal').then((m) => m.LogoutModal);
    await this.sheetService.open(sheet, { inputs, cssClass: 'nuvra-half-modal', presenting: 'router' });
  }

  /**
   * Uses the account it is handed instead of reading this.account, so that the request and the
   * event concern the same one. Neither is waited for.
   */
  private load({ links, type }: ShownAccount): void {
    this.contractService.getContracts(true, links, type);
    void this.trackingService.trackEvent(TrackingEvent.VIEW, { ...accessOptions, condition: conditionOf(type) });
  }
}
