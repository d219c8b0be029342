import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-logo',
  within: ['menubar'],
  props: { imageSrc: '/assets/icon/nuvra-logo.svg', description: 'Nuvra', href: '/' },
});
