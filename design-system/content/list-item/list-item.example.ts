/*
 * Describes one list item, with `visible` set as the list does.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-list-item',
  attributes: { visible: 'true' },
  content: '<nuvra-ui-text>Neuer Windpark geht ans Netz</nuvra-ui-text>',
});
