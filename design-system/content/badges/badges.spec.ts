import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './badges.example';

testElement(example);

test.each([
  ['2col', 3],
  ['3col', 2],
])('on a phone %s sets six badges in %i rows', async (mobileLayout, rows) => {
  const host = await draw(create({ ...example, content: example.content!.repeat(2) }, { mobileLayout }));
  const badges = Array.from(host.shadowRoot!.querySelectorAll('nuvra-ui-badge'));
  expect(badges.map((badge) => badge.description).slice(2)).toEqual([
    'Faire Preise',
    'Ökostrom',
    'Service',
    'Faire Preise',
  ]);
  expect(new Set(badges.map((badge) => badge.offsetTop)).size).toBe(rows);
});
