import { Component, Element, Event, type EventEmitter, Host, Prop, Watch, h } from '@stencil/core';
import { clampHeadingSize, headingTagOrFallback } from '../../elements/headline/headings';
import { configureAll, followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { chooseScheme, findSchemeName, writeScheme } from '../../foundations/scheme';
import { button } from '../../foundations/schemes/button';
import { textTeaser } from '../../foundations/schemes/text-teaser';
import { type Flag, promoFlagOf, reserveFlagRoom } from '../promo-flag/flag-room';

/** None for a darker shade of a background: there a button chooses by itself. */
const buttonSchemeOn = (background: string | undefined): string =>
  !background || /-(dark|active)$/.test(background) ? '' : findSchemeName(background, button);

/**
 * A coloured box that leads with a pictogram or a number.
 * @slot promo-flag - a ribbon on its top edge
 * @slot imageTeaser - a picture above the text
 * @slot violator - a badge
 * @slot number - a large number below the headline
 * @slot - the text
 * @slot button - the call to action
 */
@Component({
  tag: 'nuvra-ui-text-teaser',
  styleUrls: ['../promo-flag/flag-room.css', '../calls-to-action.css', 'text-teaser.css'],
  shadow: true,
})
export class TextTeaser {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of its background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** left, center or right; empty means right for a number, else left. */
  @Prop({ mutable: true }) align = 'left';
  /** The size of the headline: h3, h4 or h5. */
  @Prop({ mutable: true }) size = 'h5';
  /** The headline. */
  @Prop() headlineText?: string;
  /** What the headline is in the page's outline; without it the size decides. */
  @Prop() headlineHtmlTag?: string;
  /** A pictogram above the headline. */
  @Prop() pictogram?: string;
  /** For the page's style rules; whether a button shows is decided by its slot. */
  @Prop({ reflect: true }) showButton = true;
  /** left, center or right. */
  @Prop() violatorHorizontalPosition = 'left';
  /** Tells that it holds a promo flag. */
  @Prop({ reflect: true, mutable: true }) hasPromoFlag?: boolean;
  /** Tells that the flag is a small one. */
  @Prop({ reflect: true, mutable: true }) promoFlagSmall?: boolean;

  /** Drawn for the first time. */
  @Event() textTeaserLoad!: EventEmitter<void>;
  /** A button or link inside was used; the detail is its event. */
  @Event() textTeaserClick!: EventEmitter<CustomEvent>;

  private flag?: Flag;
  private has = { image: false, violator: false, number: false, content: false, button: false };

  componentWillLoad(): void {
    this.passSchemeToButtons(this.innerBackground);
    followChildren(this, () => this.readContent());
  }

  private readContent(): void {
    const { host } = this;
    this.has = {
      image: holds(host, 'nuvra-ui-image'),
      violator: holds(host, 'nuvra-ui-violator'),
      number: holds(host, '[slot="number"]'),
      content: holds(host, ':not([slot="button"])'),
      button: holds(host, '[slot="button"]'),
    };
    this.flag = promoFlagOf(host);
    this.hasPromoFlag = this.flag !== undefined;
    this.promoFlagSmall = this.flag?.small;
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, textTeaser).contentBackgroundColor;
    this.size = clampHeadingSize(['h3', 'h4', 'h5'], this.size) || 'h5';
    this.align ||= this.has.number ? 'right' : 'left';
  }

  componentDidRender(): void {
    reserveFlagRoom(this.host);
  }

  componentDidLoad(): void {
    this.textTeaserLoad.emit();
  }

  @Watch('scheme')
  onScheme(): void {
    this.passSchemeToButtons(chooseScheme(this, textTeaser).contentBackgroundColor);
  }

  private passSchemeToButtons(background: string | undefined): void {
    if (this.scheme) configureAll(this.host, 'nuvra-ui-button', { scheme: buttonSchemeOn(background) });
  }

  private readonly handleCTAOnClick = (event: CustomEvent): void => void this.textTeaserClick.emit(event);

  private violator() {
    return (
      <div class={classes('text-teaser-violator', this.violatorHorizontalPosition)}>
        <slot name="violator" />
      </div>
    );
  }

  private content() {
    const { align, has, headlineText, pictogram, size } = this;
    const alignment = `alignment-${align}`;
    const contentAlignment = align === 'right' ? 'alignment-left' : alignment;
    const leadsWithViolator = has.violator && !has.image;
    return (
      <div class={classes('text-teaser-content', has.number && 'text-teaser-number-content', alignment)}>
        {leadsWithViolator && this.violator()}
        {pictogram && (
          <div class={classes('pictogram-wrapper', alignment)}>
            <nuvra-ui-pictogram name={pictogram} aria-hidden="true" />
          </div>
        )}
        {headlineText && (
          <nuvra-ui-headline
            class={classes(!pictogram && !leadsWithViolator && 'no-pictogram', !has.content && 'no-content')}
            size={size}
            headlineHtmlTag={headingTagOrFallback(this.headlineHtmlTag, size)}
            text={headlineText}
            alignment={align}
            margin={false}
          />
        )}
        {has.number && (
          <div class={classes('number', alignment)}>
            <slot name="number" />
          </div>
        )}
        <div class={classes('content', contentAlignment)}>
          <slot />
        </div>
        {has.button && (
          <div class={classes('button-wrapper', contentAlignment)}>
            <slot name="button" />
          </div>
        )}
      </div>
    );
  }

  render() {
    const { contentBackgroundColor } = writeScheme(this, textTeaser);
    const { flag, has } = this;
    const isCopyOnly = !this.pictogram && !this.headlineText;
    return (
      <Host onButtonClick={this.handleCTAOnClick} onLinkClick={this.handleCTAOnClick}>
        <nuvra-ui-background color={contentBackgroundColor}>
          {flag && (
            <div class={classes('promo-flag', flag.alignment)}>
              <slot name="promo-flag" />
            </div>
          )}
          <div
            class={classes(
              'text-teaser-wrapper',
              flag && `promo-${flag.alignment}`,
              !has.image && 'promo-with-no-image',
            )}
          >
            {has.image && (
              <div class={classes('text-teaser-image')}>
                {has.violator && this.violator()}
                <slot name="imageTeaser" />
              </div>
            )}
            <div class={classes('text-teaser-container', isCopyOnly && 'text-teaser-content-copy-only')}>
              {this.content()}
            </div>
          </div>
        </nuvra-ui-background>
      </Host>
    );
  }
}
