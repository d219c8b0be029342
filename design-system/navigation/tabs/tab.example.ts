/*
 * Supplies a single tab without tabs around it, active so that its content shows.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-tab',
  props: { header: 'Strom', isActive: true },
  content: '<nuvra-ui-text>Aus Wind und Sonne.</nuvra-ui-text>',
});
