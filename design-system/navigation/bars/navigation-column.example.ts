/*
 * Describes a column with one main link, and variants for its alignment and for where it shows.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-column',
  content: '<nuvra-ui-navigation-main-link text="Energie" href="/energie"></nuvra-ui-navigation-main-link>',
  variants: {
    contentAlignment: ['center', 'right'],
    contentAlignmentMobile: ['right'],
    visibleOn: ['mobile', 'desktop'],
  },
});
