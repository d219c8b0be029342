import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-navigation-meta-link',
  within: ['menubar'],
  props: { text: 'Privatkunden', href: '/privat' },
  variants: { current: [true] },
});
