/*
 * Describes a layer with a headline and a text. It sets visible, since a layer is hidden by
 * default.
 */
import { contactLayer } from '../../foundations/schemes/contact-layer';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-contact-layer',
  family: contactLayer,
  wide: true,
  windowHeight: 200,
  props: { visible: true },
  content: `
    <nuvra-ui-headline size="h5" text="Rückruf"></nuvra-ui-headline>
    <nuvra-ui-text>Wir rufen Sie innerhalb einer Stunde zurück.</nuvra-ui-text>`,
});
