import { Component, h } from '@stencil/core';

/** One item of a paged list, which shows it by the attribute `visible`. @slot - the content */
@Component({ tag: 'nuvra-ui-list-item', styleUrl: 'list-item.css', shadow: true })
export class ListItem {
  render() {
    return <slot />;
  }
}
