/*
 * Sample props for the caption element, with other values to try, which caption.spec.ts hands to
 * the shared element tests.
 */
import { caption } from '../../foundations/schemes/caption';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-caption',
  family: caption,
  props: { caption: 'Der Zähler im Keller', copyright: 'Foto: Anna Ahrens', verticalBreakpointWidth: 250 },
  variants: { verticalBreakpointWidth: [450], caption: [''], copyright: [''] },
});
