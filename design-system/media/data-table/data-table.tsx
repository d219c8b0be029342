import { Component, Element, Event, type EventEmitter, Method, Prop, State, Watch, h } from '@stencil/core';
import { Pager } from '../../content/pager/pager';
import {
  DEFAULT_PAGE_SIZES,
  type PageRange,
  clampPage,
  countPages,
  offeredPageSize,
  rangeOfPage,
  readPageSizes,
} from '../../content/pager/paging';
import { configure } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import type { SortChange, TableSize } from '../../foundations/composites';
import { currentLocalization } from '../../foundations/languages';
import { TableTexts } from '../../foundations/table-texts';
import { RowSelection } from './row-selection';
import { type Row, arrangeRows, childrenByTag, matchesSearch, sortRows } from './table-rows';

/** Where a table stands whose rows the page fetches. */
export interface TableState extends PageRange {
  pageSize: number;
  totalItems: number;
  currentPage: number;
  searchTerm: string;
}

type HeadCell = HTMLElement & { resetSortOrder(): Promise<void> };

/** What changes inside of these is the page's own. */
const contents = '[slot="table-toolbar"], nuvra-ui-table-head-cell, nuvra-ui-table-cell, nuvra-ui-table-expanded-row';

/**
 * Pages, sorts, searches and selects the rows written into it.
 * @slot - head, body and footer
 * @slot table-toolbar - the toolbar
 */
@Component({ tag: 'nuvra-ui-data-table', styleUrls: ['../../content/pager/pager.css', 'data-table.css'], shadow: true })
export class DataTable {
  @Element() host!: HTMLElement;
  /** Shows a page of rows at a time. */
  @Prop() paging = false;
  /** The page sizes to choose from. */
  @Prop() pageSizes = DEFAULT_PAGE_SIZES;
  /** The one to begin with; without it the smallest. */
  @Prop() initialPageSize?: number;
  /** How many rows there are, if it does not hold them all. */
  @Prop({ mutable: true }) totalItems?: number;
  /** Shows all that it holds, and only reports: the page around it fetches the rows. */
  @Prop() serverMode = false;
  /** Each row has a checkbox. */
  @Prop() selectableRows = false;
  /** Each row has room for the toggle of its details. */
  @Prop() expandableRows = true;
  /** small, medium or large. */
  @Prop() size: TableSize = 'medium';
  /** Stripes the rows. */
  @Prop() zebra = false;

  @State() currentPage = 1;
  @State() pageSize = 10;
  /** As the page has told it, in server mode. */
  @State() givenRange?: PageRange;
  /** The rows that are paged, selected and striped: those that the search leaves. */
  @State() relevantRows: Row[] = [];
  /** Nothing has to be scrolled. */
  @State() fits = false;

  /** The user has gone a page on. */
  @Event() pageIncreased!: EventEmitter<number>;
  /** The user has gone a page back. */
  @Event() pageDecreased!: EventEmitter<number>;
  /** The user has typed a page. */
  @Event() pageChanged!: EventEmitter<number>;
  /** The page size: once at the start, then whenever the user chooses one. */
  @Event() pageSizeChanged!: EventEmitter<number>;
  /** The user has sorted by a column. */
  @Event() sortChanged!: EventEmitter<SortChange>;
  /** The `data-row-id` of each selected row. */
  @Event() selectionChanged!: EventEmitter<(string | null)[]>;

  private readonly pager = new Pager(this);
  private readonly selection = new RowSelection();
  private readonly observer = new MutationObserver((changes) => this.takeChanges(changes));
  private readonly sizes = new ResizeObserver(() => this.measure());
  private container?: HTMLElement;
  private table?: HTMLElement;
  private texts = TableTexts.en;
  private tableToolbar: HTMLElement | null = null;
  private tableBody?: HTMLElement;
  private headRows: Row[] = [];
  private headCells: HeadCell[] = [];
  private tableRows: Row[] = [];
  private searchTerm = '';
  private selectedIds: (string | null)[] = [];

  connectedCallback(): void {
    this.pager.connect();
  }

