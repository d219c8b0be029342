import { Component, Host, h } from '@stencil/core';

/** The head of a data table, which stays in view. @slot - the head rows */
@Component({ tag: 'nuvra-ui-table-head', styleUrl: 'table-head.css', shadow: true })
export class TableHead {
  render() {
    return (
      <Host role="rowgroup">
        <slot />
      </Host>
    );
  }
}
