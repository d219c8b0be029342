import { Component, Element, Host, Prop, h } from '@stencil/core';
import { states } from '../../foundations/classes';
import { sizeAround } from '../data-table/table-rows';

/** A cell of a data table. @slot - what it shows */
@Component({ tag: 'nuvra-ui-table-cell', styleUrl: 'table-cell.css', shadow: true })
export class TableCell {
  @Element() host!: HTMLElement;
  /** small, medium or large; without it the row's. */
  @Prop({ reflect: true, mutable: true }) size?: string;
  /** What the table sorts and searches by; it is not shown. */
  @Prop({ reflect: true }) value?: any;

  componentWillLoad(): void {
    this.size ??= sizeAround(this.host);
  }

  render() {
    return (
      <Host role="cell" data-state={states(this.size)}>
        <slot />
      </Host>
    );
  }
}
