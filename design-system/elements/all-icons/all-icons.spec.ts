import { expect, test } from 'vitest';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import pictograms from '../all-pictograms/all-pictograms.example';
import example from './all-icons.example';

testElement(example);
testElement(pictograms);

test('lists every drawing, and loads those that can be seen', async () => {
  const icons = await render('nuvra-ui-all-icons');
  const cards = icons.querySelectorAll('.card');
  expect(icons.querySelector('[role="alert"]')!.textContent).toContain(`There are currently ${cards.length} icons.`);
  const drawn = (card: Element) => card.querySelector('nuvra-ui-icon')!.shadowRoot!.querySelector('svg') !== null;
  await expect.poll(() => drawn(cards[0]!)).toBe(true);
  expect(drawn(cards[cards.length - 1]!)).toBe(false);
});
