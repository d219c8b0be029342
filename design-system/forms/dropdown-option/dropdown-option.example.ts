/*
 * Describes the option labelled "Umzug" and its chosen, focused and multiselect variants for
 * shared tests.
 */
import { dropdownOption } from '../../foundations/schemes/dropdown-option';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-dropdown-option',
  family: dropdownOption,
  props: { label: 'Umzug' },
  variants: { selected: [true], hasFocus: [true], multiselect: [true] },
});
