/// <reference types="vite/client" />
import { expect, test } from 'vitest';
import { create, type Example } from '../gallery/example';
import { drawnWithin, redrawn } from './drawn';
import { draw } from './render';

const containers = Object.values(import.meta.glob<Example>('../**/*.example.ts', { eager: true, import: 'default' }))
  .filter(({ content }) => content)
  .map((example) => [example.tag, example] as const);

/** What an element draws, and the settings that it has given to its children. */
const looksOf = (element: Element): string[] =>
  drawnWithin(element).map((inner) =>
    [inner.localName, inner.slot, ...Array.from(inner.classList).toSorted()].join(' '),
  );

test.each(containers)('%s draws children that come later like those that were there', async (_, example) => {
  const [whole, late] = [await draw(create(example)), await draw(create({ ...example, content: '' }))];
  await redrawn(); // else its own next drawing may take them in
  // both at once: icons and measured rows come a little later
  const areAlike = () => looksOf(late).join('\n') === looksOf(whole).join('\n');
  late.insertAdjacentHTML('beforeend', example.content!);
  await expect.poll(areAlike).toBe(true);
  const [first] = late.children;
  if (!first) return; // text alone
  first.remove();
  await expect.poll(areAlike).toBe(false);
  late.prepend(first);
  await expect.poll(areAlike).toBe(true);
});
