import {
  afterRenderEffect,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  inject,
  input,
  untracked,
  viewChild,
} from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import type { Deal } from '../../services/deal/deal.service';
import { BrowserService } from '../../services/general/browser.service';
import { productSwitchTeaser } from '../../services/general/shared-reports';
import { TrackingEvent, TrackingPageName } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { SlidesComponent } from '../slides/slides.component';

/** The lowest priority first; deals without one come last, and equals stay in their order. */
export function byPriority(deals: Deal[]): Deal[] {
  const rank = ({ priority }: Deal) => priority ?? Number.MAX_VALUE;
  return [...deals].sort((one, other) => rank(one) - rank(other));
}

/** Personal offers as pictures to swipe through; a tap opens what one points to. */
@Component({
  selector: 'nuvra-deals-slider',
  imports: [IonSkeletonText, SlidesComponent],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'deals-slider.component.html',
  styleUrl: 'deals-slider.component.css',
})
export class DealsSliderComponent {
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  private readonly browserService = inject(BrowserService);
  private readonly trackingService = inject(TrackingService);
  readonly deals = input<Deal[] | undefined>();
  readonly isFetching = input(false);
  protected readonly shown = computed(() => (this.isFetching() ? [] : byPriority(this.deals() ?? [])));
  private readonly slides = viewChild.required(SlidesComponent);

  constructor() {
    afterRenderEffect(() => {
      this.shown();
      untracked(() => this.slides().update());
    });
  }

  protected openLink({ type, link, buttonText, transferSession }: Deal): void {
    if (type === 'thg') return void this.nav.navigateForward('/tabs/thg');
    if (type !== 'productSwitch') return this.browserService.handleLink(link, transferSession);

    void this.trackingService.trackEvent(TrackingEvent.CLICK_LINK, {
      ...productSwitchTeaser,
      link_text: buttonText,
      link_path: link,
      condition: this.router.url.includes('dashboard') ? TrackingPageName.START : TrackingPageName.CONTRACT,
    });
    void this.nav.navigateForward('/tabs/menu/iframe', { queryParams: { linkUrlApp: link } });
  }
}