  disconnectedCallback(): void {
    this.pager.disconnect();
  }

  componentWillLoad(): void {
    const { host } = this;
    this.texts = currentLocalization(host, TableTexts);
    this.pageSize = offeredPageSize(this.pageSizes, this.initialPageSize);
    this.readParts();
    this.filter();
    host.addEventListener('selectedStateChanged', (event) => this.onSelected(event as CustomEvent<boolean>));
    host.addEventListener('searchTermChanged', (event) => this.onSearch(event as CustomEvent<string>));
    // before whoever else listens to the head cell
    host.addEventListener('sortChanged', (event) => this.onSort(event as CustomEvent<SortChange>), { capture: true });
    this.observer.observe(host, { childList: true, subtree: true });
  }

  componentDidLoad(): void {
    this.sizes.observe(this.container!);
    this.sizes.observe(this.table!);
  }

  private measure(): void {
    const { container, table } = this;
    const room = container!.clientHeight - parseFloat(getComputedStyle(container!).paddingBottom);
    this.fits = table!.offsetWidth <= container!.clientWidth && table!.offsetHeight <= room;
  }

  /** Tells the table where it stands. Another search text takes it to the first page. */
  @Method()
  async setTableState({ pageSize, begin, end, totalItems, currentPage, searchTerm }: TableState): Promise<void> {
    this.pageSize = pageSize > 0 ? pageSize : offeredPageSize(this.pageSizes, this.initialPageSize);
    this.givenRange = Number.isFinite(begin + end) ? { begin, end } : undefined;
    this.totalItems = totalItems;
    this.currentPage = clampPage(currentPage, Infinity);
    this.search(searchTerm);
  }

  private readParts(): void {
    const { host } = this;
    const tableBody = (this.tableBody = childrenByTag(host, 'nuvra-ui-table-body')[0]);
    const rows = Array.from(tableBody?.querySelectorAll<Row>('nuvra-ui-table-row') ?? []);
    // the details of a row may hold a table of their own
    this.tableRows = rows.filter((row) => row.closest('nuvra-ui-table-body') === tableBody);
    this.tableToolbar = host.querySelector(':scope > [slot="table-toolbar"]');
    this.headRows = childrenByTag(childrenByTag(host, 'nuvra-ui-table-head')[0], 'nuvra-ui-table-head-row');
    this.headCells = childrenByTag(this.headRow, 'nuvra-ui-table-head-cell');
    this.passColumns();
    this.passSize();
  }

  /** Parts of the table have come or gone, most often rows. */
  private takeChanges(changes: MutationRecord[]): void {
    const { host } = this;
    if (changes.every(({ target }) => host.contains((target as Element).closest(contents)))) return;
    this.readParts();
    this.findRelevantRows();
    if (!this.serverMode) this.currentPage = clampPage(this.currentPage, countPages(this.length, this.pageSize));
    this.showRows();
    this.stripe();
    this.recount(false);
    if (this.headRow && !this.relevantRows.length) this.headRow.selected = false;
  }

  /** The one that sorts and selects. */
  private get headRow(): Row | undefined {
    return this.headRows.at(-1);
  }

  private findRelevantRows(): void {
    const { searchTerm, serverMode, tableRows } = this;
    const matches = new Set(searchTerm ? tableRows.filter((row) => matchesSearch(row, searchTerm)) : tableRows);
    if (searchTerm) for (const row of tableRows) configure(row, { 'search-result': matches.has(row) });
    this.relevantRows = tableRows.filter((row) => serverMode || matches.has(row));
  }

  @Watch('selectableRows')
  @Watch('expandableRows')
  passColumns(): void {
    const columns = { selectable: this.selectableRows, expandable: this.expandableRows };
    for (const row of [...this.headRows.slice(-1), ...this.tableRows]) Object.assign(row, columns);
  }

  /** At the start the body's rows and cells take the size by themselves. */
  private passSize(rows = this.headRows): void {
    const { size } = this;
    for (const row of rows) for (const part of [row, ...Array.from(row.children)]) Object.assign(part, { size });
  }

