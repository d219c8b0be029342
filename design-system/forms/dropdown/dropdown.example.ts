/*
 * Describes a dropdown with three options and the variants to show of it; its spec builds on the
 * same data.
 */
import { dropdown } from '../../foundations/schemes/dropdown';
import { example } from '../../gallery/example';

/**
 * The spec counts on the order of the options (the second is `move`) and on the markup in the
 * label.
 */
export default example({
  tag: 'nuvra-ui-dropdown',
  family: dropdown,
  props: {
    label: 'Ihr <b>Anliegen</b>',
    errorMessage: 'Dieses Feld wird benötigt.',
    infoMessage: 'Wir leiten es weiter.',
  },
  content: `
    <nuvra-ui-dropdown-option value="invoice" label="Rechnung"></nuvra-ui-dropdown-option>
    <nuvra-ui-dropdown-option value="move" label="Umzug"></nuvra-ui-dropdown-option>
    <nuvra-ui-dropdown-option value="meter" label="Zähler"></nuvra-ui-dropdown-option>`,
  variants: {
    value: ['move'],
    invalid: [true],
    info: [true],
    disabled: [true],
    size: ['small'],
    labelOutside: [true],
    multiselect: [true],
  },
});
