/*
 * A sample card teaser that fills the slots for picture, violator and content, and leaves the link
 * to the default slot. The spec draws it as it is, or swaps `content` for buttons of its own.
 */
import { cardTeaser } from '../../foundations/schemes/card-teaser';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-card-teaser',
  family: cardTeaser,
  wide: true,
  props: { category: 'Heizen', headlineText: 'Die Wärmepumpe' },
  content: `
    <nuvra-ui-image slot="contentImage" src="/sandbox/pictures/heat-pump.svg" alt="Ein Haus"></nuvra-ui-image>
    <nuvra-ui-violator slot="violator" scheme="red" line-1-content="Neu" position-y="center"></nuvra-ui-violator>
    <p slot="content">Wir planen, bauen ein und kümmern uns um die Förderung.</p>
    <nuvra-ui-link text="Beraten lassen" href="#beratung"></nuvra-ui-link>`,
  variants: {
    backgroundOffset: [true],
    headlineColor: ['alternative-1', 'alternative-2'],
    textAlignment: ['center', 'right'],
    violatorVerticalPosition: ['center', 'bottom'],
    violatorHorizontalPosition: ['center', 'right'],
  },
});
