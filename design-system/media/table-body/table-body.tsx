import { Component, Element, Host, Prop, h } from '@stencil/core';
import { sizeAround } from '../data-table/table-rows';

/** The rows of a data table. @slot - the rows */
@Component({ tag: 'nuvra-ui-table-body', styleUrl: 'table-body.css', shadow: true })
export class TableBody {
  @Element() host!: HTMLElement;
  /** small, medium or large; without it the table's. */
  @Prop({ reflect: true, mutable: true }) size?: string;

  componentWillLoad(): void {
    this.size ??= sizeAround(this.host);
  }

  render() {
    return (
      <Host role="rowgroup">
        <slot />
      </Host>
    );
  }
}
