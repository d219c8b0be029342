import { Component, Host, h } from '@stencil/core';

/** The last rows of a data table, which are never paged, sorted or searched. @slot - the rows */
@Component({ tag: 'nuvra-ui-table-footer', styleUrl: 'table-footer.css', shadow: true })
export class TableFooter {
  render() {
    return (
      <Host role="rowgroup">
        <slot />
      </Host>
    );
  }
}
