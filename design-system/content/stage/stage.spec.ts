/*
 * Checks how the stage hands settings down to the elements in its slots, and how it fits itself
 * into the window. Most tests draw the example with a few props changed. What follows from a later
 * change or from measuring is polled, since the stage draws and measures asynchronously.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { atWidth, boxOf, partOf } from '../../test/layout';
import { draw, render } from '../../test/render';
import example from './stage.example';

testElement(example, { markup: ['subheadlineText'] });

// The size h5 is raised to h3, the smallest allowed on a stage, and the headline gets right
// although the stage itself is told left.
test('keeps its headline large and at the right, and breaks the line below it', async () => {
  const content = '<nuvra-ui-headline slot="headline" size="h5" text="Strom"></nuvra-ui-headline>';
  const host = await draw(
    create({ ...example, content }, { alignment: 'left', headlineHtmlTag: 'h1', subheadlineText: 'Strom\\nGas' }),
  );
  expect(host.firstElementChild).toMatchObject({
    size: 'h3',
    alignment: 'right',
    headlineHtmlTag: 'h1',
    scheme: 'white',
  });
  // innerText gives a rendered line break as a newline; textContent would not show it.
  expect(partOf(host, 'subheadline').innerText).toBe('Strom\nGas');
});

// Scheme and box together make the stage recolour its buttons, too; with either one missing they
// keep their own scheme. The example's button-on-image is withdrawn because the button now stands
// on the box.
test('what stands in a red box takes its colours', async () => {
  const host = await draw(create(example, { scheme: 'red', enableContentOnBackground: true }));
  expect(host.querySelector('nuvra-ui-button')).toMatchObject({ scheme: 'redInverted', buttonOnImage: false });
  expect(host.querySelector('nuvra-ui-headline')).toMatchObject({ scheme: 'white', textShadow: false });
  expect(getComputedStyle(partOf(host, 'subheadline')).color).toBe('rgb(255, 255, 255)');
});

test('its headline stays legible when a white box comes behind it', async () => {
  const host = await draw(create(example));
  const headline = host.querySelector('nuvra-ui-headline')!;
  expect(headline).toMatchObject({ scheme: 'white', textShadow: true });
  // White would vanish on the white box, so the headline's scheme is chosen anew from the box's
  // background, and the shadow goes.
  host.enableContentOnBackground = true;
  await expect.poll(() => headline.scheme).toBe('red');
  expect(headline.textShadow).toBe(false);
});

// The headline's own scheme counts only while the stage has none; a scheme on the stage would
// override it.
test('a headline keeps its own colour in a box that has no scheme', async () => {
  const content = '<nuvra-ui-headline slot="headline" scheme="turquoise" text="Strom"></nuvra-ui-headline>';
  const host = await draw(create({ ...example, content }, { enableContentOnBackground: true }));
  expect(host.querySelector('nuvra-ui-headline')!.scheme).toBe('turquoise');
});

test('its white headline is legible without a picture', async () => {
  const host = await draw(create({ ...example, content: '' }));
  const background = () => getComputedStyle(partOf(host, 'image-layer')).backgroundColor;
  // The dark layer is there only for white text straight on the picture; scheme red, like a box,
  // does without it.
  expect(background()).toBe('rgb(57, 57, 58)');
  host.scheme = 'red';
  await expect.poll(background).toBe('rgba(0, 0, 0, 0)');
});

test('fills the window but for the bars, which it measures unless it is told their height', async () => {
  // The drawer has to be in the page before the stages, which look for it when they measure.
  const bars = await (await render('nuvra-ui-bottom-drawer', { headerText: 'Rechner' })).getHeight();
  // At a height of 0 the comparison below would pass even if nothing were measured.
  expect(bars).toBeGreaterThan(0);
  const measuring = await draw(create(example, { fullHeight: true }));
  const told = await draw(create(example, { fullHeight: true, headerHeight: 100 }));
  await expect.poll(() => [measuring.offsetHeight, told.offsetHeight]).toEqual([844 - bars, 744]);
});

test('its indicator leads to what follows it', async () => {
  const place = document.body.appendChild(document.createElement('main'));
  // The offset keeps the stage from starting at the top, so a scroll by its height alone would
  // fall short.
  place.style.cssText = 'position: relative; margin-top: 300px';
  const host = await draw(create(example, { fullHeight: true, lang: 'en' }), place);
  // Without this tail the page could not scroll far enough to bring the stage's lower edge to the
  // top.
  document.body.appendChild(document.createElement('div')).style.height = '2000px';
  await page.getByRole('button', { name: 'Scroll down' }).click();
  // Math.abs comes first because rounding a small negative number gives -0, which toBe tells apart
  // from 0.
  await expect.poll(() => Math.round(Math.abs(boxOf(host).bottom))).toBe(0);
});

test('on a phone a button pauses its video; a wide page with a mouse has none', async () => {
  const content = '<nuvra-ui-videoplayer slot="video" src="/sandbox/video/seconds.webm"></nuvra-ui-videoplayer>';
  const host = await draw(create({ ...example, content }, { lang: 'en' }));
  const player = host.querySelector('nuvra-ui-videoplayer')!;
  // The spy still calls the real method, so the player does pause.
  const pause = vi.spyOn(player, 'pausePlayback');
  expect([player.useAsBackground, player.offsetHeight]).toEqual([true, host.offsetHeight]);
  await page.getByRole('button', { name: 'Pause playback' }).click();
  await expect.element(page.getByRole('button', { name: 'Resume playback' })).toBeVisible();
  expect(pause).toHaveBeenCalledOnce();
  await atWidth(1200);
  // At 1200 px only a touch screen or videoPlaybackOption would keep the button, and neither
  // applies here.
  await expect.poll(() => partOf(host, 'icon-text-wrapper')).toBeNull();
});
