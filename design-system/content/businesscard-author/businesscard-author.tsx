/*
 * Draws a short author card: a portrait if there is one, three lines of markup and a row of links.
 * On load it picks the labels for the language and, through followChildren, finds out whether a
 * portrait is slotted and names it; render relies on both results. The links are built anew from
 * the props in each render.
 */
import { Component, Element, Prop, h } from '@stencil/core';
import { configure, followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { firstElementByTag } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { businesscardAuthor } from '../../foundations/schemes/businesscard-author';
import { formatPlaceholders, stripTags } from '../../foundations/strings';
import { type Channel, directChannel, networks, profileChannel } from '../businesscard-contact/channels';
import { ContactBarItemTexts } from '../contact-bar-item/contact-bar-item-texts';
import { BusinesscardAuthorTexts } from './businesscard-author-texts';

/** Who wrote an article, in brief. @slot image - a portrait */
@Component({ tag: 'nuvra-ui-businesscard-author', styleUrl: 'businesscard-author.css', shadow: true })
export class BusinesscardAuthor {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** A line above the name, as markup. */
  @Prop() cardTitle?: string;
  /** The name, as markup. */
  @Prop() name?: string;
  /** A line below it, as markup. */
  @Prop() info?: string;
  /** left, center or right. */
  @Prop() align = 'left';
  /** The mail address. */
  @Prop() mail?: string;
  /** The phone number. */
  @Prop() phone?: string;
  /** The address of a profile. */
  @Prop() facebook?: string;
  /** The address of a profile. */
  @Prop() linkedin?: string;
  /** The address of a profile. */
  @Prop() twitter?: string;
  /** The address of a profile. */
  @Prop() instagram?: string;

  /**
   * Set by the followChildren callback; while it is false, neither the frame of the portrait nor
   * its slot is drawn.
   */
  private hasImage = false;
  /**
   * English until componentWillLoad has looked up the language.
   */
  private labels = ContactBarItemTexts.en.ariaLabel;

  componentWillLoad(): void {
    this.labels = currentLocalization(this.host, ContactBarItemTexts).ariaLabel;
    followChildren(this, () => {
      this.hasImage = holds(this.host, '[slot="image"]');
      this.setImageAltText();
    });
  }

  /**
   * Fills only gaps in what the image says of itself, but sets the square ratio in any case.
   */
  private setImageAltText(): void {
    const image = firstElementByTag(this.host, 'nuvra-ui-image');
    if (!image) return;
    const { imageAltPrefix: prefix } = currentLocalization(this.host, BusinesscardAuthorTexts);
    // A prefix without {0} gets one at its end: 'Bild von' becomes 'Bild von {0}' and then 'Bild
    // von Mira Albers', while '{0} képe' is used as it is. The name may hold markup, which an alt
    // text would show literally, so its tags go first.
    const text = formatPlaceholders(prefix.includes('{0}') ? prefix : `${prefix} {0}`, stripTags(this.name ?? ''));
    // The image's own title comes first, then its default title, then the text made from the name.
    const title = image.title || image.titleDefault || text;
    configure(image, {
      alt: image.alt || text,
      title,
      'title-default': image.titleDefault || title,
      'aspect-ratio': 'ratio-1x1',
    });
  }

  /**
   * Mail and phone come first, then the profiles in the order of `networks`. A prop without a
   * value yields an empty array, which flatMap drops, so no dead link is drawn.
   */
  private channels(): Channel[] {
    return [
      ...(['mail', 'phone'] as const).flatMap((kind) =>
        this[kind] ? directChannel(kind, this[kind], this.labels[kind]) : [],
      ),
      ...networks.flatMap((network) => (this[network] ? profileChannel(network, this[network]) : [])),
    ];
  }

  /**
   * The links get an icon but not the channel's `text`. Profile channels have no `ariaLabel`, so
   * their address stands in for it.
   */
  render() {
    writeScheme(this, businesscardAuthor);
    return (
      <div class={classes('card-wrapper', this.align)}>
        {this.hasImage && (
          <div class={classes('image-container', 'author-img')}>
            <div class={classes('author-img-inner')}>
              <slot name="image" />
            </div>
          </div>
        )}
        <div class={classes('card-title')} innerHTML={clean(this.cardTitle)} />
        <div class={classes('author-name')} innerHTML={clean(this.name)} />
        <div class={classes('author-info')} innerHTML={clean(this.info)} />
        <div class={classes('social-links')}>
          {this.channels().map(({ ariaLabel, href, icon, target }) => (
            <nuvra-ui-link href={href} target={target} icon={icon} ariaLabel={ariaLabel ?? href} />
          ))}
        </div>
      </div>
    );
  }
}
