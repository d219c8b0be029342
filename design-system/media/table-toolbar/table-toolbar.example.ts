/*
 * Describes a sample toolbar with a button and a selection bar, which takes over once selectionSum
 * is above 0.
 */
import { example } from '../../gallery/example';
import { selectionBar } from '../data-table/sample-table';

export default example({
  tag: 'nuvra-ui-table-toolbar',
  content: `<nuvra-ui-button slot="toolbar-default-action-right" size="small" text="Neu"></nuvra-ui-button>${selectionBar}`,
  variants: { selectionSum: [3], enableSearch: [false] },
});
