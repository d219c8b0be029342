import { Component, Element, Event, type EventEmitter, Host, Listen, Prop, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { KeyName } from '../../foundations/keys';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { clickableImage } from '../../foundations/schemes/clickable-image';
import { toKebab } from '../../foundations/strings';

/** What would lie off the picture goes to its top or left edge. */
const onPicture = (percent: number) => `${percent > 0 && percent < 100 ? percent : 0}%`;

/** A hotspot of a clickable image. @slot - what its tooltip shows */
@Component({ tag: 'nuvra-ui-clickable-image-item', styleUrl: 'clickable-image-item.css', shadow: true })
export class ClickableImageItem {
  @Element() host!: HTMLElement;
  /** The colour scheme; the clickable image sets it. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of the tooltip's background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** From the picture's top, in percent of its height. Read once. */
  @Prop() positionTop = 0;
  /** From the picture's left, in percent of its width. Read once. */
  @Prop() positionLeft = 0;
  /** Is open. */
  @Prop({ reflect: true, mutable: true }) active = false;
  /** A label beside the button, except on a phone. */
  @Prop() textLabel?: string;
  /** dark or bright; the clickable image sets it. */
  @Prop() textLabelColor = 'dark';
  /** The icon of the button. */
  @Prop({ reflect: true, mutable: true }) iconName?: string;
  /** small or normal; the clickable image sets it. */
  @Prop({ reflect: true }) buttonSize = 'small';
  /** A mark for the page, which a click beside the hotspots takes away. */
  @Prop({ reflect: true }) isTooltipVisible = false;

  /** The user has opened it; with its `data-tracking-id`. */
  @Event() clickableImageItemClick!: EventEmitter<string | undefined>;

  private container: Element | null = null;
  private labelPosition = 'right';
  private place = {};
  private button?: HTMLElement;
  private tooltip?: HTMLNuvraUiTooltipElement;

  connectedCallback(): void {
    this.container = this.host.parentElement;
    this.dimOthers();
  }

  disconnectedCallback(): void {
    this.dimOthers();
  }

  componentWillLoad(): void {
    this.labelPosition = this.positionLeft > 85 ? 'left' : 'right';
    this.place = { top: onPicture(this.positionTop), left: onPicture(this.positionLeft) };
  }

  componentWillRender(): void {
    this.iconName ||= 'open_maximize';
    this.innerBackground = `nuvra-${toKebab(chooseScheme(this, clickableImage).tooltipScheme)}`;
  }

  componentDidLoad(): void {
    this.tooltip!.connectedElement = this.button;
  }

  private get all(): HTMLNuvraUiClickableImageItemElement[] {
    return Array.from(this.container?.querySelectorAll('nuvra-ui-clickable-image-item') ?? []);
  }

  @Watch('active')
  dimOthers(): void {
    const isOneOpen = this.all.some(({ active }) => active);
    for (const hotspot of this.all) hotspot.toggleAttribute('data-dimmed', isOneOpen && !hotspot.active);
  }

  private readonly onClick = (): void => {
    for (const hotspot of this.all) if (hotspot !== this.host) hotspot.active = false;
    this.active = !this.active;
    if (this.active) this.clickableImageItemClick.emit(this.host.dataset['trackingId']);
  };

  @Listen('click', { target: 'document' })
  onClickAnywhere(event: MouseEvent): void {
    if (!event.composedPath().includes(this.host)) this.active = false;
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (event.key !== KeyName.ESCAPE || !this.active) return;
    event.stopPropagation(); // a dialog around it stays
    event.preventDefault();
    this.active = false;
    this.button?.focus();
  };

  render() {
    const { buttonScheme, tooltipScheme } = writeScheme(this, clickableImage);
    const { textLabel } = this;
    return (
      <Host style={this.place} onKeyDown={this.onKeyDown}>
        <div class={classes('clickable-image-item', this.isTooltipVisible && 'visible')}>
          <div class={classes('clickable-image-item-button-container', `pos-${this.labelPosition}`)}>
            <nuvra-ui-button
              icon={this.iconName}
              size={this.buttonSize}
              scheme={buttonScheme}
              ariaLabel={textLabel || this.host.textContent?.trim()}
              ref={(button) => (this.button = button)}
              onClick={this.onClick}
            />
            <nuvra-ui-tooltip
              visibility="manual"
              placement="bottom"
              scheme={tooltipScheme}
              visible={Boolean(this.active)}
              ref={(tooltip) => (this.tooltip = tooltip)}
            >
              <slot />
            </nuvra-ui-tooltip>
            {textLabel && (
              <nuvra-ui-text class={classes(`color-${this.textLabelColor}`)} title={textLabel}>
                {textLabel}
              </nuvra-ui-text>
            )}
          </div>
        </div>
      </Host>
    );
  }
}
