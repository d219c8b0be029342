/*
 * Describes a sample selection bar that counts three rows and holds the shared sample action.
 */
import { example } from '../../gallery/example';
import { selectionAction } from '../data-table/sample-table';

export default example({
  tag: 'nuvra-ui-table-toolbar-selected',
  props: { selectionSum: 3 },
  content: selectionAction,
});
