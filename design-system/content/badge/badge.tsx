import { Component, Element, Host, Prop, h } from '@stencil/core';
import { LinkAriaTexts } from '../../elements/link/link-aria-texts';
import { buildLinkAriaLabel } from '../../elements/link/link-icon-helpers';
import { relFor, safeAddress } from '../../foundations/address';
import { classes } from '../../foundations/classes';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { badge } from '../../foundations/schemes/badge';

/** A seal or a logo with its caption. @slot - more content below it */
@Component({ tag: 'nuvra-ui-badge', styleUrl: 'badge.css', shadow: true })
export class Badge {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The address of the picture. */
  @Prop() imageSrc?: string;
  /** The caption, and what the picture shows. */
  @Prop() description?: string;
  /** Where it leads, as a link. */
  @Prop() href?: string;
  /** The window that the link opens in. */
  @Prop() target = '_self';
  /** False takes the link out of the tab order. */
  @Prop() navigable = true;
  /** What a screen reader says of the link; without it, where it leads. */
  @Prop() ariaLabel: string | null = null;

  private texts = LinkAriaTexts.en;

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, LinkAriaTexts);
  }

  private content() {
    const { description } = this;
    return [
      <div class={classes('badge-image')}>
        <nuvra-ui-image
          src={this.imageSrc}
          alt={description}
          title={description || undefined}
          titleDefault={description}
          lazy
          width="100%"
          height="100%"
          useAsBackground
          objectFit="contain"
        />
      </div>,
      description && (
        <div class={classes('badge-title-wrapper')}>
          <span id="text" class={classes('badge-title')}>
            {description}
          </span>
        </div>
      ),
    ];
  }

  render() {
    writeScheme(this, badge);
    const href = safeAddress(this.href);
    return (
      <Host>
        <div class={classes('badge-wrapper')}>
          {href ? (
            <a
              class={classes('badge-link')}
              href={href}
              target={this.target}
              rel={relFor(this.target)}
              title={this.host.title || this.description || undefined}
              aria-label={this.ariaLabel || buildLinkAriaLabel(this.texts, href, false)}
              id="link"
              aria-labelledby={this.description && !this.ariaLabel ? 'text link' : undefined} // who asks for it says the caption
              tabindex={this.navigable ? 0 : -1}
            >
              {this.content()}
            </a>
          ) : (
            this.content()
          )}
        </div>
        <slot />
      </Host>
    );
  }
}
