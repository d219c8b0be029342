import { Component, Element, Event, type EventEmitter, Host, Prop, Watch, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { classes, states } from '../../foundations/classes';
import { cleanOnDemand, fetchCleanerFor } from '../../foundations/clean-on-demand';
import { openModalById, sendFormAround } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { button } from '../../foundations/schemes/button';
import { stripTags } from '../../foundations/strings';
import { followWidth, isMobile, unfollowWidth } from '../../foundations/viewport';
import { buildLinkAriaLabel, linkIconForHref } from '../link/link-icon-helpers';
import { ButtonAriaTexts } from './button-aria-texts';

/** Calls to action: it submits a form, opens a modal, or leads somewhere. @slot tooltip - help beside the button */
@Component({ tag: 'nuvra-ui-button', styleUrl: 'button.css', shadow: { delegatesFocus: true } })
export class Button {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** Can't be used now. */
  @Prop({ reflect: true }) disabled = false;
  /** False takes the button out of the tab order. */
  @Prop() navigable = true;
  /** primary is filled, secondary outlined. */
  @Prop() rank = 'primary';
  /** normal or small. */
  @Prop() size = 'normal';
  /** Stands on a picture, as a secondary button. */
  @Prop() buttonOnImage = false;
  /** An icon of the set. */
  @Prop() icon?: string;
  /** The text, as markup. */
  @Prop() text?: string;
  /** Its name in a form. */
  @Prop() name?: string;
  /** submit sends the form around it. */
  @Prop() inputType = 'button';
  /** What a screen reader says; without it the text, or where the button leads. */
  @Prop() ariaLabel: string | null = null;
  /** As wide as its place, on a phone. */
  @Prop() fullWidthOnMobile = false;
  /** Tells that this holds at the present width. */
  @Prop({ mutable: true }) toggleFullWidthOnMobile = false;
  /** As wide as its place. */
  @Prop() fullWidth = false;
  /** Where it leads, as a link. */
  @Prop({ reflect: true }) href?: string;
  /** The window that the link opens in. */
  @Prop() target = '_self';
  /** Saves what is behind the link. */
  @Prop() download = false;
  /** Is a link. */
  @Prop({ reflect: true }) useAsLink = false;
  /** The `modal-id` of a modal that it opens. */
  @Prop() openModalId?: string;
  /** Shows that work is going on, in place of the text. */
  @Prop() preloader = false;
  /** The colours of the preloader; without them the button decides. */
  @Prop() preloaderScheme?: string;
  /** The token of its own background, for what stands on it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;

  /** Drawn for the first time. */
  @Event() buttonLoad!: EventEmitter<void>;
  /** Used, by pointer or by key. */
  @Event() buttonClick!: EventEmitter<void>;

  private texts?: typeof ButtonAriaTexts.en;

  connectedCallback(): void {
    followWidth(this, () => this.fitWidth());
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
  }

  componentWillLoad(): void {
    this.fitWidth();
  }

  componentWillRender(): Promise<void> | undefined {
    const { primaryBackgroundColor, secondaryBackgroundColor } = chooseScheme(this, button);
    this.innerBackground = this.rank === 'primary' ? primaryBackgroundColor : secondaryBackgroundColor;
    return fetchCleanerFor(this.text);
  }

  componentDidLoad(): void {
    this.buttonLoad.emit();
  }

  @Watch('fullWidthOnMobile')
  fitWidth(): void {
    this.toggleFullWidthOnMobile = Boolean(this.fullWidthOnMobile) && isMobile();
  }

  /** None where the text that shows says it. */
  private label(icon: string | undefined): string | undefined {
    if (this.ariaLabel) return this.ariaLabel;
    if (this.href) {
      this.texts ??= currentLocalization(this.host, ButtonAriaTexts);
      return buildLinkAriaLabel(this.texts, this.href, this.download);
    }
    if (this.text) return this.preloader ? stripTags(this.text) : undefined;
    // Chrome tells the name of whatever stands around a hidden button with this one in it
    return this.host.ariaHidden === 'true' ? undefined : icon;
  }

  private readonly onClick = (): void => {
    if (this.inputType === 'submit') sendFormAround(this.host);
    if (this.openModalId) openModalById(this.openModalId);
    this.buttonClick.emit();
  };

  render() {
    const { carrierbutton } = writeScheme(this, button);
    const { size, text } = this;
    const icon = this.icon || linkIconForHref(this.href, this.download, 'button');
    const iconOnly = Boolean(this.icon) && !text;
    const Control = this.useAsLink ? 'a' : 'button';
    const own = this.useAsLink
      ? { href: safeAddress(this.href), target: this.target, download: this.download ? '' : undefined }
      : { disabled: this.disabled, type: this.inputType, name: this.name };
    return (
      <Host data-state={states((this.fullWidth || this.toggleFullWidthOnMobile) && 'full-width')}>
        <Control
          {...own}
          class={classes(
            this.rank,
            iconOnly ? 'icon' : this.icon ? 'text-and-icon' : 'text',
            size === 'small' && 'small',
            this.buttonOnImage && 'button-on-image',
            carrierbutton && 'carrier-button',
          )}
          id="button"
          aria-label={this.label(icon)}
          aria-labelledby={this.href && text && !this.ariaLabel && !this.preloader ? 'text button' : undefined}
          tabindex={this.navigable && !this.disabled ? 0 : -1}
          onClick={this.onClick}
        >
          {icon && <nuvra-ui-icon class={classes('icon-content')} name={icon} size={size} aria-hidden="true" />}
          {!iconOnly &&
            (this.preloader ? (
              <nuvra-ui-preloader-squares scheme={this.preloaderScheme} />
            ) : (
              <span id="text" innerHTML={cleanOnDemand(text)} />
            ))}
        </Control>
        <slot name="tooltip" />
      </Host>
    );
  }
}
