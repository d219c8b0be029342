/*
 * Sample pill with a label, filter name and count; the spec beside it expects those same values in
 * its events.
 */
import { tagPill } from '../../foundations/schemes/tag-pill';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-tag-pill',
  family: tagPill,
  props: { text: 'Ökostrom', filterName: 'power', count: 12, hasCloseButton: true },
  variants: { isSelected: [true], isDisabled: [true], icon: ['location'], showCount: [false], href: ['/oekostrom'] },
});
