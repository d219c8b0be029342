/*
 * Describes an e-mail input with its texts, and for single properties the values to try out. The
 * messages are set in props, so variants such as invalid or info need to switch on no more than
 * their flag.
 */
import { input } from '../../foundations/schemes/input';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-input',
  family: input,
  props: {
    label: 'E-Mail-<b>Adresse</b>',
    errorMessage: 'Diese Adresse gibt es nicht.',
    successMessage: 'Die Adresse stimmt.',
    infoMessage: 'Hierhin kommen Ihre Rechnungen.',
    trailingIconName: 'calendar',
  },
  variants: {
    value: ['anna@example.de'],
    focusStyle: [true],
    placeholder: ['name@example.de'],
    invalid: [true],
    success: [true],
    info: [true],
    disabled: [true],
    readOnly: [true],
    type: ['password'],
    trailingIcon: [true],
    size: ['small'],
    labelOutside: [true],
    textarea: [true],
    dateMask: [true],
    currency: ['EUR'],
  },
});
