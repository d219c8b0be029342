import { Component, Element, Host, Listen, Method, Prop, State, Watch, forceUpdate, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { keepClear } from '../../foundations/edges';
import { Timer } from '../../foundations/timer';
import { hasOnlyOtherHeight, isDesktopOrLarger, isTouchDevice } from '../../foundations/viewport';
import { NAVIGATION_ID } from './find-navigation';
import { focusFlyout, hide, leavesByTop, showOnly } from './flyout';
import { type HeaderParts, deactivate, markFlyouts, readParts } from './header-parts';
import { MobileMenu, mobilePaddings } from './mobile-menu';

/** How far the page must be scrolled before the bars give way. */
const COLLAPSE_FROM = 128;
/** Above and below a flyout's content, together. */
const FLYOUT_PADDING = 64;
const SHADOW_ROOM = 10;
const heightFor = (flyout: Element) => flyout.getBoundingClientRect().height + FLYOUT_PADDING;
/** A flyout has slid away by then. */
const CLOSING_TIME = 800;

/**
 * The site's header: its bars, their flyouts, and the menu that takes their place on small screens. While it is sticky
 * the page makes room for it.
 * @slot meta - the meta bar
 * @slot toolbar - the toolbar
 * @slot toolbar-sub - its flyouts, each with the id that a link names
 * @slot main - the main bar
 * @slot main-sub - the flyouts of its links
 * @slot main-icon-sub - the flyouts of its icon links
 * @slot extension - anything below the bars
 */
@Component({ tag: 'nuvra-ui-navigation', styleUrls: ['navigation.css', 'mobile-menu.css'], shadow: true })
export class Navigation {
  @Element() host!: HTMLNuvraUiNavigationElement;
  /** Stays at the window's top, and gives way while the page scrolls down. */
  @Prop() sticky = true;
  /** meta, toolbar or main: the highest bar that stays then. */
  @Prop() stickyLevel?: string;

  @State() currentScrollDirection: 'up' | 'down' = 'up';
  /** 0 while it is closed. */
  @State() toolbarSubHeight = 0;
  /** Kept until the flyout has slid away. */
  @State() mainSubHeight = 0;
  @State() isMainSubOpen = false;
  @State() isMobileNavOpen = false;

  private parts!: HeaderParts;
  private mobileMenu?: MobileMenu;
  private nav?: HTMLElement;
  private lastScrollTop = 0;
  private hasLoaded = false;
  /** An open flyout is as high as what stands in it, also when that grows. */
  private readonly contentSize = new ResizeObserver(([entry]) => this.fit(entry!.target));
  private readonly barsSize = new ResizeObserver(() => this.keepPageClear());
  /** Where the pointer was last seen in the main flyout. */
  private pointer = { x: 0, y: 0 };

  private readonly toolbarWrapperTimeout = new Timer();
  private readonly mainWrapperTimeout = new Timer();
  private readonly panelsTimeout = new Timer();
  private readonly mouseLeaveTimeout = new Timer();
  private readonly resizeTimeout = new Timer();
  private readonly scrollTimeout = new Timer();
  private readonly expandTimeout = new Timer();

  connectedCallback(): void {
    if (this.nav) this.barsSize.observe(this.nav);
  }

  disconnectedCallback(): void {
    this.barsSize.disconnect();
    keepClear('top', this.host, 0);
    for (const timer of [this.mouseLeaveTimeout, this.resizeTimeout, this.scrollTimeout]) timer.cancel();
    for (const timer of [this.toolbarWrapperTimeout, this.mainWrapperTimeout, this.panelsTimeout, this.expandTimeout])
      timer.finish();
  }

  componentWillLoad(): void {
    this.takeParts();
  }

  componentDidLoad(): void {
    this.hasLoaded = true;
    forceUpdate(this);
    if (this.host.isConnected) this.barsSize.observe(this.nav!);
    new MutationObserver(() => {
      this.takeParts();
      forceUpdate(this);
    }).observe(this.host, { childList: true, subtree: true });
  }

  @Watch('sticky')
  keepPageClear(): void {
    keepClear('top', this.host, (this.sticky && this.nav?.offsetHeight) || 0);
  }

  private takeParts(): void {
    const parts = (this.parts = readParts(this.host));
    markFlyouts(parts);
    if (!parts.mainBar) this.mobileMenu = undefined;
    else if (this.mobileMenu) this.mobileMenu.parts = parts;
    else this.mobileMenu = new MobileMenu(parts, () => void this.closeMobileSub());
  }

  /** The height of the bars, with an open toolbar flyout and the extension. */
  @Method()
  async updateNavigationHeight(): Promise<number> {
    await this.host.componentOnReady();
    return this.nav!.offsetHeight;
  }

  /** Opens the toolbar's flyout of this id; the focus follows if a key has asked for it. */
  @Method()
  async openToolbarSub(id: string, byKeyboard = false): Promise<void> {
    deactivate(this.parts.toolbarIconLinks);
    void this.closeMainSub();
    if (this.isMobileNavOpen) void this.closeMobileNav();
    const flyout = showOnly(this.host, id, this.parts.toolbarFlyouts);
    if (!flyout) return;
    this.toolbarWrapperTimeout.cancel();
    this.toolbarSubHeight = heightFor(flyout);
    this.follow(flyout);
    if (byKeyboard) focusFlyout(this.host, flyout, () => void this.closeToolbarSub());
  }

  /** Closes the toolbar's flyout. */
  @Method()
  async closeToolbarSub(): Promise<void> {
    deactivate(this.parts.toolbarIconLinks);
    this.toolbarSubHeight = 0;
    this.toolbarWrapperTimeout.start(CLOSING_TIME, () => hide(this.parts.toolbarFlyouts));
  }

  /** Opens the main bar's flyout of this id; the focus follows if a key has asked for it. */
  @Method()
  async openMainSub(id: string, byKeyboard = false): Promise<void> {
    deactivate(this.parts.mainLinks, this.parts.mainIconLinks);
    if (this.isMobileNavOpen) void this.closeMobileNav();
    if (this.toolbarSubHeight) void this.closeToolbarSub();
    const flyout = showOnly(this.host, id, this.mainBarFlyouts());
    if (!flyout) return;
    this.mainWrapperTimeout.cancel();
    this.mouseLeaveTimeout.cancel();
    this.isMainSubOpen = true;
    this.mainSubHeight = heightFor(flyout) + SHADOW_ROOM;
    this.follow(flyout);
    if (byKeyboard) focusFlyout(this.host, flyout, () => void this.closeMainSub());
  }

  /** Closes the main bar's flyout. */
  @Method()
  async closeMainSub(): Promise<void> {
    deactivate(this.parts.mainLinks, this.parts.mainIconLinks);
    this.isMainSubOpen = false;
    this.mainWrapperTimeout.start(CLOSING_TIME, () => {
      this.mainSubHeight = 0;
      hide(this.mainBarFlyouts());
    });
  }

  /** Opens the menu at its first level. */
  @Method()
  async openMobileNav(): Promise<void> {
    if (!this.mobileMenu) return;
    this.openMenu();
    this.parts.mainBar!.burgerActive = true;
  }

  /** Closes the menu. */
  @Method()
  async closeMobileNav(): Promise<void> {
    if (!this.mobileMenu) return;
    deactivate(this.parts.mainIconLinks);
    this.isMobileNavOpen = false;
    this.parts.mainBar!.burgerActive = false;
    this.panelsTimeout.start(400, () => this.mobileMenu!.closePanels());
  }

  /** Slides the panel of a flyout over the menu's first level. */
  @Method()
  async openMobileSub(id: string): Promise<void> {
    this.mobileMenu?.openPanel(id);
  }

  /** Opens the menu with the panel of a flyout already in place. */
  @Method()
  async openMobileSubImmediately(id: string): Promise<void> {
    if (!this.mobileMenu) return;
    this.parts.mainBar!.burgerActive = false;
    this.openMenu();
    this.mobileMenu.openPanel(id, { immediately: true });
  }

  /** Goes back to the menu's first level. */
  @Method()
  async closeMobileSub(): Promise<void> {
    if (!this.mobileMenu) return;
    deactivate(this.parts.mainIconLinks);
    this.mobileMenu.closePanels();
  }

  /** The page is asked for its place only once it has come to rest. */
  @Listen('scroll', { target: 'window', passive: true })
  onScroll(): void {
    if (this.sticky) this.scrollTimeout.start(50, () => this.detectScrollDirection());
  }

  @Listen('resize', { target: 'window', passive: true })
  onResize(): void {
    if (hasOnlyOtherHeight()) return;
    if (this.isMobileNavOpen && isDesktopOrLarger()) void this.closeMobileNav();
    if (this.toolbarSubHeight || this.isMainSubOpen) this.resizeTimeout.start(100, () => this.closeFlyouts());
  }

  /** A key has led to a bar that has given way. */
  @Listen('focusin')
  onFocusIn(event: FocusEvent): void {
    const bar = (event.composedPath() as Element[]).find((part) => part.parentElement === this.nav) ?? this.nav!;
    const { top, bottom } = bar.getBoundingClientRect();
    if (top + bottom < 0) this.currentScrollDirection = 'up';
  }

  @Listen('focusout')
  onFocusOut({ relatedTarget }: FocusEvent): void {
    if (!relatedTarget || this.host.contains(relatedTarget as Node)) return;
    if (this.isMobileNavOpen) void this.closeMobileNav();
    if (this.isMainSubOpen) void this.closeMainSub();
  }

  private detectScrollDirection(): void {
    const top = window.scrollY;
    this.expandTimeout.cancel();
    if (!isTouchDevice()) this.currentScrollDirection = top > COLLAPSE_FROM && top > this.lastScrollTop ? 'down' : 'up';
    else if (top > COLLAPSE_FROM) this.currentScrollDirection = 'down';
    else this.expandTimeout.start(500, () => (this.currentScrollDirection = 'up'));
    this.lastScrollTop = Math.max(top, 0);
  }

  private mainBarFlyouts(): HTMLElement[] {
    return [...this.parts.mainFlyouts, ...this.parts.mainIconFlyouts];
  }

  private follow(flyout: HTMLElement): void {
    this.contentSize.disconnect();
    this.contentSize.observe(flyout);
  }

  private fit(flyout: Element): void {
    if (!flyout.isConnected) this.closeFlyouts();
    if (!flyout.clientHeight) return; // hidden by now
    if (this.isMainSubOpen) this.mainSubHeight = heightFor(flyout) + SHADOW_ROOM;
    else if (this.toolbarSubHeight) this.toolbarSubHeight = heightFor(flyout);
  }

  private closeFlyouts(): void {
    if (this.isMainSubOpen) void this.closeMainSub();
    if (this.toolbarSubHeight) void this.closeToolbarSub();
  }

  private openMenu(): void {
    this.panelsTimeout.cancel();
    void this.closeMobileSub();
    this.closeFlyouts();
    this.isMobileNavOpen = true;
  }

  private readonly onFlyoutLeave = (event: MouseEvent): void => {
    const area = event.currentTarget as HTMLElement;
    const leave = (to: MouseEvent) => {
      if (!leavesByTop(to, area.getBoundingClientRect()))
        this.mouseLeaveTimeout.start(400, () => void this.closeMainSub());
    };
    if (event.clientX !== this.pointer.x || event.clientY !== this.pointer.y) leave(event);
    // the page has moved, and the pointer is yet to
    else addEventListener('mousemove', (next) => next.composedPath().includes(area) || leave(next), { once: true });
  };

  private readonly onOverlay = (): void => void this.closeMobileNav();

  private toolbar() {
    return (
      <div class={classes('toolbar-wrapper')}>
        <slot name="toolbar" />
        <div
          class={classes('toolbar-sub', this.toolbarSubHeight > 0 && 'active')}
          style={{ height: `${this.toolbarSubHeight}px` }}
        >
          <div class={classes('toolbar-sub-inner')}>
            <slot name="toolbar-sub" />
          </div>
        </div>
      </div>
    );
  }

  private mainBar() {
    return (
      <div class={classes('main-wrapper')}>
        <slot name="main" />
        <div
          class={classes('main-sub-wrapper')}
          style={{ height: `${this.mainSubHeight}px` }}
          onMouseLeave={this.onFlyoutLeave}
          onMouseMove={({ clientX: x, clientY: y }) => (this.pointer = { x, y })}
          onMouseEnter={() => this.mouseLeaveTimeout.cancel()}
        >
          <div class={classes('main-sub', this.isMainSubOpen && 'active')}>
            <div class={classes('main-sub-inner')}>
              <slot name="main-sub" />
              <slot name="main-icon-sub" />
            </div>
          </div>
        </div>
        {this.mobileMenu?.render(this.isMobileNavOpen, this.hasLoaded)}
      </div>
    );
  }

  render() {
    const { parts, sticky, stickyLevel } = this;
    const bars = [parts.metaBar && '-meta', parts.toolbar && '-toolbar', parts.mainBar && '-main'];
    return (
      <Host id={NAVIGATION_ID} style={mobilePaddings(parts, stickyLevel)}>
        <nav
          aria-label="Navigation"
          ref={(nav) => (this.nav = nav)}
          class={classes(
            'navigation-wrapper',
            `nav${bars.join('')}`,
            sticky && 'sticky',
            sticky && stickyLevel && `sticky-level-${stickyLevel}`,
            sticky && this.currentScrollDirection === 'down' && 'collapsed',
          )}
        >
          <div
            class={classes('overlay', this.isMobileNavOpen && 'act')}
            onClick={this.onOverlay}
            onTouchEnd={this.onOverlay}
          />
          {parts.metaBar && (
            <div class={classes('meta-wrapper')}>
              <slot name="meta" />
            </div>
          )}
          {parts.toolbar && this.toolbar()}
          {parts.mainBar && this.mainBar()}
          {parts.extension && (
            <div class={classes('extension-wrapper')}>
              <slot name="extension" />
            </div>
          )}
        </nav>
      </Host>
    );
  }
}
