/*
 * Sample list item around a single link, run by the link list's spec.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-linklist-item',
  content: '<nuvra-ui-link text="Tarife" href="/tarife"></nuvra-ui-link>',
});
