/*
 * Describes a sample row with both controls switched on. It brings details along because the row
 * draws its toggle only when it has some.
 */
import { example } from '../../gallery/example';
import { cells, details } from '../data-table/sample-table';

export default example({
  tag: 'nuvra-ui-table-row',
  within: ['table'],
  props: { selectable: true, expandable: true },
  content: cells('Hamburg', 22) + details('Rund um die Uhr geöffnet.'),
  variants: { selected: [true], expanded: [true], even: [true], odd: [true], size: ['small', 'large'] },
});
