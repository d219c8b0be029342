/*
 * Tests the item alone, then inside a stage, where the place of its promo flag can be measured.
 */
import { expect, test } from 'vitest';
import { testElement } from '../../test/element';
import { boxOf, drawMarkup, partOf } from '../../test/layout';
import example from './multi-content-stage-item.example';

testElement(example);

test.each([
  ['small="true"', 58],
  ['', 66],
])('a flag with "%s" lies on the edge of the content, %i px below the tiles', async (attribute, room) => {
  const stage = await drawMarkup(`<nuvra-ui-multi-content-stage><nuvra-ui-multi-content-stage-item>
    <nuvra-ui-promo-flag slot="promo-flag" text="Neu" ${attribute}></nuvra-ui-promo-flag>
  </nuvra-ui-multi-content-stage-item></nuvra-ui-multi-content-stage>`);
  const [flag, { top }] = [boxOf(stage.querySelector('nuvra-ui-promo-flag')!), boxOf(partOf(stage, 'content'))];
  // Both sums must meet the content's top: the flag's middle, and the tiles' lower edge plus the
  // room, 58 px for a small flag.
  expect([flag.top + flag.height / 2, boxOf(partOf(stage, 'frame')).bottom + room]).toEqual([top, top]);
});
