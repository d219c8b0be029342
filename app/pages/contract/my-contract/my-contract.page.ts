/*
 * Shows the contract of the selected account, whichever of two backends it comes from, and lets
 * the customer choose among several. The account helper hands over the account, and the fetch
 * methods then ask the services to load. They return nothing to the page: the results arrive
 * through the services' streams, which are mirrored as signals, and status, contracts and terms
 * are computed from those. Which calls are made and which list is read both depend on the account
 * type, so the two must be kept in step.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { TranslatePipe } from '@ngx-translate/core';
import { ConsumptionService } from '../../../services/consumption/consumption.service';
import { withId } from '../../../services/contract/contract';
import { ContractAccountService } from '../../../services/contract/contract-account.service';
import { ContractService } from '../../../services/contract/contract.service';
import { TariffService } from '../../../services/contract/tariff.service';
import { AddressService } from '../../../services/customerdata/address.service';
import { personalOffers } from '../../../services/deal/personal-offers';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { segmentView } from '../../../services/general/shared-reports';
import { injectTexts } from '../../../services/general/texts';
import { TrackingEvent, TrackingId, TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { DealsSliderComponent } from '../../../shell/deals-slider/deals-slider.component';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { EscapeHtmlPipe } from '../../../shell/escape-html/escape-html.pipe';
import { LiveChatModule } from '../../../shell/live-chat/live-chat.module';
import { pageAccount, type ShownAccount } from '../../../shell/page/page-account';
import { statusFor } from '../../../shell/page/status-for';
import { SharedComponentsModule } from '../../../shell/shared-components.module';
import { PriceBlockComponent } from '../prices/price-block.component';
import { ContractAddressesComponent } from './contract-addresses.component';
import { ContractLinksComponent } from './contract-links.component';
import { ContractOffersComponent } from './contract-offers.component';
import { termsOf } from './contract-terms';

type Segment = 'contract' | 'delivery';

/** The contract behind the selected account of either backend: terms, offers and prices, or its addresses. */
@Component({
  selector: 'app-my-contract',
  imports: [
    ContractAddressesComponent,
    ContractLinksComponent,
    ContractOffersComponent,
    DealsSliderComponent,
    ErrorCardComponent,
    EscapeHtmlPipe,
    IonContent,
    IonLabel,
    IonSegment,
    IonSegmentButton,
    LiveChatModule,
    PriceBlockComponent,
    SharedComponentsModule,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'my-contract.page.html',
  styleUrl: 'my-contract.page.css',
})
export class MyContractPage {
  private readonly contractService = inject(ContractService);
  private readonly addressService = inject(AddressService);
  private readonly consumptionService = inject(ConsumptionService);
  private readonly tariffService = inject(TariffService);
  private readonly trackingService = inject(TrackingService);
  private readonly text = injectTexts();
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly noAccount = inject(ContractAccountService).nothingToShow;

  protected readonly account = pageAccount({
    pageName: TrackingPageName.CONTRACT,
    // Addresses are requested only here; `onRefresh` repeats just the second call.
    load: (account) => {
      this.fetchAddresses(account);
      this.fetchData(account);
    },
  });
  protected readonly deals = personalOffers(TrackingPageName.CONTRACT);
  /**
   * Also read when the page is entered, so coming back reports the segment that was last open.
   */
  protected readonly selectedSegmentContractDelivery = signal<Segment>('contract');
  /**
   * Both lists are followed all the time, whatever the account type; the computed values below
   * pick the one that applies. Each stream has to emit at once on subscription, or `toSignal`
   * throws.
   */
  private readonly nx = toSignal(this.contractService.nx, { requireSync: true });
  private readonly legacy = toSignal(this.contractService.legacy, { requireSync: true });

  /** There is no contract to show until the customer has come over from the former supplier. */
  protected readonly switching = computed(() => this.account.record()?.deliveryStatus === 'SWITCH_TO_NUVRA');
  /** Without its link a list would be pending for ever. */
  protected readonly fetchStatus = computed(() => {
    // List and link relation belong together: paired wrongly, the status would be judged by a link
    // that the other backend uses.
    const [list, rel] = this.account.type() === 'NX' ? [this.nx(), 'contracts'] : [this.legacy(), 'contracts_v2'];
    // `fetchData` requests no contracts while the customer is switching, so waiting for the list
    // would be pointless and the status is simply set.
    return this.switching() ? 'SUCCESS' : statusFor(list, this.account.links(), rel);
  });
  protected readonly baseContracts = computed(() => {
    // A Legacy account can have several contracts, and all of them are offered for selection.
    if (this.account.type() === 'Legacy')
      return this.contractService.convertToBaseContract(this.legacy().data, 'Legacy');
    // The NX list is searched for the one contract that has the same id as the account. The result
    // therefore holds one contract or none, and an empty array stands for no match.
    const own = this.contractService.convertToBaseContract(this.nx().data, 'NX').find(withId(this.account.id()));
    return own ? [own] : [];
  });
  /**
   * Not reset when the account changes: an id that is not in the new list falls back to the first
   * contract below.
   */
  private readonly chosenId = signal<unknown>(undefined);
  /**
   * Before any choice the first contract is shown. If there are none the result is undefined,
   * which `terms` turns into an empty list.
   */
  protected readonly selectedContract = computed(
    () => this.baseContracts().find(withId(this.chosenId())) ?? this.baseContracts().at(0),
  );
  protected readonly terms = computed(() => {
    const contract = this.selectedContract();
    return contract ? termsOf(contract, this.text) : [];
  });
  /**
   * The flag for migrated accounts goes before the delivery status, so such an account reads as
   * historic whatever its status says.
   */
  protected readonly deliveryState = computed(() => {
    const account = this.account.record();
    return this.text(account?.migratedThereforeReadOnly ? 'HISTORIC_DATA' : account?.deliveryStatus);
  });

  /**
   * Ionic calls this each time the page has been entered, also when it was kept in the stack and
   * is returned to. `ngOnInit` would run only once per instance and miss those views.
   */
  ionViewDidEnter(): void {
    this.trackSelectedSegment(this.selectedSegmentContractDelivery(), TrackingId.DEFAULT);
  }

  protected onRefresh(): void {
    this.account.reload((account) => this.fetchData(account));
  }

  protected changeSelection(chosen: unknown): void {
    this.chosenId.set(chosen);
  }

  /**
   * The value is cast without a check, so the segment buttons in the template may carry only
   * `contract` and `delivery`. The signal is set before tracking, but the tracking gets the
   * segment as an argument and does not depend on that.
   */
  protected segmentChangedContractDelivery({ detail }: CustomEvent<{ value?: unknown }>): void {
    const segment = detail.value as Segment;
    this.selectedSegmentContractDelivery.set(segment);
    this.trackSelectedSegment(segment, TrackingId.CLICK);
  }

  private fetchAddresses({ type, links }: ShownAccount): void {
    if (type === 'NX') this.addressService.getNXAdressData(true, links);
    else this.addressService.getLegacyAddressData(true, links);
  }

  /**
   * Consumption is asked for by account id, tariffs by links, and both only for NX.
   * `PriceBlockComponent` reads the two results from the services' streams, so it relies on these
   * calls having been made.
   */
  private fetchData({ id, type, record, links }: ShownAccount): void {
    if (type === 'NX') {
      this.consumptionService.getNx(true, id);
      this.tariffService.getNx(true, links);
    }
    // Must name the same delivery status as `switching`: if only one of them changed, the page
    // would either wait for a list nobody requested or report success without waiting for it.
    if (record.deliveryStatus !== 'SWITCH_TO_NUVRA') this.contractService.getContracts(true, links, type);
  }

  /**
   * The condition separates a view on entering the page from one that the customer caused by a
   * tap.
   */
  private trackSelectedSegment(segment: Segment, condition: TrackingId): void {
    // The shared fields are spread first, so the two set here win over any of the same name.
    void this.trackingService.trackEvent(TrackingEvent.VIEW, {
      ...segmentView,
      condition,
      link_text: segment === 'delivery' ? TrackingId.MY_CONTRACT_POINT_OF_CONSUMPTION : TrackingId.MY_CONTRACT_PRICES,
    });
  }
}
