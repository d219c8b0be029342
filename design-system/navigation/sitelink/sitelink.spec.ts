/*
 * Checks which links can be reached on a phone and on a desktop, and which text the headline link
 * bears there.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { atWidth } from '../../test/layout';
import { draw } from '../../test/render';
import example from './sitelink.example';

testElement(example);

const shown = () =>
  page
    .getByRole('link')
    .elements()
    .map(({ textContent }) => textContent);

test('is folded on a phone; on a desktop it is open and its headline link names it', async () => {
  await draw(create(example));
  expect(shown()).toEqual([]);
  await page.getByRole('button', { name: 'Service' }).click();
  await expect.poll(shown).toEqual(['Übersicht', 'Zählerstand melden', 'Umzug melden']);
  // From 1024 px the headline link shows the pane's title, so Übersicht becomes Service; the other
  // links keep their texts.
  await atWidth(1024);
  await expect.poll(shown).toEqual(['Service', 'Zählerstand melden', 'Umzug melden']);
});

test('without a headline link all links keep their texts', async () => {
  await atWidth(1024);
  const host = create(example);
  // Now the first link has the slot links. It must not be taken for the headline link, or
  // Zählerstand melden would read Service.
  host.firstElementChild!.remove();
  await draw(host);
  await expect.poll(shown).toEqual(['Zählerstand melden', 'Umzug melden']);
});
