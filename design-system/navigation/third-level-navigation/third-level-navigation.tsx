/*
 * Draws a scrolling row of slotted items with an underline below the active one, fades where items
 * are cut off, and an optional call to action. takeItems collects the items before the first
 * drawing and again when the child list changes, and hands them the scheme. arrange measures what
 * is drawn: it sets the fades, centres the active item and places the underline. Keys move the
 * focus by highlightedItemIndex, which is separate from the active item. render stores the
 * background colour, from which componentDidRender derives the colour of the fades.
 */
import { Component, Element, Listen, Method, Prop, State, Watch, h } from '@stencil/core';
import { configure } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { elementsByTag, onChildListChange } from '../../foundations/dom';
import { KeyName, neighbourOf } from '../../foundations/keys';
import { readCssVariable, setCssVariable, writeScheme } from '../../foundations/scheme';
import { thirdLevelNavigation } from '../../foundations/schemes/third-level-navigation';
import { centreIn } from '../../foundations/scroll';
import { hasOnlyOtherHeight } from '../../foundations/viewport';
import { underline } from '../strip';

type Item = HTMLNuvraUiThirdLevelNavigationItemElement;

/** "#f6f6f7" → "246,246,247" */
function componentsOf(color: string): string | null {
  // Only three or six hex digits count, with or without "#"; a colour name or rgb() gives null.
  const digits = /^#?([\da-f]{3}|[\da-f]{6})$/i.exec(color.replace(/\s/g, ''))?.[1];
  if (!digits) return null;
  // Short colours are doubled first: "abc" becomes "aabbcc", which gives "170,187,204".
  const pairs = (digits.length === 3 ? digits.replace(/./g, '$&$&') : digits).match(/../g)!;
  return pairs.map((pair) => parseInt(pair, 16)).join();
}

/** The pages of one topic, in a bar below the header. @slot - its items */
@Component({
  tag: 'nuvra-ui-third-level-navigation',
  styleUrls: ['../strip.css', 'third-level-navigation.css'],
  shadow: true,
})
export class ThirdLevelNavigation {
  @Element() host!: HTMLNuvraUiThirdLevelNavigationElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The call to action at its end: none, button or link. */
  @Prop() ctaType = 'none';
  /** Its text. */
  @Prop() ctaLabel?: string;
  /** Where it leads. */
  @Prop() ctaHref?: string;
  /** The window that it opens in. */
  @Prop() ctaTarget = '_self';
  /** Its icon. */
  @Prop() ctaIcon?: string;
  /** Phones show the icon alone; else they show nothing. */
  @Prop() showCtaOnMobile = false;

  @State() leftGradientVisible = false;
  @State() rightGradientVisible = false;

  /**
   * In the order of the page; index 0 is the first item, and highlightedItemIndex points into this
   * list.
   */
  private items: Item[] = [];
  private activeItem?: Item;
  /** Where the keys have led; -1 before the first. */
  private highlightedItemIndex = -1;
  private strip?: HTMLElement;
  private bar?: HTMLElement;
  /**
   * The colour of the latest drawing, and below it the one that the fade was last worked out for.
   */
  private background?: string;
  private fadedBackground?: string;

  componentWillLoad(): void {
    this.takeItems();
  }

  private takeItems(): void {
    this.items = elementsByTag(this.host, 'nuvra-ui-third-level-navigation-item');
    // Every item is configured, not just the first: one that was first and no longer is must lose
    // the mark.
    this.items.forEach((item, index) => configure(item, { 'first-nav-item': index === 0 || null }));
    // a framework sets the property alone
    this.activeItem = this.items.find((item) => (item.getAttribute('active') ?? String(item.active)) === 'true');
    // Items that came later have not had the scheme yet, and the watcher runs only when it
    // changes.
    this.passOnScheme();
  }

  componentDidRender(): void {
    // Scrolling redraws whenever a fade comes or goes; without this check each such drawing would
    // read the computed style again.
    if (this.fadedBackground === this.background) return;
    this.fadedBackground = this.background;
    const color = readCssVariable(this.host, '--contentBackgroundColor');
    setCssVariable(this.host, '--overflowGradientColor', String(componentsOf(color)));
  }

  componentDidLoad(): void {
    this.arrange();
    onChildListChange(() => {
      this.takeItems();
      // A new item has its final width only once it is drawn, so measuring waits for all of them.
      void Promise.all(this.items.map((item) => item.componentOnReady())).then(() => this.arrange());
    }, this.host);
    // Text changes its width when its font arrives, which moves the items and the underline.
    if (document.fonts.status === 'loading') void document.fonts.ready.then(() => this.arrange());
  }

