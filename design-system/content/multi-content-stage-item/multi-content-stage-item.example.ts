/*
 * Describes a single item, set active because no stage does it here.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-multi-content-stage-item',
  props: { isActive: true, headline: 'Strom' },
  content: '<nuvra-ui-text>Ökostrom aus der Region</nuvra-ui-text>',
});
