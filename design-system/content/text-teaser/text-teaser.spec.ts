/*
 * Draws the example teaser and checks where its parts stand, how its headline size is limited and
 * which scheme its button gets. What changes only with the next drawing is polled; the rest is
 * read at once.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { drawnBy } from '../../test/drawn';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './text-teaser.example';

testElement(example, { markup: ['headlineText'] });

test.each([
  ['center', ['center', 'center', 'center', 'center']],
  ['right', ['right', 'right', 'left', 'left']],
  ['', ['right', 'right', 'left', 'left']],
])('`align` "%s" places pictogram, number, text and button', async (align, sides) => {
  const content = `${example.content}<nuvra-ui-number slot="number" value="12"></nuvra-ui-number>`;
  const host = await draw(create({ ...example, content }, { align }));
  // Only direct div children count, so the headline, an element of its own, is skipped. Four
  // remain: pictogram, number, text and button. With right, the last two still get left.
  const boxes = host.shadowRoot!.querySelectorAll('.nuvraui-text-teaser-content > div');
  expect(Array.from(boxes, (box) => box.className.split('alignment-')[1])).toEqual(sides);
});

test('a centred headline has all its lines in the middle', async () => {
  const host = await draw(create(example, { align: 'center' }));
  const [heading] = host.shadowRoot!.querySelector('nuvra-ui-headline')!.shadowRoot!.children;
  expect(getComputedStyle(heading!).textAlign).toBe('center');
});

test('keeps its headline within the sizes h3 to h5', async () => {
  const host = await draw(create(example));
  host.size = 'h2';
  // The size is clamped before the next drawing and written back to the property, so h2 ends as h3
  // on the host too.
  await expect.poll(() => drawnBy(host).some((inner) => inner.localName === 'h3')).toBe(true);
  expect(host.size).toBe('h3');
});

test('its buttons follow a change of its scheme', async () => {
  const host = await draw(create(example, { scheme: 'red' }));
  const schemes = [host.querySelector('nuvra-ui-button')!.scheme];
  for (const scheme of ['turquoise', 'turquoiseDark']) {
    host.scheme = scheme;
    // Read without waiting: the watcher hands the button its scheme as soon as the property is
    // set.
    schemes.push(host.querySelector('nuvra-ui-button')!.scheme);
  }
  expect(schemes).toEqual(['', 'turquoiseInverted', '']);
});

test('its button stands at the bottom, however high it is', async () => {
  const host = await draw(create(example));
  host.style.height = '600px';
  const bottomOf = (element: Element) => element.getBoundingClientRect().bottom;
  expect(bottomOf(host) - bottomOf(host.querySelector('nuvra-ui-button')!)).toBe(48);
});
