import { Component, Element, Host, Listen, Method, Prop, State, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { keepClear } from '../../foundations/edges';
import { onActivation } from '../../foundations/keys';
import { staysOpen } from '../../foundations/press';
import { writeScheme } from '../../foundations/scheme';
import { bottomDrawer } from '../../foundations/schemes/bottom-drawer';

/** What the header's text needs beside the content, on both sides. */
const MARGINS = 272;

/** A panel at the window's bottom edge, of which only the header shows until it is opened. @slot - the content */
@Component({ tag: 'nuvra-ui-bottom-drawer', styleUrl: 'bottom-drawer.css', shadow: true })
export class BottomDrawer {
  @Element() host!: HTMLNuvraUiBottomDrawerElement;
  /** The header's text while it is closed. */
  @Prop() headerText?: string;
  /** The header's text while it is open. */
  @Prop() closeText?: string;
  /** The text stands in the middle, not at the right. */
  @Prop() headlineCentered = false;
  /** The width of the page's content in px, to which the text keeps. */
  @Prop() maximumContentWidth?: number;
  /** Open; the page does not scroll meanwhile. */
  @Prop({ reflect: true, mutable: true }) isOpened = false;
  /** The colour scheme; red without one. */
  @Prop({ reflect: true }) scheme?: string;

  @State() isLargeScreen = false;

  private headerBar?: HTMLElement;
  private isBlocking = false;
  private readonly size = new ResizeObserver(() => keepClear('bottom', this.host, this.headerBar!.offsetHeight));

  connectedCallback(): void {
    if (this.headerBar) this.size.observe(this.headerBar);
    this.blockBody();
    this.onWindowResize();
  }

  disconnectedCallback(): void {
    this.size.disconnect();
    keepClear('bottom', this.host, 0);
    this.blockBody();
  }

  componentDidLoad(): void {
    if (this.host.isConnected) this.size.observe(this.headerBar!);
  }

  /** The header's height in px. */
  @Method()
  async getHeight(): Promise<number> {
    await this.host.componentOnReady();
    return this.headerBar!.offsetHeight;
  }

  @Watch('maximumContentWidth')
  @Listen('resize', { target: 'window', passive: true })
  onWindowResize(): void {
    const width = this.maximumContentWidth;
    this.isLargeScreen = Boolean(width && width < window.innerWidth - MARGINS);
  }

  @Watch('isOpened')
  blockBody(): void {
    const blocks = Boolean(this.isOpened) && this.host.isConnected;
    if (blocks !== this.isBlocking) document.body.style.overflow = blocks ? 'hidden' : '';
    this.isBlocking = blocks;
  }

  private readonly toggle = (): void => {
    this.isOpened = !this.isOpened;
  };

  private readonly onLayerClick = (event: MouseEvent): void => {
    const layer = event.currentTarget as HTMLElement;
    if (event.target !== layer || staysOpen(event, layer.firstElementChild!)) return;
    this.isOpened = false;
    layer.blur();
  };

  render() {
    writeScheme(this, bottomDrawer);
    const { isOpened, maximumContentWidth: width } = this;
    return (
      <Host inner-background="nuvra-white">
        <div
          class={classes('bottom-drawer', isOpened && 'bottom-drawer-open')}
          style={{ '--maxContentWidth': width ? `${width}px` : 'none' }}
          tabindex={-1}
          onClick={this.onLayerClick}
        >
          <div class={classes('bottom-drawer-wrapper')}>
            <div class={classes('bottom-drawer-header')} onClick={this.toggle}>
              <div
                class={classes(
                  'bottom-drawer-header-wrapper',
                  this.headlineCentered && 'bottom-drawer-header-wrapper-centered',
                  this.isLargeScreen && 'bottom-drawer-header-wrapper-large-screen',
                )}
                role="button"
                tabindex={0}
                aria-expanded={String(Boolean(isOpened))}
                ref={(bar) => (this.headerBar = bar)}
                onKeyDown={onActivation(this.toggle)}
              >
                <div class={classes('bottom-drawer-header-content')}>
                  {isOpened ? this.closeText : this.headerText}
                  <nuvra-ui-icon name="chevron_small_up" size="normal" aria-hidden="true" />
                </div>
              </div>
            </div>
            <div class={classes('bottom-drawer-content')}>
              <slot />
            </div>
          </div>
        </div>
      </Host>
    );
  }
}
