import { Component, State, h } from '@stencil/core';
import { getAllSvgNames } from '../../foundations/svg-loader';
import { Catalogue } from './catalogue';

/** Every icon of the set, for developers. */
@Component({ tag: 'nuvra-ui-all-icons', styleUrl: 'catalogue.css' })
export class AllIcons {
  @State() allIconNames?: string[];

  async componentWillLoad(): Promise<void> {
    this.allIconNames = await getAllSvgNames('icon');
  }

  render() {
    return this.allIconNames && <Catalogue type="icon" names={this.allIconNames} />;
  }
}
