/*
 * Sample icon in its normal size, with smaller sizes and other names as variants.
 */
import { icon } from '../../foundations/schemes/icon';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-icon',
  family: icon,
  props: { name: 'home' },
  variants: { size: ['small', 'tiny'], name: ['meter_read', 'payment', 'notification_outline'] },
});
