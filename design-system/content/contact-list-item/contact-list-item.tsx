import { Component, Element, h } from '@stencil/core';
import { configure } from '../children';

/** One entry of a contact list. @slot - a link or a paragraph */
@Component({ tag: 'nuvra-ui-contact-list-item', styleUrl: 'contact-list-item.css' })
export class ContactListItem {
  @Element() host!: HTMLElement;

  componentWillLoad(): void {
    const first = this.host.firstElementChild;
    if (first?.localName === 'nuvra-ui-link') configure(first, { 'align-icon-center': true });
  }

  render() {
    return <slot />;
  }
}
