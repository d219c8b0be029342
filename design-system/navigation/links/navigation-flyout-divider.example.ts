/*
 * Sample divider, which needs neither props nor content.
 */
import { example } from '../../gallery/example';

export default example({ tag: 'nuvra-ui-navigation-flyout-divider' });
