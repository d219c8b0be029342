/*
 * Sample icon link without text; variants add text or a flyout id.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-main-icon-link',
  props: { icon: 'search', href: '/suche' },
  variants: { current: [true], text: ['Suche'], subNavRel: ['suche'] },
});
