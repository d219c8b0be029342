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
  const badges = Array.from(host.children) as HTMLElement[];
  expect(new Set(badges.map((badge) => badge.offsetTop)).size).toBe(rows);
});
