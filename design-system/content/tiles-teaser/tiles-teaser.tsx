import { Component, Element, Event, type EventEmitter, Host, Prop, h } from '@stencil/core';
import { headingTagOrFallback } from '../../elements/headline/headings';
import { safeAddress } from '../../foundations/address';
import { configure, followChildren, holds } from '../../foundations/children';
import { classes, states } from '../../foundations/classes';
import { firstElementByTag } from '../../foundations/dom';
import { setCssVariable, writeScheme } from '../../foundations/scheme';
import { tilesTeaser } from '../../foundations/schemes/tiles-teaser';
import { toKebab } from '../../foundations/strings';
import { shortCopies } from '../shorten';

const textLimit = 160;

/**
 * A tile with text on a picture or a colour; as a whole it leads where its link leads.
 * @slot image - the picture
 * @slot violator - a badge
 * @slot headline - the headline
 * @slot text - a short text
 * @slot link - the link
 */
@Component({ tag: 'nuvra-ui-tiles-teaser', styleUrl: 'tiles-teaser.css', shadow: true })
export class TilesTeaser {
  @Element() host!: HTMLElement;
  /** The colour of the tile; with one, the picture fades to it under the pointer. */
  @Prop({ reflect: true, attribute: 'background-color' }) scheme?: string;
  /** The colour of the texts on the picture: white or red. */
  @Prop({ reflect: true }) textColor = 'white';
  /** False leaves the link to itself. */
  @Prop() teaserAsLink = true;
  /** The token of a background, for what stands in it. */
  @Prop({ reflect: true }) innerBackground?: string;
  /** A pictogram above the headline. */
  @Prop() pictogram?: string;
  /** Only left has an effect. */
  @Prop() horizontalContentAlignment = 'left';
  /** top or bottom. */
  @Prop() verticalContentAlignment = 'bottom';
  /** ratio-2x1, ratio-16x9, ratio-1x1, ratio-3x4 or ratio-4x3; empty makes it as high as its content. */
  @Prop({ reflect: true }) aspectRatio = 'ratio-1x1';
  /** On a tablet. */
  @Prop({ reflect: true }) aspectRatioTablet?: string;
  /** On a phone. */
  @Prop({ reflect: true }) aspectRatioMobile?: string;
  /** left, center or right. */
  @Prop() violatorHorizontalPosition = 'left';
  /** What the headline is in the page's outline; h4 without it. */
  @Prop() headlineHtmlTag?: string;

  /** Drawn for the first time. */
  @Event() tilesTeaserLoad!: EventEmitter<void>;

  private image: Element | null = null;
  private headline: Element | null = null;
  private link: HTMLNuvraUiLinkElement | null = null;
  private text: Element | null = null;
  private hasViolator = false;

  componentWillLoad(): void {
    followChildren(this, () => this.readContent(), { deep: true });
  }

  private readContent(): void {
    const { host } = this;
    this.image = firstElementByTag(host, 'nuvra-ui-image');
    this.headline = firstElementByTag(host, 'nuvra-ui-headline');
    this.link = firstElementByTag(host, 'nuvra-ui-link');
    this.text = firstElementByTag(host, 'nuvra-ui-text');
    this.hasViolator = holds(host, 'nuvra-ui-violator');
    configure(this.image, {
      'position-x': 'center',
      'position-y': 'center',
      width: '100%',
      height: '100%',
      caption: null,
    });
  }

  componentWillRender(): void {
    configure(this.image, { 'use-as-background': this.aspectRatio ? true : null });
    configure(this.headline, {
      size: 'h4',
      'headline-html-tag': headingTagOrFallback(this.headlineHtmlTag, 'h4'),
      alignment: this.horizontalContentAlignment === 'left' ? 'left' : undefined,
    });
  }

  componentDidLoad(): void {
    this.tilesTeaserLoad.emit();
  }

  private readonly onMouseEnter = (): void => configure(this.link, { 'force-hover-style': Boolean(this.teaserAsLink) });
  private readonly onMouseLeave = (): void => configure(this.link, { 'force-hover-style': false });

  private content() {
    const { hasViolator, pictogram, verticalContentAlignment: vertical } = this;
    return (
      <div
        class={classes(
          'content',
          this.horizontalContentAlignment === 'left' && 'horizontal-content-alignment-left',
          (vertical === 'top' || vertical === 'bottom') && `vertical-content-alignment-${vertical}`,
          hasViolator && 'has-violator',
        )}
      >
        {hasViolator && (
          <div class={classes('tiles-teaser-violator', this.violatorHorizontalPosition)}>
            <slot name="violator" />
          </div>
        )}
        <div class={classes('content-wrapper')}>
          {pictogram && <nuvra-ui-pictogram name={pictogram} aria-hidden="true" />}
          <div class={classes('headline-wrapper')}>
            <slot name="headline" />
          </div>
          {(this.text && shortCopies([this.text], textLimit)) ?? <slot name="text" />}
          <slot name="link" />
        </div>
      </div>
    );
  }

  private tile() {
    const { aspectRatioMobile, aspectRatioTablet, image, scheme } = this;
    return (
      <div
        class={classes(
          'wrapper',
          this.link && !(image && scheme) && 'hover-overlay',
          this.aspectRatio,
          aspectRatioTablet && `tablet-${aspectRatioTablet}`,
          aspectRatioMobile && `mobile-${aspectRatioMobile}`,
        )}
      >
        {image && <slot name="image" />}
        <div class={classes('overlay', scheme && 'color-shade')} />
        {this.content()}
      </div>
    );
  }

  render() {
    writeScheme(this, tilesTeaser);
    setCssVariable(this.host, '--textColor', `var(--nuvra-${toKebab(this.textColor || 'white')})`);
    const { link } = this;
    return (
      <Host
        data-state={states(!this.image && 'no-image', !link && 'no-link')}
        onMouseEnter={this.onMouseEnter}
        onMouseLeave={this.onMouseLeave}
      >
        {link && this.teaserAsLink ? (
          <a
            class={classes('teaser')}
            href={safeAddress(link.href) ?? '#'}
            target={link.target}
            title={link.title || undefined}
            tabindex={-1} // the keys reach the link inside; one stop is enough
          >
            {this.tile()}
          </a>
        ) : (
          <div class={classes('teaser')}>{this.tile()}</div>
        )}
      </Host>
    );
  }
}
