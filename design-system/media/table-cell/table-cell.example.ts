/*
 * Example of a cell whose value, 22, differs from its text.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-table-cell',
  within: ['table', 'row'],
  props: { value: 22 },
  content: '22 kW',
  variants: { size: ['small', 'large'] },
});
