/*
 * Runs the shared element test on the example, then measures a lock pictogram and its box at three
 * sizes.
 */
import { expect, test } from 'vitest';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './pictogram.example';

testElement(example);

test.each([
  ['extra-small', 48],
  ['normal', 96],
  ['extra-large', 96], // on a phone
])('a pictogram of the size %s is %i pixels wide', async (size, width) => {
  const pictogram = await render('nuvra-ui-pictogram', { name: 'lock', size });
  const drawing = () => pictogram.shadowRoot!.querySelector('svg')?.getBoundingClientRect().width;
  // There is no svg until a drawing has been placed, so its width is polled.
  await expect.poll(drawing).toBe(width);
  expect(pictogram.shadowRoot!.firstElementChild!.getBoundingClientRect().width).toBe(width);
});
