import { Component, Element, Prop, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { getMonthName } from '../../foundations/dates';
import { type Localization, currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { searchResultItem } from '../../foundations/schemes/search-result-item';
import { truncateHtml } from '../../foundations/strings';
import { followWidth, isMobile, unfollowWidth, valueByBreakpoint } from '../../foundations/viewport';
import { shortenMarkup, shortenText } from '../shorten';

/** Any other language gets the English months. */
const locales = { en: 'en-US', de: 'de-DE', sv: 'sv-SE' } as Localization<string>;

/** "05. März 2026" */
function formatDate(milliseconds: string | undefined, locale: string): string | undefined {
  const date = new Date(Number(milliseconds || NaN));
  if (Number.isNaN(date.getTime())) return undefined;
  return `${String(date.getDate()).padStart(2, '0')}. ${getMonthName(date.getMonth(), locale)} ${date.getFullYear()}`;
}

/** One hit of a search, as a card that leads to it. */
@Component({ tag: 'nuvra-ui-search-result-item', styleUrl: 'search-result-item.css', shadow: { delegatesFocus: true } })
export class SearchResultItem {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The title of what was found. */
  @Prop() headline?: string;
  /** A passage of it, as markup; `mark` shows the words searched for. */
  @Prop() body?: string;
  /** Its date, in milliseconds since 1970. */
  @Prop() date?: string;
  /** What kind of thing it is. */
  @Prop() type?: string;
  /** Where it is. */
  @Prop() url?: string;

  private locale = locales.en;

  connectedCallback(): void {
    followWidth(this);
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
  }

  componentWillLoad(): void {
    this.locale = currentLocalization(this.host, locales);
  }

  private detail(name: string, text: string | undefined) {
    return (
      <div class={classes(`search_item__${name}`)}>
        <nuvra-ui-text textStyle="copy-small">{text}</nuvra-ui-text>
      </div>
    );
  }

  render() {
    writeScheme(this, searchResultItem);
    const headline = shortenText(this.headline ?? '', isMobile() ? 55 : 90);
    const body = shortenMarkup(clean(this.body), valueByBreakpoint(210, { mobile: 160, tablet: 190 }), truncateHtml);
    const date = formatDate(this.date, this.locale);
    return (
      <a class={classes('search_link')} href={safeAddress(this.url)} tabindex={0}>
        <div class={classes('search_item')}>
          <div class={classes('search_item__content')}>
            <div class={classes('search_item__headline')}>
              <nuvra-ui-text textStyle="copy-link" fontWeight="bold">
                {headline}
              </nuvra-ui-text>
            </div>
            {/* cleaned last: a cut through an attribute could make new markup of what was harmless */}
            <div class={classes('search_item__body')} innerHTML={clean(body)} />
          </div>
          <div class={classes('search_item__description')}>
            {date && this.detail('date', date)}
            {date && this.type && this.detail('separator', '|')}
            {this.detail('type', this.type)}
          </div>
        </div>
      </a>
    );
  }
}
