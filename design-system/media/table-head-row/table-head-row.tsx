import { Component, Element, Event, type EventEmitter, Host, Prop, Watch, h } from '@stencil/core';
import { classes, states } from '../../foundations/classes';
import { currentLocalization } from '../../foundations/languages';
import { TableAriaTexts } from '../data-table/table-aria-texts';

type Checkbox = HTMLElement & { checked: boolean };

/** A row in the head of a data table. @slot - the head cells */
@Component({ tag: 'nuvra-ui-table-head-row', styleUrl: 'table-head-row.css', shadow: true })
export class TableHeadRow {
  @Element() host!: HTMLElement;
  /** Begins with a checkbox for all rows. */
  @Prop() selectable = false;
  /** All rows are selected. */
  @Prop({ reflect: true }) selected = false;
  /** Has a cell above the rows' toggles. */
  @Prop() expandable = false;
  /** small, medium or large. */
  @Prop() size?: string;

  /** The user has ticked or cleared its checkbox. */
  @Event() selectedStateChanged!: EventEmitter<boolean>;

  private texts = TableAriaTexts.en;
  private checkbox?: Checkbox;
  private isTicking = false;

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, TableAriaTexts);
  }

  /** The checkbox reports this as it does a click, which would select or clear every row. */
  @Watch('selected')
  tick(): void {
    this.isTicking = true;
    if (this.checkbox) this.checkbox.checked = Boolean(this.selected);
    this.isTicking = false;
  }

  private readonly takeCheckbox = (checkbox?: Checkbox): void => {
    this.checkbox = checkbox;
    this.tick();
  };

  private readonly onChecked = ({ detail }: CustomEvent<boolean>): void => {
    if (!this.isTicking) this.selectedStateChanged.emit(detail);
  };

  render() {
    const { size, texts } = this;
    return (
      <Host role="row" inner-background="nuvra-white" data-state={states(this.selected && 'selected')}>
        {this.selectable && (
          <nuvra-ui-table-head-cell key="select" class={classes('cell-selectable')} size={size}>
            <nuvra-ui-checkbox
              ref={this.takeCheckbox}
              size="small"
              aria-label={texts.selectAll}
              onValueChanged={this.onChecked}
            />
          </nuvra-ui-table-head-cell>
        )}
        {this.expandable && (
          <nuvra-ui-table-head-cell key="expand" class={classes('cell-expandable')} size={size}>
            <span class={classes('spoken')}>{texts.details}</span>
          </nuvra-ui-table-head-cell>
        )}
        <slot />
        <td class={classes('row-border')} colSpan={100} aria-hidden="true" />
      </Host>
    );
  }
}
