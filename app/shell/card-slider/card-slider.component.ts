/*
 * Lays out the page's cards in a swipeable row and adds a card of its own when `statusCard` in the
 * slider rules names one, such as the error card with its reload. After a render in which the
 * cards or their width changed, it measures the slides again. For the tile "PAYMENT" it then moves
 * to the card of the next deduction.
 */
import { afterRenderEffect, Component, computed, inject, input, output, untracked, viewChild } from '@angular/core';
import { LoggingService } from '../../services/general/logging.service';
import type { BillingPlan } from '../../services/prepayments/billing-plan';
import { CardComponent } from '../card/card.component';
import { isNarrow } from '../card/narrow';
import { ErrorCardComponent } from '../error-card/error-card.component';
import { SlidesComponent } from '../slides/slides.component';
import { nextDeductionCard, type SliderState, statusCard } from './slider-rules';

const source = '[src:app:shell:card-slider:card-slider.component]:';

/** A row of cards to swipe through, each in an element of the class `swiper-slide`; or why there are none. */
@Component({
  selector: 'nuvra-card-slider',
  imports: [CardComponent, ErrorCardComponent, SlidesComponent],
  template: `
    <app-slides class="cards" [class.last-is-next]="lastIsNext()" [perView]="perView()" [gap]="8">
      <ng-content />
      @if (statusCard() === 'error') {
        <app-error-card class="swiper-slide notice" (reload)="reload.emit()" />
      } @else if (statusCard(); as type) {
        <nuvra-card class="swiper-slide" [type]="type" />
      }
    </app-slides>
  `,
  styles: ':host { display: block; min-width: 0 }',
  host: { '[attr.data-tile]': 'type()' },
})
export class CardSliderComponent {
  private readonly log = inject(LoggingService);
  /** Without one the slider adds no card of its own. */
  readonly status = input<SliderState['status']>('INIT');
  /** How many cards the page has placed. */
  readonly length = input(0);
  /** The key of the dashboard's tile. */
  readonly type = input('');
  readonly isLargeSlide = input(false);
  readonly deliveryStatus = input<string>();
  /** The plans behind the cards of the tile "PAYMENT". */
  readonly prepayments = input<BillingPlan[]>([]);
  readonly reload = output();
  /**
   * The fraction lets the edge of the following card show: one card and a bit on narrow screens or
   * for large slides, otherwise two and a bit.
   */
  protected readonly perView = computed(() => (isNarrow() || this.isLargeSlide() ? 1.025 : 2.05));
  protected readonly statusCard = computed(() =>
    statusCard({
      status: this.status(),
      length: this.length(),
      type: this.type(),
      deliveryStatus: this.deliveryStatus(),
    }),
  );
  /**
   * With three cards and the next deduction at index 2, 2 equals 3 - 1 and the class is set.
   * Without such a card the index is undefined and matches no length.
   */
  protected readonly lastIsNext = computed(
    () => this.type() === 'PAYMENT' && nextDeductionCard(this.prepayments()) === this.length() - 1,
  );
  private readonly slides = viewChild.required(SlidesComponent);

  constructor() {
    // The reads at the top are there to make the effect run again when one of them changes. It
    // runs after rendering, since new cards must be in the page before they can be measured.
    afterRenderEffect(() => {
      this.statusCard();
      this.length();
      this.perView();
      const plans = this.prepayments();
      // What is read in here does not become a further trigger.
      untracked(() => {
        // Measured first, so that the move works with the current cards.
        this.measure();
        if (this.type() === 'PAYMENT') this.slideToNextDeductionCard(plans);
      });
    });
  }

  /**
   * A failure is logged and goes no further, so the move to the next deduction still takes place.
   */
  private measure(): void {
    try {
      this.slides().update();
    } catch (error) {
      this.log.warn(source, 'Failed to update slides', error);
    }
  }

  private slideToNextDeductionCard(plans: BillingPlan[]): void {
    const target = nextDeductionCard(plans);
    // Compared with undefined because index 0, the first card, is a valid target.
    if (target !== undefined) this.slides().slideTo(target, 0);
  }
}
