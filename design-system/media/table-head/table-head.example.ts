/*
 * Describes a sample table head, set within a table and filled with the shared header row.
 */
import { example } from '../../gallery/example';
import { headRow } from '../data-table/sample-table';

export default example({
  tag: 'nuvra-ui-table-head',
  within: ['table'],
  content: headRow,
});
