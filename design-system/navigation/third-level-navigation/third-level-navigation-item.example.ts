/*
 * Describes a sample item for the tests; its gridcell role needs the row and grid named here.
 */
import { thirdLevelNavigationItem } from '../../foundations/schemes/third-level-navigation-item';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-third-level-navigation-item',
  family: thirdLevelNavigationItem,
  within: ['grid', 'row'],
  props: { text: 'Ökostrom', href: '/strom' },
  variants: { firstNavItem: [true] },
});
