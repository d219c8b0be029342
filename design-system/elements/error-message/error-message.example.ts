/*
 * Sample error message with a slotted headline and text. It sets isVisible, because the element is
 * hidden by default.
 */
import { errorMessage } from '../../foundations/schemes/error-message';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-error-message',
  family: errorMessage,
  props: { isVisible: true, iconName: 'alert' },
  content:
    '<nuvra-ui-headline slot="headline" size="h4" text="Keine Verbindung"></nuvra-ui-headline>' +
    '<nuvra-ui-text>Bitte versuchen Sie es später noch einmal.</nuvra-ui-text>',
  variants: { iconName: [''], showClosingX: [false] },
});
