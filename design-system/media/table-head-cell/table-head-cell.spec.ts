/*
 * Runs the shared element test on the head cell's example, then checks when the cell reports a new
 * order.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw } from '../../test/render';
import example from './table-head-cell.example';

testElement(example);

test('sorts up and down by turns, by click and by key, but not by a click on a link in it', async () => {
  const cell = await draw(create({ ...example, content: 'Der Ort der Ladesäule <a>Hilfe</a>' }));
  const events = eventsOf(cell, 'sortChanged');
  await page.getByText('Hilfe', { exact: true }).click();
  // Near the corner, to miss the link; this gives asc, then space desc and Enter asc.
  await page.getByRole('button').click({ position: { x: 8, y: 8 } });
  await userEvent.keyboard(' {Enter}');
  await cell.resetSortOrder();
  expect(events.map(([, change]) => change)).toEqual(
    ['asc', 'desc', 'asc'].map((sortOrder) => ({ sortOrder, sortKey: 'town' })),
  );
  // The reset added no fourth event.
  expect(cell.sortOrder).toBe('none');
  cell.sortable = false;
  // The handlers go only with the next render, so the click has to wait for it.
  await redrawn();
  cell.click();
  expect(events).toHaveLength(3);
});
