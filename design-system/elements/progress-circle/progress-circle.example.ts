/*
 * Describes a circle at 40 percent, with variants for icon, text, error and both ends of the
 * range.
 */
import { progressCircle } from '../../foundations/schemes/progress-circle';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-progress-circle',
  family: progressCircle,
  props: { progress: 40 },
  variants: { iconName: ['close'], showProgressText: [true], progress: [0, 100], error: [true] },
});
