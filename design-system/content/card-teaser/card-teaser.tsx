import { Component, Element, Event, type EventEmitter, Host, Prop, h } from '@stencil/core';
import { headingTagOrFallback } from '../../elements/headline/headings';
import { configureAll, followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { cardTeaser } from '../../foundations/schemes/card-teaser';
import { observeContainerBreakpoints } from '../../foundations/viewport';
import { promoFlagOf, reserveFlagRoom } from '../promo-flag/flag-room';

/**
 * A coloured card with a square picture over its edge; where it is narrow, the picture stands above the text.
 * @slot promo-flag - a ribbon on its top edge
 * @slot image - a picture for the strip behind the square one
 * @slot contentImage - the square picture
 * @slot violator - a badge on it
 * @slot content - the text
 * @slot - links and buttons
 */
@Component({
  tag: 'nuvra-ui-card-teaser',
  styleUrls: ['../promo-flag/flag-room.css', '../teaser-links.css', '../calls-to-action.css', 'card-teaser.css'],
  shadow: true,
})
export class CardTeaser {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of its background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** Leaves the strip behind the picture uncoloured. */
  @Prop() backgroundOffset?: boolean;
  /** The headline. */
  @Prop() headlineText?: string;
  /** A small line above it. */
  @Prop() category?: string;
  /** top, center or bottom. */
  @Prop({ attribute: 'violator-position-y' }) violatorVerticalPosition = 'top';
  /** left, center or right. */
  @Prop({ attribute: 'violator-position-x' }) violatorHorizontalPosition = 'left';
  /** alternative-1 or alternative-2. */
  @Prop() headlineColor?: string;
  /** What the headline is in the page's outline; h5 without it. */
  @Prop() headlineHtmlTag?: string;
  /** left, center or right. */
  @Prop() textAlignment = 'left';
  /** Tells that it holds a promo flag. */
  @Prop({ reflect: true, mutable: true }) hasPromoFlag?: boolean;
  /** Where the flag sits; at the start the flag itself says so. */
  @Prop({ mutable: true }) promoFlagAlignment?: string = 'left';
  /** Tells that the flag is a small one. */
  @Prop({ reflect: true, mutable: true }) promoFlagSmall?: boolean;

  /** Drawn for the first time. */
  @Event() cardTeaserLoad!: EventEmitter<void>;
  /** A button or link inside was used; the detail is its event. */
  @Event() cardTeaserClick!: EventEmitter<CustomEvent>;

  private has = { background: false, violator: false, content: false, links: false };

  componentWillLoad(): void {
    followChildren(this, () => this.readContent());
    observeContainerBreakpoints(this.host, [600]);
  }

  private readContent(): void {
    const { host } = this;
    this.has = {
      background: holds(host, '[slot="image"]'),
      violator: holds(host, '[slot="violator"]'),
      content: holds(host, '[slot="content"]'),
      links: holds(host, ':not([slot])'),
    };
    const flag = promoFlagOf(host);
    this.hasPromoFlag = flag !== undefined;
    this.promoFlagAlignment = flag?.alignment;
    this.promoFlagSmall = flag?.small;
    configureAll(host, 'nuvra-ui-button:not([full-width-on-mobile])', { 'full-width-on-mobile': true });
    configureAll(host, '[slot="image"], [slot="contentImage"]', {
      'use-as-background': true,
      'position-x': 'left',
      'position-y': 'center',
    });
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, cardTeaser).backgroundColor;
  }

  componentDidRender(): void {
    reserveFlagRoom(this.host);
  }

  componentDidLoad(): void {
    this.cardTeaserLoad.emit();
  }

  private readonly handleCTAOnClick = (event: CustomEvent): void => void this.cardTeaserClick.emit(event);

  private imageLayer() {
    const y = `position-y-${this.violatorVerticalPosition}`;
    const x = `position-x-${this.violatorHorizontalPosition}`;
    return (
      <div class={classes('image-layer')}>
        <div class={classes('image-layer-background-image', !this.backgroundOffset && 'colored-background')}>
          <slot name="image" />
        </div>
        <div class={classes('image-layer-content-image')}>
          {this.has.violator && (
            <div class={classes('card-teaser-violator', y, x)}>
              <slot name="violator" />
            </div>
          )}
          <slot name="contentImage" />
        </div>
      </div>
    );
  }

  private contentLayer() {
    const { category, has, headlineText } = this;
    return (
      <div class={classes('content-layer')}>
        <div class={classes('content-layer-spacer')} />
        <div class={classes('content-layer-wrapper', `text-${this.textAlignment}`)}>
          {category && (
            <nuvra-ui-text class={classes('card-teaser-category')} textStyle="copy-small">
              {category}
            </nuvra-ui-text>
          )}
          {headlineText && (
            <div class={classes('card-teaser-headline', this.headlineColor)}>
              <nuvra-ui-headline
                size="h5"
                headlineHtmlTag={headingTagOrFallback(this.headlineHtmlTag, 'h5')}
                text={headlineText}
              />
            </div>
          )}
          <div class={classes('card-teaser-content', has.content && 'has-content')}>
            <slot name="content" />
          </div>
          <div class={classes('card-teaser-links', has.links && 'has-content')}>
            <slot />
          </div>
        </div>
      </div>
    );
  }

  render() {
    writeScheme(this, cardTeaser);
    return (
      <Host onButtonClick={this.handleCTAOnClick} onLinkClick={this.handleCTAOnClick}>
        <div
          class={classes(
            'card-teaser-wrapper',
            !this.has.background && 'no-background',
            this.backgroundOffset && 'offset',
          )}
        >
          {this.hasPromoFlag && (
            <div class={classes('promo-flag', this.promoFlagAlignment)}>
              <slot name="promo-flag" />
            </div>
          )}
          <div class={classes('card-teaser-wrapper-inner')}>
            {this.imageLayer()}
            {this.contentLayer()}
          </div>
        </div>
      </Host>
    );
  }
}
