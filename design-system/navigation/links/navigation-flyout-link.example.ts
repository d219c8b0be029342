/*
 * Sample flyout link, with variants for its flags and its address.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-flyout-link',
  props: { text: 'Ökostrom', href: '/strom' },
  variants: { current: [true], large: [true], mobile: [true], href: [''] },
});
