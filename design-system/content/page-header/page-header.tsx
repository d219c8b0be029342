import { Component, Element, Event, type EventEmitter, Host, Prop, h } from '@stencil/core';
import { nextHeadingLevel } from '../../elements/headline/headings';
import { configure, configureAll, followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { firstElementByTag } from '../../foundations/dom';
import { chooseScheme, findSchemeName, setCssVariable, writeScheme } from '../../foundations/scheme';
import { button } from '../../foundations/schemes/button';
import { headline } from '../../foundations/schemes/headline';
import { pageHeader } from '../../foundations/schemes/page-header';
import { followWidth, isMobile, unfollowWidth } from '../../foundations/viewport';

/** Whether a headline of this colour needs a shadow on a picture. */
const shadows = new Map([
  ['white', true],
  ['red', false],
]);

/**
 * Opens a page: a picture with the headline, and a coloured box beside it.
 * @slot header-image - the picture
 * @slot header-headline - the headline on it
 * @slot violator - a badge above the headline
 * @slot header-subheadline - the headline of the box
 * @slot header-content - its text
 * @slot header-cta - its buttons and links
 */
@Component({ tag: 'nuvra-ui-page-header', styleUrls: ['../calls-to-action.css', 'page-header.css'], shadow: true })
export class PageHeader {
  @Element() host!: HTMLElement;
  /** The colour scheme; red without one. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of the box's background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** The bars slide in whenever it comes into view. */
  @Prop({ reflect: true }) animation = false;
  /** top, middle or bottom; on a phone always bottom. */
  @Prop({ reflect: true }) headlinePosition = 'top';
  /** left, center or right. */
  @Prop() headlineAlignment = 'right';
  /** Two bars at the right edge of the box. */
  @Prop({ reflect: true }) contrastBars = true;
  /** A bar on the picture: turquoise, bordeaux, limeyellow or red. */
  @Prop({ reflect: true }) colorBars?: string;
  /** Moves that bar in from the edge. */
  @Prop({ reflect: true }) colorBarOffset = false;
  /** False leaves the box empty. */
  @Prop({ reflect: true }) showContent = true;
  /** What the headline is in the page's outline; that of the box is one level below. */
  @Prop() headlineHtmlTag?: string;
  /** left or right. */
  @Prop() violatorHorizontalPosition = 'left';

  /** Drawn for the first time. */
  @Event() pageHeaderLoad!: EventEmitter<void>;
  /** A button or link inside was used; the detail is its event. */
  @Event() pageHeaderClick!: EventEmitter<CustomEvent>;

  private observer?: IntersectionObserver;
  private has = { violator: false, subheadline: false, content: false, ctaLink: false };
  private violatorSize?: string | null;

  connectedCallback(): void {
    followWidth(this);
    this.observer = new IntersectionObserver((entries) => entries.at(-1)!.isIntersecting && this.restartBars());
    this.observer.observe(this.host);
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
    this.observer?.disconnect();
  }

  componentWillLoad(): void {
    followChildren(this, () => this.readContent());
  }

  private readContent(): void {
    const { host } = this;
    this.has = {
      violator: holds(host, '[slot="violator"]'),
      subheadline: holds(host, '[slot="header-subheadline"]'),
      content: holds(host, '[slot="header-content"]'),
      ctaLink: holds(host, 'nuvra-ui-button, nuvra-ui-link'),
    };
    this.violatorSize = firstElementByTag(host, 'nuvra-ui-violator')?.getAttribute('size');
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, pageHeader).backgroundColor;
    if (this.scheme)
      configureAll(this.host, 'nuvra-ui-button', { scheme: findSchemeName(this.innerBackground, button) });
    this.configureImage();
    this.configureHeadlines();
  }

  componentDidLoad(): void {
    this.pageHeaderLoad.emit();
  }

  private configureImage(): void {
    const image = firstElementByTag(this.host, 'nuvra-ui-image');
    if (!image) return;
    configure(image, { 'use-as-background': true, height: isMobile() ? '320px' : undefined });
    const first = firstElementByTag(this.host, 'nuvra-ui-headline');
    if (first?.slot === 'header-headline') configure(first, { 'text-shadow': shadows.get(first.scheme ?? '') });
  }

  private configureHeadlines(): void {
    const tag = this.headlineHtmlTag || undefined;
    configureAll(this.host, 'nuvra-ui-headline[slot="header-headline"]', {
      'headline-html-tag': tag,
      size: 'h1',
      alignment: 'left',
    });
    configureAll(this.host, 'nuvra-ui-headline[slot="header-subheadline"]', {
      'headline-html-tag': tag && nextHeadingLevel(tag, 'h5'),
      size: 'h5',
      alignment: 'left',
    });
  }

  private restartBars(): void {
    if (!this.animation) return;
    const bars = this.host.shadowRoot!.querySelector('.nuvraui-contrast-bars');
    for (const sliding of bars?.getAnimations({ subtree: true }) ?? []) sliding.currentTime = 0;
  }

  private readonly handleCTAOnClick = (event: CustomEvent): void => {
    if (this.showContent) this.pageHeaderClick.emit(event);
  };

  private imageColumn() {
    const { colorBars, has, violatorSize } = this;
    const slotted = this.host.querySelector<HTMLNuvraUiHeadlineElement>('nuvra-ui-headline[slot="header-headline"]');
    const isWhite = slotted && (slotted.scheme || findSchemeName(this.innerBackground, headline)) === 'white';
    return (
      <div class={classes('image-column', isWhite && 'behind-white')}>
        <slot name="header-image" />
        {colorBars && !isMobile() && (
          <div key="bar" class={classes('color-bars', colorBars, this.colorBarOffset && 'offset-bar')} />
        )}
        <div
          class={classes(
            'overlay',
            this.headlineAlignment,
            has.violator && 'has-violator',
            violatorSize && `violator-${violatorSize}`,
          )}
        >
          {has.violator && (
            <div class={classes('violator-holder', this.violatorHorizontalPosition)}>
              <slot name="violator" />
            </div>
          )}
          <div class={classes('headline-area', isMobile() ? 'bottom' : this.headlinePosition)}>
            <slot name="header-headline" />
          </div>
        </div>
      </div>
    );
  }

  private contentBlock() {
    const { has } = this;
    return (
      <div key="content" class={classes('content-block', 'alignment-left')}>
        {has.subheadline && (
          <div class={classes('subheadline-area')}>
            <slot name="header-subheadline" />
          </div>
        )}
        {has.content && (
          <div class={classes('content-area', !has.subheadline && 'no-subheadline')}>
            <slot name="header-content" />
          </div>
        )}
        {has.ctaLink && (
          <div class={classes('cta-area')}>
            <slot name="header-cta" />
          </div>
        )}
      </div>
    );
  }

  render() {
    const { backgroundColor } = writeScheme(this, pageHeader);
    const { colorBars } = this;
    if (colorBars) setCssVariable(this.host, '--currentColorBar', `var(--nuvra-page-header-color-bar-${colorBars})`);
    return (
      <Host onButtonClick={this.handleCTAOnClick} onLinkClick={this.handleCTAOnClick}>
        <nuvra-ui-background color={backgroundColor} invisible>
          <div class={classes('wrapper', colorBars && this.colorBarOffset && 'has-colorbar-offset')}>
            {this.imageColumn()}
            <div class={classes('content-column')}>
              {this.contrastBars && (
                <div key="bars" class={classes('contrast-bars', this.animation && 'animated')}>
                  <div class={classes('wide-bar')} />
                  <div class={classes('narrow-bar')} />
                </div>
              )}
              {this.showContent && this.contentBlock()}
            </div>
          </div>
        </nuvra-ui-background>
      </Host>
    );
  }
}
