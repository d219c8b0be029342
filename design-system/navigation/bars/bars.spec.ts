/*
 * Runs the shared element checks for the five bar parts, then measures what depends on layout: the
 * heights of the bars, the burger's place and width limit, and how columns share the room. The
 * width of the window drives the last two, with the change between 1023 and 1024 px.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { atWidth, boxOf, drawMarkup } from '../../test/layout';
import { draw } from '../../test/render';
import column from './navigation-column.example';
import logo from './navigation-logo.example';
import main from './navigation-main.example';
import meta from './navigation-meta.example';
import toolbar from './navigation-toolbar.example';

testElement(meta);
testElement(toolbar);
testElement(main);
testElement(column);
testElement(logo);

test('each bar has its height, and its links stay within it in one row', async () => {
  await atWidth(1280);
  const bars = await Promise.all([draw(create(meta)), draw(create(toolbar)), draw(create(main))]);
  expect(bars.map((bar) => bar.offsetHeight)).toEqual([48, 72, 68]);
  // A last child that starts at the bar's top has not wrapped below the one before it, as the
  // toolbar's link would under the logo.
  expect(bars.map((bar) => boxOf(bar.lastElementChild!).top - boxOf(bar).top)).toEqual([0, 0, 0]);
  expect(bars.map((bar) => boxOf(bar.lastElementChild!).height)).toEqual([46, 72, 64]);
});

// The burger is drawn for "left" at both widths, but its column hides it from 1024 px on, and
// hidden buttons are not found by role. "top" is no known position and draws none.
test.each([
  [1023, 'left', 1],
  [1023, 'top', 0],
  [1024, 'left', 0],
])('at %i px the burger position "%s" shows %i burger', async (width, burgerPosition, count) => {
  await atWidth(width);
  await draw(create(main, { burgerPosition }));
  expect(page.getByRole('button').elements()).toHaveLength(count);
});

test('columns show and grow by the width of the window', async () => {
  // Both columns are empty, so a width above 0 can only come from growing. The window must start
  // narrower than 1024 px for the first result.
  const bar = await drawMarkup(`
    <nuvra-ui-navigation-meta>
      <nuvra-ui-navigation-column visible-on="desktop" grow></nuvra-ui-navigation-column>
      <nuvra-ui-navigation-column grow-mobile></nuvra-ui-navigation-column>
    </nuvra-ui-navigation-meta>`);
  const growing = () => Array.from(bar.children, (child) => boxOf(child).width > 0);
  expect(growing()).toEqual([false, true]);
  await atWidth(1024);
  await expect.poll(growing).toEqual([true, false]);
});
