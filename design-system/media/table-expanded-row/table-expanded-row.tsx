import { Component, Host, Prop, h } from '@stencil/core';
import { states } from '../../foundations/classes';

/** The details of a row, in its slot "expanded-content". @slot - the details */
@Component({ tag: 'nuvra-ui-table-expanded-row', styleUrl: 'table-expanded-row.css', shadow: true })
export class TableExpandedRow {
  /** Shows. */
  @Prop({ reflect: true }) expanded = false;

  // These have no effect: they are a row's, so that the same markup can carry them here.
  @Prop({ reflect: true }) even?: boolean;
  @Prop({ reflect: true }) odd?: boolean;
  @Prop() selectable = false;
  @Prop({ reflect: true }) selected = false;
  @Prop() expandable = false;
  @Prop({ reflect: true }) size?: string;

  render() {
    return (
      <Host role="row" data-state={states(this.expanded && 'expanded')}>
        <td role="cell" colSpan={100}>
          <slot />
        </td>
      </Host>
    );
  }
}
