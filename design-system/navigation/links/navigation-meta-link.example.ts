/*
 * Sample meta link, with one variant as the current page.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-meta-link',
  props: { text: 'Privatkunden', href: '/privat' },
  variants: { current: [true] },
});
