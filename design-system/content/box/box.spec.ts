import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './box.example';

testElement(example);

test('what stands in it takes the colours that suit it', async () => {
  const host = await draw(create(example, { scheme: 'red' }));
  expect(getComputedStyle(host.firstElementChild!).color).toBe('rgb(255, 255, 255)');
});
