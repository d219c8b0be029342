import { Component, Element, h } from '@stencil/core';
import { configureAll } from '../../foundations/children';

/** An entry of a link list. @slot - one link */
@Component({ tag: 'nuvra-ui-linklist-item', styleUrl: 'linklist-item.css', shadow: true })
export class LinklistItem {
  @Element() host!: HTMLElement;

  componentWillLoad(): void {
    this.alignLink();
  }

  private readonly alignLink = (): void =>
    configureAll(this.host, ':scope > nuvra-ui-link:first-child', { 'align-icon-center': true }); // the texts line up

  render() {
    return <slot onSlotchange={this.alignLink} />;
  }
}
