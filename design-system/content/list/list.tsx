import { Component, Element, Event, type EventEmitter, Method, Prop, State, Watch, h } from '@stencil/core';
import { configure } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { isWebComponentsDebug } from '../../foundations/debug';
import { elementsByTag } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { scrollToElement } from '../../foundations/scroll';
import { Pager } from '../pager/pager';
import {
  DEFAULT_PAGE_SIZES,
  clampPage,
  countPages,
  offeredPageSize,
  rangeOfPage,
  readPageSizes,
} from '../pager/paging';
import { ListTexts } from './list-texts';

/**
 * Shows its items a page at a time.
 * @slot - the items
 * @slot preloader - stands over the list while it scrolls to its top
 */
@Component({ tag: 'nuvra-ui-list', styleUrls: ['../pager/pager.css', 'list.css'], shadow: true })
export class List {
  @Element() host!: HTMLElement;
  /** The page sizes to choose from. */
  @Prop() pageSizes = DEFAULT_PAGE_SIZES;
  /** The one to begin with; without it the smallest. */
  @Prop({ mutable: true }) initialPageSize?: number;
  /** Counted from 1. */
  @Prop({ reflect: true, mutable: true }) currentPage = 1;
  /** How many items there are, if it does not hold them all. */
  @Prop() totalItems?: number;
  /** Shows all that it holds: the page around it fetches the items of each page. */
  @Prop() serverMode = false;

  @State() pageSize = 5;
  @State() listItems: HTMLElement[] = [];
  @State() scrolling = false;

  /** The user has gone a page on. */
  @Event() pageIncreased!: EventEmitter<number>;
  /** The user has gone a page back. */
  @Event() pageDecreased!: EventEmitter<number>;
  /** The user has typed a page. */
  @Event() pageChanged!: EventEmitter<number>;
  /** The page size: once at the start, then whenever the user chooses one. */
  @Event() pageSizeChanged!: EventEmitter<number>;

  private readonly pager = new Pager(this, () => void this.scrollToTop());
  private texts = ListTexts.en;
  private scroll?: Promise<unknown>;

  connectedCallback(): void {
    this.pager.connect();
  }

  disconnectedCallback(): void {
    this.pager.disconnect();
  }

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, ListTexts);
    this.pageSize = this.initialPageSize = offeredPageSize(this.pageSizes, this.initialPageSize);
    this.collectItems();
    new MutationObserver(() => this.collectItems()).observe(this.host, { childList: true });
  }

  componentWillRender(): void {
    // a list that has shrunk would stay on a page that is gone, perhaps without a pager to leave it by
    this.currentPage = clampPage(this.currentPage, countPages(this.length, this.pageSize));
    this.getVisibleItems();
  }

  /** Goes back to the first page, without an event. */
  @Method()
  async reInitiateList(): Promise<void> {
    this.currentPage = 1;
    this.getVisibleItems();
  }

  @Watch('initialPageSize')
  onInitialPageSize(size?: number): void {
    if (size && size > 0) this.pageSize = size;
  }

  private collectItems(): void {
    this.listItems = elementsByTag(this.host, 'nuvra-ui-list-item');
  }

  private get length(): number {
    return this.totalItems || this.listItems.length;
  }

  private getVisibleItems(): void {
    const { currentPage, initialPageSize, pageSize } = this;
    const { begin, end } = rangeOfPage(currentPage, pageSize, this.length);
    this.listItems.forEach((item, index) =>
      configure(item, { visible: this.serverMode || (index >= begin && index < end) || null }),
    );
    if (isWebComponentsDebug) console.log('nuvra-ui-list', { initialPageSize, pageSize, currentPage });
  }

  private async scrollToTop(): Promise<void> {
    this.scrolling = true;
    const scroll = (this.scroll = scrollToElement(this.host, { offset: -200 }));
    await scroll;
    if (scroll === this.scroll) this.scrolling = false;
  }

  render() {
    const { length, texts } = this;
    const sizes = readPageSizes(this.pageSizes).filter((size) => size <= length);
    const hidePagination = length <= Math.min(sizes[0] ?? length, this.pageSize);
    const { begin, end } = rangeOfPage(this.currentPage, this.pageSize, length);
    return (
      <div class={classes('list-wrapper', this.scrolling && 'loading')}>
        <div class={classes('list')}>
          <slot />
        </div>
        {!hidePagination && this.pager.render({ texts, sizes, length, range: `${begin + 1} - ${end}` })}
        <div key="overlay" class={classes('preloading-overlay')}>
          <slot name="preloader" />
        </div>
      </div>
    );
  }
}
