/*
 * Checks the contact card: how its channels become links, and how the portrait changes shape with
 * the width of the window.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { drawnBy } from '../../test/drawn';
import { testElement } from '../../test/element';
import { atWidth } from '../../test/layout';
import { draw, render } from '../../test/render';
import example from './businesscard-contact.example';

testElement(example, { markup: ['name', 'info', 'phoneText'] });

const anchorsOf = (host: Element) => drawnBy(host).filter((inner) => inner instanceof HTMLAnchorElement);

test('shows an address as text, line by line, and searches the map for all of it', async () => {
  // The comma has to become a line break, while the tags must show as text. In the link, & and #
  // need encoding, or the search would end at the first of them.
  const primaryAddress = 'Meier & <b>Sohn</b> #2,28195 Bremen';
  const [anchor] = anchorsOf(await render('nuvra-ui-businesscard-contact', { primaryAddress }));
  expect(anchor!.innerText.trim()).toBe('Meier & <b>Sohn</b> #2\n28195 Bremen');
  expect(new URL(anchor!.href).searchParams.get('q')).toBe(primaryAddress);
});

test('links only what it is given, follows no script, and keeps its labels up to date', async () => {
  const host = await render('nuvra-ui-businesscard-contact', {
    lang: 'de',
    fax: '0421',
    facebook: 'https://www.example.de/mira',
    twitter: 'javascript:alert()',
    twitterAccountName: 'Mira',
  });
  // A script address leaves a link without href that still shows its account name. The profile
  // without a name shows its address, shortened.
  expect(anchorsOf(host).map((anchor) => [anchor.getAttribute('href'), anchor.textContent])).toEqual([
    ['fax:0421', '0421'],
    ['https://www.example.de/mira', 'example.de/mira'],
    [null, 'Mira'],
  ]);
  // Labels are filled in at each render, so the new number has to reach the label too.
  host.fax = '030';
  await expect.poll(() => anchorsOf(host)[0]!.ariaLabel).toBe('Sende ein Fax an 030');
});

test('sets a square portrait beside the text, except on a phone', async () => {
  // The test begins at a phone's width, where the card stays vertical in spite of the setting;
  // only the wider window brings the square picture.
  const image = (await draw(create(example, { vertical: false }))).querySelector('nuvra-ui-image')!;
  expect(image.aspectRatio).toBe('ratio-4x3');
  await atWidth(900);
  await expect.poll(() => [image.aspectRatio, image.offsetWidth < 300]).toEqual(['ratio-1x1', true]);
});
