/// <reference types="vite/client" />
import axe from 'axe-core';
import { expect, test } from 'vitest';
import { draw } from '../test/render';
import { create, type Example, placeFor, variantsOf } from './example';

/**
 * Paired with its tag, which test.each puts into the test's name for %s.
 */
const examples = Object.values(import.meta.glob<Example>('../**/*.example.ts', { eager: true, import: 'default' })).map(
  (example) => [example.tag, example] as const,
);

test.each(examples)('%s can be used by everybody', async (_, example) => {
  // Assigned after the variant, so that what is hidden by default is there to be examined in each
  // of them.
  const shown = example.shownBy ? { [example.shownBy]: true } : {};
  const place = placeFor(example);
  // All variants stand on the page together, and one run of axe covers them.
  await Promise.all(variantsOf(example).map((variant) => draw(Object.assign(create(example, variant), shown), place)));
  // the colours are given, and with them their contrast
  const { violations } = await axe.run(document.body, { rules: { 'color-contrast': { enabled: false } } });
  const serious = violations.filter(({ impact }) => impact === 'serious' || impact === 'critical');
  // Rule and markup are compared instead of a count, so a failure shows which element broke what.
  expect(serious.map(({ help, nodes }) => [help, nodes.map((node) => node.html)])).toEqual([]);
});
