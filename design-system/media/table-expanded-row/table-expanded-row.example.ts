/*
 * Example of an expanded row, open so that its details show.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-table-expanded-row',
  within: ['table'],
  props: { expanded: true },
  content: 'Rund um die Uhr geöffnet.',
});
