/*
 * Draws a teaser as a tile, whose headline is a link, or as a row that is a link as a whole.
 * Whenever its children change, readContent notes the picture, first link, tags and texts in
 * private fields, and the drawing methods work from these. Before each drawing the scheme is
 * chosen and the slotted tags are configured to suit it. A teaser placed directly in an aggregator
 * does none of this: it draws nothing and passes its changes on to the aggregator, which shows a
 * copy.
 */
import { Component, Element, Prop, forceUpdate, h } from '@stencil/core';
import { headingTagOrFallback } from '../../elements/headline/headings';
import { safeAddress } from '../../foundations/address';
import { configure, configureAll, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import type { ContentAggregatorItemVariant } from '../../foundations/composites';
import { firstElementByTag } from '../../foundations/dom';
import { chooseScheme, findSchemeName, writeScheme } from '../../foundations/scheme';
import { contentAggregatorItem } from '../../foundations/schemes/content-aggregator-item';
import { tagPill } from '../../foundations/schemes/tag-pill';
import { followWidth, isMobile, unfollowWidth } from '../../foundations/viewport';
import { shortCopies, shortenMarkup, shortenText } from '../shorten';
import { dateBadge } from './date-badge';

/**
 * The zebra, shade, no-abstract, no-image and layout modifiers carry this prefix in the plain list
 * as well, where part() would give "content-aggregator-item__list--".
 */
const expanded = 'content-aggregator-item__list_expanded';

/** Markup as the reader sees it: without tags, and with "&" for "&amp;". */
function textOf(markup: string): string {
  // What is parsed into a template stays inert: its scripts do not run and its pictures are not
  // loaded.
  const template = document.createElement('template');
  // A space before each line break and closing block keeps words apart once the tags are gone:
  // "<p>Wind</p><p>Welt</p>" becomes "Wind Welt", not "WindWelt".
  template.innerHTML = markup.replace(/<(br|\/p|\/li|\/div)\b/gi, ' $&');
  // The listed characters leave out the no-break space, which \s would match, so one between two
  // words survives.
  return (template.content.textContent ?? '').replace(/[ \t\r\n]+/g, ' ').trim();
}

/**
 * One teaser of a content aggregator. It leads to where its first link does.
 * @slot image - the picture
 * @slot tag-pill-group - its tags, in the expanded list
 * @slot content - the text
 * @slot links - the links
 */
@Component({
  tag: 'nuvra-ui-content-aggregator-item',
  styleUrls: ['content-aggregator-item.css', 'tile.css', 'list.css', 'list-expanded.css'],
  shadow: true,
})
export class ContentAggregatorItem {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of its background, for what stands on it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** tile, list or list_expanded. */
  @Prop({ reflect: true }) variant = 'tile';
  /** The headline. */
  @Prop() headlineText?: string;
  /** large, or any other. */
  @Prop({ reflect: true }) headlineSize = 'large';
  /** What it is in the page's outline. */
  @Prop() headlineHtmlTag?: string;
  /** Where it is cut; the expanded list shows it whole. */
  @Prop({ reflect: true }) headlineCharacterLimit = 50;
  /** Shows the text. */
  @Prop({ reflect: true }) showAbstract = true;
  /** Where that is cut. */
  @Prop({ reflect: true }) copyCharacterLimit = 125;
  /** Shows where no date does. */
  @Prop() category?: string;
  /** An ISO date, or milliseconds since 1970. */
  @Prop() date?: string;
  /** Shows the date. */
  @Prop({ reflect: true }) dateInput = true;
  /** Without the time of day. */
  @Prop({ reflect: true }) hideTime = false;
  /** A label after the time. */
  @Prop() timeZone?: string;
  /** Counts the hours to twelve. */
  @Prop({ reflect: true }) twelveHourFormat = false;
  /** left, center or right. */
  @Prop({ reflect: true }) align = 'left';
  /** The side of the picture in the expanded list: left or right. */
  @Prop() alignLayout = 'left';
  /** Is a stripe of a striped list. */
  @Prop() zebra?: boolean;
  /** Is the shaded one. */
  @Prop() shade?: boolean;

  /**
   * This and the three fields below are filled by readContent. They keep these empty values in a
   * teaser that loads inside an aggregator, which never reads its content.
   */
  private hasImage = false;
  private link: HTMLNuvraUiLinkElement | null = null;
  private tagPillGroup: HTMLElement | null = null;
  private contents: HTMLElement[] = [];

  /**
   * Alignments and the date badge depend on the window's width, which is asked for while drawing,
   * so the teaser has to follow the width for as long as it is connected.
   */
  connectedCallback(): void {
    followWidth(this);
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
  }

  componentWillLoad(): void {
    // Deep, because a change inside a child matters too: rows and cut texts are made from the
    // children's content and do not change by themselves.
    if (!this.aggregator) followChildren(this, () => this.readContent(), { deep: true });
  }

  /** The one that shows copies of this teaser, and not itself. */
  private get aggregator(): Element | null {
    // The direct parent decides. Copies stand in a div or a list item within the aggregator's
    // shadow root, so they get null here and draw themselves.
    const { parentElement } = this.host;
    return parentElement?.localName === 'nuvra-ui-content-aggregator' ? parentElement : null;
  }

  /**
   * Runs again when the children change, so each field is assigned anew, also with null or an
   * empty array when something has gone. The texts are found at any depth and keep the order of
   * the page.
   */
  private readContent(): void {
    const { host } = this;
    const image = firstElementByTag(host, 'nuvra-ui-image');
    configure(image, { 'aspect-ratio': 'ratio-2x1' });
    this.hasImage = image !== null;
    this.link = firstElementByTag(host, 'nuvra-ui-link');
    this.tagPillGroup = firstElementByTag(host, 'nuvra-ui-tag-pill-group');
    this.contents = Array.from(host.querySelectorAll<HTMLElement>('[slot="content"]'));
  }

  componentWillRender(): void {
    // A change to an original has no drawing of its own to show in. Redrawing the aggregator
    // instead carries the change over to the copy.
    if (this.aggregator) return forceUpdate(this.aggregator);
    const { backgroundColor, contentBackground } = chooseScheme(this, contentAggregatorItem);
    this.innerBackground = contentBackground;
    // The tags go to the right when the picture is on the left of a window wider than a phone,
    // otherwise to the left. Without a tag group there is null to configure.
    configure(this.tagPillGroup, { align: this.side === 'left' && !isMobile() ? 'right' : 'left' });
    // On a stripe the tags take a scheme that fits the stripe's colour; on turquoise that is
    // "whiteOnTurquoise".
    if (this.zebra) configureAll(this.host, 'nuvra-ui-tag-pill', { scheme: findSchemeName(backgroundColor, tagPill) });
  }

  /**
   * Unknown variants fall back to the tile, so class names and comparisons below deal with three
   * values.
   */
  private get look(): ContentAggregatorItemVariant {
    return this.variant === 'list' || this.variant === 'list_expanded' ? this.variant : 'tile';
  }

  private get side(): string {
    return this.alignLayout;
  }

  private get copyLimit(): number {
    return this.copyCharacterLimit;
  }

  /**
   * The result serves as the size of the headline, as the fallback for its tag, and in the row's
   * "size-" classes. A large headline is "h5" in the plain list and "h3" elsewhere; any other is
   * "copy" or "h4".
   */
  private get itemHeadlineSize(): string {
    const [large, other] = this.look === 'list' ? ['h5', 'copy'] : ['h3', 'h4'];
    return this.headlineSize === 'large' ? large : other;
  }

  private get headlineAlignment(): string {
    const { look } = this;
    // align counts for a tile, and for an expanded row on a narrow window. Elsewhere, and when it
    // is empty, the headline is on the left: a centred expanded row is centred at 390 px but not
    // at 900 px.
    return ((look === 'tile' || (look === 'list_expanded' && isMobile())) && this.align) || 'left';
  }

  /**
   * The headline link, the row and its arrow all spread this, so they lead to the same place.
   * Without a link the target is undefined and there is no address to follow.
   */
  private get destination() {
    return { href: safeAddress(this.link?.href), target: this.link?.target };
  }

  /** The class of one of its parts, in the present variant. */
  private part(name: string): string {
    // For example, "date" in the plain list gives "content-aggregator-item__list--date". The
    // stylesheets depend on these names.
    return `content-aggregator-item__${this.look}--${name}`;
  }

  private headline() {
    const text = this.headlineText;
    // "copy" is a size and no HTML tag. A plain list with a headline size other than large falls
    // back to it, and the headline is then a span, outside the page's outline.
    const tag = headingTagOrFallback(this.headlineHtmlTag, this.itemHeadlineSize);
    return (
      text && (
        <nuvra-ui-headline
          text={this.look === 'list_expanded' ? text : shortenMarkup(text, this.headlineCharacterLimit)}
          size={this.itemHeadlineSize}
          headlineHtmlTag={tag === 'copy' ? 'span' : tag}
          alignment={this.headlineAlignment}
        />
      )
    );
  }

  private dateOrCategory() {
    const { align, date, hasImage, hideTime, showAbstract, timeZone, twelveHourFormat } = this;
    // An empty date counts as none, so the category shows even while dateInput is on. If that is
    // missing too, an empty div keeps the place.
    if (!this.dateInput || !date) return <div class={classes(this.part('category'))}>{this.category}</div>;
    const badge = dateBadge({ variant: this.look, alignLayout: this.side, align, hasImage, showAbstract });
    return <nuvra-ui-date-event {...badge} {...{ date, hideTime, timeZone, twelveHourFormat }} />;
  }

  /**
   * Here the link surrounds the headline alone, so the slotted text and links stay usable next to
   * it. The slot for the text is the fallback for when shortCopies has nothing to cut; then the
   * page's own elements show. The colour is the key, so another colour replaces the background
   * element instead of updating it.
   */
  private renderTile(backgroundColor: string) {
    const onImage = this.hasImage && 'on-background-image';
    return (
      <nuvra-ui-background key={backgroundColor} color={backgroundColor} invisible>
        <div class={classes('content-aggregator-item__tile')}>
          {this.hasImage && (
            <div class={classes(this.part('image-layer'))}>
              <slot name="image" />
            </div>
          )}
          <div class={classes(this.part('content-layer'), 'alignment-left', onImage)}>
            <div class={classes(this.part('date-category'), onImage)}>{this.dateOrCategory()}</div>
            {this.headlineText && (
              <a
                {...this.destination}
                class={classes(this.part('headline-as-link'), `align-${this.headlineAlignment}`)}
                download={this.link?.getAttribute('download') ?? undefined}
                tabindex={0}
              >
                {this.headline()}
              </a>
            )}
            {this.showAbstract && (
              <div class={classes(this.part('content'))}>
                {shortCopies(this.contents, this.copyLimit) ?? <slot name="content" />}
              </div>
            )}
            <div class={classes(this.part('links'))}>
              <slot name="links" />
            </div>
          </div>
        </div>
      </nuvra-ui-background>
    );
  }

  private get timeClass(): string {
    return this.hideTime ? 'hide-time' : 'show-time';
  }

  /**
   * An expanded row calls this twice, in the picture section and above the headline, and the
   * styles show one of the two depending on the width. The extra class is the size in a plain row.
   * "hour-format" stands for the 24-hour clock.
   */
  private dateBlock(more?: string) {
    const kind = this.dateInput
      ? [this.timeClass, !this.twelveHourFormat && 'hour-format']
      : [this.category && 'list-category'];
    return <div class={classes(this.part('date'), more, ...kind)}>{this.dateOrCategory()}</div>;
  }

  /** The whole row is a link, which a click on a tag would follow too. */
  private readonly onTagClick = (event: MouseEvent): void => {
    // The click may come from inside the tag's own shadow root, so the whole path is searched. It
    // ends in the document and the window, which have no localName and do not match. Preventing
    // the default stops the link but not the event, so the tag still gets selected.
    if (event.composedPath().some((node) => (node as HTMLElement).localName === 'nuvra-ui-tag-pill'))
      event.preventDefault();
  };

  /**
   * Belongs to the expanded row. Picture and tags are left out when there are none, but the date
   * block is drawn in any case.
   */
  private pictureSection() {
    return (
      <div class={classes(this.part('wrapper-section'))}>
        {this.hasImage && (
          <div class={classes(this.part('image'))}>
            <slot name="image" />
          </div>
        )}
        {this.tagPillGroup && (
          <div class={classes(this.part('tag-pill-group'))} onClick={this.onTagClick}>
            <slot name="tag-pill-group" />
          </div>
        )}
        {this.dateBlock()}
      </div>
    );
  }

  /**
   * Each text becomes a line of plain text, so its markup, links included, does not end up inside
   * the row's link. The tags are removed before cutting; otherwise they would count towards the
   * limit.
   */
  private rowBody() {
    return (
      <div class={classes(this.part('body'))}>
        {this.contents.map((content) => (
          <nuvra-ui-text textStyle="copy" fontWeight="400">
            {shortenText(textOf(content.innerHTML), this.copyLimit)}
          </nuvra-ui-text>
        ))}
      </div>
    );
  }

  /** For the eye alone: keys and screen readers have the row itself. */
  private arrow(scheme: string) {
    // The button repeats the row's destination, hence it is hidden from screen readers and not
    // navigable; without that, one teaser would offer the same link twice.
    return (
      <div class={classes(this.part('button'), this.timeClass)} aria-hidden="true">
        <nuvra-ui-button {...this.destination} useAsLink navigable={false} icon="arrow_right" scheme={scheme} />
      </div>
    );
  }

  private renderRow(backgroundColor: string, listButtonScheme: string) {
    const isExpanded = this.look === 'list_expanded';
    const size = `size-${this.itemHeadlineSize}`;
    // The key joins variant and colour, so a change of either builds the row anew. The plain list
    // has its date first and the arrow last; the expanded one starts with the picture section and
    // has the links slot at the end of its content.
    return (
      <a
        {...this.destination}
        key={this.look + backgroundColor}
        class={classes(
          `content-aggregator-item__${this.look}`,
          this.zebra && `${expanded}--zebra`,
          this.shade && `${expanded}--shade`,
        )}
        tabindex={0}
        inner-background={backgroundColor}
      >
        <div
          class={classes(
            this.part('wrapper'),
            this.scheme,
            `align-${this.headlineAlignment}`,
            !this.showAbstract && `${expanded}--no-abstract`,
            !this.hasImage && `${expanded}--no-image`,
            `${expanded}--layout-align-${this.side}`,
          )}
        >
          {isExpanded ? this.pictureSection() : this.dateBlock(size)}
          <div class={classes(this.part('content'), size)}>
            {isExpanded && this.dateBlock()}
            <div class={classes(this.part('headline'))}>{this.headline()}</div>
            {this.showAbstract && this.rowBody()}
            {isExpanded && (
              <div class={classes('content-aggregator-item__list-expanded--links')}>
                <slot name="links" />
              </div>
            )}
          </div>
          {!isExpanded && this.arrow(listButtonScheme)}
        </div>
      </a>
    );
  }

  render() {
    // With no slot drawn, the children of an original stay invisible, and the reader sees the copy
    // alone.
    if (this.aggregator) return undefined;
    const { backgroundColor, listButtonScheme } = writeScheme(this, contentAggregatorItem);
    return this.look === 'tile' ? this.renderTile(backgroundColor) : this.renderRow(backgroundColor, listButtonScheme);
  }
}
