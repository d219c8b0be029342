/*
 * Describes one radio button for the gallery and its spec, with markup in its label.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-radio-button',
  props: { label: 'Angemeldet <b>bleiben</b>' },
  content: '<nuvra-ui-info-icon slot="info-icon"></nuvra-ui-info-icon>',
  variants: { checked: [true], invalid: [true], disabled: [true], size: ['small'] },
});
