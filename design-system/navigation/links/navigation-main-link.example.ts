/*
 * Sample main link that opens a flyout; its text contains an entity because it is markup.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-main-link',
  props: { text: 'Strom &amp; Gas', href: '/energie', subNavRel: 'energie' },
  variants: { current: [true], mobile: [true] },
});
