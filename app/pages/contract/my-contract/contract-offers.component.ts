/*
 * Offers up to two tiles in a slider, a product switch and a home move, and opens the matching
 * flow in the iframe page on a tap. Two service streams are mirrored as signals, and what the
 * template shows is computed from them together with the feature flags. The process of the home
 * move decides both whether its tile appears and whether a tap on it does something. Both flows
 * leave through one private method, which puts the address and the kind of process into the query.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { UrlProvider } from '../../../services/config-providers/url.provider';
import type { BaseContract } from '../../../services/contract/contract';
import type { ContractAccount } from '../../../services/contract/contract-account';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { HomeMoveService } from '../../../services/home-move/home-move.service';
import { ProductSwitchService } from '../../../services/product-switch/product-switch.service';
import { CardLightComponent } from '../../../shell/card-light/card-light.component';
import { CardSliderComponent } from '../../../shell/card-slider/card-slider.component';
import { TappableDirective } from '../../../shell/tappable/tappable.directive';
import type { ProcessType } from '../../iframe/site-address';
import { injectTexts } from '../../../services/general/texts';
import { HomeMoveTileComponent } from './home-move-tile.component';

/** The ways from a contract of the newer platform into a product switch and a home move. */
@Component({
  selector: 'app-contract-offers',
  imports: [CardLightComponent, CardSliderComponent, HomeMoveTileComponent, TappableDirective, TranslatePipe],
  template: `
    <nuvra-card-slider [isLargeSlide]="true" [status]="status()" [length]="length()">
      @if (offer(); as offer) {
        <div class="swiper-slide">
          <nuvra-card-light
            [title]="'MYCONTRACT.LABEL.PRODUCT_SWITCH' | translate"
            [text]="'MYCONTRACT.TEXT.PRODUCT_SWITCH_DETAILS' | translate"
            (click)="openProductSwitch(offer.linkUrlApp)"
          />
        </div>
      }
      @if (showsHomeMove()) {
        <div class="swiper-slide">
          <home-move-tile
            [homeMove]="homeMove()"
            [baseContract]="contract()"
            [selectedContractAccount]="account()"
            [tappable]="canMove()"
            (click)="openHomeMove()"
          />
        </div>
      }
    </nuvra-card-slider>
  `,
  styles: ':host { display: block; min-width: 0 }',
})
export class ContractOffersComponent {
  private readonly productSwitchService = inject(ProductSwitchService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly urlProvider = inject(UrlProvider);
  private readonly nav = inject(NavController);
  private readonly text = injectTexts();
  readonly contract = input.required<BaseContract>();
  readonly account = input.required<ContractAccount>();

  /**
   * With `requireSync` the stream must emit as soon as it is subscribed to, or `toSignal` throws.
   * In return the signal is never undefined for want of a first value, so the computed values
   * below read `data` and `status` without a check.
   */
  private readonly productSwitch = toSignal(this.productSwitchService.productSwitchObservable, { requireSync: true });
  private readonly deciding = toSignal(this.productSwitchService.deciding, { requireSync: true });
  protected readonly homeMove = toSignal(inject(HomeMoveService).homeMoveObservable, { requireSync: true });
  /**
   * Undefined as long as there is no data about a move, which also makes `canMove` false.
   */
  private readonly process = computed(() => this.homeMove().data?.homeMoveProcess);

  /** Nothing is said about the offers until both are decided. */
  protected readonly status = computed(() =>
    [this.productSwitch(), this.homeMove()].every(({ status }) => status === 'SUCCESS') ? 'SUCCESS' : undefined,
  );
  protected readonly length = computed(() => this.productSwitch().data.length + (this.homeMove().data ? 1 : 0));
  /**
   * Only the first offer gets a slide. An empty list and a feature that is turned off both give
   * undefined, and the template then leaves the slide out.
   */
  protected readonly offer = computed(() =>
    this.featureProvider.features.showProductSwitch ? this.productSwitch().data[0] : undefined,
  );
  /** Not before the product switch, which stands in front of it, is known: the tap would go to that. */
  protected readonly showsHomeMove = computed(
    () =>
      this.featureProvider.features.showHomeMove &&
      this.homeMove().data &&
      this.process() !== 'IN_CANCELLATION' &&
      (this.productSwitch().status === 'SUCCESS' || !this.deciding()),
  );
  /**
   * In the other processes the tile can still be shown to inform, but it leads nowhere.
   */
  protected readonly canMove = computed(() => this.process() === 'IN_DELIVERY');

  protected openProductSwitch(linkUrlApp: string): void {
    // The navigation is only started here, not awaited, so the tracking below runs without waiting
    // for the page to open.
    this.openFlow(linkUrlApp, 'PRODUCT_SWITCH');
    const title = this.text('MYCONTRACT.LABEL.PRODUCT_SWITCH');
    this.productSwitchService.trackTeaser(TrackingPageName.CONTRACT, title, linkUrlApp);
  }

  protected openHomeMove(): void {
    // The template listens for clicks on the tile in every process, so this check is what keeps a
    // tap during BEFORE_DELIVERY, for example, from opening the flow. The address is looked up
    // only at the tap.
    if (this.canMove()) this.openFlow(this.urlProvider.getUrlForKey('HOME_MOVE').url, 'HOME_MOVE');
  }

  private openFlow(linkUrlApp: string, processType: ProcessType): void {
    void this.nav.navigateForward('/tabs/menu/iframe', { queryParams: { linkUrlApp, processType } });
  }
}
