import { Component, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** A note under a table. */
@Component({ tag: 'nuvra-ui-table-footnote', styleUrl: 'table-footnote.css', shadow: true })
export class TableFootnote {
  /** The note. */
  @Prop() text?: string;
  /** Its mark in the table. */
  @Prop() index?: string;

  render() {
    return (
      <div class={classes('footnote')}>
        <sup>{this.index}</sup> {this.text}
      </div>
    );
  }
}
