/*
 * Describes a paged table of seven selectable rows, and the variants of its look and behaviour to
 * show.
 */
import { example } from '../../gallery/example';
import { sampleRows, tableContent } from './sample-table';

export default example({
  tag: 'nuvra-ui-data-table',
  wide: true,
  props: { paging: true, selectableRows: true },
  content: tableContent(sampleRows(7)),
  variants: { zebra: [true], size: ['small', 'large'], paging: [false], expandableRows: [false], serverMode: [true] },
});
