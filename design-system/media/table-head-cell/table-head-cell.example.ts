/*
 * Example of a sortable head cell, with variants for both orders and for no sorting.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-table-head-cell',
  within: ['table', 'row'],
  content: 'Ort',
  props: { sortable: true, sortKey: 'town' },
  variants: { sortOrder: ['asc', 'desc'], sortable: [false], size: ['small', 'large'] },
});
