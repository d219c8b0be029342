/*
 * A stage with picture, badge, headline and button, for the gallery and as the base of the spec,
 * which swaps the content where it needs a video or another headline.
 */
import { stage } from '../../foundations/schemes/stage';
import { example } from '../../gallery/example';

/**
 * The headline brings a text-shadow but no scheme: the stage remembers both on first reading, so
 * here it is free to choose the colour and to drop the shadow in a box.
 */
export default example({
  tag: 'nuvra-ui-stage',
  family: stage,
  wide: true,
  props: { subheadlineText: 'Ökostrom aus der Region, zwölf Monate zum festen Preis' },
  content: `
    <nuvra-ui-image slot="image" src="/sandbox/pictures/evening.svg" alt="Ein Dorf am Abend"></nuvra-ui-image>
    <nuvra-ui-violator slot="violator" scheme="limeyellow" line-1-content="Neu" position-y="center"></nuvra-ui-violator>
    <nuvra-ui-headline slot="headline" size="h2" text="Energie für morgen" text-shadow></nuvra-ui-headline>
    <nuvra-ui-button slot="cta" text="Preis berechnen" button-on-image></nuvra-ui-button>`,
  variants: {
    enableContentOnBackground: [true],
    contentPosition: ['top', 'bottom'],
    contentWidth: ['narrow', 'wide'],
    violatorHorizontalPosition: ['right'],
    fullHeight: [true],
  },
});
