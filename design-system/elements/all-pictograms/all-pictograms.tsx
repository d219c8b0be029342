import { Component, State, h } from '@stencil/core';
import { getAllSvgNames } from '../../foundations/svg-loader';
import { Catalogue } from '../all-icons/catalogue';

/** Every pictogram of the set, for developers. */
@Component({ tag: 'nuvra-ui-all-pictograms', styleUrl: '../all-icons/catalogue.css', shadow: true })
export class AllPictograms {
  @State() allPictogramNames?: string[];

  async componentWillLoad(): Promise<void> {
    this.allPictogramNames = await getAllSvgNames('pictogram');
  }

  render() {
    return this.allPictogramNames && <Catalogue type="pictogram" names={this.allPictogramNames} />;
  }
}
