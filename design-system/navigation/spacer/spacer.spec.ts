/*
 * Measures the spacer's height at the first or last pixel of each width range, with each switch in
 * turn.
 */
import { expect, test } from 'vitest';
import { variantsOf } from '../../gallery/example';
import { testElement } from '../../test/element';
import { atWidth } from '../../test/layout';
import { render } from '../../test/render';
import example from './spacer.example';

testElement(example);

test.each([
  [767, [24, 0, 24, 24, 24]],
  [768, [32, 32, 0, 32, 32]],
  [1024, [32, 32, 32, 0, 32]],
  [1440, [48, 48, 48, 48, 0]],
])('at %i px only the switch for that width hides it', async (width, heights) => {
  await atWidth(width);
  // The first spacer has no switch set, the others follow in the example's order. At 767 px only
  // the second, hideInPhone, is 0 high.
  const spacers = await Promise.all(variantsOf(example).map((props) => render(example.tag, props)));
  expect(spacers.map((spacer) => spacer.offsetHeight)).toEqual(heights);
});
