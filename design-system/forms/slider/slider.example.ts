/*
 * Describes a slider from 40 to 160 in steps of 1, beginning at 85; secondHandleStart counts only
 * in the variant whose type is range.
 */
import { slider } from '../../foundations/schemes/slider';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-slider',
  family: slider,
  props: {
    label: 'Neuer Abschlag in Euro',
    minRange: 40,
    maxRange: 160,
    step: 1,
    pips: 4,
    firstHandleStart: 85,
    secondHandleStart: 120,
    errorMessage: 'Der Abschlag ist zu niedrig.',
  },
  variants: {
    type: ['range'],
    invalid: [true],
    disabled: [true],
    pips: [0],
    tooltip: [false],
  },
});
