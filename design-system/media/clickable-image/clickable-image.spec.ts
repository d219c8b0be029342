/*
 * Draws the example in a browser and works it with pointer and keyboard as a user would. Hotspots
 * are found by the name of their button, and their state is read from `active` and the
 * `data-dimmed` mark. Whatever is read only once, such as a position, is changed between `create`
 * and `draw`. Checks poll where a redraw or a measurement has to come first.
 */
import { afterEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw } from '../../test/render';
import example from './clickable-image.example';

testElement(example);

afterEach(() => page.viewport(390, 844));

const hotspotsOf = (host: Element) => Array.from(host.querySelectorAll('nuvra-ui-clickable-image-item'));
const button = (name: string) => page.getByRole('button', { name });

// The click on the tooltip's text changes nothing, because its path contains the hotspot. Enter
// works since the closed hotspot's button still has the focus. Only opening is told: seven actions
// give four events, and Sonne is there twice for its click and for Enter.
test('opens one hotspot at a time, dims the others, and tells the page', async () => {
  const host = await draw(create(example));
  const events = eventsOf(host, 'clickableImageItemClick');
  const states = () => hotspotsOf(host).map((one) => (one.active ? 'open' : one.matches('[data-dimmed]') ? 'dim' : ''));
  await button('Turm').click();
  await button('Sonne').click();
  await page.getByText('Solarpark').click();
  expect(states()).toEqual(['dim', 'dim', 'open']);
  await button('Sonne').click();
  expect(states()).toEqual(['', '', '']);
  await userEvent.keyboard('{Enter}');
  expect(states()).toEqual(['dim', 'dim', 'open']);
  await userEvent.keyboard('{Escape}');
  await button('Rotor').click();
  await userEvent.click(host, { position: { x: 5, y: 5 } });
  expect(states()).toEqual(['', '', '']);
  expect(events.map(([, id]) => id)).toEqual(['Turm', 'Sonne', 'Sonne', 'Rotor']);
});

// 100 does not lie below 100, so the second hotspot goes to the left edge and reads "62 0". Sonne,
// at 86, is past the limit of 85 and has its label on the left.
test('keeps the hotspots on their spots of the picture at any width, with labels where there is room', async () => {
  const host = create(example);
  hotspotsOf(host)[1]!.setAttribute('position-left', '100');
  await draw(host);
  const places = () => {
    const picture = page.getByRole('img', { name: 'Windräder' }).element().getBoundingClientRect();
    return hotspotsOf(host).map((hotspot) => {
      const { top, left } = hotspot.getBoundingClientRect();
      return `${Math.round(((top - picture.top) / picture.height) * 100)} ${Math.round(((left - picture.left) / picture.width) * 100)}`;
    });
  };
  await expect.poll(places).toEqual(['48 32', '62 0', '18 86']);
  const label = page.getByTitle('Sonne');
  await expect.element(label).not.toBeVisible();
  await page.viewport(1000, 844);
  await expect.element(label).toBeVisible();
  await expect.poll(places).toEqual(['48 32', '62 0', '18 86']);
  expect(label.element().getBoundingClientRect().right).toBeLessThan(hotspotsOf(host)[2]!.getBoundingClientRect().left);
});

test('hotspots that come later are like the others, and an open one that goes dims nothing any more', async () => {
  const host = create(example, { scheme: 'white' });
  const late = host.lastElementChild!;
  late.remove();
  await draw(host);
  await button('Turm').click();
  host.append(late);
  await expect.element(button('Sonne')).toBeVisible();
  // Read without polling: coming and going both run `dimOthers` at once. The hotspot that goes
  // still reaches the others through the container it remembered.
  const dimmed = () => hotspotsOf(host).map((one) => one.matches('[data-dimmed]'));
  expect([late.getAttribute('scheme'), ...dimmed()]).toEqual(['white', true, false, true]);
  hotspotsOf(host)[1]!.remove();
  expect(dimmed()).toEqual([false, false]);
});

test('a hotspot without a label is named by what it shows', async () => {
  const host = create(example);
  hotspotsOf(host)[0]!.removeAttribute('text-label');
  await draw(host);
  await expect.element(button('Schon eine leichte Brise')).toBeVisible();
});

// The clickable image hands down its own scheme even if that is undefined, so the hotspot's red is
// lost and turquoise applies.
test('its scheme replaces that of a hotspot, also when it has none', async () => {
  const host = create(example);
  const hotspot = hotspotsOf(host)[0]!;
  hotspot.setAttribute('scheme', 'red');
  await draw(host);
  expect(hotspot.innerBackground).toBe('nuvra-turquoise');
  host.scheme = 'white';
  await expect.poll(() => hotspot.innerBackground).toBe('nuvra-white');
  await expect.poll(() => hotspot.shadowRoot!.querySelector('nuvra-ui-button')!.scheme).toBe('discreetDark');
});
