/*
 * Shows one wide card with the customer's name and the profile columns. User, address and, for the
 * Legacy backend, communication data are loaded separately together with the dashboard. Their
 * states meet in one computed profile, whose status drives the slider and whose columns fill the
 * card. The name is computed apart from it, since the backends keep it in different places.
 * Without any columns no card is drawn.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { streamOf } from '../../../services/contract/contract-account';
import { AddressService, defaultAddressOf } from '../../../services/customerdata/address.service';
import { CommunicationService } from '../../../services/customerdata/communication.service';
import { CustomerService } from '../../../services/customerdata/customer.service';
import { ProfileFormatService } from '../../../services/customerdata/profile-format.service';
import { CardSliderComponent } from '../../../shell/card-slider/card-slider.component';
import { CardWideComponent } from '../../../shell/card/card-wide.component';
import { accountList } from '../../../shell/page/account-list';
import type { ShownAccount } from '../../../shell/page/page-account';
import { injectBackend } from '../dashboard-backend';
import { DashboardScreen, loadWithDashboard } from '../dashboard-screen';
import { fullName, getName } from '../names';
import { TileComponent } from './tile.component';

/** Who the customer is. A tap leads to the profile. */
@Component({
  selector: 'app-profile-tile',
  imports: [CardSliderComponent, CardWideComponent, TileComponent],
  template: `
    <app-tile key="PROFILE">
      <nuvra-card-slider
        [isLargeSlide]="true"
        [status]="profile().status"
        [length]="profile().data.length"
        (reload)="screen.reload()"
      >
        @if (profile().data.length) {
          <nuvra-card-wide
            class="swiper-slide"
            [isProfileCard]="true"
            [title]="name()"
            [columnLeft]="profile().data"
            (click)="nav.navigateForward('/tabs/menu/profile')"
          />
        }
      </nuvra-card-slider>
    </app-tile>
  `,
})
export class ProfileTileComponent {
  private readonly type = injectBackend();
  private readonly addressService = inject(AddressService);
  private readonly customerService = inject(CustomerService);
  private readonly communicationService = inject(CommunicationService);
  private readonly profileFormatService = inject(ProfileFormatService);
  protected readonly nav = inject(NavController);
  protected readonly screen = inject(DashboardScreen);
  /**
   * `requireSync` asks the stream for a value at the moment of subscription. Angular throws while
   * the tile is being built if none arrives, and in return the signal never holds undefined.
   */
  private readonly addresses = accountList(
    this.screen.account,
    'billingaddresses',
    toSignal(streamOf(this.addressService, this.type), { requireSync: true }),
  );
  private readonly user = toSignal(this.customerService.user, { requireSync: true });
  private readonly comm = toSignal(this.communicationService.comm, { requireSync: true });
  /** The card waits for it and shows nothing of it. */
  private readonly commData = accountList(
    this.screen.account,
    'communicationdata',
    computed(() => ({ ...this.comm(), data: [] })),
  );
  /**
   * The address list is narrowed to its default entry, while the status and the other fields of
   * the load state are kept by the spread. The formatter can therefore still tell loading from
   * failure. Only the Legacy branch reads `commData`, so NX does not depend on data that is not
   * loaded for it.
   */
  protected readonly profile = computed(() => {
    const address = { ...this.addresses(), data: defaultAddressOf(this.addresses().data) };
    return this.type === 'NX'
      ? this.profileFormatService.createProfileColumnsNX(address, this.user())
      : this.profileFormatService.createProfileColumnsLegacy(address, this.user(), this.commData());
  });
  /**
   * NX takes the name from the account record's billing address, Legacy puts it together from the
   * user's first and last name. Both sources may still be missing, hence the optional access.
   */
  protected readonly name = computed(() =>
    this.type === 'NX'
      ? getName(this.screen.account.record()?.billingAddressCustomerName)
      : fullName(this.user().data?.firstName, this.user().data?.lastName),
  );

  constructor() {
    // The callback gets the account with its links each time the dashboard loads, so the tile
    // starts no request of its own.
    loadWithDashboard((account) => this.load(account));
  }

  private load({ links }: ShownAccount): void {
    this.customerService.getUser(true, this.type, links);
    // The early return keeps NX from the two Legacy requests below. All requests start without
    // waiting for one another, and `profile` joins their results whatever the order.
    if (this.type === 'NX') return this.addressService.getNXAdressData(true, links);
    this.addressService.getLegacyAddressData(true, links);
    this.communicationService.getCommunicationData(true, 'Legacy', links);
  }
}
