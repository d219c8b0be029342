import { Component, Element, Prop, h } from '@stencil/core';
import { headingTagOrFallback, nextHeadingLevel } from '../../elements/headline/headings';
import { configure, configureAll, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { firstElementByTag } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { businesscardContact } from '../../foundations/schemes/businesscard-contact';
import { followWidth, isMobile, unfollowWidth } from '../../foundations/viewport';
import { ContactBarItemTexts } from '../contact-bar-item/contact-bar-item-texts';
import { BusinesscardContactTexts } from './businesscard-contact-texts';
import { type Channel, addressChannel, directChannel, networks, profileChannel } from './channels';

/**
 * A person to turn to, with all ways to reach them.
 * @slot image - a portrait
 * @slot links - further links
 */
@Component({ tag: 'nuvra-ui-businesscard-contact', styleUrl: 'businesscard-contact.css', shadow: true })
export class BusinesscardContact {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of its background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** The person's name. */
  @Prop() name?: string;
  /** What the name is in the page's outline; h4 without it. */
  @Prop() headlineHtmlTag?: string;
  /** Their function or department. */
  @Prop() info?: string;
  /** How that line looks: h5 or abstract. */
  @Prop() infoTextSize = 'h5';
  /** left, center or right. */
  @Prop() align = 'left';
  /** False sets the portrait beside the text, except on a phone. */
  @Prop() vertical = true;
  /** The portrait above the text overlaps it. */
  @Prop() imageOffset = false;

  /** A postal address, with commas between its lines. */
  @Prop() primaryAddress?: string;
  /** A second one. */
  @Prop() secondaryAddress?: string;
  /** The mail address. */
  @Prop() mail?: string;
  /** What is shown in its place. */
  @Prop() mailText?: string;
  /** The phone number. */
  @Prop() phone?: string;
  /** What is shown in its place. */
  @Prop() phoneText?: string;
  /** The fax number. */
  @Prop() fax?: string;
  /** What is shown in its place. */
  @Prop() faxText?: string;
  /** The address of a profile. */
  @Prop() facebook?: string;
  /** What is shown in its place. */
  @Prop() facebookAccountName?: string;
  /** The address of a profile. */
  @Prop() linkedin?: string;
  /** What is shown in its place. */
  @Prop() linkedinAccountName?: string;
  /** The address of a profile. */
  @Prop() twitter?: string;
  /** What is shown in its place. */
  @Prop() twitterAccountName?: string;
  /** The address of a profile. */
  @Prop() instagram?: string;
  /** What is shown in its place. */
  @Prop() instagramAccountName?: string;

  private image: Element | null = null;
  private labels = { mail: '', phone: '', fax: '' };

  connectedCallback(): void {
    followWidth(this);
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
  }

  componentWillLoad(): void {
    const { host } = this;
    this.labels = {
      ...currentLocalization(host, ContactBarItemTexts).ariaLabel,
      ...currentLocalization(host, BusinesscardContactTexts).ariaLabel,
    };
    followChildren(this, () => configureAll(host, 'nuvra-ui-link[slot="links"]', { 'align-icon-center': true }));
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, businesscardContact).backgroundColor;
    this.image = firstElementByTag(this.host, 'nuvra-ui-image');
    configure(this.image, { 'aspect-ratio': this.isVertical() ? 'ratio-4x3' : 'ratio-1x1' });
  }

  private isVertical(): boolean {
    return isMobile() || this.vertical;
  }

  private channels(): Channel[] {
    return [
      ...[this.primaryAddress, this.secondaryAddress].flatMap((address) => (address ? addressChannel(address) : [])),
      ...(['mail', 'phone', 'fax'] as const).flatMap((kind) =>
        this[kind] ? directChannel(kind, this[kind], this.labels[kind], this[`${kind}Text`]) : [],
      ),
      ...networks.flatMap((network) =>
        this[network] ? profileChannel(network, this[network], this[`${network}AccountName`]) : [],
      ),
    ];
  }

  private infoLine() {
    const { info } = this;
    const size = this.infoTextSize;
    if (!info) return undefined;
    if (size === 'abstract')
      return (
        <nuvra-ui-text class={classes('businesscard__info')} textStyle="abstract">
          <span innerHTML={clean(info)} />
        </nuvra-ui-text>
      );
    return (
      size === 'h5' && (
        <nuvra-ui-headline
          key="info"
          class={classes('businesscard__info')}
          size="h5"
          alignment={this.align}
          headlineHtmlTag={nextHeadingLevel(this.headlineHtmlTag, 'h4')}
          text={info}
        />
      )
    );
  }

  private content(hasOffset: boolean) {
    return (
      <div class={classes('businesscard__content', hasOffset && 'businesscard__content--offset')}>
        <div class={classes('businesscard__headlines')}>
          {this.name && (
            <nuvra-ui-headline
              key="name"
              class={classes('businesscard__name')}
              size="h4"
              alignment={this.align}
              headlineHtmlTag={headingTagOrFallback(this.headlineHtmlTag, 'h4')}
              text={this.name}
            />
          )}
          {this.infoLine()}
        </div>
        <div class={classes('businesscard__links')}>
          {this.channels().map((channel) => (
            <nuvra-ui-link key={channel.href} {...channel} alignIconCenter />
          ))}
          <slot name="links" />
        </div>
      </div>
    );
  }

  render() {
    writeScheme(this, businesscardContact);
    const isVertical = this.isVertical();
    const hasOffset = !isVertical || this.imageOffset;
    return (
      <div
        class={classes(
          'businesscard',
          `businesscard--${this.align}`,
          isVertical ? 'businesscard--vertical' : 'businesscard--horizontal',
          hasOffset ? 'businesscard--offset' : 'businesscard--no-offset',
          !this.image && 'businesscard--no-image',
        )}
      >
        {this.image && (
          <div key="image" class={classes('businesscard__image', hasOffset && 'businesscard__image--offset')}>
            <slot name="image" />
          </div>
        )}
        <div class={classes('card-content')}>{this.content(hasOffset)}</div>
      </div>
    );
  }
}
