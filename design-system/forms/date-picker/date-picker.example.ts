/*
 * Describes the date picker for the gallery and its spec, with variants for its value, states and
 * looks.
 */
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-date-picker',
  props: { label: 'Ablesedatum', errorMessage: 'Dieses Feld wird benötigt.' },
  variants: {
    value: ['2024-12-24'],
    invalid: [true],
    disabled: [true],
    size: ['small'],
    labelOutside: [true],
    clearInputIcon: [false],
    hidePopup: [true],
  },
});
