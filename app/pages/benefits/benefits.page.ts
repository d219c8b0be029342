/*
 * Puts the offers page together from contracts, address, offers and the cut-off date for new
 * customers. A shown account loads its contracts and address; the address presets the place in the
 * filters, which in turn loads the offers. Each list that arrives is reported and given its
 * favourites before the template sees it. The first contract and the cut-off date decide whether
 * the customer counts as an existing one.
 */
import { Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { merge, skip, switchMap } from 'rxjs';
import { type BenefitList, locationOf } from '../../services/benefit/benefit';
import { BenefitService } from '../../services/benefit/benefit.service';
import { BenefitsProvider } from '../../services/config-providers/benefits.provider';
import { ContractService } from '../../services/contract/contract.service';
import { AddressService } from '../../services/customerdata/address.service';
import { RemoteConfigService } from '../../services/firebase/remote-config.service';
import type { LoadState } from '../../services/general/cached-load';
import { TrackingEvent, TrackingId, TrackingPageName } from '../../services/general/tracking-vocabulary';
import { LiveChatModule } from '../../shell/live-chat/live-chat.module';
import { ownContracts } from '../../shell/page/own-contracts';
import { pageAccount, type ShownAccount } from '../../shell/page/page-account';
import { SharedComponentsModule } from '../../shell/shared-components.module';
import { BenefitFilters } from './benefit-filters';
import { BenefitFiltersComponent } from './benefit-filters.component';
import { BenefitComponent } from './benefit.component';
import { checkIfUserIsExistingCustomer } from './gate';
import { offerReports } from './offer-reports';

/** The partners' offers around the account's address, for customers who are no longer new. */
@Component({
  selector: 'app-benefits',
  imports: [
    BenefitComponent,
    BenefitFiltersComponent,
    IonContent,
    LiveChatModule,
    SharedComponentsModule,
    TranslatePipe,
  ],
  templateUrl: 'benefits.page.html',
  styles: 'p { white-space: pre-line; }',
})
export class BenefitsPage {
  private readonly benefitService = inject(BenefitService);
  private readonly benefitsProvider = inject(BenefitsProvider);
  private readonly contractService = inject(ContractService);
  private readonly addressService = inject(AddressService);
  private readonly reportList = offerReports(TrackingId.CUSTOMER_OFFERS);
  private readonly reportOffer = offerReports(TrackingId.DISPLAY_OFFERS);

  protected readonly account = pageAccount({
    pageName: TrackingPageName.BENEFITS,
    load: (account) => this.load(account),
  });
  /**
   * Created as a field because its constructor needs the injection context of the page.
   */
  protected readonly filters = new BenefitFilters();
  /**
   * Since take is asynchronous, switchMap drops the result for an older state once a newer one
   * arrives. The signal is undefined until the first result.
   */
  protected readonly benefits = toSignal(this.benefitService.benefitObs.pipe(switchMap((state) => this.take(state))));
  private readonly contracts = ownContracts(this.account);
  /**
   * Keyed by account type, so that the status of the matching stream can be picked by the type.
   */
  private readonly addresses = {
    NX: toSignal(this.addressService.nx, { requireSync: true }),
    Legacy: toSignal(this.addressService.legacy, { requireSync: true }),
  };
  /** The first list is about the place of the address. */
  protected readonly addressFailed = computed(() => this.addresses[this.account.type() ?? 'NX']().status === 'FAILED');
  /**
   * Undefined until a date is there, which leaves the verdict undecided unless other facts settle
   * it.
   */
  private readonly newCustomerDate = toSignal(
    inject(RemoteConfigService).follow(() => this.benefitsProvider.getNewCustomerDate()),
  );

  /**
   * Offers that have not been asked for are undefined and do not count as waiting.
   */
  protected readonly waiting = computed(() => [this.contracts().status, this.benefits()?.status].includes('PENDING'));
  /**
   * Gives 'existing', 'new', 'undecided' or 'failed'. Only the first contract's supply start is
   * looked at; without contracts it is undefined.
   */
  protected readonly customer = computed(() =>
    checkIfUserIsExistingCustomer({
      status: this.contracts().status,
      supplyStart: this.contracts().data[0]?.supplyStart,
      deliveryStatus: this.account.record()?.deliveryStatus,
      newCustomerDate: this.newCustomerDate(),
    }),
  );

  /**
   * The value each stream replays on subscription is skipped, as it may belong to the account
   * shown before. From later ones the first address presets the place and so starts loading the
   * offers; an emission without an address does nothing.
   */
  constructor() {
    // what the streams still hold is about to be loaded again
    merge(this.addressService.nx.pipe(skip(1)), this.addressService.legacy.pipe(skip(1)))
      .pipe(takeUntilDestroyed())
      .subscribe(({ data: [first] }) => first && this.filters.presetLocation(locationOf(first.postCode, first.city)));
  }

  /**
   * Clearing has to come before the address is loaded, because presetLocation keeps any text that
   * is already in the field. Otherwise the offers would stay at the former account's place.
   */
  private load({ type, links }: ShownAccount): void {
    this.filters.location.clear(); // it may be another account's
    this.contractService.getContracts(true, links, type);
    if (type === 'NX') this.addressService.getNXAdressData(true, links);
    else this.addressService.getLegacyAddressData(true, links);
  }

  /** Flags the favourites of a list that has come, and reports it. */
  private async take(state: LoadState<BenefitList>): Promise<LoadState<BenefitList>> {
    // Pending and failed states pass through unchanged, so the page can still show them.
    if (state.status !== 'SUCCESS') return state;
    this.reportList(TrackingEvent.VIEW);
    // One view is reported for each offer with a title, besides the one for the list.
    for (const { attributes } of state.data.data ?? [])
      if (attributes.title) this.reportOffer(TrackingEvent.VIEW, { element_id: attributes.title });
    // Copies the state rather than changing it, as the object belongs to the service's stream.
    return { ...state, data: await this.benefitService.getFavouritedBenefitsFromStorage(state.data) };
  }
}
