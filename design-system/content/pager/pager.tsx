import { type EventEmitter, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { KeyName } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { followWidth, isMobile, unfollowWidth } from '../../foundations/viewport';
import { PagerAriaTexts } from './pager-aria-texts';
import { clampPage, countPages } from './paging';

/** An element that shows a page at a time. */
interface Paged {
  readonly host: HTMLElement;
  currentPage: number;
  pageSize: number;
  readonly pageIncreased: EventEmitter<number>;
  readonly pageDecreased: EventEmitter<number>;
  readonly pageChanged: EventEmitter<number>;
  readonly pageSizeChanged: EventEmitter<number>;
}

interface PagerView {
  texts: { itemsPerPage: string; of: string; items: string };
  /** The page sizes to choose from. */
  sizes: number[];
  /** How many items there are. */
  length: number;
  /** Which of them show: "1 - 5". */
  range: string;
}

/**
 * The bar below a list or a table. It sets its element's page and page size, and sends that element's events.
 * The element takes `pager.css` among its sheets.
 */
export class Pager {
  /** The dropdown reports the size it starts with, and pages rely on hearing of that. */
  private hasReported = false;

  constructor(
    private readonly paged: Paged,
    private readonly onUsed?: () => void,
  ) {}

  connect(): void {
    followWidth(this.paged);
  }

  disconnect(): void {
    unfollowWidth(this.paged);
  }

  private readonly onSize = ({ detail }: CustomEvent<string>): void => {
    const { paged, hasReported } = this;
    const size = Number(detail);
    const isEcho = hasReported && size === paged.pageSize;
    if (!size || isEcho) return;
    this.hasReported = true;
    paged.currentPage = 1;
    paged.pageSize = size;
    paged.pageSizeChanged.emit(size);
    if (hasReported) this.onUsed?.();
  };

  private goTo(page: number, event: EventEmitter<number>): void {
    this.paged.currentPage = page;
    event.emit(page);
    this.onUsed?.();
  }

  /** A button that gets disabled loses the focus. One that a finger has pressed shows none, and brings up no keyboard. */
  private handFocusOn({ currentTarget }: MouseEvent): void {
    const button = currentTarget as HTMLElement;
    if (!button.shadowRoot!.querySelector(':focus-visible')) return;
    void button.parentElement!.querySelector('nuvra-ui-input')!.focusInput();
  }

  private onKeyDown(event: KeyboardEvent, pageCount: number): void {
    if (event.key !== KeyName.ENTER) return;
    event.preventDefault();
    const field = event.currentTarget as HTMLElement & { value: string };
    const page = clampPage(Number(field.value), pageCount);
    field.value = String(page); // no drawing follows when the page stays the same
    this.goTo(page, this.paged.pageChanged);
  }

  private sizeChoice({ texts, sizes }: PagerView) {
    const { pageSize } = this.paged;
    const offered = [...new Set([...sizes, pageSize])].toSorted((a, b) => a - b).map(String);
    return [
      <nuvra-ui-text class={classes('paging__items__label')} textStyle="copy">
        {texts.itemsPerPage}:
      </nuvra-ui-text>,
      <nuvra-ui-dropdown
        class={classes('paging__items__control')}
        size="small"
        name="itemsPerPage"
        aria-label={texts.itemsPerPage}
        selected={String(pageSize)}
        value={this.hasReported ? String(pageSize) : undefined}
        onValueChanged={this.onSize}
      >
        {offered.map((size) => (
          <nuvra-ui-dropdown-option key={size} value={size} label={size} />
        ))}
      </nuvra-ui-dropdown>,
    ];
  }

  private pageControls({ texts, length }: PagerView) {
    const { paged } = this;
    const names = currentLocalization(paged.host, PagerAriaTexts);
    const pageCount = countPages(length, paged.pageSize);
    const shownPage = () => String(length && paged.currentPage);
    // asked again at the click: a second one may come before the button is drawn anew
    const isFirst = () => paged.currentPage <= 1;
    const isLast = () => paged.currentPage >= pageCount;
    return [
      <nuvra-ui-button
        class={classes('paging__current__button')}
        size="small"
        icon="chevron_small_left"
        ariaLabel={names.previous}
        disabled={isFirst()}
        onClick={(event) => {
          if (!isFirst()) this.goTo(paged.currentPage - 1, paged.pageDecreased);
          if (isFirst()) this.handFocusOn(event);
        }}
      />,
      <nuvra-ui-input
        class={classes('paging__current__input')}
        size="small"
        name="itemsVisible"
        type="number"
        aria-label={names.page}
        value={shownPage()}
        disabled={!length}
        onKeyDown={(event) => this.onKeyDown(event, pageCount)}
        // a number that was typed and not entered is no page
        onInputBlur={({ target }) => (target.value = shownPage())}
      />,
      <nuvra-ui-text class={classes('paging__current__label')} textStyle="copy">
        {`${texts.of} ${pageCount}`}
      </nuvra-ui-text>,
      <nuvra-ui-button
        class={classes('paging__current__button')}
        size="small"
        icon="chevron_small_right"
        ariaLabel={names.next}
        disabled={isLast()}
        onClick={(event) => {
          if (!isLast()) this.goTo(paged.currentPage + 1, paged.pageIncreased);
          if (isLast()) this.handFocusOn(event);
        }}
      />,
    ];
  }

  render(view: PagerView) {
    const { texts, length, range } = view;
    return (
      <div class={classes('paging')}>
        <div class={classes('paging__column paging__column--hide-mobile')}>{this.sizeChoice(view)}</div>
        <div class={classes('paging__column paging__column--mobile-bottom')} role="status">
          <nuvra-ui-text class={classes('paging__description')} textStyle={isMobile() ? 'copy-small' : 'copy'}>
            {`${range} ${texts.of} ${length} ${texts.items}`}
          </nuvra-ui-text>
        </div>
        <div class={classes('paging__column paging__column--mobile-top paging__column--mobile-100')}>
          {this.pageControls(view)}
        </div>
      </div>
    );
  }
}
