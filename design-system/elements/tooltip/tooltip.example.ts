/*
 * Describes a tooltip that holds a text and a link; with manual visibility no pointer or key
 * handlers are bound and `visible` decides.
 */
import { tooltip } from '../../foundations/schemes/tooltip';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-tooltip',
  family: tooltip,
  props: { visibility: 'manual' },
  shownBy: 'visible',
  content:
    '<nuvra-ui-text>Die Nummer steht auf dem Zähler.</nuvra-ui-text><nuvra-ui-link text="Ein Bild" href="#bild"></nuvra-ui-link>',
  variants: { size: ['small'], placement: ['top', 'bottom', 'left'], contentAlignment: ['center', 'right'] },
});
