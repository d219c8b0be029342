/*
 * Gallery entry with one variant for each switch that hides the spacer.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-spacer',
  variants: { hideInPhone: [true], hideInTablet: [true], hideInDesktop: [true], hideInDesktopLarge: [true] },
});
