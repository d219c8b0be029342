/*
 * Supplies a section whose grid has a headline in one column and a text in the other. Each variant
 * turns on one switch that is false by default, so true is the only value listed.
 */
import { section } from '../../foundations/schemes/section';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-section',
  family: section,
  wide: true,
  content: `
    <nuvra-ui-grid-control grid="grid__d6-6__t6-6">
      <nuvra-ui-headline slot="column-1" text="Strom aus der Region"></nuvra-ui-headline>
      <nuvra-ui-text slot="column-2">Unsere Windräder stehen dort, wo Sie wohnen.</nuvra-ui-text>
    </nuvra-ui-grid-control>`,
  variants: {
    removeTopSpacing: [true],
    removeBottomSpacing: [true],
    fullWidth: [true],
    stretchGrid: [true],
    useAsFooter: [true],
    backgroundOffset: [true],
    wall: [true],
  },
});
