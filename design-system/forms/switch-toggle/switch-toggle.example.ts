/*
 * Describes a switch for the gallery and its spec, with markup in the label and variants for its
 * states.
 */
import { switchToggle } from '../../foundations/schemes/switch-toggle';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-switch-toggle',
  family: switchToggle,
  props: { label: 'Rechnung <b>per E-Mail</b>', errorMessage: 'Dieses Feld wird benötigt.' },
  variants: {
    checked: [true],
    invalid: [true],
    disabled: [true],
    size: ['small'],
  },
});
