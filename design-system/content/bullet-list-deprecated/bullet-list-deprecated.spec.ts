import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './bullet-list-deprecated.example';

testElement(example);

test('sizes its items, and the icons and headlines in them, also later ones', async () => {
  const host = await draw(create(example));
  const sizes = () => Array.from(host.querySelectorAll('*'), (inner) => inner.getAttribute('size')).slice(0, 3);
  expect(sizes()).toEqual(['normal', 'small', 'copy']);
  host.size = 'large';
  await expect.poll(sizes).toEqual(['large', 'normal', 'h5']);
  host.innerHTML = example.content!;
  await expect.poll(sizes).toEqual(['large', 'normal', 'h5']);
});
