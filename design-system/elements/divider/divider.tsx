import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { divider } from '../../foundations/schemes/divider';

/** A line between two blocks of a page. */
@Component({ tag: 'nuvra-ui-divider', styleUrl: 'divider.css', shadow: true })
export class Divider {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;

  render() {
    writeScheme(this, divider);
    return (
      <div class={classes('divider-wrapper')}>
        <hr />
      </div>
    );
  }
}
