import { Component, Element, Event, type EventEmitter, Host, Prop, h } from '@stencil/core';
import { headingTagOrFallback, nextHeadingLevel } from '../../elements/headline/headings';
import { configure, followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { firstElementByTag } from '../../foundations/dom';
import { chooseScheme, setCssVariable, writeScheme } from '../../foundations/scheme';
import { offsetTeaser, offsetTeaser5 } from '../../foundations/schemes/offset-teaser';
import { followWidth, unfollowWidth } from '../../foundations/viewport';
import { type Arrangement, arrange } from './variants';

/**
 * A picture and a coloured panel of text, with the headline set off against both.
 * @slot image - the picture
 * @slot content - the text
 * @slot - links and buttons
 */
@Component({
  tag: 'nuvra-ui-offset-teaser',
  styleUrls: ['../teaser-links.css', '../calls-to-action.css', 'offset-teaser.css', 'variants.css'],
  shadow: true,
})
export class OffsetTeaser {
  @Element() host!: HTMLElement;
  /** default, variant_two, variant_three, variant_four or variant_five. */
  @Prop({ reflect: true }) variant = 'default';
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of the panel's background, for what stands on it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** The headline. */
  @Prop() headlineText?: string;
  /** The headline of the panel. */
  @Prop() subheadlineText?: string;
  /** What the headline is in the page's outline; the panel's is one level below. */
  @Prop() headlineHtmlTag?: string;
  /** The shape of the picture in variant_two: ratio-1x1, ratio-4x3, … */
  @Prop() imageAspectRatio?: string;
  /** A bar at the left edge: turquoise, bordeaux, limeyellow or red. */
  @Prop() colorBars?: string;
  /** Moves the bar into the picture. */
  @Prop() colorBarOffset?: boolean;

  /** Drawn for the first time. */
  @Event() offsetTeaserLoad!: EventEmitter<void>;
  /** A button or link inside was used; the detail is its event. */
  @Event() offsetTeaserClick!: EventEmitter<CustomEvent>;

  private availableImage: Element | null = null;
  private hasImageShadow = false;
  private hasContent = false;

  connectedCallback(): void {
    followWidth(this);
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
  }

  componentWillLoad(): void {
    followChildren(this, () => this.readContent());
  }

  private readContent(): void {
    this.hasContent = holds(this.host, '[slot="content"]');
    const image = firstElementByTag(this.host, 'nuvra-ui-image');
    if (image === this.availableImage) return; // its shadow is ours by now
    this.availableImage = image;
    this.hasImageShadow = image?.getAttribute('shadow-on-image') === 'true';
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, this.family()).innerBackgroundColor;
    const { imageRatio, keepsImageShadow } = arrange(this.variant, this.imageAspectRatio);
    configure(this.availableImage, {
      'use-as-background': true,
      'shadow-on-image': keepsImageShadow && this.hasImageShadow,
      'aspect-ratio': imageRatio ?? undefined,
    });
  }

  componentDidLoad(): void {
    this.offsetTeaserLoad.emit();
  }

  private family() {
    return this.variant === 'variant_five' ? offsetTeaser5 : offsetTeaser;
  }

  private readonly handleCTAOnClick = (event: CustomEvent): void => void this.offsetTeaserClick.emit(event);

  private headline({ headlineTextShadow }: Arrangement) {
    if (!this.headlineText) return undefined;
    return (
      <nuvra-ui-headline
        class={classes('offset-teaser-headline', 'headline-alignment-right', headlineTextShadow && 'on-image')}
        size="h2"
        headlineHtmlTag={headingTagOrFallback(this.headlineHtmlTag, 'h2')}
        text={this.headlineText}
        textShadow={headlineTextShadow}
        alignment="right"
      />
    );
  }

  private image({ barOnImage, boxRatio }: Arrangement) {
    return (
      <div key="image" class={classes('image-wrapper', boxRatio)}>
        {this.colorBars && barOnImage && (
          <div class={classes('color-bar', 'color-bar-active', this.colorBarOffset && 'offset-bar')} />
        )}
        <slot name="image" />
      </div>
    );
  }

  private content(arrangement: Arrangement) {
    return (
      <div class={classes('content-wrapper', 'alignment-left')}>
        <div class={classes(this.variant)}>{!arrangement.headlineInImageLayer && this.headline(arrangement)}</div>
        <nuvra-ui-headline
          class={classes('offset-teaser-subheadline')}
          hidden={!this.subheadlineText}
          size="h4"
          headlineHtmlTag={nextHeadingLevel(this.headlineHtmlTag, 'h4')}
          text={this.subheadlineText}
          alignment="left"
        />
        {this.hasContent && (
          <div class={classes('offset-teaser-content')}>
            <slot name="content" />
          </div>
        )}
        <div class={classes('offset-teaser-links')}>
          <slot />
        </div>
      </div>
    );
  }

  render() {
    writeScheme(this, this.family());
    const { colorBars, variant } = this;
    if (colorBars) setCssVariable(this.host, '--currentColorBar', `var(--nuvra-offset-teaser-color-bar-${colorBars})`);
    const arrangement = arrange(variant, this.imageAspectRatio);
    const panel = (
      <div class={classes('visible-background', colorBars && arrangement.barOnPanel && 'color-bar-active')} />
    );
    return (
      <Host onButtonClick={this.handleCTAOnClick} onLinkClick={this.handleCTAOnClick}>
        <div class={classes('offset-teaser-wrapper', colorBars && 'has-color-bar')}>
          {variant === 'variant_two' && panel}
          <div class={classes('image-layer')}>
            {arrangement.headlineInImageLayer && this.headline(arrangement)}
            {variant !== 'variant_five' && this.image(arrangement)}
          </div>
          <div class={classes('content-layer')}>
            {variant !== 'variant_two' && panel}
            {this.content(arrangement)}
          </div>
        </div>
      </Host>
    );
  }
}
