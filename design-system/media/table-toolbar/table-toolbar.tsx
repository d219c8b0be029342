import { Component, Element, Event, type EventEmitter, Prop, Watch, h } from '@stencil/core';
import { configure, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { currentLocalization } from '../../foundations/languages';
import { TableTexts } from '../../foundations/table-texts';

/**
 * The search and the actions above a data table.
 * @slot toolbar-default-action-left - actions at its start
 * @slot toolbar-default-action-right - actions after the search field
 * @slot toolbar-selected - the bar that takes its place while rows are selected
 */
@Component({ tag: 'nuvra-ui-table-toolbar', styleUrl: 'table-toolbar.css', shadow: true })
export class TableToolbar {
  @Element() host!: HTMLElement;
  /** How many rows are selected; the table sets it. */
  @Prop() selectionSum = 0;
  /** Shows the search field. */
  @Prop() enableSearch = true;

  /** The text in the search field, at every change. */
  @Event() searchTermChanged!: EventEmitter<string>;

  private texts = TableTexts.en;
  private selectionBar: HTMLElement | null = null;

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, TableTexts);
    followChildren(this, () => {
      this.selectionBar = this.host.querySelector('[slot="toolbar-selected"]');
      this.passSelectionSum();
    });
  }

  @Watch('selectionSum')
  passSelectionSum(): void {
    configure(this.selectionBar, { 'selection-sum': this.selectionSum });
  }

  render() {
    const hasSelection = this.selectionSum > 0;
    return (
      <div class={classes('toolbar-wrapper')}>
        <div class={classes('toolbar-default', hasSelection && 'scaled')}>
          <div class={classes('group')}>
            <slot name="toolbar-default-action-left" />
          </div>
          <div class={classes('group')}>
            {this.enableSearch && (
              <nuvra-ui-input
                size="small"
                trailingIcon
                trailingIconName="search"
                placeholder={this.texts.search}
                aria-label={this.texts.search}
                onValueChanged={({ detail }) => this.searchTermChanged.emit(detail)}
              />
            )}
            <slot name="toolbar-default-action-right" />
          </div>
        </div>
        <div class={classes('toolbar-selected', hasSelection && 'act')}>
          <slot name="toolbar-selected" />
        </div>
      </div>
    );
  }
}
