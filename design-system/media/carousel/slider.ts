import type Swiper from 'swiper';
import { type Counts, lastPosition, positionAfterStep } from './pages';

export interface SliderSettings extends Counts {
  rewind: boolean;
  /** The time between two steps that it takes by itself, in ms; 0 for none. */
  interval: number;
  /** Takes no such step under the pointer, or while it holds the focus. */
  pauses: boolean;
}

interface SliderReports {
  /** The slide that is first in view, as soon as a move begins. */
  moved(position: number): void;
  settled(): void;
}

/** The slides in motion: by a swipe, by the clock, by the Tab key, or on request. */
export class Slider {
  private readonly swiper: Swiper;
  private readonly listening = new AbortController();
  private timer?: ReturnType<typeof setInterval>;
  private swipeStart?: number;

  constructor(
    Engine: typeof Swiper,
    private readonly host: HTMLElement,
    track: HTMLElement,
    position: number,
    private readonly settings: SliderSettings,
    reports: SliderReports,
  ) {
    // where the one before has left them; the engine moves nothing to a first slide that is the only one
    (track.firstElementChild as HTMLElement).style.transform = '';
    this.swiper = new Engine(track, {
      initialSlide: Math.min(position, lastPosition(settings)),
      slidesPerView: settings.perPage,
      rewind: settings.rewind,
      speed: 700,
      spaceBetween: 16,
      breakpoints: { 768: { spaceBetween: 24 }, 1024: { spaceBetween: 32 }, 1441: { spaceBetween: 48 } },
      touchEventsTarget: 'container', // what the finger touches is slotted, and so no child of the list
      focusableElements: 'input, select, textarea',
    });
    this.swiper.on('slideChange', () => {
      this.restartClock();
      reports.moved(this.position);
    });
    this.swiper.on('transitionEnd', () => reports.settled());
    this.swiper.on('sliderFirstMove', () => (this.swipeStart = this.position));
    this.swiper.on('touchEnd', () => queueMicrotask(() => this.completeSwipe()));
    track.addEventListener('focusin', this.showFocused, { signal: this.listening.signal });
    this.restartClock();
    reports.moved(this.position);
  }

  destroy(): void {
    clearInterval(this.timer);
    this.listening.abort();
    this.swiper.destroy(true, false);
  }

  private get position(): number {
    return Math.min(this.swiper.activeIndex, lastPosition(this.settings));
  }

  goTo(position: number): void {
    this.swiper.slideTo(position);
  }

  /** On (1) or back (-1). */
  step(step: number, from = this.position): void {
    this.goTo(positionAfterStep(from, step, this.settings, this.settings.rewind));
  }

  /** The engine moves by single slides; a swipe is worth a whole step. */
  private completeSwipe(): void {
    const start = this.swipeStart;
    this.swipeStart = undefined;
    if (start === undefined || this.swiper.destroyed) return;
    const moved = this.position - start;
    const isRewind = Math.sign(moved) !== (this.swiper.swipeDirection === 'next' ? 1 : -1);
    if (!isRewind && Math.abs(moved) < this.settings.perMove) this.step(Math.sign(moved), start);
  }

  private restartClock(): void {
    const { interval, pauses } = this.settings;
    clearInterval(this.timer);
    if (!(interval > 0)) return;
    // a finger leaves the hover state behind, but no pointer
    const held = matchMedia('(hover: hover)').matches ? ':hover, :focus-within' : ':focus-within';
    this.timer = setInterval(() => {
      if (this.swipeStart === undefined && !(pauses && this.host.matches(held))) this.step(1);
    }, interval);
  }

  /** The Tab key may reach a slide that is out of sight. */
  private readonly showFocused = (event: Event): void => {
    const path = event.composedPath();
    const index = this.swiper.slides.findIndex((slide) => path.includes(slide));
    if (index < 0) return;
    if (index < this.position) this.goTo(index);
    else if (index >= this.position + this.settings.perPage) this.goTo(index - this.settings.perPage + 1);
  };
}
