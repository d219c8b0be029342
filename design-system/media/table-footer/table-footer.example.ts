/*
 * Example of a footer holding one row with a sum.
 */
import { example } from '../../gallery/example';
import { cells, row } from '../data-table/sample-table';

export default example({
  tag: 'nuvra-ui-table-footer',
  within: ['table'],
  content: row('sum', cells('Zusammen', 483)),
});
