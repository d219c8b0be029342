import { Component, Element, Event, type EventEmitter, Host, Method, Prop, State, h } from '@stencil/core';
import { classes, states } from '../../foundations/classes';
import type { SortChange } from '../../foundations/composites';
import { onActivation } from '../../foundations/keys';

/** The title of a data table's column, which may sort by it. @slot - the title */
@Component({ tag: 'nuvra-ui-table-head-cell', styleUrl: 'table-head-cell.css', shadow: { delegatesFocus: true } })
export class TableHeadCell {
  @Element() host!: HTMLElement;
  /** none, asc or desc. */
  @Prop({ reflect: true, mutable: true }) sortOrder = 'none';
  /** A click sorts. */
  @Prop() sortable?: boolean;
  /** What the page calls the column. */
  @Prop() sortKey = '';
  /** small, medium or large. */
  @Prop() size?: string;

  @State() hover = false;

  /** The user wants this order. */
  @Event() sortChanged!: EventEmitter<SortChange>;

  /** Shows no order any more, without an event. */
  @Method()
  async resetSortOrder(): Promise<void> {
    this.sortOrder = 'none';
  }

  private toggle(): void {
    const sortOrder = (this.sortOrder = this.sortOrder === 'asc' ? 'desc' : 'asc');
    this.sortChanged.emit({ sortOrder, sortKey: this.sortKey });
  }

  private readonly onKey = onActivation(() => this.toggle());

  /** What the page has put into the cell, such as a link, keeps its clicks and keys. */
  private readonly handlers = {
    onClick: ({ target }: MouseEvent) => target === this.host && this.toggle(),
    onKeyDown: (event: KeyboardEvent) => event.target === this.host && this.onKey(event),
    onMouseEnter: () => (this.hover = true),
    onMouseLeave: () => (this.hover = false),
  };

  render() {
    const { sortable, sortOrder } = this;
    const isSorted = sortOrder === 'asc' || sortOrder === 'desc';
    const handlers = sortable ? this.handlers : {};
    return (
      // The button is inside: a row whose cell is no header any more has no column for a screen reader.
      <Host
        role="columnheader"
        aria-sort={isSorted ? `${sortOrder}ending` : undefined}
        data-state={states(this.size, this.hover && 'hover', sortable && 'pointer', isSorted && 'active-sort')}
        {...handlers}
      >
        {sortable ? (
          <div class={classes('sortable', isSorted && sortOrder)} role="button" tabindex={0}>
            <slot />
            <nuvra-ui-icon name="arrow_up" size="small" aria-hidden="true" />
          </div>
        ) : (
          <span>
            <slot />
          </span>
        )}
      </Host>
    );
  }
}
