/*
 * Describes a mail item for the shared example helper, with three other types as variants.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-contact-bar-item',
  props: { itemType: 'mail', icon: 'notification', text: 'Service', link: 'service@example.de' },
  variants: { itemType: ['phone', 'link', 'layer'] },
});
