import { radioButton } from '../../foundations/schemes/radio-button';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-radio-button-group',
  family: radioButton,
  props: { label: 'Anmeldung', errorMessage: 'Dieses Feld wird benötigt.' },
  content: `
    <nuvra-ui-radio-button value="biometric" label="Mit <b>Fingerabdruck</b>"></nuvra-ui-radio-button>
    <nuvra-ui-radio-button value="permanent" label="Angemeldet bleiben"></nuvra-ui-radio-button>`,
  variants: {
    value: ['biometric'],
    invalid: [true],
    disabled: [true],
    size: ['small'],
    horizontalAlignment: [true],
    groupLabelFormat: ['h3', 'h4', 'h5', 'abstract', 'copy-small'],
  },
});
