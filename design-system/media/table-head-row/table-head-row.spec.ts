/*
 * Runs the shared element test on the head row's example, then checks which checkbox changes the
 * row reports.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw } from '../../test/render';
import example from './table-head-row.example';

testElement(example);

test('reports what the user does to its checkbox, and not what the table does', async () => {
  const row = await draw(create(example));
  const events = eventsOf(row, 'selectedStateChanged');
  await page.getByRole('checkbox').click();
  // The row only reports the click; its own property waits for the table.
  expect(row.selected).toBe(false);
  row.selected = true;
  await page.getByRole('checkbox').click();
  row.selected = false;
  // Ticks the checkbox from code, which must not add a third event.
  row.selected = true;
  await expect.poll(() => page.getByRole('checkbox').element().ariaChecked).toBe('true');
  expect(events.map(([, selected]) => selected)).toEqual([true, false]);
});
