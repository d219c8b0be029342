import { Component, Element, Prop, Watch, forceUpdate, h } from '@stencil/core';
import { areSame, configure, copyOf, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import type { ContentAggregatorAlignment, ContentAggregatorItemVariant } from '../../foundations/composites';
import { findInnerBackground, writeScheme } from '../../foundations/scheme';
import { contentAggregator } from '../../foundations/schemes/content-aggregator';
import { followWidth, unfollowWidth } from '../../foundations/viewport';
import { DEFAULT_PAGE_SIZES } from '../pager/paging';
import { DEFAULT_COUNT_ON_DESKTOP, columnSpan, inRows, itemsPerGrid, teasersPerRow } from './layout';

const colorCycle = ['limeyellow', 'turquoise', 'bordeaux', 'red', 'ultralightgrey'];

/**
 * Lays its teasers out as a carousel, as tiles or as a list. What shows are copies of them, so listeners on what they
 * hold hear nothing.
 */
@Component({ tag: 'nuvra-ui-content-aggregator', styleUrl: 'content-aggregator.css', shadow: true })
export class ContentAggregator {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** carousel, tile, list or list_expanded. */
  @Prop({ reflect: true }) layout = 'carousel';
  /** How many teasers stand side by side on a wide page. */
  @Prop({ reflect: true }) countOnDesktop = DEFAULT_COUNT_ON_DESKTOP;
  /** Milliseconds until the next slide. */
  @Prop() autoplay = 6000;
  /** The teasers of a slide are equally high. */
  @Prop({ reflect: true }) sameHeight = true;
  /** On a white page the tiles are white, not coloured. */
  @Prop({ reflect: true }) whiteColorScheme = false;
  /** large shows twice as many tiles at a time as any other. */
  @Prop({ reflect: true }) gridSize = 'large';
  /** The text of the button that shows more tiles. */
  @Prop() buttonText?: string;
  /** The page sizes of the list. */
  @Prop() pageSizes = DEFAULT_PAGE_SIZES;
  /** How long the list is, if it does not hold all teasers. */
  @Prop() totalItems?: number;
  /** Stripes the list. */
  @Prop() zebra?: boolean;
  /** The side of the pictures in the expanded list: left, right or alternate. */
  @Prop() alignLayout: ContentAggregatorAlignment = 'left';
  /** How the teasers align their texts. */
  @Prop() align = 'left';
  /** How large their headlines are: large, or any other. */
  @Prop({ reflect: true }) size = 'large';
  /** What their headlines are in the page's outline. */
  @Prop() headlineHtmlTag?: string;
  /** Where their headlines are cut. */
  @Prop({ reflect: true }) headlineCharacterLimit = 50;
  /** They show their texts. */
  @Prop({ reflect: true }) showAbstract = true;
  /** Where those are cut. */
  @Prop({ reflect: true }) copyCharacterLimit = 125;
  /** They show their dates, not their categories. */
  @Prop({ reflect: true }) dateInput = true;
  /** Those have no time of day. */
  @Prop({ reflect: true }) hideTime = true;
  /** A label after the time. */
  @Prop() timeZone?: string;
  /** Counts the hours to twelve. */
  @Prop({ reflect: true }) twelveHourFormat = false;

  /** How many tiles were asked for; none before the first are drawn. */
  private lastTileIndex?: number;
  private contentAggregatorItems: globalThis.Element[] = [];
  private aggregatorHeadlineHtmlTag = '';
  private background?: string;

  connectedCallback(): void {
    followWidth(this);
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
  }

  componentWillLoad(): void {
    followChildren(this, () => this.collectTeasers(), { deep: true });
  }

  /** What it stands on may have changed, which decides the teasers' colours. */
  componentWillRender(): void {
    const before = this.background;
    this.background = findInnerBackground(this.host);
    if (!before || before === this.background) return;
    if (before === 'nuvra-white') for (const teaser of this.contentAggregatorItems) configure(teaser, { scheme: null });
    this.defaultProperties();
    this.handleTeaserSchemeOnDifferentBackground();
  }

  private collectTeasers(): void {
    const teasers = Array.from(this.host.querySelectorAll(':scope > :not(nuvra-ui-modal)'));
    if (areSame(this.contentAggregatorItems, teasers)) return;
    this.contentAggregatorItems = teasers;
    this.handleHeadlineHtmlTag();
    this.handleTeaserSchemeOnDifferentBackground();
  }

  private get variant(): ContentAggregatorItemVariant {
    const layout = this.layout;
    if (layout === 'carousel' || layout === 'tile') return 'tile';
    return layout === 'list_expanded' ? layout : 'list';
  }

  @Watch('headlineHtmlTag')
  handleHeadlineHtmlTag(): void {
    const [large, other] = this.layout === 'carousel' ? ['h3', 'h4'] : ['h5', 'copy'];
    this.aggregatorHeadlineHtmlTag = this.headlineHtmlTag || (this.size === 'large' ? large : other);
    this.defaultProperties();
  }

  @Watch('layout')
  @Watch('showAbstract')
  @Watch('dateInput')
  @Watch('hideTime')
  @Watch('timeZone')
  @Watch('twelveHourFormat')
  @Watch('size')
  @Watch('align')
  defaultProperties(): void {
    const forAll = {
      'hide-time': Boolean(this.hideTime),
      'twelve-hour-format': Boolean(this.twelveHourFormat),
      'show-abstract': Boolean(this.showAbstract),
      'date-input': Boolean(this.dateInput),
      'time-zone': this.timeZone ?? '',
      'headline-html-tag': this.aggregatorHeadlineHtmlTag,
      'headline-size': this.size,
      align: this.align,
      variant: this.variant,
      'headline-character-limit': this.headlineCharacterLimit,
      'copy-character-limit': this.copyCharacterLimit,
      ...(this.zebra && { zebra: true, scheme: findInnerBackground(this.host)?.split('-')[1] ?? 'white' }),
    };
    this.contentAggregatorItems.forEach((teaser, index) => {
      const isEven = index % 2 === 0;
      const side = this.alignLayout === 'alternate' ? (isEven ? 'left' : 'right') : this.alignLayout;
      const own = { 'align-layout': side, ...(this.zebra && { shade: isEven || null }) };
      configure(teaser, { ...forAll, ...own });
    });
  }

  @Watch('layout')
  @Watch('whiteColorScheme')
  handleTeaserSchemeOnDifferentBackground(): void {
    if (findInnerBackground(this.host) !== 'nuvra-white') return;
    const schemes = this.variant !== 'tile' ? ['ultralightgrey'] : this.whiteColorScheme ? ['white'] : colorCycle;
    this.contentAggregatorItems.forEach((teaser, index) =>
      configure(teaser, { scheme: schemes[index % schemes.length] }),
    );
  }

  @Watch('zebra')
  onZebra(): void {
    if (!this.zebra) {
      for (const teaser of this.contentAggregatorItems) configure(teaser, { zebra: null, shade: null, scheme: null });
      this.handleTeaserSchemeOnDifferentBackground();
    }
    this.defaultProperties();
  }

  @Watch('gridSize')
  reInitiateGrid(): void {
    this.lastTileIndex = undefined;
  }

  private get tilePage(): number {
    return itemsPerGrid(this.gridSize);
  }

  private readonly increaseTileItems = (): void => {
    this.lastTileIndex = this.lastTileIndex! + this.tilePage;
    forceUpdate(this);
  };

  private carouselFormation(count: number) {
    return (
      <nuvra-ui-carousel
        key={count}
        sameHeight={this.sameHeight}
        controls={false}
        scheme={this.scheme}
        autoplay={this.autoplay}
      >
        {inRows(this.contentAggregatorItems, count).map((slide) => (
          <nuvra-ui-carousel-item>
            <div class={classes('news-teaser-container carousel-layout')}>
              {slide.map((teaser) => (
                <div class={classes('news-teaser-item')}>{teaser && copyOf(teaser)}</div>
              ))}
            </div>
          </nuvra-ui-carousel-item>
        ))}
      </nuvra-ui-carousel>
    );
  }

  private gridFormation(count: number) {
    const { buttonText, contentAggregatorItems: teasers } = this;
    const askedRows = Math.ceil((this.lastTileIndex ?? this.tilePage) / count);
    this.lastTileIndex = askedRows * count; // even if there are fewer now: more may come
    const shownRows = Math.min(askedRows, Math.ceil(teasers.length / count));
    const rows = inRows(teasers, count);
    return [
      <div class={classes('news-teaser-container tile-layout')}>
        {rows.map((row, index) => (
          <div
            class={classes('news-teaser-grid__control', index === shownRows - 1 && 'news-teaser-grid__control__last')}
            data-visible={String(index < shownRows)}
          >
            {row.map((teaser) => (
              <div class={classes('news-teaser-grid__column', `grid-column-${columnSpan()}`)}>
                {teaser && copyOf(teaser)}
              </div>
            ))}
          </div>
        ))}
      </div>,
      shownRows < rows.length && (
        <div class={classes('news-teaser-paging')}>
          <div class={classes('news-teaser-paging__column')}>
            <nuvra-ui-button
              text={buttonText}
              ariaLabel={buttonText}
              icon="more"
              fullWidthOnMobile
              onClick={this.increaseTileItems}
            />
          </div>
        </div>
      ),
    ];
  }

  private renderList() {
    return (
      <nuvra-ui-list pageSizes={this.pageSizes} totalItems={this.totalItems}>
        <nuvra-ui-preloader-circle slot="preloader" />
        {this.contentAggregatorItems.map((teaser) => (
          <nuvra-ui-list-item>{copyOf(teaser)}</nuvra-ui-list-item>
        ))}
      </nuvra-ui-list>
    );
  }

  render() {
    writeScheme(this, contentAggregator);
    const { layout } = this;
    if (layout === 'list' || layout === 'list_expanded') return this.renderList();
    const count = teasersPerRow(this.countOnDesktop);
    return layout === 'tile' ? this.gridFormation(count) : this.carouselFormation(count);
  }
}
