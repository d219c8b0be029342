/*
 * Draws sections from markup and reads the outcome from computed styles, reflected attributes and
 * the parts they draw. The helper section builds a host with optional content and a following
 * neighbour, and paddingOf reads the spacing of its inner box. Tests that depend on a breakpoint
 * set the width before they draw. Changes made to a host after it is drawn are polled, because the
 * redraw comes later.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { drawnBy } from '../../test/drawn';
import { testElement } from '../../test/element';
import { atWidth, drawMarkup, partOf } from '../../test/layout';
import example from './section.example';

testElement(example);

/**
 * What is passed as after stands beside the section, not in it, and so can serve as the next
 * section on the page.
 */
const section = (attributes = '', content = '', after = '') =>
  drawMarkup<HTMLNuvraUiSectionElement>(`<nuvra-ui-section ${attributes}>${content}</nuvra-ui-section>${after}`);
const paddingOf = (host: Element) => getComputedStyle(partOf(host, 'section-inner')).padding;

test('gives its colour to what stands in it, unless it is transparent', async () => {
  const inner = (color: string) =>
    `<nuvra-ui-section ${color}><nuvra-ui-headline text="Strom"></nuvra-ui-headline></nuvra-ui-section>`;
  // The first inner section is transparent, so its headline stays white as on the red around it.
  // The second has no colour, which means white, and its headline turns red.
  const host = await section('background-color="red"', inner('background-color="transparent"') + inner(''));
  const colors = Array.from(host.querySelectorAll('nuvra-ui-headline'), (headline) => getComputedStyle(headline).color);
  expect(colors).toEqual(['rgb(255, 255, 255)', 'rgb(234, 27, 10)']);
  // A transparent section leaves innerBackground undefined, so the attribute is absent rather than
  // empty.
  expect([host, ...host.children].map((each) => each.getAttribute('inner-background'))).toEqual([
    'nuvra-red',
    null,
    'nuvra-white',
  ]);
});

// Padding reads top, sides, bottom. As a footer at 1500 px the section has 48px above instead of
// 112px and 64px below instead of 120px. An offset also sets the class remove-bottom-padding, so
// at 900 px the 64px below become 0px.
test.each([
  [1500, '', '112px 48px 120px'],
  [1280, '', '72px 48px 80px'],
  [900, '', '56px 24px 64px'],
  [390, '', '40px 24px 48px'],
  [1500, 'use-as-footer', '48px 48px 64px'],
  [1500, 'use-as-footer remove-top-spacing full-width', '0px 0px 64px'],
  [900, 'background-offset', '56px 24px 0px'],
])('at %i px with "%s" it keeps %s free', async (width, attributes, padding) => {
  await atWidth(width);
  expect(paddingOf(await section(attributes))).toBe(padding);
});

test('inside another it has a spacing of its own, and marks its grids', async () => {
  await atWidth(1280);
  const grid = '<nuvra-ui-grid-control></nuvra-ui-grid-control>';
  const host = await section('', `<nuvra-ui-section full-width>${grid}</nuvra-ui-section>`);
  // At 1280 px an outer section would have 72px 48px 80px; the inner one finds a section among its
  // ancestors when it loads and gets the smaller spacing.
  expect(paddingOf(host.firstElementChild!)).toBe('48px 32px');
  expect(host.querySelector('nuvra-ui-grid-control')!.classList).toContain('ignore-column-gaps');
});

test('a wall joins its grids, until it is taken away', async () => {
  const host = await section('wall', '<nuvra-ui-grid-control></nuvra-ui-grid-control>'.repeat(2));
  const grid = host.querySelector('nuvra-ui-grid-control')!;
  const gaps = () => [getComputedStyle(grid).marginBottom, getComputedStyle(partOf(grid, 'grid-container')).gap];
  expect([...gaps(), grid.sameHeight]).toEqual(['0px', '0px', true]);
  // The watcher writes the same four grid properties for both values, so false has to bring back
  // the margin and the gap of 16px.
  host.wall = false;
  await expect.poll(gaps).toEqual(['16px', '16px']);
});

test.each([
  ['<nuvra-ui-section background-color="ultralightgrey"></nuvra-ui-section>', 'rgb(246, 246, 247) 80px'],
  ['', 'rgb(255, 255, 255) 80px'],
])('its offset has the colour of what follows: "%s"', async (next, band) => {
  // The colour is read from the next section in document order once this one has loaded. With
  // nothing after it, the band falls back to white.
  await atWidth(1500);
  const host = await section('background-color="red" background-offset', '', next);
  expect(getComputedStyle(partOf(host, 'section-wrapper')).backgroundImage).toContain(band);
});

test('a picture fills it', async () => {
  const picture = '<nuvra-ui-image slot="background-image" src="/sandbox/pictures/wind.svg"></nuvra-ui-image>';
  const host = await section('', picture);
  // The boxes must be equal, so the picture also covers the section's padding and not just its
  // column.
  expect(host.firstElementChild!.getBoundingClientRect()).toEqual(host.getBoundingClientRect());
});

test('its button pauses and resumes the video behind it, and is not there without one', async () => {
  const player =
    '<nuvra-ui-videoplayer slot="background-video" src="/sandbox/video/seconds.webm"></nuvra-ui-videoplayer>';
  // The option alone draws no button: the section also needs a player in its background.
  const without = '<nuvra-ui-section video-playback-option></nuvra-ui-section>';
  const host = await section('lang="de" video-playback-option', player, without);
  const isPaused = () => drawnBy(host.firstElementChild!).find((inner) => inner instanceof HTMLVideoElement)?.paused;
  // Playback starts on its own after loading; the click has to wait for that, or there would be
  // nothing to pause.
  await expect.poll(isPaused).toBe(false);
  await page.getByRole('button', { name: 'Wiedergabe anhalten' }).click();
  await expect.poll(isPaused).toBe(true);
  await page.getByRole('button', { name: 'Wiedergabe fortsetzen' }).click();
  await expect.poll(isPaused).toBe(false);
  expect(partOf(host.nextElementSibling!, 'icon-text-wrapper')).toBeNull();
});

test('becomes the footer and a section again', async () => {
  const host = await section();
  // The part is looked up on each call, because footer and section are different elements and a
  // kept reference would point to the replaced one.
  const root = () => [partOf(host, 'section-wrapper').localName, partOf(host, 'section-wrapper').ariaLabel];
  host.useAsFooter = true;
  await expect.poll(root).toEqual(['footer', 'footer-navigation']);
  host.useAsFooter = false;
  await expect.poll(root).toEqual(['section', null]);
});
