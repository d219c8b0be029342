/*
 * Draws tiles with the example's content or their own and checks the shortened text, the address
 * taken from the link, keyboard stops, shape and hover. Changes made after the first drawing are
 * polled, because the tile reads its children again and redraws later.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { atWidth } from '../../test/layout';
import { draw } from '../../test/render';
import example from './tiles-teaser.example';

testElement(example);

const tile = (content: string) => draw(create({ ...example, content }));

test('shows a long text shortened at a word, and leaves the one of the page whole', async () => {
  const host = await tile(`<nuvra-ui-text slot="text">${'Strom '.repeat(40)}</nuvra-ui-text>`);
  const shown = () => host.shadowRoot!.querySelector('nuvra-ui-text')?.textContent;
  // The limit is 160 characters. 26 words take 155 and the dots make it 158; a 27th word would
  // already reach 161.
  expect(shown()).toBe(`${'Strom '.repeat(26).trim()}...`);
  host.firstElementChild!.firstChild!.nodeValue = 'Strom';
  // The short text needs no copy, so the slot is back and the shadow root holds no text element.
  await expect.poll(shown).toBeUndefined();
  expect(host.firstElementChild!.checkVisibility()).toBe(true);
});

test('takes in a link, a picture and a headline that come later, and leads where the link leads by now', async () => {
  const host = await tile('');
  const leadsTo = () => host.shadowRoot!.querySelector('a')?.getAttribute('href');
  host.innerHTML = example.content!;
  await expect.poll(leadsTo).toBe('#umzug');
  expect(host.querySelector('nuvra-ui-headline')!.size).toBe('h4');
  expect(host.querySelector('nuvra-ui-image')!.useAsBackground).toBe(true);
  host.querySelector('nuvra-ui-link')!.href = '#einzug';
  await expect.poll(leadsTo).toBe('#einzug');
});

// A link without an address, or with one that safeAddress refuses, leaves the tile's own anchor at
// #.
test.each([
  ['href="/umzug"', '/umzug'],
  ['', '#'],
  ['href="javascript:alert()"', '#'],
])('with a link that has %s it leads to %s', async (attribute, href) => {
  const host = await tile(`<nuvra-ui-link slot="link" text="Mehr" ${attribute}></nuvra-ui-link>`);
  expect(host.shadowRoot!.querySelector('a')!.getAttribute('href')).toBe(href);
});

test('the Tab key stops once in it, at its link', async () => {
  // Gives Tab a known starting point just before the tile. The tile's anchor has tabindex -1, so
  // the first stop is the link inside.
  const before = document.body.appendChild(document.createElement('button'));
  const host = await draw(create(example));
  before.focus();
  await userEvent.tab();
  expect(document.activeElement).toBe(host.querySelector('nuvra-ui-link'));
});

test('takes another shape on a phone', async () => {
  const host = await draw(create(example, { aspectRatioMobile: 'ratio-4x3' }));
  host.style.width = '360px';
  // 360 wide at 4 to 3 gives 270; from 768 on the default square applies and gives 360.
  expect(host.offsetHeight).toBe(270);
  await atWidth(768);
  await expect.poll(() => host.offsetHeight).toBe(360);
});

test('under the pointer its picture fades to its colour, and its link answers', async () => {
  const host = await draw(create(example, { scheme: 'limeyellow' }));
  await userEvent.hover(host);
  await expect.poll(() => getComputedStyle(host.querySelector('nuvra-ui-image')!).opacity).toBe('0');
  await expect.poll(() => getComputedStyle(host.querySelector('nuvra-ui-text')!).color).toBe('rgb(176, 4, 2)');
  expect(host.querySelector('nuvra-ui-link')!.forceHoverStyle).toBe(true);
  // Moving to a second tile takes the pointer off the first, whose mouseleave handler switches the
  // link's hover style off.
  await userEvent.hover(await draw(create(example)));
  await expect.poll(() => host.querySelector('nuvra-ui-link')!.forceHoverStyle).toBe(false);
});
