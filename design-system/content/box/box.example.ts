import { box } from '../../foundations/schemes/box';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-box',
  family: box,
  content: '<nuvra-ui-text>Gut zu wissen</nuvra-ui-text>',
  variants: { contentHorizontalAlignment: ['center', 'right'], contentVerticalAlignment: ['bottom'], active: [true] },
});
