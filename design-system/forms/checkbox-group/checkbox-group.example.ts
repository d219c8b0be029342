/*
 * Describes the checkbox group for the gallery and its spec: two labelled checkboxes, one of them
 * checked, and the looks that differ from the defaults.
 */
import { checkbox } from '../../foundations/schemes/checkbox';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-checkbox-group',
  family: checkbox,
  props: { label: 'So erreichen Sie mich' },
  content: `
    <nuvra-ui-checkbox label="Per E-Mail" checked></nuvra-ui-checkbox>
    <nuvra-ui-checkbox label="Telefonisch"></nuvra-ui-checkbox>`,
  variants: {
    size: ['small'],
    horizontalAlignment: [true],
    groupLabelFormat: ['h3', 'h4', 'h5', 'abstract', 'copy-small'],
  },
});
