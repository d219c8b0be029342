import { Component, Element, h } from '@stencil/core';

/** An entry of a link list. @slot - one link */
@Component({ tag: 'nuvra-ui-linklist-item', styleUrl: 'linklist-item.css', shadow: true })
export class LinklistItem {
  @Element() host!: HTMLElement;

  componentWillLoad(): void {
    const first = this.host.firstElementChild;
    if (first?.localName === 'nuvra-ui-link') first.setAttribute('align-icon-center', 'true'); // the texts line up
  }

  render() {
    return <slot />;
  }
}
