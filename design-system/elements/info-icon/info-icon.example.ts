/*
 * Describes the info icon for gallery and spec, with a tooltip as its child and its scheme family.
 */
import { infoIcon } from '../../foundations/schemes/info-icon';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-info-icon',
  family: infoIcon,
  content: '<nuvra-ui-tooltip slot="tooltip">Die Nummer steht auf dem Zähler.</nuvra-ui-tooltip>',
  variants: { size: ['small', 'tiny'], disabled: [true] },
});