  @Watch('size')
  onSize(size: string): void {
    if (this.tableBody) Object.assign(this.tableBody, { size });
    this.passSize([...this.headRows, ...this.tableRows]);
  }

  private get length(): number {
    return this.totalItems || this.relevantRows.length;
  }

  private get range(): PageRange {
    return (this.serverMode && this.givenRange) || rangeOfPage(this.currentPage, this.pageSize, this.length);
  }

  @Watch('paging')
  @Watch('currentPage')
  @Watch('pageSize')
  showRows(): void {
    const { begin, end } = this.range;
    const visible = new Set(this.paging && !this.serverMode ? this.relevantRows.slice(begin, end) : this.relevantRows);
    for (const row of this.tableRows) configure(row, { visible: visible.has(row) });
  }

  @Watch('zebra')
  stripe(): void {
    const zebra = Boolean(this.zebra);
    this.relevantRows.forEach((row, index) => {
      row.odd = zebra && index % 2 === 0;
      row.even = zebra && index % 2 === 1;
    });
  }

  private onSearch({ target, detail }: CustomEvent<string>): void {
    if (this.tableToolbar?.contains(target as Node)) this.search(detail);
  }

  private search(term: string | undefined): void {
    if ((term ?? '') === this.searchTerm) return;
    this.searchTerm = term ?? '';
    this.filter();
  }

  @Watch('serverMode')
  filter(): void {
    this.findRelevantRows();
    this.currentPage = 1;
    this.select(this.tableRows, false);
    this.showRows();
    this.stripe();
  }

  private onSort({ target, detail }: CustomEvent<SortChange>): void {
    const column = this.headCells.indexOf(target as HeadCell);
    if (column < 0) return;
    this.sortChanged.emit(detail);
    this.takeChanges(this.observer.takeRecords()); // the page may have answered with other rows
    if (!this.serverMode && this.tableBody) {
      this.tableRows = sortRows(this.tableRows, column, detail.sortOrder);
      arrangeRows(this.tableBody, this.tableRows);
      this.observer.takeRecords(); // these rows are known
      this.findRelevantRows();
      this.showRows();
      this.stripe();
    }
    for (const cell of this.headCells) if (cell !== target) void cell.resetSortOrder();
  }

  private onSelected({ target, detail }: CustomEvent<boolean>): void {
    if (this.headRows.includes(target as Row)) this.select(this.relevantRows, detail);
    else this.recount();
  }

  private select(rows: Row[], selected: boolean): void {
    if (this.headRow) this.headRow.selected = selected;
    this.selection.setAll(rows, selected);
    this.recount();
  }

  private recount(isAsked = true): void {
    const { headRow, relevantRows } = this;
    const ids = this.selection.idsAmong(relevantRows);
    if (headRow && relevantRows.length) headRow.selected = ids.length === relevantRows.length;
    configure(this.tableToolbar, { 'selection-sum': ids.length });
    const isNews = isAsked || ids.join() !== this.selectedIds.join();
    this.selectedIds = ids;
    if (isNews) this.selectionChanged.emit(ids);
  }

  private renderPager() {
    const { length, texts } = this;
    const { begin, end } = this.range;
    const range = begin + 1 === end ? String(end) : `${length && begin + 1} - ${end}`;
    return (
      <div class={classes('paging-bar')} inner-background="nuvra-white">
        {this.pager.render({ texts, sizes: readPageSizes(this.pageSizes), length, range })}
      </div>
    );
  }

  render() {
    return (
      <div class={classes('table-wrapper', this.paging && 'active-paging')}>
        <slot name="table-toolbar" />
        <div
          class={classes('table-container', this.fits && 'fits')}
          tabindex={this.fits ? undefined : 0} // the keys scroll it
          ref={(container) => (this.container = container)}
        >
          <div class={classes('table')} role="table" ref={(table) => (this.table = table)}>
            <slot />
          </div>
        </div>
        {this.paging && this.renderPager()}
      </div>
    );
  }
}
