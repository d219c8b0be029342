/*
 * Describes a stage with three topics for its example, with variants for the active topic, the
 * automatic slider and the blurred background.
 */
import { multiContentStage } from '../../foundations/schemes/multi-content-stage';
import { example } from '../../gallery/example';

/**
 * One picture fills both slots, for the tile and for the background behind the row. The headline
 * serves twice as well, in the tile and within the content.
 */
const item = (headline: string, icon: string, picture: string) => `
  <nuvra-ui-multi-content-stage-item headline="${headline}" icon="${icon}" text="Alles aus einer Hand, in Ihrer Nähe.">
    <nuvra-ui-image slot="stage-item-image" src="/sandbox/pictures/${picture}.svg"></nuvra-ui-image>
    <nuvra-ui-image slot="stage-item-background" src="/sandbox/pictures/${picture}.svg"></nuvra-ui-image>
    <nuvra-ui-headline size="h4" text="${headline} von Nuvra"></nuvra-ui-headline>
  </nuvra-ui-multi-content-stage-item>`;

export default example({
  tag: 'nuvra-ui-multi-content-stage',
  family: multiContentStage,
  wide: true,
  content: item('Strom', 'home', 'wind') + item('Wärme', 'info', 'heat-pump') + item('Service', 'phone', 'neighbours'),
  variants: { activeStageIndex: [1], autoSlider: [true], blurBackground: [true] },
});
