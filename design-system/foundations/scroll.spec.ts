/*
 * Checks scrolling on real elements, so it needs an environment that computes layout.
 */
import { expect, test } from 'vitest';
import { scrollToElement } from './scroll';

test('scrolls an item to the middle of its container', async () => {
  document.body.innerHTML = `<div style="display: flex; width: 300px; overflow: auto">${'<p style="flex: 0 0 100px"></p>'.repeat(9)}</div>`;
  const scrollContainer = document.querySelector('div')!;
  const items = document.querySelectorAll('p');
  // `as const` keeps the two words as literal types; as plain strings they would not fit the
  // options.
  const scroll = {
    scrollContainer,
    direction: 'horizontally',
    targetPosition: 'center',
    firstChild: items[0]!,
  } as const;
  expect(await scrollToElement(items[4]!, { ...scroll, maxDuration: 1, minDuration: 1 })).toBe(true);
  // The item starts at 400 and is 100 wide in a room of 300: 400 + (100 - 300) / 2 = 300.
  expect(scrollContainer.scrollLeft).toBe(300);
});

test('scrolls the page until an element is at its top, less an offset', async () => {
  // The second tall paragraph leaves enough page below for the element to reach the top.
  document.body.innerHTML = '<p style="margin: 0; height: 3000px"></p><b>Ende</b><p style="height: 3000px"></p>';
  await scrollToElement(document.querySelector('b')!, { offset: -48, maxDuration: 1, minDuration: 1 });
  // A negative offset stops the page 48 pixels early.
  expect(Math.round(document.querySelector('b')!.getBoundingClientRect().top)).toBe(48);
});
