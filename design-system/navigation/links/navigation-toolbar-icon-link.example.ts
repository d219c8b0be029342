/*
 * Sample toolbar link with icon and text but no flyout id.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-toolbar-icon-link',
  props: { icon: 'phone', text: 'Kontakt', href: '/kontakt' },
  variants: { current: [true], mobile: [true] },
});
