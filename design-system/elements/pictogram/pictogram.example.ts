/*
 * Describes a contract pictogram for the shared element test, with variants in size and drawing.
 */
import { pictogram } from '../../foundations/schemes/pictogram';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-pictogram',
  family: pictogram,
  props: { name: 'contract' },
  variants: { size: ['extra-small', 'small', 'large', 'extra-large'], name: ['lock'] },
});
