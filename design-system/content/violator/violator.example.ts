import { violator } from '../../foundations/schemes/violator';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-violator',
  family: violator,
  props: { line1Content: 'Bonus', line2Content: '80 €', line2FontSize: 'large', line2FontType: 'bold' },
  variants: {
    size: ['small', 'xlarge'],
    positionY: ['center', 'bottom'],
    textAlignment: ['center', 'right'],
    line1FontSize: ['small'],
    line3Content: ['sofort'],
  },
});
