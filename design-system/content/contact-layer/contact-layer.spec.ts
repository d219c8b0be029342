/*
 * Checks that a window resize hides an open layer without contactLayerClose, which is kept for the
 * cross and Escape.
 */
import { expect, test, vi } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './contact-layer.example';

testElement(example);

test('a resize hides it without a word', async () => {
  const host = await draw(create(example));
  const heard = vi.fn();
  host.addEventListener('contactLayerClose', heard);
  expect(host.checkVisibility()).toBe(true);
  // Nothing in the layer has focus; otherwise it would stay.
  dispatchEvent(new Event('resize'));
  await expect.poll(() => host.checkVisibility()).toBe(false);
  expect(heard).not.toHaveBeenCalled();
});
