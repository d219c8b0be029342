/*
 * Draws the page header in a browser and checks what it hands to its slotted children, how it
 * follows the width, which clicks it passes on and when its bars slide. Apart from the shared
 * element checks and the "false" test, the tests start from the example's content and override
 * single properties.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { atWidth, drawMarkup } from '../../test/layout';
import { draw } from '../../test/render';
import example from './page-header.example';

testElement(example);

test('sets up the headlines and buttons that it holds', async () => {
  const host = await draw(create(example, { headlineHtmlTag: 'h2', scheme: 'turquoise' }));
  // The second tag is one level below the `h2` asked for. The shadow comes from the headline's own
  // white scheme, not from the turquoise of the header.
  expect(Array.from(host.querySelectorAll('nuvra-ui-headline'))).toMatchObject([
    { headlineHtmlTag: 'h2', size: 'h1', textShadow: true },
    { headlineHtmlTag: 'h3', size: 'h5' },
  ]);
  expect(host.querySelector('nuvra-ui-button')!.scheme).toBe('turquoiseInverted');
});

test('on a phone it has no colour bar, and its headline at the bottom', async () => {
  const { shadowRoot } = await draw(create(example, { colorBars: 'limeyellow' }));
  const find = (name: string) => shadowRoot!.querySelector(`.nuvraui-${name}`);
  // Both classes must sit on the same element, although `headlinePosition` is still `top` here.
  expect([find('color-bars'), find('bottom')]).toEqual([null, find('headline-area')]);
  await atWidth(1024);
  await expect.poll(() => find('top')).toBe(find('headline-area'));
  expect(getComputedStyle(find('color-bars')!).backgroundColor).toBe('rgb(227, 224, 0)');
});

test('passes on clicks only while it shows its content', async () => {
  const host = await draw(create(example));
  const heard = vi.fn();
  host.addEventListener('pageHeaderClick', ({ detail }) => heard(detail.type));
  await page.getByRole('button').click();
  host.showContent = false;
  // Clicks the inner button directly and without waiting for a redraw, since the handler reads
  // `showContent` when the event arrives.
  host.querySelector('nuvra-ui-button')!.shadowRoot!.querySelector('button')!.click();
  expect(heard.mock.calls).toEqual([['buttonClick']]);
});

test('what is "false" in the page stays so when it is drawn again', async () => {
  const host = await drawMarkup<HTMLNuvraUiPageHeaderElement>(
    '<nuvra-ui-page-header show-content="false"></nuvra-ui-page-header>',
  );
  // Any changed property would do: it causes the redraw that the reflected "false" has to survive,
  // while the default is true.
  host.colorBars = 'red';
  await redrawn();
  expect([host.showContent, host.getAttribute('show-content')]).toEqual([false, 'false']);
});

test('its bars slide in again when it comes back into view', async () => {
  const host = await draw(create(example, { animation: true }));
  host.style.marginTop = '3000px';
  await redrawn();
  const [sliding] = host.shadowRoot!.getAnimations();
  sliding!.finish();
  // Back in view, the observer sets the finished animation's time to 0, and so it runs again.
  host.style.marginTop = '0';
  await expect.poll(() => sliding!.playState).toBe('running');
});
