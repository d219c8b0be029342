import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-radio-button',
  props: { label: 'Angemeldet <b>bleiben</b>' },
  variants: { checked: [true], invalid: [true], disabled: [true], size: ['small'] },
});
