import { badge } from '../../foundations/schemes/badge';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-badge',
  family: badge,
  props: { imageSrc: '/sandbox/pictures/seal.svg', description: 'Geprüfter Ökostrom' },
  variants: { href: ['#siegel'], description: [''] },
});
