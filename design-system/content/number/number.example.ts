/*
 * Describes the number element with a sample figure and the variants to show.
 */
import { number } from '../../foundations/schemes/number';
import { example } from '../../gallery/example';

export default example({
  tag: 'nuvra-ui-number',
  family: number,
  props: { value: 2450, valueUnitText: 'kWh im Jahr' },
  variants: { valueTextSize: ['xl', 'xxl'], decimals: [true], animateNumberCount: [false] },
});
