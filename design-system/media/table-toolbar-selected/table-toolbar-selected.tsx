import { Component, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** Tells how many rows of a data table are selected. @slot toolbar-selected-action-right - what can be done with them */
@Component({ tag: 'nuvra-ui-table-toolbar-selected', styleUrl: 'table-toolbar-selected.css', shadow: true })
export class TableToolbarSelected {
  /** How many; the toolbar sets it. */
  @Prop() selectionSum = 0;
  /** The token of its background, for what stands on it. */
  @Prop({ reflect: true }) innerBackground = 'nuvra-turquoise';

  render() {
    return (
      <div class={classes('toolbar-wrapper')}>
        <div class={classes('toolbar')}>
          <div role="status">{`${this.selectionSum} Items selected`}</div>
          <div class={classes('actions')}>
            <slot name="toolbar-selected-action-right" />
          </div>
        </div>
      </div>
    );
  }
}
