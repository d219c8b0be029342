/*
 * Example of a selectable head row, with variants that are selected, expandable or large.
 */
import { example } from '../../gallery/example';
import { headCells } from '../data-table/sample-table';

export default example({
  tag: 'nuvra-ui-table-head-row',
  within: ['table'],
  content: headCells,
  props: { selectable: true },
  variants: { selected: [true], expandable: [true], size: ['large'] },
});
