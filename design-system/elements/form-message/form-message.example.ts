/*
 * Sample form message with bold text and a link in its markup, and with other types, an icon and a
 * longer text as variants.
 */
import { formMessage } from '../../foundations/schemes/form-message';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-form-message',
  family: formMessage,
  props: { type: 'error', message: 'Der Zählerstand ist <b>zu niedrig</b>. <a href="#hilfe">Warum?</a>' },
  variants: {
    type: ['success', 'info'],
    icon: ['meter_read'],
    message: ['Dieser Zählerstand ist kleiner als der letzte. Bitte lesen Sie den Zähler noch einmal ab.'],
  },
});
