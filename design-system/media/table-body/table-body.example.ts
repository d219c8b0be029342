/*
 * Example of the table body inside a table, with three sample rows and two sizes.
 */
import { example } from '../../gallery/example';
import { sampleRows } from '../data-table/sample-table';

export default example({
  tag: 'nuvra-ui-table-body',
  within: ['table'],
  content: sampleRows(3).join(''),
  variants: { size: ['small', 'large'] },
});
