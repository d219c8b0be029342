import { Component, Element } from '@stencil/core';
import { configureAll, followChildren } from '../../foundations/children';

/** One entry of a contact list: a link or a paragraph. */
@Component({ tag: 'nuvra-ui-contact-list-item', styleUrl: 'contact-list-item.css' })
export class ContactListItem {
  @Element() host!: HTMLElement;

  componentWillLoad(): void {
    // so that the texts line up
    followChildren(this, () =>
      configureAll(this.host, ':scope > nuvra-ui-link:first-child', { 'align-icon-center': true }),
    );
  }
}
