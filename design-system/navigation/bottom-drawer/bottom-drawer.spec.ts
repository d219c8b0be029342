/*
 * Checks the drawer closed, opened and moved in and out of the page. Its state is read in two
 * places: isOpened on the host, and the overflow style that it writes on the body while it is open
 * and connected. Sizes are measured against a window 844 px high.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { atWidth, boxOf, drawMarkup, partOf } from '../../test/layout';
import { draw } from '../../test/render';
import example from './bottom-drawer.example';

testElement(example);

const isLocked = () => document.body.style.overflow === 'hidden';

// The large layout needs the content's 1000 px to be less than the window's width minus 272: 1200
// gives 928 and fails, 1300 gives 1028 and passes.
test.each([
  [500, 48, false],
  [900, 55, false],
  [1200, 65, false],
  [1300, 65, true],
])('at %i px only its header of %i px shows', async (width, height, isLarge) => {
  await atWidth(width);
  // Appended without waiting for the first drawing, since getHeight has to wait for that itself.
  const host = document.body.appendChild(create(example, { maximumContentWidth: 1000 }));
  expect(await host.getHeight()).toBe(height);
  expect(boxOf(partOf(host, 'bottom-drawer-wrapper')).top).toBe(844 - height);
  expect(partOf(host, 'bottom-drawer-header-wrapper-large-screen') !== null).toBe(isLarge);
  // The link in the closed drawer must be out of reach for screen readers too, not just below the
  // window's edge.
  expect(page.getByRole('link').elements()).toEqual([]);
});

test('its header opens it, and the dimmed page closes it, but not its content', async () => {
  const host = await draw(create(example));
  await page.getByRole('button', { name: 'Preis berechnen' }).click();
  await userEvent.click(host.firstElementChild!, { position: { x: 5, y: 5 } });
  // a text that is selected there may end beside it
  await userEvent.dragAndDrop(host.firstElementChild!, partOf(host, 'bottom-drawer'), {
    targetPosition: { x: 5, y: 5 },
  });
  expect([host.isOpened, isLocked()]).toEqual([true, true]);
  await userEvent.click(partOf(host, 'bottom-drawer'), { position: { x: 5, y: 5 } });
  expect([host.isOpened, isLocked()]).toEqual([false, false]);
  partOf(host, 'bottom-drawer-header-wrapper').focus();
  // Made by hand so that the test can ask afterwards whether its default was prevented.
  const key = new KeyboardEvent('keydown', { key: ' ', cancelable: true, bubbles: true });
  // The document names only the host as focused; the header inside is found through the shadow
  // root.
  document.activeElement!.shadowRoot!.activeElement!.dispatchEvent(key);
  expect(key.defaultPrevented).toBe(true); // else the page scrolls
  await expect.element(page.getByRole('button', { name: 'Schließen' })).toBeVisible();
});

// Removing an open drawer gives the scrolling back although isOpened stays true, and adding it
// again locks the page once more.
test('holds the page only while it is on it', async () => {
  const host = await draw(create(example, { isOpened: true }));
  expect(isLocked()).toBe(true);
  host.remove();
  expect(isLocked()).toBe(false);
  document.body.append(host);
  expect(isLocked()).toBe(true);
});

// The link must not take on the red of the section around the drawer. A link drawn on its own is
// the measure, so no colour value is fixed here.
test('its content has the colours for its white panel, wherever it stands', async () => {
  const link = '<nuvra-ui-link text="Tarife" href="/tarife"></nuvra-ui-link>';
  const onWhite = await drawMarkup(link);
  const section = await drawMarkup(
    `<nuvra-ui-section background-color="red"><nuvra-ui-bottom-drawer>${link}</nuvra-ui-bottom-drawer></nuvra-ui-section>`,
  );
  const colorOf = (element: Element) => getComputedStyle(element).getPropertyValue('--contentColor');
  expect(colorOf(section.querySelector('nuvra-ui-link')!)).toBe(colorOf(onWhite));
});
