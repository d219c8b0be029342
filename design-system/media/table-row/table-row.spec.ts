import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw } from '../../test/render';
import example from './table-row.example';

testElement(example);

test('reports each change of its checkbox once, whoever makes it', async () => {
  const row = await draw(create(example));
  const events = eventsOf(row, 'selectedStateChanged');
  row.selected = true;
  await page.getByRole('checkbox', { checked: true }).click();
  await redrawn();
  expect(events.map(([, selected]) => selected)).toEqual([true, false]);
  expect(row.selected).toBe(false);
});

test('opens and closes its details', async () => {
  const details = (await draw(create(example))).lastElementChild!;
  for (const isOpen of [true, false]) {
    await page.getByRole('button', { name: 'Details' }).click();
    await expect.poll(() => details.checkVisibility()).toBe(isOpen);
  }
});