  /** Its height in px. */
  @Method()
  async updateHeight(): Promise<number> {
    // Before the first drawing there is no final height to measure.
    await this.host.componentOnReady();
    return this.host.offsetHeight;
  }

  @Watch('scheme')
  passOnScheme(): void {
    // An empty scheme becomes null too, so items don't keep an earlier one.
    for (const item of this.items) configure(item, { scheme: this.scheme || null });
  }

  @Listen('resize', { target: 'window', passive: true })
  onResize(): void {
    // The fades depend on left and right edges alone, so a change of height needs no new
    // arrangement.
    if (!hasOnlyOtherHeight()) this.arrange();
  }

  private arrange(): void {
    this.updateFades();
    centreIn(this.strip, this.items, this.activeItem);
    underline(this.bar, this.items, this.activeItem);
  }

  /**
   * An arrow function, as it is handed over as the scroll listener and still needs its own `this`.
   */
  private readonly updateFades = (): void => {
    const [first, last] = [this.items[0], this.items.at(-1)];
    if (!this.strip || !first || !last) return;
    const { left, right } = this.strip.getBoundingClientRect();
    // Rounding down hides differences within a pixel: an item at 16.1 in a strip at 16.8 gives 16
    // < 16, so no fade. At 15.6 it gives 15 < 16, and the fade shows.
    this.leftGradientVisible = Math.floor(first.getBoundingClientRect().left) < Math.floor(left);
    this.rightGradientVisible = Math.floor(last.getBoundingClientRect().right) > right;
  };

  /** The item that a key leads to. Tab leaves the bar at its ends; the arrows go round. */
  private indexAfter({ key, shiftKey }: KeyboardEvent): number {
    const index = this.highlightedItemIndex;
    // Deliberately not wrapped: of seven items, Tab on the last gives 7 and Shift+Tab on the first
    // gives -1. Neither is an item, so onKeyDown leaves the key to the browser.
    if (key === KeyName.TAB) return index + (shiftKey ? -1 : 1);
    if (key === KeyName.LEFT) return neighbourOf(index, -1, this.items.length);
    // Any other key gives -1, which stands for no item.
    return key === KeyName.RIGHT ? neighbourOf(index, 1, this.items.length) : -1;
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    const isSpace = event.key === KeyName.SPACE;
    const index = isSpace ? this.highlightedItemIndex : this.indexAfter(event);
    const item = this.items[index];
    // Returning before preventDefault is what lets Tab leave the bar and keeps other keys working
    // as usual.
    if (!item) return;
    event.preventDefault();
    // A link follows Enter by itself but not the space bar, which would scroll the page.
    if (isSpace) return void item.clickInnerLink();
    this.highlightedItemIndex = index;
    void item.focusInnerLink();
    centreIn(this.strip, this.items, item);
  };

  private callToAction() {
    const { ctaIcon: icon, ctaLabel: text, showCtaOnMobile } = this;
    const leads = { href: this.ctaHref, target: this.ctaTarget };
    // Text and icon forms are both drawn if phones show the icon. Any type but "button" ends up as
    // a link, since render has already excluded "none".
    if (this.ctaType === 'button')
      return [
        <nuvra-ui-button class={classes('text-button')} text={text} size="small" useAsLink {...leads} />,
        showCtaOnMobile && (
          <nuvra-ui-button
            class={classes('icon-button')}
            icon={icon}
            ariaLabel={text}
            size="small"
            useAsLink
            {...leads}
          />
        ),
      ];
    return [
      <nuvra-ui-link class={classes('text-link')} text={text} icon={icon} {...leads} />,
      showCtaOnMobile && <nuvra-ui-link class={classes('icon-link')} icon={icon} ariaLabel={text} {...leads} />,
    ];
  }

  render() {
    // Has to be stored during the drawing: componentDidRender compares it afterwards.
    this.background = writeScheme(this, thirdLevelNavigation).contentBackgroundColor;
    return (
      <nuvra-ui-background color={this.background}>
        <div class={classes('nav-items-wrapper')}>
          <div class={classes('nav-items')}>
            <div
              class={classes(
                'scroll-window',
                this.leftGradientVisible && 'gradient-left',
                this.rightGradientVisible && 'gradient-right',
              )}
              role="grid"
              onKeyDown={this.onKeyDown}
            >
              <div
                class={classes('scroll-wrapper strip')}
                role="row"
                ref={(strip) => (this.strip = strip)}
                onScroll={this.updateFades}
              >
                <slot />
                <div class={classes('highlight-border')} ref={(bar) => (this.bar = bar)} />
              </div>
            </div>
            {this.ctaType !== 'none' && <div class={classes('cta-wrapper')}>{this.callToAction()}</div>}
          </div>
        </div>
      </nuvra-ui-background>
    );
  }
}
