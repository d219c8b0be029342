/*
 * A flag with one line of text for gallery and tests; center, the default alignment, is not among
 * the variants.
 */
import { promoFlag } from '../../foundations/schemes/promo-flag';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-promo-flag',
  family: promoFlag,
  props: { text: 'Beliebt' },
  variants: { alignment: ['left', 'right'], small: [true], secondText: ['bis 31. März'], hasIcon: [true] },
});
