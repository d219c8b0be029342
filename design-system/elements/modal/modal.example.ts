/*
 * Describes a modal with all its texts, slotted content and a second button, together with the
 * values to vary; `shownBy` names the prop that opens it.
 */
import { example } from '../../gallery/example';

/**
 * The doubled backslash leaves a typed \n in `copytext`, two characters that the modal turns into
 * a new line.
 */
export default example({
  tag: 'nuvra-ui-modal',
  props: {
    headlineText: 'Zähler <em>ablesen</em>',
    copytext: 'Wir brauchen Ihren Zählerstand.\\nEs dauert nur eine Minute.',
    closeButtonText: 'Später',
    showClosingX: true,
  },
  shownBy: 'visible',
  content:
    '<nuvra-ui-text>Die Nummer steht auf dem Zähler.</nuvra-ui-text><nuvra-ui-button slot="button-right" rank="secondary" text="Ablesen" full-width-on-mobile></nuvra-ui-button>',
  variants: {
    showClosingX: [false],
    fullWidth: [true],
    closeButtonText: [''],
    headlineText: [''],
    scheme: ['nuvra-lightgrey', 'nuvra-turquoise', 'nuvra-red', 'nuvra-limeyellow'],
  },
});
