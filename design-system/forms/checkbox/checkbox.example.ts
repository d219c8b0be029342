/*
 * Describes the checkbox for the gallery and its spec, with a link inside the label and an error
 * message.
 */
import { checkbox } from '../../foundations/schemes/checkbox';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-checkbox',
  family: checkbox,
  props: { label: 'Ich stimme <a href="#">den Bedingungen</a> zu', errorMessage: 'Dieses Feld wird benötigt.' },
  variants: {
    checked: [true],
    invalid: [true],
    disabled: [true],
    size: ['small'],
  },
});
