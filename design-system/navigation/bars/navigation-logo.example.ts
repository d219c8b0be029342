/*
 * Describes the logo with its picture, description and a link.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-logo',
  props: { imageSrc: '/assets/icon/nuvra-logo.svg', description: 'Nuvra', href: '/' },
});
