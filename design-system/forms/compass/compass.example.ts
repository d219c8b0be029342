/*
 * Describes the compass for the gallery and its spec, in the tab order and with an error message.
 */
import { compass } from '../../foundations/schemes/compass';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-compass',
  family: compass,
  props: { label: 'Wohin zeigt Ihr Dach?', navigable: true, errorMessage: 'Dieses Feld wird benötigt.' },
  variants: {
    value: ['90'],
    align: ['center', 'right'],
    invalid: [true],
    disabled: [true],
  },
});
