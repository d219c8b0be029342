import { Component, Element, Event, type EventEmitter, Host, Listen, Prop, Watch, h } from '@stencil/core';
import { configure, configureAll, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { isWebComponentsDebug } from '../../foundations/debug';

const hotspotTag = 'nuvra-ui-clickable-image-item';

/**
 * A picture with hotspots.
 * @slot background-image - the picture, a `nuvra-ui-image`
 * @slot - the hotspots
 */
@Component({ tag: 'nuvra-ui-clickable-image', styleUrl: 'clickable-image.css', shadow: true })
export class ClickableImage {
  @Element() host!: HTMLElement;
  /** The colour scheme of all hotspots, turquoise without one. */
  @Prop() scheme?: string;
  /** The size of their buttons: small or normal. */
  @Prop() buttonSize = 'small';
  /** The look of their labels: dark or bright. */
  @Prop() labelColor = 'dark';

  /** Drawn for the first time. */
  @Event() clickableImageLoad!: EventEmitter<void>;

  private picture: Element | null = null;
  private layer?: HTMLElement;

  /** The hotspots' places are shares of the picture as drawn, which may be narrower than its box or have a caption. */
  private readonly pictureSize = new ResizeObserver(([entry]) => {
    const { width, height } = entry!.contentRect;
    if (isWebComponentsDebug) console.log('isImageLoaded', true, { width, height });
    Object.assign(this.layer!.style, { width: `${width}px`, height: `${height}px` });
  });

  connectedCallback(): void {
    this.followPicture();
  }

  disconnectedCallback(): void {
    this.pictureSize.disconnect();
  }

  componentWillLoad(): void {
    followChildren(this, () => {
      this.picture = this.host.querySelector(':scope > [slot="background-image"]');
      configure(this.picture, { lazy: false });
      this.configureHotspots();
      this.followPicture();
    });
  }

  componentDidLoad(): void {
    this.followPicture();
    this.clickableImageLoad.emit();
  }

  @Watch('scheme')
  @Watch('buttonSize')
  @Watch('labelColor')
  configureHotspots(): void {
    for (const hotspot of this.host.querySelectorAll(hotspotTag))
      Object.assign(hotspot, {
        scheme: this.scheme,
        buttonSize: this.buttonSize,
        textLabelColor: this.labelColor,
      });
  }

  private readonly followPicture = (): void => {
    const image = this.picture?.shadowRoot?.querySelector('img');
    if (!image?.naturalWidth || !this.layer?.isConnected) return;
    this.pictureSize.disconnect();
    this.pictureSize.observe(image);
  };

  @Listen('click', { target: 'window' })
  onClickAnywhere(event: MouseEvent): void {
    if (event.composedPath().some((node) => (node as HTMLElement).localName === hotspotTag)) return;
    configureAll(this.host, `${hotspotTag}[is-tooltip-visible]`, { 'is-tooltip-visible': false });
  }

  render() {
    return (
      <Host onImageSrcLoaded={this.followPicture}>
        <div class={classes('wrapper')}>
          <slot name="background-image" />
          <div class={classes('hotspots')} ref={(layer) => (this.layer = layer)}>
            <slot />
          </div>
        </div>
      </Host>
    );
  }
}
