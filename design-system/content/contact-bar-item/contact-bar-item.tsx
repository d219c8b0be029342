import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { firstElementByTag } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { formatPlaceholders } from '../../foundations/strings';
import { followWidth, isMobile, unfollowWidth } from '../../foundations/viewport';
import { ContactBarItemTexts } from './contact-bar-item-texts';

interface Channel {
  prefix: string;
  target: string;
  label?: 'mail' | 'phone' | 'faq';
}

const channels = new Map<string | undefined, Channel>([
  ['mail', { prefix: 'mailto:', target: '_blank', label: 'mail' }],
  ['phone', { prefix: 'tel:', target: '_self', label: 'phone' }],
  ['link', { prefix: '', target: '_self', label: 'faq' }],
  ['layer', { prefix: '', target: '_self' }],
]);
const otherChannel: Channel = { prefix: '', target: '_blank' };

/**
 * One way to get in touch, in the colours of its contact bar.
 * @slot live-chat - a chat's own button, before the link
 * @slot contact-layer - the layer that it opens
 */
@Component({ tag: 'nuvra-ui-contact-bar-item', styleUrl: 'contact-bar-item.css', shadow: true })
export class ContactBarItem {
  @Element() host!: HTMLElement;
  /** mail, phone, link or layer. */
  @Prop() itemType?: string;
  /** The mail address, the number or the address that it leads to. */
  @Prop() link?: string;
  /** An icon of the set. */
  @Prop() icon?: string;
  /** The text of the link. */
  @Prop() text?: string;
  /** What a screen reader says, where the type brings no words of its own. */
  @Prop() ariaLabel: string | null = null;

  private texts = ContactBarItemTexts.en;

  connectedCallback(): void {
    followWidth(this);
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
  }

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, ContactBarItemTexts);
    const { layer } = this;
    if (layer) layer.visible = false;
  }

  private get layer(): HTMLNuvraUiContactLayerElement | null {
    return firstElementByTag(this.host, 'nuvra-ui-contact-layer');
  }

  private readonly onClickHandlerForContactLayer = (event: Event): void => {
    event.preventDefault();
    setTimeout(() => this.toggleLayer()); // after all who hear of this click
  };

  private readonly followLink = (): void =>
    this.host.shadowRoot!.querySelector('nuvra-ui-link')?.shadowRoot?.querySelector('a')?.click();

  private toggleLayer(): void {
    const { layer } = this;
    const wasVisible = layer?.visible;
    for (const other of this.host.parentElement?.querySelectorAll('nuvra-ui-contact-layer') ?? [])
      other.visible = false;
    if (layer) layer.visible = !wasVisible;
  }

  render() {
    const { icon, itemType, text } = this;
    const { label, prefix, target } = channels.get(itemType) ?? otherChannel;
    const isLayer = itemType === 'layer';
    const part = (name: string) => classes(`contact-bar-item__${isMobile() ? 'modal-' : ''}${name}`);
    return [
      <div class={part('item')}>
        <div class={part('content')} onClick={isLayer ? this.onClickHandlerForContactLayer : undefined}>
          <div class={part('icon')} aria-hidden="true" onClick={isLayer ? undefined : this.followLink}>
            {icon && <nuvra-ui-button rank="primary" size="small" icon={icon} navigable={false} />}
          </div>
          <div class={part('text')}>
            <slot name="live-chat" />
            <nuvra-ui-link
              href={prefix + (this.link ?? '')}
              target={target}
              text={text}
              hideIcon
              ariaLabel={label ? formatPlaceholders(this.texts.ariaLabel[label], text) : (this.ariaLabel ?? undefined)}
            />
          </div>
        </div>
      </div>,
      <slot name="contact-layer" />,
    ];
  }
}
