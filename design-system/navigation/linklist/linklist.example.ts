/*
 * Sample list of two items, one leading to a page and one to a phone number, tied to the list's
 * colour schemes.
 */
import { linklist } from '../../foundations/schemes/linklist';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-linklist',
  family: linklist,
  content: `
    <nuvra-ui-linklist-item><nuvra-ui-link text="Tarife" href="/tarife"></nuvra-ui-link></nuvra-ui-linklist-item>
    <nuvra-ui-linklist-item><nuvra-ui-link text="Anrufen" href="tel:08001234567"></nuvra-ui-link></nuvra-ui-linklist-item>`,
});
