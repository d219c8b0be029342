import { Component, Element, Method, Prop, State, Watch, forceUpdate, h } from '@stencil/core';
import { followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { onActivation } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { carousel } from '../../foundations/schemes/carousel';
import { centreIn, scrollToElement } from '../../foundations/scroll';
import { formatPlaceholders } from '../../foundations/strings';
import { followWidth, observeContainerBreakpoints, unfollowWidth, valueByBreakpoint } from '../../foundations/viewport';
import { CarouselTexts } from './carousel-texts';
import { type Counts, lastPosition, pageAt, pageCount, positionOfPage } from './pages';
import { Slider, type SliderSettings } from './slider';
import { StickyControls } from './sticky-controls';

const sides = {
  prev: { step: -1, icon: 'chevron_small_left' },
  next: { step: 1, icon: 'chevron_small_right' },
};
type Side = keyof typeof sides;

const countOf = (base: number, tablet?: number, mobile?: number) =>
  Math.max(1, Math.floor(valueByBreakpoint(base, { tablet, mobile }) || 1));

/** What makes a plain element a button. */
const asButton = (label: string, use: () => void) => ({
  role: 'button',
  tabindex: 0,
  'aria-label': label,
  onClick: use,
  onKeyDown: onActivation(use),
});

/**
 * Shows its `nuvra-ui-carousel-item` children side by side, a page at a time.
 * @slot editor - what shows in place of a carousel without items
 */
@Component({ tag: 'nuvra-ui-carousel', styleUrl: 'carousel.css', shadow: true })
export class Carousel {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** Shows the controls for back and on. */
  @Prop() controls = true;
  /** In their dark colours. */
  @Prop() darkenControls = false;
  /** default puts them over the slides, outside beside them. */
  @Prop({ reflect: true }) controlStyle = 'default';
  /** Shows an indicator for each page. */
  @Prop({ attribute: 'indicators' }) setIndicators = true;
  /** large or small. */
  @Prop() indicatorSize = 'large';
  /** left, center or right. */
  @Prop() indicatorPosition = 'center';
  /** They lie over the slides, not below them. */
  @Prop() indicatorsOnImage = false;
  /** Moves on by itself after this many ms; 0 never does. */
  @Prop() autoplay = 0;
  /** But not under the pointer, or while it holds the focus. */
  @Prop({ attribute: 'pause' }) pauseOnHover = true;
  /** The first page follows the last. */
  @Prop() loop = true;
  /** A fixed height, as a length; without one it is that of the tallest slide in view. */
  @Prop() slideHeight?: string;
  /** As high as the tallest of all slides. */
  @Prop() sameHeight = false;
  /** How many slides a page has. */
  @Prop() itemsPerSlide = 1;
  /** On a tablet. */
  @Prop() itemsPerSlideTablet?: number;
  /** On a phone. */
  @Prop() itemsPerSlideMobile?: number;
  /** By how many slides a step moves. */
  @Prop() itemsPerMove = 1;
  /** On a tablet. */
  @Prop() itemsPerMoveTablet?: number;
  /** On a phone. */
  @Prop() itemsPerMoveMobile?: number;

  @State() slideItems: HTMLElement[] = [];
  /** The index of the first slide in view. */
  @State() position = 0;

  track?: HTMLElement;
  private indicatorRow?: HTMLElement;
  private texts = CarouselTexts.en;
  private slider?: Slider;
  /** The settings of the slider that runs or is on its way. */
  private running?: string;
  private starting?: Promise<void>;
  private frame = 0;
  private readonly sticky: StickyControls = new StickyControls(this);
  /** Pictures and fonts come late, and change the height of a slide. */
  private readonly sizes = new ResizeObserver(() => this.adjustSoon());

  connectedCallback(): void {
    if (!this.host.isConnected) return;
    followWidth(this);
    forceUpdate(this); // starts the slider again after a move
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
    this.stopSlider();
  }

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, CarouselTexts);
    // what stands in a slot of its own is no slide until there are others, unless it comes from a copied carousel
    let which = ':is(:not([slot]), [slot^="slide-"])';
    followChildren(this, () => {
      this.collectItems(which);
      which = '';
    });
    observeContainerBreakpoints(this.host, [943, 640]);
  }

  componentDidRender(): void {
    const settings = this.settings();
    const wanted = settings.slides && this.host.isConnected ? JSON.stringify(settings) : undefined;
    if (wanted === this.running) return;
    this.stopSlider();
    this.running = wanted;
    if (wanted) this.starting = this.startSlider(settings);
  }

  /** The page that shows, counted from 0. */
  @Method()
  async getActiveSlideIndex(): Promise<number> {
    return pageAt(this.position, this.counts());
  }

  /** Sets off for a page, and doesn't wait until it is there. */
  @Method()
  async setActiveSlideIndex(index: number): Promise<void> {
    this.goToPage(index);
  }

  /** The slide in view stays in view. */
  private collectItems(which: string): void {
    const shown = this.slideItems[this.position]!;
    this.slideItems = Array.from(this.host.querySelectorAll(`:scope > nuvra-ui-carousel-item${which}`));
    this.slideItems.forEach((item, index) => (item.slot = `slide-${index}`));
    const position = this.slideItems.includes(shown) ? this.slideItems.indexOf(shown) : this.position;
    const possible = Math.min(position, lastPosition(this.counts()));
    if (possible === this.position) return;
    this.position = possible;
    this.stopSlider(); // it starts again there
  }

  private counts(): Counts {
    return {
      slides: this.slideItems.length,
      perPage: countOf(this.itemsPerSlide, this.itemsPerSlideTablet, this.itemsPerSlideMobile),
      perMove: countOf(this.itemsPerMove, this.itemsPerMoveTablet, this.itemsPerMoveMobile),
    };
  }

  private settings(): SliderSettings {
    return { ...this.counts(), rewind: this.loop, interval: this.autoplay, pauses: this.pauseOnHover };
  }

  private async startSlider(settings: SliderSettings): Promise<void> {
    const { default: Engine } = await import('swiper');
    if (this.slider || this.running !== JSON.stringify(settings)) return; // overtaken
    this.slider = new Slider(Engine, this.host, this.track!, this.position, settings, {
      moved: (position) => (this.position = position),
      settled: () => this.sticky.update(),
    });
    for (const element of [this.host, ...this.contents()]) this.sizes.observe(element);
    this.sticky.connect();
  }

  private stopSlider(): void {
    this.slider?.destroy();
    this.slider = this.running = undefined;
    this.sizes.disconnect();
    this.sticky.disconnect();
    cancelAnimationFrame(this.frame);
  }

  private contents(): HTMLElement[] {
    return Array.from(this.track?.querySelectorAll<HTMLElement>('.nuvraui-slide-content') ?? []);
  }

  @Watch('position')
  @Watch('slideHeight')
  @Watch('sameHeight')
  adjustSoon(): void {
    cancelAnimationFrame(this.frame);
    if (!this.slider) return;
    this.frame = requestAnimationFrame(() => {
      this.adjustHeight();
      this.sticky.update();
    });
  }

  private adjustHeight(): void {
    const inView = this.contents().slice(this.position, this.position + this.counts().perPage);
    const tallest = Math.max(0, ...inView.map((content) => content.offsetHeight));
    const follows = !this.sameHeight && !this.slideHeight && tallest > 0;
    this.track!.style.height = follows ? `${tallest}px` : '';
  }

  @Watch('position')
  centerIndicator(): void {
    const indicators = Array.from(this.indicatorRow?.children ?? []) as HTMLElement[];
    centreIn(this.indicatorRow, indicators, indicators[pageAt(this.position, this.counts())]);
  }

  private goToPage(page: number): void {
    void this.navigate((slider) => slider.goTo(positionOfPage(page || 0, this.counts())));
  }

  /** A tall slide is read from its top. */
  private async navigate(move: (slider: Slider) => void): Promise<void> {
    if (this.sticky.isSticky) await scrollToElement(this.host, { offset: -48, speed: 1500 });
    await this.starting;
    if (this.slider) move(this.slider);
  }

  private canMove(side: Side): boolean {
    return this.loop || (side === 'prev' ? this.position > 0 : this.position < lastPosition(this.counts()));
  }

  private get styleClass(): string {
    return `control-style-${this.controlStyle}`;
  }

  private control(side: Side, ...more: (string | false)[]) {
    const { step, icon } = sides[side];
    return (
      <div
        class={classes('control', side, this.styleClass, this.darkenControls && 'dark', ...more)}
        {...asButton(this.texts[side], () => void this.navigate((slider) => slider.step(step)))}
      >
        <nuvra-ui-icon name={icon} size="normal" ariaLabel={icon} />
      </div>
    );
  }

  private sideControl(side: Side) {
    const isVisible = this.controls && this.canMove(side);
    return (
      <div class={classes('control-wrapper', side, isVisible && 'visible', this.sticky.isCenterFixed && 'fixed')}>
        {this.control(side)}
      </div>
    );
  }

  private indicators(counts: Counts) {
    const current = pageAt(this.position, counts);
    return (
      <div
        class={classes(
          'indicators',
          this.indicatorPosition,
          this.setIndicators === false && 'hidden',
          this.indicatorsOnImage && 'indicators-inside',
        )}
      >
        <div class={classes('indicators-inner')} ref={(row) => (this.indicatorRow = row)}>
          {Array.from({ length: pageCount(counts) }, (_, page) => (
            <div
              class={classes('indicator', page === current && 'act', this.indicatorSize === 'small' && 'small')}
              aria-current={String(page === current)}
              {...asButton(formatPlaceholders(this.texts.page, page + 1), () => this.goToPage(page))}
            />
          ))}
        </div>
      </div>
    );
  }

  render() {
    if (!this.slideItems.length) return <slot name="editor" />;
    writeScheme(this, carousel);
    const counts = this.counts();
    return (
      <div class={classes('carousel', this.styleClass)}>
        <div class={classes('slides', this.sameHeight && 'same-height')}>
          {this.sideControl('prev')}
          {this.sideControl('next')}
          <div
            class={classes('slides-inner', this.slideHeight && 'fixed-height')}
            style={{ '--perPage': String(counts.perPage), '--slideHeight': this.slideHeight || 'auto' }}
          >
            <div class={classes('track')} ref={(track) => (this.track = track)}>
              <div class="swiper-wrapper" role="list">
                {this.slideItems.map((_, index) => (
                  <div class="swiper-slide" role="listitem">
                    <div class={classes('slide-content')}>
                      <slot name={`slide-${index}`} />
                    </div>
                  </div>
                ))}
              </div>
            </div>
          </div>
        </div>
        {this.indicators(counts)}
        <div
          class={classes(
            'control-wrapper-mobile-outside',
            this.controls && 'visible',
            this.sticky.isBottomFixed && 'fixed',
          )}
        >
          {this.control('prev', 'mobile', !this.canMove('prev') && 'inactive')}
          {this.control('next', 'mobile', !this.canMove('next') && 'inactive')}
        </div>
      </div>
    );
  }
}
