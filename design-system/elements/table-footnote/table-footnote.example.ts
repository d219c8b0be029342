/*
 * Gives a footnote the mark 1 and a short text.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-table-footnote',
  props: { index: '1', text: 'Wurde schon abgebucht.' },
});
