/*
 * Draws the example toolbar and checks its search reports and its switch to the selection bar.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw } from '../../test/render';
import example from './table-toolbar.example';

testElement(example);

test('reports every change of the search text', async () => {
  const events = eventsOf(await draw(create(example, { lang: 'de' })), 'searchTermChanged');
  // Typing goes key by key, so "ab" gives two reports, "a" and "ab"; clearing adds the empty text.
  await userEvent.type(page.getByRole('textbox', { name: 'Suche...' }), 'ab');
  await page.getByRole('textbox').clear();
  expect(events.map(([, term]) => term)).toEqual(['a', 'ab', '']);
});

test('gives way to the selection bar while rows are selected', async () => {
  const toolbar = await draw(create(example));
  // In slot order: the button, then the selection bar. Opacity counts too, so a child faded out
  // entirely is taken as hidden.
  const shown = () => Array.from(toolbar.children, (child) => child.checkVisibility({ opacityProperty: true }));
  toolbar.selectionSum = 1;
  await expect.poll(shown).toEqual([false, true]);
  // The bar's own text shows that the toolbar has passed the number on to it.
  await expect.element(page.getByRole('status')).toHaveTextContent('1 Items selected');
  toolbar.selectionSum = 0;
  await expect.poll(shown).toEqual([true, false]);
});
