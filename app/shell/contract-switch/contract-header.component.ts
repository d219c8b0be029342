/*
 * Shows the current account in a header bar and offers the way to switch to another or to add one.
 * On start it has the account lists fetched, unless it stands for the offline state. The lists
 * reach it through the `known` signal, whose number of accounts decides both the hint that is
 * shown and where a tap leads. Reporting to the tracking service comes after the navigation.
 */
import {
  booleanAttribute,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  inject,
  input,
  type OnInit,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';
import { add, swapHorizontal } from 'ionicons/icons';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { LookupService } from '../../services/contract/lookup.service';
import { FeatureProvider } from '../../services/feature/feature.provider';
import { NetworkService } from '../../services/general/network.service';
import { TrackingEvent } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { SheetService } from '../../services/modal/sheet.service';
import { inGroups } from '../page/page-account';
import { accessOptions, addContractPath, conditionOf } from './contract-tracking';
import { knownAccounts } from './known-accounts';

/** The bar above nearly every screen: it names the account that the screen shows, and leads to the others. */
@Component({
  selector: 'nuvra-switch-contract-header',
  imports: [IonHeader, IonIcon, IonToolbar, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'contract-header.component.html',
  styleUrl: 'contract-header.component.css',
})
export class ContractHeaderComponent implements OnInit {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly lookupService = inject(LookupService);
  private readonly sheetService = inject(SheetService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly trackingService = inject(TrackingService);
  private readonly nav = inject(NavController);

  /** The caption before the number. */
  readonly label = input('');
  readonly contractId = input('');
  /** Tells about the connection in place of the account. */
  readonly offlineMode = input(false, { transform: booleanAttribute });
  /** Leaves out the way to the other accounts. */
  readonly hideText = input(false, { transform: booleanAttribute });
  /** The same, for a flow that belongs to one account. */
  readonly disableClickEvent = input(false, { transform: booleanAttribute });

  protected readonly hasInternetConnection = toSignal(inject(NetworkService).internetConnectivitySubject);
  /**
   * Collects the accounts of both backends as their lists arrive, so the count can grow from 0 to
   * 1 and then to 2 while the header is on screen, and the hint changes with it.
   */
  private readonly known = knownAccounts();
  /**
   * Any one of the three inputs is enough to take the tap away, and the hint with it.
   */
  protected readonly tappable = computed(() => !this.offlineMode() && !this.hideText() && !this.disableClickEvent());
  protected readonly contractIdFormatted = computed(() => inGroups(this.contractId()));
  /**
   * With no account known there is no hint, as it can't be told yet whether to offer a switch or
   * an addition. Two accounts or more offer the switch; exactly one offers the addition, and only
   * if one of the two features is on.
   */
  protected readonly hint = computed(() => {
    const count = this.known().accounts.length;
    if (!this.tappable() || count === 0) return undefined;
    if (count > 1) return { icon: swapHorizontal, text: 'CONTRACT.CHANGE_MODAL.CHANGE_CONTRACT_HEADER' };
    const { useWebPolicyCheck, showAddContract } = this.featureProvider.features;
    return useWebPolicyCheck || showAddContract
      ? { icon: add, text: 'CONTRACT.CHANGE_MODAL.ADD_CONTRACT_HEADER' }
      : undefined;
  });

  async ngOnInit(): Promise<void> {
    if (!this.offlineMode()) await this.fetchContractsAccounts();
  }

  /**
   * Branches on the same count as `hint`, so that a tap does what the hint says; a change to the
   * limit has to be made in both.
   */
  protected async openContractModal(): Promise<void> {
    if (this.known().accounts.length > 1) {
      // The sheet's code is loaded at the first tap. The promise goes to the sheet service without
      // being awaited here.
      const sheet = import('./contract-selection.modal').then((m) => m.ContractSelectionModal);
      const inputs = { contractId: this.contractId() };
      await this.sheetService.open(sheet, { inputs, presenting: 'router' });
    } else {
      await this.nav.navigateForward(addContractPath);
      this.trackAddContract();
    }
  }

  /**
   * The result isn't used here, since the accounts are read from `known`. The backend type has to
   * be known first, as it is an argument of the request.
   */
  private async fetchContractsAccounts(): Promise<void> {
    await this.contractAccountService.getContractAccounts(false, await this.lookupService.getBackendType());
  }

  private trackAddContract(): void {
    const { type } = this.contractAccountService.getSelectedContract();
    // Without a selected contract there is no type from which to derive the condition. The event
    // also depends on `showAddContract`, while the hint can appear through `useWebPolicyCheck`
    // alone.
    if (!type || !this.featureProvider.features.showAddContract) return;
    void this.trackingService.trackEvent(TrackingEvent.CLICK_LINK, {
      ...accessOptions,
      link_text: 'not_exists',
      link_path: addContractPath,
      condition: conditionOf(type),
    });
  }
}
