/*
 * Runs the shared element tests on both samples, then draws the list in turquoise to check the
 * colour and icon alignment of its links.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import item from './linklist-item.example';
import example from './linklist.example';

testElement(example);
testElement(item);

test('its links take its colour, and line up', async () => {
  const link = (await draw(create(example, { scheme: 'turquoise' }))).querySelector('nuvra-ui-link')!;
  expect(getComputedStyle(link.shadowRoot!.querySelector('a')!).color).toBe('rgb(30, 162, 177)');
  expect(link.alignIconCenter).toBe(true);
  // A link swapped in later is aligned by the item's slotchange handler, which runs after this
  // code, hence the poll.
  const other = document.createElement('nuvra-ui-link');
  link.replaceWith(other);
  await expect.poll(() => other.alignIconCenter).toBe(true);
});
