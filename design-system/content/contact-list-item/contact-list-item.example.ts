/*
 * Describes an item that holds a paragraph instead of a link, for the gallery and the element
 * test.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-contact-list-item',
  content: '<p>Montag bis Freitag, 8 bis 20 Uhr</p>',
});
