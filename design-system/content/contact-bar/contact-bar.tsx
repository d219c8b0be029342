import { Component, Element, Host, Listen, Prop, State, Watch, h } from '@stencil/core';
import { CloseButton } from '../../elements/close-button/close-button';
import { followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { elementsByTag, holdsFocus } from '../../foundations/dom';
import { KeyName } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { staysOpen } from '../../foundations/press';
import { writeScheme } from '../../foundations/scheme';
import { contactBar } from '../../foundations/schemes/contact-bar';
import { hasOnlyOtherHeight, isMobile } from '../../foundations/viewport';
import { ContactBarTexts } from './contact-bar-texts';

const ownTags = 'nuvra-ui-contact-bar, nuvra-ui-contact-bar-item, nuvra-ui-contact-layer';
/** A finger comes and goes with each tap. */
const hovers = ({ pointerType }: PointerEvent): boolean => pointerType !== 'touch';

/** In px: the column of icons, on either side of the page's content. */
const roomBeside = 2 * 64;

/** A page's ways to get in touch, at the window's right edge; on a phone behind a button. @slot - the items */
@Component({
  tag: 'nuvra-ui-contact-bar',
  styleUrls: ['../../elements/close-button/close-button.css', 'contact-bar.css'],
  shadow: true,
})
export class ContactBar {
  @Element() host!: HTMLElement;
  /** white or darkgrey. */
  @Prop({ reflect: true }) scheme?: string;
  /** The width of the page's content in px; in a very wide window the bar stands at its edge. */
  @Prop() maximumContentWidth?: number;

  /** The bar shows its texts, or on a phone its modal. */
  @State() isOpen = false;
  @State() isMobile = false;
  @State() isMaxSize = false;
  @State() contactLayerOpenMobile = false;

  private opener?: HTMLElement;
  private label = ContactBarTexts.en;

  connectedCallback(): void {
    this.place();
  }

  componentWillLoad(): void {
    followChildren(this);
    this.label = currentLocalization(this.host, ContactBarTexts);
    this.place();
  }

  /** As they are now: items come and go. */
  private get layers(): HTMLNuvraUiContactLayerElement[] {
    return elementsByTag(this.host, 'nuvra-ui-contact-layer');
  }

  componentDidRender(): void {
    const bar = this.host.shadowRoot!.querySelector('.nuvraui-contact-bar');
    if (bar) for (const layer of this.layers) layer.contactBarHeight = bar.clientHeight;
  }

  @Watch('maximumContentWidth')
  closeContactBar(): void {
    const { maximumContentWidth: width } = this;
    this.isOpen = false;
    this.contactLayerOpenMobile = false;
    this.isMaxSize = Boolean(width && innerWidth >= width + roomBeside);
  }

  @Listen('resize', { target: 'window', passive: true })
  onWindowResize(): void {
    if (!hasOnlyOtherHeight()) this.place();
  }

  private place(): void {
    this.isMobile = isMobile();
    this.closeContactBar();
    // a layer in use stays, and all around it
    this.isOpen = this.layers.some(holdsFocus);
    this.contactLayerOpenMobile = this.isOpen && this.isMobile;
  }

  /** The user has closed it: the keys go on from the opener, where there is one. */
  private readonly dismiss = (): void => {
    this.closeContactLayers();
    this.opener?.focus();
  };

  private readonly closeContactLayers = (): void => {
    for (const layer of this.layers) layer.visible = false;
    this.closeContactBar();
  };

  private readonly open = (): void => {
    this.isOpen = true;
  };

  private readonly onLeave = (): void => {
    if (!this.layers.some((layer) => layer.visible)) this.isOpen = false;
  };

  @Listen('click', { target: 'document' })
  onClickAnywhere(event: MouseEvent): void {
    const isOwn = event.composedPath().some((node) => node instanceof HTMLElement && node.matches(ownTags));
    if (!isOwn) this.onClickBeside(event);
  }

  private onClickBeside(event: MouseEvent): void {
    if (!this.layers.some((layer) => staysOpen(event, layer))) this.closeContactLayers();
  }

  private readonly onClickBesideItems = (event: MouseEvent): void => {
    if (event.target === event.currentTarget) this.onClickBeside(event);
  };

  private readonly onKeyDown = ({ key }: KeyboardEvent): void => {
    // a layer closes by itself, and tells so
    if (key === KeyName.ESCAPE && !this.layers.some((layer) => layer.visible)) this.dismiss();
  };

  private bar() {
    return (
      <div
        key="bar"
        class={classes('contact-bar')}
        onClick={this.open}
        onPointerOver={(event) => hovers(event) && this.open()}
        onPointerOut={(event) => hovers(event) && this.onLeave()}
        onFocusin={this.open}
        onFocusout={({ relatedTarget }) => relatedTarget && this.onLeave()}
      >
        <div
          class={classes('contact-bar__list', !this.isOpen && 'close-contact-bar')}
          onClick={this.onClickBesideItems}
        >
          <slot />
        </div>
      </div>
    );
  }

  private modal() {
    return (
      <div
        key="modal"
        id="openModal"
        role="dialog"
        aria-label={this.label}
        class={classes('contact-bar__modal', 'open-modal', this.contactLayerOpenMobile && 'open-contact-layer')}
        onClick={this.onClickBesideItems}
      >
        <div class={classes('contact-bar__modal-content')}>
          <CloseButton onClick={this.dismiss} />
          <div class={classes('contact-bar__list-modal')} onClick={this.onClickBesideItems}>
            <slot />
          </div>
        </div>
      </div>
    );
  }

  render() {
    writeScheme(this, contactBar);
    const { isOpen, maximumContentWidth: width } = this;
    return (
      <Host
        onContactLayerOpen={() => (this.contactLayerOpenMobile = this.isMobile)}
        onContactLayerClose={this.dismiss}
        onKeyDown={this.onKeyDown}
      >
        <div
          class={classes(
            'contact-bar-container',
            this.isMaxSize && 'max-size',
            isOpen && !this.isMobile && 'open-contactbar',
          )}
          style={width ? { '--maxContentWidth': `${width}px` } : {}}
        >
          {/* first, so that the Tab key leads from it to what it opens */}
          {holds(this.host.parentElement ?? this.host, 'nuvra-ui-contact-bar-item') && (
            <button
              type="button"
              class={classes('contact-bar__customer-service-mobile')}
              aria-label={this.label}
              aria-expanded={String(isOpen)}
              onClick={this.open}
              ref={(opener) => (this.opener = opener)}
            >
              <nuvra-ui-icon name="get_in_touch" size="small" aria-hidden="true" />
            </button>
          )}
          {this.isMobile ? isOpen && this.modal() : this.bar()}
        </div>
      </Host>
    );
  }
}
