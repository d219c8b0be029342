import { Component, Element, Prop, h } from '@stencil/core';
import { writeScheme } from '../../foundations/scheme';
import { linklist } from '../../foundations/schemes/linklist';

/**
 * Links, one below the other, in one colour.
 * @slot - its items
 * @slot editor - what an editing tool adds after them
 */
@Component({ tag: 'nuvra-ui-linklist', styleUrl: 'linklist.css', shadow: true })
export class Linklist {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;

  render() {
    writeScheme(this, linklist);
    return (
      <div>
        <slot />
        <slot name="editor" />
      </div>
    );
  }
}
