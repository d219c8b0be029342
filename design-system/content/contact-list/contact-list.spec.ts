/*
 * Runs the shared element test on the list's example, naming the headline as markup, then checks
 * what list and item together do to a link inside them.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { drawnBy } from '../../test/drawn';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './contact-list.example';

testElement(example, { markup: ['headline'] });

test('its links are small, line up and take its colour', async () => {
  const link = (await draw(create(example))).querySelector('nuvra-ui-link')!;
  const style = getComputedStyle(drawnBy(link)[0]!);
  expect([link.alignIconCenter, style.fontSize]).toEqual([true, '14px']);
  // Polled, because the colour may settle later than the size.
  await expect.poll(() => style.color).toBe('rgb(57, 57, 58)');
});
