import { Component, Element, Event, type EventEmitter, Host, Prop, State, h } from '@stencil/core';
import { relFor, safeAddress } from '../../foundations/address';
import { followChildren, holds } from '../../foundations/children';
import { classes, states } from '../../foundations/classes';
import { cleanOnDemand, fetchCleanerFor } from '../../foundations/clean-on-demand';
import { openModalById } from '../../foundations/dom';
import { type Help, helpOf, leaveTooltip, showOnlyOwnTooltip } from '../../foundations/help';
import { KeyName, isActivation } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { link } from '../../foundations/schemes/link';
import { requestSvg } from '../../foundations/svg-loader';
import { LinkAriaTexts } from './link-aria-texts';
import { buildLinkAriaLabel, DEFAULT_LINK_ICON, linkIconForHref, linkStyleForHref } from './link-icon-helpers';

/**
 * A text link; its icon tells where it leads.
 * @slot info-icon - help beside the link
 * @slot context-menu - a menu that the link opens
 * @slot tooltip - help that the link shows
 */
@Component({ tag: 'nuvra-ui-link', styleUrl: 'link.css', shadow: { delegatesFocus: true } })
export class Link {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** Where it leads. */
  @Prop() href?: string;
  /** The text, as markup. */
  @Prop() text?: string;
  /** The window that it opens in. */
  @Prop() target?: string;
  /** An icon of the set; without one the address decides. */
  @Prop() icon?: string;
  /** False takes the link out of the tab order. */
  @Prop() navigable = true;
  /** What a screen reader says; without it, where the link leads. */
  @Prop() ariaLabel: string | null = null;
  /** Gives the icon a square of its own. */
  @Prop() alignIconCenter = false;
  /** Shows no icon. */
  @Prop() hideIcon = false;
  /** Saves what is behind the address. */
  @Prop() download = false;
  /** Always looks as under the pointer. */
  @Prop() forceHoverStyle = false;
  /** normal or small. */
  @Prop() size = 'normal';
  /** The `modal-id` of a modal that it opens. */
  @Prop() openModalId?: string;
  /** left or right of the text. */
  @Prop() iconPosition = 'left';
  /** Flows with the text around it, without an icon. */
  @Prop() displayInline = false;

  /** An icon that the set lacks. */
  @State() missingIcon?: string;

  /** Drawn for the first time. */
  @Event() linkLoad!: EventEmitter<void>;
  /** Used, by pointer or by key. */
  @Event() linkClick!: EventEmitter<void>;

  private help?: Help;
  private hasInfoIcon = false;
  private texts = LinkAriaTexts.en;
  private chosenIcon?: string;
  private linkStyle?: string;

  connectedCallback(): void {
    this.help?.connect();
  }

  disconnectedCallback(): void {
    this.help?.disconnect();
  }

  componentWillLoad(): void {
    this.help = helpOf(this.host);
    this.texts = currentLocalization(this.host, LinkAriaTexts);
    followChildren(this, () => (this.hasInfoIcon = holds(this.host, '[slot="info-icon"]')));
  }

  componentWillRender(): Promise<void> | undefined {
    const icon = this.chooseIcon();
    if (icon && icon !== this.chosenIcon) requestSvg(icon, 'icon').catch(() => (this.missingIcon = icon));
    this.chosenIcon = icon;
    return fetchCleanerFor(this.text);
  }

  componentDidLoad(): void {
    this.linkLoad.emit();
  }

  private chooseIcon(): string | undefined {
    if (this.hideIcon || this.displayInline) return undefined;
    if (this.icon) return this.icon;
    this.linkStyle = linkStyleForHref(this.href);
    return linkIconForHref(this.href, this.download, 'link');
  }

  private label(): string | undefined {
    if (this.ariaLabel) return this.ariaLabel;
    if (this.openModalId) return this.texts.ariaLabel.modal;
    if (!this.href && this.text) return undefined; // the text says it
    return buildLinkAriaLabel(this.texts, this.href, this.download);
  }

  private readonly onClick = (): void => {
    if (this.openModalId) openModalById(this.openModalId);
    this.help?.openMenu();
    this.linkClick.emit();
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (!isActivation(event)) return;
    // Enter clicks a link that has an address; nothing else makes a click by itself
    if (!safeAddress(this.href)) (event.currentTarget as HTMLElement).click();
    else if (event.key === KeyName.SPACE) this.onClick();
    this.help?.showTooltip(); // last: a click of ours would hide it again
  };

  render() {
    writeScheme(this, link);
    const { chosenIcon, displayInline, help, size, target, text } = this;
    const href = safeAddress(this.href);
    const icon = chosenIcon && (
      <div class={classes('iconWrapper')}>
        <nuvra-ui-icon
          class={classes('icon')}
          size={size === 'small' ? 'small' : 'normal'}
          name={chosenIcon === this.missingIcon ? DEFAULT_LINK_ICON : chosenIcon}
          noSpace={!this.alignIconCenter}
          aria-hidden="true"
        />
      </div>
    );
    const visibility = help?.tooltip?.visibility;
    const label = this.label();
    return (
      <Host data-state={states(size === 'small' && 'small', displayInline && 'inline', help?.menu && 'opener')}>
        <a
          title={this.host.title || undefined}
          href={href}
          role={href ? undefined : 'link'}
          target={target}
          rel={relFor(target)}
          download={this.download ? '' : undefined}
          tabindex={this.navigable ? 0 : -1}
          id="link"
          aria-label={label}
          aria-labelledby={label && text && !this.ariaLabel ? 'text link' : undefined} // who asks for it says the text
          class={classes(
            this.forceHoverStyle && 'hover',
            `size-${size}`,
            this.linkStyle,
            visibility && `visibility-${visibility}`,
          )}
          onClick={this.onClick}
          onKeyDown={this.onKeyDown}
          onFocus={() => showOnlyOwnTooltip(this.host)}
          onBlur={() => leaveTooltip(this.host)}
        >
          {this.iconPosition !== 'right' && icon}
          {text && (
            <div class={classes('textWrapper')}>
              <span id="text" class={classes('text')} innerHTML={cleanOnDemand(text)} />
            </div>
          )}
          {this.iconPosition === 'right' && icon}
        </a>
        {this.hasInfoIcon && !displayInline && (
          <div class={classes('link-info-icon')}>
            <slot name="info-icon" />
          </div>
        )}
        {help && [<slot name="context-menu" />, <slot name="tooltip" />]}
      </Host>
    );
  }
}
