import { Component, Element, Listen, Prop, State, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { scrollToElement } from '../../foundations/scroll';
import { Timer } from '../../foundations/timer';
import { isMobile, isViewportAtLeast } from '../../foundations/viewport';

/** The list at its widest, on both sides of the content. */
const MARGINS = 480;

/** Jump marks at the page's left edge: one for each element with `data-anchor-id` and `data-anchor-title`. */
@Component({ tag: 'nuvra-ui-anchor-navigation', styleUrl: 'anchor-navigation.css', shadow: true })
export class AnchorNavigation {
  @Element() host!: HTMLElement;
  /** How far from the page's top it stands at first, in px. */
  @Prop() initialPosition = 600;
  /** How far from the window's top it then stays. */
  @Prop() fixPosition = 120;
  /** The width of the page's content; where there is room, the list stands right beside it. */
  @Prop() maximumContentWidth?: number;
  /** Added to each mark's place; without one, the room that the page keeps for its header is taken off. */
  @Prop({ mutable: true }) offset?: number;

  @State() anchorElements: HTMLElement[] = [];
  /** The last one that the reader has reached. */
  @State() activeAnchor?: HTMLElement;
  @State() isFixed = false;
  @State() isMobileDevice = false;
  @State() isMaxSize = false;

  /** The offset that we have found, which changes with the header: a turned tablet shows another. */
  private foundOffset?: number;
  /** The page above the marks may still be growing. */
  private readonly settling = new Timer();

  disconnectedCallback(): void {
    this.settling.cancel();
  }

  componentWillLoad(): void {
    this.checkViewport();
    this.followScroll();
    this.collectAnchors();
  }

  @Listen('resize', { target: 'window', passive: true })
  onResize(): void {
    this.checkViewport();
    if (this.isMobileDevice && !this.anchorElements.length) this.collectAnchors();
    this.settleOffset();
    this.followScroll();
  }

  @Watch('maximumContentWidth')
  checkViewport(): void {
    const width = this.maximumContentWidth;
    this.isMobileDevice = isMobile();
    this.isMaxSize = Boolean(width && isViewportAtLeast(width + MARGINS));
  }

  /** Only reads: what changes is drawn in the next frame. */
  @Listen('scroll', { target: 'window', passive: true })
  followScroll(): void {
    const top = window.scrollY;
    const { initial, fixed } = this.positions();
    const isReached = (anchor: HTMLElement) =>
      anchor.offsetTop - (parseFloat(getComputedStyle(anchor).marginTop) || 0) + (this.offset ?? 0) <= top + 1;
    this.isFixed = top > initial - fixed;
    this.activeAnchor = this.anchorElements.findLast(isReached) ?? this.activeAnchor;
  }

  private positions() {
    return { initial: this.initialPosition, fixed: this.fixPosition };
  }

  private settleOffset(): void {
    if (this.offset && this.offset !== this.foundOffset) return;
    this.offset = this.foundOffset = 0 - parseInt(getComputedStyle(document.body).paddingTop);
  }

  private collectAnchors(): void {
    this.settleOffset();
    const marked = Array.from(document.querySelectorAll<HTMLElement>('[data-anchor-id]'));
    this.anchorElements = marked.filter(({ dataset }) => dataset['anchorId'] && dataset['anchorTitle']);
    if (this.host.isConnected) this.settling.start(1000, () => this.followScroll());
  }

  private jumpTo(anchor: HTMLElement): void {
    this.settleOffset();
    void scrollToElement(anchor, { offset: this.offset });
  }

  private entry(anchor: HTMLElement) {
    const isActive = anchor === this.activeAnchor;
    return (
      <li class={classes('anchor-nav__item', isActive && 'anchor-nav__item--active')}>
        <button
          type="button"
          class={classes('anchor-nav__container')}
          aria-current={isActive ? 'location' : undefined}
          onClick={() => this.jumpTo(anchor)}
        >
          <span class={classes('anchor-nav__icon', isActive && 'anchor-nav__icon--active')} />
          <span class={classes('anchor-nav__link')}>{anchor.dataset['anchorTitle']}</span>
        </button>
      </li>
    );
  }

  render() {
    if (this.isMobileDevice) return undefined;
    const { initial, fixed } = this.positions();
    return (
      <div
        class={classes('anchor-nav', this.isMaxSize && 'max-size', this.isFixed && 'fix')}
        style={{
          '--initPosition': `${initial}px`,
          '--fixPosition': `${fixed}px`,
          '--maxContentWidth': `${this.maximumContentWidth ?? 0}px`,
        }}
      >
        <div class={classes('anchor-nav__wrapper')}>
          <ul class={classes('anchor-nav__list')}>{this.anchorElements.map((anchor) => this.entry(anchor))}</ul>
        </div>
      </div>
    );
  }
}
