/*
 * Sample tile with a picture, headline, text and link, one for each slot. The spec beside it
 * counts on the link's address; the variants change shape, text position, pictogram, text colour
 * and whether the whole tile is a link.
 */
import { tilesTeaser } from '../../foundations/schemes/tiles-teaser';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-tiles-teaser',
  family: tilesTeaser,
  content: `
    <nuvra-ui-image slot="image" src="/sandbox/pictures/evening.svg" alt="Ein Dorf am Abend" shadow-on-image></nuvra-ui-image>
    <nuvra-ui-headline slot="headline" text="Umzug"></nuvra-ui-headline>
    <nuvra-ui-text slot="text">Ihr Strom zieht mit.</nuvra-ui-text>
    <nuvra-ui-link slot="link" text="Melden" href="#umzug"></nuvra-ui-link>`,
  variants: {
    aspectRatio: ['ratio-3x4', 'ratio-4x3', ''],
    verticalContentAlignment: ['top'],
    pictogram: ['contract'],
    textColor: ['red'],
    teaserAsLink: [false],
  },
});
