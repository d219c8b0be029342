import { Component, Element, State, h } from '@stencil/core';
import { getAllSvgNames } from '../../foundations/svg-loader';
import { Catalogue } from './catalogue';

/** Every icon of the set, for developers. */
@Component({ tag: 'nuvra-ui-all-icons', styleUrl: 'catalogue.css' })
export class AllIcons {
  @Element() host!: HTMLElement;

  @State() allIconNames?: string[];

  async componentWillLoad(): Promise<void> {
    this.allIconNames = await getAllSvgNames('icon');
    this.host.replaceChildren(); // a copy brings what the original has drawn
  }

  render() {
    return this.allIconNames && <Catalogue type="icon" names={this.allIconNames} />;
  }
}
