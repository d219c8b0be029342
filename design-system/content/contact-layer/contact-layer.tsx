import { Component, Element, Event, type EventEmitter, Listen, Prop, Watch, h } from '@stencil/core';
import { CloseButton } from '../../elements/close-button/close-button';
import { classes } from '../../foundations/classes';
import { holdsFocus } from '../../foundations/dom';
import { KeyName } from '../../foundations/keys';
import { chooseScheme, setCssVariable, writeScheme } from '../../foundations/scheme';
import { contactLayer } from '../../foundations/schemes/contact-layer';
import { hasOnlyOtherHeight } from '../../foundations/viewport';

/** In px: it juts out above and below the bar. */
const overhang = 2 * 48;

/** A panel that an item of the contact bar opens. @slot - the content */
@Component({
  tag: 'nuvra-ui-contact-layer',
  styleUrls: ['../../elements/close-button/close-button.css', 'contact-layer.css'],
  shadow: true,
})
export class ContactLayer {
  @Element() host!: HTMLElement;
  /** The colour scheme; dark turquoise without one. */
  @Prop({ reflect: true }) scheme?: string;
  /** Shows it. */
  @Prop({ reflect: true, mutable: true }) visible = false;
  /** The token of its background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** In px; the bar tells it. */
  @Prop({ reflect: true }) contactBarHeight?: number;

  /** It shows now, whoever opened it. */
  @Event() contactLayerOpen!: EventEmitter<void>;
  /** The user has closed it, by its cross or by Escape. */
  @Event() contactLayerClose!: EventEmitter<void>;

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, contactLayer).backgroundColor;
  }

  @Watch('visible')
  emitEventOnOpening(): void {
    if (this.visible) this.contactLayerOpen.emit();
  }

  @Listen('resize', { target: 'window', passive: true })
  onWindowResize(): void {
    // who writes in it goes on
    if (!holdsFocus(this.host) && !hasOnlyOtherHeight()) this.visible = false;
  }

  @Listen('keydown', { target: 'document' })
  closeContactLayerKeyboardEvent({ key }: KeyboardEvent): void {
    if (key === KeyName.ESCAPE) this.handleContactLayerCloseClick();
  }

  private readonly handleContactLayerCloseClick = (): void => {
    if (!this.visible) return;
    this.visible = false;
    this.contactLayerClose.emit();
  };

  render() {
    writeScheme(this, contactLayer);
    if (this.contactBarHeight) setCssVariable(this.host, '--minHeight', `${this.contactBarHeight + overhang}px`);
    return (
      <div class={classes('contact-layer')}>
        <CloseButton onClick={this.handleContactLayerCloseClick} />
        <div class={classes('content')}>
          <slot />
        </div>
      </div>
    );
  }
}
