import { Component, Element, Event, type EventEmitter, Host, Prop, Watch, forceUpdate, h } from '@stencil/core';
import { classes, states } from '../../foundations/classes';
import { onActivation } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { TableAriaTexts } from '../data-table/table-aria-texts';
import { sizeAround } from '../data-table/table-rows';

/**
 * A row of a data table, which knows it by `data-row-id`.
 * @slot - the cells
 * @slot expanded-content - an expanded row with its details
 */
@Component({ tag: 'nuvra-ui-table-row', styleUrl: 'table-row.css', shadow: true })
export class TableRow {
  @Element() host!: HTMLElement;
  /** The darker stripe. */
  @Prop({ reflect: true }) even?: boolean;
  /** The lighter stripe. */
  @Prop({ reflect: true }) odd?: boolean;
  /** Begins with a checkbox. */
  @Prop() selectable = false;
  /** That is ticked. */
  @Prop({ reflect: true, mutable: true }) selected = false;
  /** Has a cell for the toggle of its details. */
  @Prop() expandable = false;
  /** Its details show. */
  @Prop({ reflect: true, mutable: true }) expanded = false;
  /** small, medium or large; without it the body's. */
  @Prop({ reflect: true, mutable: true }) size?: string;

  /** Its checkbox was ticked or cleared, by the user or through `selected`. */
  @Event() selectedStateChanged!: EventEmitter<boolean>;

  private texts = TableAriaTexts.en;
  private expandedRow: (HTMLElement & { expanded?: boolean }) | null = null;

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, TableAriaTexts);
    this.size ??= sizeAround(this.host);
    this.findExpandedRow();
  }

  private findExpandedRow(): void {
    this.expandedRow = this.host.querySelector(':scope > [slot="expanded-content"]');
    if (this.expanded) this.passExpanded();
  }

  /** The details may come later than the row, or go. */
  private readonly onDetails = (): void => {
    const before = this.expandedRow;
    this.findExpandedRow();
    if (this.expandedRow !== before) forceUpdate(this);
  };

  @Watch('selected')
  onSelected(): void {
    if (this.selectable) this.selectedStateChanged.emit(Boolean(this.selected));
  }

  @Watch('expanded')
  passExpanded(): void {
    if (this.expandedRow) this.expandedRow.expanded = this.expanded;
  }

  /** A row on another page has no cells for its controls: a thousand of them would be ticked and moved unseen. */
  @Watch('visible')
  onVisible(): void {
    forceUpdate(this);
  }

  private readonly onChecked = ({ detail }: CustomEvent<boolean>): void => {
    this.selected = detail;
  };

  private readonly toggle = (): void => {
    this.expanded = !this.expanded;
  };

  private renderCheckbox() {
    return (
      <nuvra-ui-checkbox
        size="small"
        aria-label={this.texts.selectRow}
        checked={Boolean(this.selected)}
        onValueChanged={this.onChecked}
      />
    );
  }

  private renderToggle() {
    return (
      <div
        class={classes('toggle')}
        role="button"
        tabindex={0}
        aria-label={this.texts.details}
        aria-expanded={String(Boolean(this.expanded))}
        onClick={this.toggle}
        onKeyDown={onActivation(this.toggle)}
      >
        <nuvra-ui-icon name="chevron_small_down" size="small" aria-hidden="true" />
      </div>
    );
  }

  render() {
    const { expanded, selected, size } = this;
    const isShown = this.host.getAttribute('visible') !== 'false';
    return (
      <Host
        inner-background="nuvra-white"
        data-state={states(this.odd && 'odd', this.even && 'even', selected && 'selected', expanded && 'expanded')}
      >
        <div class={classes('row-content')} role="row">
          {isShown && this.selectable && (
            <nuvra-ui-table-cell key="select" class={classes('cell-selectable')} size={size}>
              {this.renderCheckbox()}
            </nuvra-ui-table-cell>
          )}
          {isShown && this.expandable && (
            <nuvra-ui-table-cell key="expand" class={classes('cell-expandable')} size={size}>
              {this.expandedRow && this.renderToggle()}
            </nuvra-ui-table-cell>
          )}
          <slot />
        </div>
        <slot name="expanded-content" onSlotchange={this.onDetails} />
      </Host>
    );
  }
}
