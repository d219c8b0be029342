import { Component, Element, Event, type EventEmitter, Host, Prop, Watch, h } from '@stencil/core';
import { configureAll, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { isWebComponentsDebug } from '../../foundations/debug';
import { KeyName } from '../../foundations/keys';
import { findSchemeName } from '../../foundations/scheme';
import { button } from '../../foundations/schemes/button';
import { stripTags, withLineBreaks } from '../../foundations/strings';
import { Timer } from '../../foundations/timer';
import { CloseButton } from '../close-button/close-button';
import { headingTagOrFallback } from '../headline/headings';

const hasCookie = (name: string): boolean =>
  document.cookie.split('; ').some((cookie) => cookie.startsWith(`${name}=`) && cookie !== `${name}=`);

const letPageScroll = (): void => void Object.assign(document.documentElement.style, { overflow: '', height: '100%' });

/**
 * A dialog over the page.
 * @slot - the content, under `copytext`
 * @slot button-right - a second button
 */
@Component({ tag: 'nuvra-ui-modal', styleUrls: ['../close-button/close-button.css', 'modal.css'], shadow: true })
export class Modal {
  @Element() host!: HTMLElement;
  /** Is open. */
  @Prop({ reflect: true, mutable: true }) visible = false;
  /** The name by which the `open-modal-id` of other elements opens it. */
  @Prop({ reflect: true }) modalId = 'modal';
  /** Has a closing X; a click beside the dialog and Escape close it too. */
  @Prop() showClosingX = false;
  /** Opens by itself, so many milliseconds after it has loaded. */
  @Prop() openTimeout?: number;
  /** Opens by itself until it was closed once, which this cookie remembers. */
  @Prop() cookieNameOnClose?: string;
  /** For how many days the cookie remembers it. */
  @Prop() cookieExpirationDays = 1;
  /** The headline, as markup. */
  @Prop() headlineText?: string;
  /** The text, as markup; a typed \n begins a new line. */
  @Prop() copytext?: string;
  /** The text of a button that closes it. */
  @Prop() closeButtonText?: string;
  /** primary or secondary. */
  @Prop() closeButtonRank = 'primary';
  /** As wide as the two widths below allow. */
  @Prop() fullWidth = false;
  @Prop() fullWidthWidth = '99%';
  @Prop() fullWidthMaxWidth = '1200px';
  /** What it stands above. */
  @Prop({ mutable: true }) zIndex = 300;
  /** The token of the background under the buttons. */
  @Prop({ reflect: true }) scheme?: string;
  /** What the headline is in the page's outline. */
  @Prop() headlineHtmlTag?: string;
  /** The token of the background under the content. */
  @Prop({ reflect: true, mutable: true }) innerBackground = 'nuvra-white';
  /** How large the headline looks. */
  @Prop() headlineSize = 'h4';
  /** The colour scheme of the headline. */
  @Prop() headlineColor = 'red';

  /** Closed by the user. */
  @Event() modalClose!: EventEmitter<void>;

  private dialog?: HTMLElement;
  private buttonScheme?: string;
  private hasRightButton = false;
  private readonly waiting = new Timer();
  private isOpening = false;
  private focusedBefore: Element | null = null;

  componentWillLoad(): void {
    const { cookieNameOnClose: cookie, host } = this;
    this.hasRightButton = holds(host, '[slot="button-right"]');
    this.zIndex ||= 300;
    if (!host.isConnected) return; // taken away before it had loaded
    document.body.append(host); // where nothing clips or covers it
    const delay = this.openTimeout || (cookie && 50);
    if (delay && !(cookie && hasCookie(cookie))) this.waiting.start(delay, () => (this.visible = true));
  }

  disconnectedCallback(): void {
    if (this.host.isConnected) return; // only moved
    this.waiting.cancel();
    if (this.visible) letPageScroll();
  }

  componentWillRender(): void {
    const { host, scheme } = this;
    this.buttonScheme = scheme && findSchemeName(scheme, button);
    const rightButtons = 'nuvra-ui-button:is([slot="button-right"], [slot="button-right"] *)';
    if (this.buttonScheme) configureAll(host, rightButtons, { scheme: this.buttonScheme });
  }

  componentDidRender(): void {
    if (this.isOpening) this.dialog?.focus();
    this.isOpening = false;
  }

  @Watch('visible')
  onVisible(): void {
    if (!this.host.isConnected) return;
    if (this.visible) this.onOpen();
    else this.onClose();
    if (isWebComponentsDebug) console.log(`modal window: ${this.modalId} ${this.visible ? 'opened' : 'closed'}`);
  }

  private onOpen(): void {
    this.isOpening = true;
    this.focusedBefore = document.activeElement;
    Object.assign(document.documentElement.style, { overflow: 'hidden', height: 'auto' });
  }

  private onClose(): void {
    const { cookieExpirationDays, cookieNameOnClose, dialog, focusedBefore, host } = this;
    const hadFocus = host.contains(document.activeElement);
    letPageScroll();
    dialog?.blur();
    if (hadFocus) (focusedBefore as HTMLElement | null)?.focus();
    if (!cookieNameOnClose) return;
    const expires = new Date(Date.now() + (cookieExpirationDays ?? 1) * 24 * 60 * 60 * 1000).toUTCString();
    const secure = location.protocol === 'https:' ? '; Secure' : '';
    document.cookie = `${cookieNameOnClose}=was-dismissed; Expires=${expires}; Path=/; SameSite=Lax${secure}`;
  }

  private readonly close = (): void => {
    this.visible = false;
    this.modalClose.emit();
  };

  private readonly onClick = (event: Event): void => {
    if (!this.showClosingX || event.composedPath()[0] !== this.host) return; // beside the dialog
    event.stopPropagation();
    this.close();
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (event.key !== KeyName.ESCAPE || !this.showClosingX || !this.visible) return;
    event.preventDefault();
    this.close();
  };

  /** Who leaves the dialog by Tab comes back to it. */
  private readonly onLeave = (): void => this.dialog?.focus();

  render() {
    const { closeButtonText, copytext, fullWidth, hasRightButton, headlineText, scheme, showClosingX, visible } = this;
    const hasButton = Boolean(closeButtonText) || hasRightButton;
    return (
      <Host
        role="alertdialog"
        aria-modal="true"
        aria-live="assertive"
        aria-label={stripTags(headlineText || copytext || (this.modalId ?? 'modal'))}
        class={classes(visible && 'visible', fullWidth && 'full-width', scheme && 'has-footer-color')}
        style={{ zIndex: `${this.zIndex || 300}` }}
        onClick={this.onClick}
      >
        <div tabindex="0" onFocus={this.onLeave} />
        <div
          class={classes('dialog', !hasButton && 'has-no-button', !showClosingX && 'hide-closing-x')}
          style={{ '--width': this.fullWidthWidth ?? '99%', '--maxWidth': this.fullWidthMaxWidth ?? '1200px' }}
          tabindex="-1"
          onKeyDown={this.onKeyDown}
          ref={(dialog) => (this.dialog = dialog)}
        >
          {showClosingX && <CloseButton onClick={this.close} />}
          {headlineText && (
            <nuvra-ui-headline
              class={classes('headline')}
              size={this.headlineSize ?? 'h4'}
              text={headlineText}
              headlineHtmlTag={headingTagOrFallback(this.headlineHtmlTag, 'h4')}
              scheme={this.headlineColor}
            />
          )}
          <div class={classes('scroll-area')}>
            {copytext && <div class={classes('copytext')} innerHTML={clean(withLineBreaks(copytext))} />}
            <slot />
          </div>
          <nuvra-ui-background class={classes('footer')} color={scheme || 'nuvra-white'}>
            <div class={classes('buttons', !hasButton && 'hidden')}>
              {closeButtonText && (
                <nuvra-ui-button
                  rank={this.closeButtonRank}
                  scheme={this.buttonScheme}
                  text={closeButtonText}
                  fullWidthOnMobile
                  onClick={this.close}
                />
              )}
              <slot name="button-right" />
            </div>
          </nuvra-ui-background>
        </div>
        <div tabindex="0" onFocus={this.onLeave} />
      </Host>
    );
  }
}
