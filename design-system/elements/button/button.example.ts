import { button } from '../../foundations/schemes/button';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-button',
  family: button,
  props: { text: 'Abschlag <em>ändern</em>' },
  variants: {
    rank: ['secondary'],
    size: ['small'],
    icon: ['camera'],
    disabled: [true],
    preloader: [true],
    fullWidth: [true],
    text: ['Ein langer Text, der auf einem Telefon nicht mehr in eine einzige Zeile passt'],
  },
});
