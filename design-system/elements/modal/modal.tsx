import { Component, Element, Event, type EventEmitter, Prop, Watch, h } from '@stencil/core';
import { configureAll, followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { isWebComponentsDebug } from '../../foundations/debug';
import { modals, onChildListChange } from '../../foundations/dom';
import { KeyName } from '../../foundations/keys';
import { staysOpen } from '../../foundations/press';
import { findSchemeName } from '../../foundations/scheme';
import { button } from '../../foundations/schemes/button';
import { stripTags, withLineBreaks } from '../../foundations/strings';
import { Timer } from '../../foundations/timer';
import { CloseButton } from '../close-button/close-button';
import { headingTagOrFallback } from '../headline/headings';

function hasCookie(name: string): boolean {
  try {
    return document.cookie.split('; ').some((cookie) => cookie.startsWith(`${name}=`) && cookie !== `${name}=`);
  } catch {
    return false; // some frames, such as a preview, have none
  }
}

/** Those that show, and keep the page from scrolling. */
const open = new Set<Modal>();

/** What a click uses in a modal. A button does so only with a form that stands there too. */
const usable = 'a[href], form button:not([form=""]), input:not(:read-write), label, summary';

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
  /** As wide as `fullWidthWidth` and `fullWidthMaxWidth` allow. */
  @Prop() fullWidth = false;
  @Prop() fullWidthWidth = '99%';
  @Prop() fullWidthMaxWidth = '1200px';
  /** It stands above the page, and above other modals with a lower one. */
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

  private dialog?: HTMLDialogElement;
  private box?: HTMLElement;
  private buttonScheme?: string;
  private hasRightButton = false;
  private readonly waiting = new Timer();
  private readonly closing = new Timer();
  /** What stands around it may be hidden, such as a tab, and come back. */
  private readonly size = new ResizeObserver(() => this.show());

  connectedCallback(): void {
    if (!this.host.isConnected) return;
    modals.add(this.host);
    this.freeFields();
    if (this.box) this.size.observe(this.box);
    this.show();
  }

  componentWillLoad(): void {
    const { cookieNameOnClose: cookie, host } = this;
    followChildren(this, () => (this.hasRightButton = holds(host, ':scope > [slot="button-right"]')));
    onChildListChange(() => this.freeFields(), host, { childList: true, subtree: true });
    this.zIndex ||= 300;
    const delay = this.openTimeout || (cookie && 50);
    if (delay && host.isConnected && !(cookie && hasCookie(cookie)))
      this.waiting.start(delay, () => (this.visible = true));
  }

  disconnectedCallback(): void {
    this.rest();
    if (this.host.isConnected) return; // only moved
    modals.delete(this.host);
    this.waiting.cancel();
    this.size.disconnect();
  }

  componentWillRender(): void {
    const { host, scheme } = this;
    this.buttonScheme = scheme && findSchemeName(scheme, button);
    const rightButtons = 'nuvra-ui-button:is([slot="button-right"], [slot="button-right"] *)';
    if (this.buttonScheme) configureAll(host, rightButtons, { scheme: this.buttonScheme });
  }

  componentDidRender(): void {
    this.show();
  }

  componentDidLoad(): void {
    if (!this.host.isConnected) return;
    this.size.observe(this.box!);
    this.show(); // the page may hide it until now
  }

  @Watch('visible')
  onVisible(): void {
    if (!this.host.isConnected) return;
    if (!this.visible) this.onClose();
    if (isWebComponentsDebug) console.log(`modal window: ${this.modalId} ${this.visible ? 'opened' : 'closed'}`);
  }

  /** While nothing of it can be seen the page need not wait for it. The browser puts the one that came last on top. */
  private show(): void {
    const { box, dialog } = this;
    if (!this.visible || !dialog?.classList.contains(classes('visible')!)) return; // not drawn so yet, it takes no focus
    this.takePlace();
    if (!box!.offsetHeight) return this.rest();
    if (dialog.open) return;
    open.add(this);
    Object.assign(document.documentElement.style, { overflow: 'hidden', height: 'auto' });
    dialog.showModal();
    box!.focus();
    for (const other of open)
      if (other.zIndex > this.zIndex && other.dialog?.open) {
        other.dialog.close();
        other.show();
      }
  }

  private rest(): void {
    if (open.delete(this) && !open.size)
      Object.assign(document.documentElement.style, { overflow: '', height: '100%' });
    this.dialog?.close(); // gives the focus back
  }

  /** Where its parent has no slot for it, it brings one along. */
  private takePlace(): void {
    const { host } = this;
    const parent = host.parentElement?.shadowRoot;
    if (!parent || host.assignedSlot) return;
    host.slot = 'modal';
    if (!host.assignedSlot) parent.append(Object.assign(document.createElement('slot'), { name: host.slot }));
  }

  /** What one answers in it belongs to no form around it. */
  private freeFields(): void {
    const { host } = this;
    if (!host.closest('form')) return;
    for (const field of host.querySelectorAll(':is(:enabled, :disabled):not([form])'))
      if (field.closest('form, nuvra-ui-modal') === host) field.setAttribute('form', '');
  }

  private onClose(): void {
    const { cookieExpirationDays, cookieNameOnClose } = this;
    this.rest();
    if (!cookieNameOnClose) return;
    const expires = new Date(Date.now() + cookieExpirationDays * 24 * 60 * 60 * 1000).toUTCString();
    const secure = location.protocol === 'https:' ? '; Secure' : '';
    try {
      document.cookie = `${cookieNameOnClose}=was-dismissed; Expires=${expires}; Path=/; SameSite=Lax${secure}`;
    } catch {
      // nothing can be remembered there
    }
  }

  private readonly close = (): void => {
    this.visible = false;
    this.modalClose.emit();
  };

  /** After all who hear of the click: what stands around the modal may open it at one. A second tap adds nothing. */
  private readonly closeAfterClick = (): void => this.closing.start(0, this.close);

  /** A link or a label around it does nothing. The page hears of the click: some frameworks listen at its root only. */
  private readonly onClick = (event: MouseEvent): void => {
    const path = event.composedPath() as Element[];
    const at = path.indexOf(this.host);
    const has = (nodes: Element[], selector: string) => nodes.some((node) => node.matches?.(selector));
    if (has(path.slice(at), 'a, button, label, summary') && !has(path.slice(0, at), usable)) event.preventDefault();
    if (!this.showClosingX || event.target !== this.dialog) return; // beside the dialog
    if (staysOpen(event, this.box!)) return;
    event.stopPropagation();
    this.close();
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (event.key === KeyName.ESCAPE && !event.defaultPrevented) this.onCancel(event);
  };

  /** By a key, or by a phone's own way back. */
  private readonly onCancel = (event: Event): void => {
    event.preventDefault();
    if (this.showClosingX && this.visible) this.close();
  };

  /** The browser has closed it by itself, as it does at a second Escape. */
  private readonly onClosed = (): void => {
    if (!open.has(this) || this.dialog!.open) return;
    if (this.showClosingX) this.close();
    else this.show();
  };

  /** Who leaves the dialog by Tab comes back to it. */
  private readonly onLeave = (): void => this.box?.focus();

  render() {
    const { closeButtonText, copytext, fullWidth, hasRightButton, headlineText, scheme, showClosingX, visible } = this;
    const hasButton = Boolean(closeButtonText) || hasRightButton;
    return (
      <dialog
        role="alertdialog"
        aria-modal="true"
        aria-live="assertive"
        aria-label={stripTags(headlineText || copytext || this.modalId)}
        class={classes('wrapper', visible && 'visible', fullWidth && 'full-width', scheme && 'has-footer-color')}
        style={{ zIndex: `${this.zIndex || 300}` }}
        onClick={this.onClick}
        onCancel={(event) => event.target === this.dialog && this.onCancel(event)}
        onClose={this.onClosed}
        ref={(dialog) => (this.dialog = dialog)}
      >
        <div tabindex="0" onFocus={this.onLeave} />
        <div
          class={classes('dialog', !hasButton && 'has-no-button', !showClosingX && 'hide-closing-x')}
          style={{ '--width': this.fullWidthWidth, '--maxWidth': this.fullWidthMaxWidth }}
          tabindex="-1"
          onKeyDown={this.onKeyDown}
          ref={(box) => (this.box = box)}
        >
          {showClosingX && <CloseButton onClick={this.closeAfterClick} />}
          {headlineText && (
            <nuvra-ui-headline
              class={classes('headline')}
              size={this.headlineSize}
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
                  onClick={this.closeAfterClick}
                />
              )}
              <slot name="button-right" />
            </div>
          </nuvra-ui-background>
        </div>
        <div tabindex="0" onFocus={this.onLeave} />
      </dialog>
    );
  }
}
