import {
  afterNextRender,
  Component,
  DestroyRef,
  ElementRef,
  inject,
  input,
  signal,
  ViewEncapsulation,
} from '@angular/core';
import type Swiper from 'swiper';

/**
 * Lets the customer swipe through its children of the class `swiper-slide`. The style sheet alone puts them in their
 * places, so they show before the engine has loaded and stay where they are when it comes.
 */
@Component({
  selector: 'app-slides',
  template: '<div class="swiper-wrapper"><ng-content /></div>',
  styleUrl: 'slides.component.css',
  encapsulation: ViewEncapsulation.None, // the slides belong to whoever places them
  host: {
    '[style.--per-view]': 'perView()',
    '[style.--gap.px]': 'gap()',
    '[class.one-per-view]': 'perView() < 2',
    '[class.centered]': 'centered()',
    '(focusin)': 'showFocused($event)',
  },
})
export class SlidesComponent {
  readonly perView = input.required<number>();
  readonly gap = input.required<number>();
  readonly centered = input(false);
  private readonly position = signal(0);
  readonly current = this.position.asReadonly();
  private readonly host: HTMLElement = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly destroyRef = inject(DestroyRef);
  private swiper?: Swiper;

  constructor() {
    afterNextRender(() => void this.start());
    this.destroyRef.onDestroy(() => this.swiper?.destroy());
  }

  /** Takes in slides that came or went, or that have another width. */
  update(): void {
    if (!this.swiper) return;
    this.swiper.params.slidesPerView = this.perView();
    this.swiper.update();
  }

  slideTo(position: number, speed?: number): void {
    this.position.set(position);
    this.swiper?.slideTo(position, speed);
  }

  /** The Tab key may reach a slide that is out of sight. */
  protected showFocused({ target }: FocusEvent): void {
    if (!(target instanceof Element) || !target.matches(':focus-visible')) return;
    const position = this.swiper?.slides.findIndex((slide) => slide.contains(target)) ?? -1;
    if (position >= 0) this.slideTo(position);
  }

  private async start(): Promise<void> {
    const { default: Swiper } = await import('swiper');
    if (this.destroyRef.destroyed) return;
    this.swiper = new Swiper(this.host, {
      slidesPerView: this.perView(),
      spaceBetween: this.gap(),
      centeredSlides: this.centered(),
      initialSlide: this.position(),
      focusableElements: 'input', // a swipe may begin on a card that is a button
      on: { slideChange: ({ activeIndex }) => this.position.set(activeIndex) },
    });
  }
}
