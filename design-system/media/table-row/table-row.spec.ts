/*
 * Draws the example row and works its checkbox and toggle as a user would, by role and name. Each
 * test draws a row of its own, so no state carries over.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw } from '../../test/render';
import { cells, details } from '../data-table/sample-table';
import example from './table-row.example';

testElement(example);

test('reports each change of its checkbox once, whoever makes it', async () => {
  const row = await draw(create(example));
  const events = eventsOf(row, 'selectedStateChanged');
  row.selected = true;
  // Asking for a ticked checkbox makes the click wait until the row has redrawn with the new
  // value; the click then clears it.
  await page.getByRole('checkbox', { checked: true }).click();
  // Leaves time for a redraw, so that a repeated report would show up in the list below.
  await redrawn();
  expect(events.map(([, selected]) => selected)).toEqual([true, false]);
  expect(row.selected).toBe(false);
});

test('opens and closes its details, by click and by key', async () => {
  const expandedRow = (await draw(create(example))).lastElementChild!;
  // The click comes first because it puts the focus on the toggle, where the keys then land. The
  // three uses open, close and open again.
  const uses = [
    () => page.getByRole('button', { name: 'Details' }).click(),
    ...[' ', '{Enter}'].map((key) => () => userEvent.keyboard(key)),
  ];
  let isOpen = false;
  for (const use of uses) {
    await use();
    isOpen = !isOpen;
    await expect.poll(() => expandedRow.checkVisibility()).toBe(isOpen);
  }
});

test('details that come later can be opened, and go with their toggle', async () => {
  const row = await draw(create({ ...example, content: cells('Kiel', 1) }));
  const toggle = page.getByRole('button', { name: 'Details' });
  expect(toggle.elements()).toEqual([]);
  // The new child changes the slot, which makes the row look for its details again and draw the
  // toggle.
  row.insertAdjacentHTML('beforeend', details('Immer offen.'));
  await toggle.click();
  await expect.element(page.getByText('Immer offen.')).toBeVisible();
  row.lastElementChild!.remove();
  await expect.element(toggle).not.toBeInTheDocument();
});
