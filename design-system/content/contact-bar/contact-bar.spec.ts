/*
 * Drives the contact bar in a real browser, by pointer, touch, keys and resizes, on wide and
 * narrow pages. Most tests draw the example through one helper, then compare which layers are
 * visible and which layer events reached the bar. Drawing follows state changes, and an item
 * toggles its layer in a timeout after the click, so results are mostly polled instead of read at
 * once.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { atWidth } from '../../test/layout';
import { draw, render } from '../../test/render';
import example from './contact-bar.example';

testElement(example);

async function bar(width: number) {
  // The width comes first, because the bar chooses between list and modal as it is connected.
  await atWidth(width);
  const host = await draw(create(example, { lang: 'de' }));
  const events: string[] = [];
  for (const name of ['contactLayerOpen', 'contactLayerClose']) host.addEventListener(name, () => events.push(name));
  const layers = Array.from(host.querySelectorAll('nuvra-ui-contact-layer'));
  return {
    host,
    events,
    layers,
    // Asks the browser anew at each call, in the order of the example: Rückruf, then Zeiten.
    shown: () => layers.map((layer) => layer.checkVisibility()),
    // An empty name gives the bar itself; a part that is not drawn, such as a closed modal, gives
    // null.
    part: (name: string) => host.shadowRoot!.querySelector<HTMLElement>(`.nuvraui-contact-bar${name}`),
  };
}

const opener = () => page.getByRole('button', { name: 'Kontakt' });
const item = (name: string) => page.getByRole('link', { name });

test('on a wide page it opens under the pointer, and shows one layer at a time', async () => {
  const { events, layers, part, shown } = await bar(1280);
  await expect.poll(() => part('')!.offsetWidth).toBe(64);
  await userEvent.hover(part('')!);
  await redrawn(); // the items move as it opens
  await item('Rückruf').click();
  await expect.poll(shown).toEqual([true, false]);
  // The layer's minimum height is the bar's height plus 2 * 48 px, hence 96.
  await expect.poll(() => layers[0]!.offsetHeight - part('')!.offsetHeight).toBe(96);
  await item('Zeiten').click();
  await expect.poll(shown).toEqual([false, true]);
  await item('Zeiten').click();
  await expect.poll(shown).toEqual([false, false]);
  // Items hide layers by setting visible, which emits nothing; contactLayerClose comes only from
  // the cross or Escape.
  expect(events).toEqual(['contactLayerOpen', 'contactLayerOpen']);
});

test('a tap opens it, and the finger that leaves does not close it', async () => {
  const { part } = await bar(1280);
  const touch = (type: string) =>
    part('')!.dispatchEvent(new PointerEvent(type, { pointerType: 'touch', bubbles: true }));
  touch('pointerover');
  part('')!.click();
  // Were touch treated like a mouse, this would close the bar at once, as no layer is visible.
  touch('pointerout');
  await expect.poll(() => part('')!.offsetWidth).toBeGreaterThan(64);
});

test('stays open while a layer shows, until a click elsewhere', async () => {
  const { events, layers, part, shown } = await bar(1500);
  const elsewhere = await render('nuvra-ui-button', { text: 'Woanders' });
  await userEvent.hover(part('')!);
  await redrawn(); // the items move as it opens
  await item('Rückruf').click();
  await expect.poll(shown).toEqual([true, false]);
  await userEvent.hover(elsewhere);
  await redrawn();
  expect(part('__list')).not.toHaveClass('nuvraui-close-contact-bar');
  // The press starts inside the layer and ends outside, which must not pass for a click elsewhere.
  await userEvent.dragAndDrop(layers[0]!.firstElementChild!, elsewhere); // selects its text
  expect(shown()).toEqual([true, false]);
  await userEvent.click(elsewhere);
  await expect.poll(() => [part('')!.offsetWidth, shown()]).toEqual([64, [false, false]]);
  expect(events).toEqual(['contactLayerOpen']);
});

test.each([390, 900])('at %i px the keys lead from the opener to a layer, and Escape closes all', async (width) => {
  const { events, shown } = await bar(width);
  opener().element().focus();
  await userEvent.keyboard('{Enter}');
  await expect.element(item('Rückruf')).toBeVisible();
  // The modal puts its cross before the items, so a phone needs three Tabs (cross, Anrufen,
  // Rückruf) and a wider page two.
  await userEvent.keyboard(`${'{Tab}'.repeat(width < 768 ? 3 : 2)}{Enter}`);
  await expect.poll(shown).toEqual([true, false]);
  // The layer hears Escape on the document and emits its close event; the bar answers by closing
  // and focusing the opener.
  await userEvent.keyboard('{Escape}');
  await expect.poll(() => opener().query()?.ariaExpanded).toBe('false');
  expect(events).toEqual(['contactLayerOpen', 'contactLayerClose']);
  await expect.poll(() => opener().element().matches(':focus')).toBe(true);
  await userEvent.keyboard('{Enter}');
  await expect.element(item('Rückruf')).toBeVisible();
  // No layer is visible now, so the bar's own key handler does the closing.
  await userEvent.keyboard('{Escape}');
  await expect.poll(() => opener().query()?.ariaExpanded).toBe('false');
});

test('a resize closes a layer, but the keyboard of a phone does not', async () => {
  const { shown } = await bar(390);
  await opener().click();
  await item('Rückruf').click();
  await expect.poll(shown).toEqual([true, false]);
  // The width stays 390 and only the height changes, as when an on-screen keyboard appears.
  await page.viewport(390, 500);
  await redrawn();
  expect(shown()).toEqual([true, false]);
  await page.viewport(844, 390);
  await expect.poll(shown).toEqual([false, false]);
});

test('a layer in which one writes stays when the device is turned, or a script sends a resize', async () => {
  const { layers, shown } = await bar(390);
  // The field stands in the layer's own content, so focus in it counts as focus held by the layer.
  const field = layers[0]!.appendChild(document.createElement('input'));
  await opener().click();
  await item('Rückruf').click();
  await expect.poll(shown).toEqual([true, false]);
  await userEvent.type(field, 'An');
  dispatchEvent(new Event('resize'));
  for (const [width, height] of [
    [844, 390],
    [390, 844],
  ] as const) {
    await page.viewport(width, height);
    await redrawn();
    // Nothing focuses the field again, so An + na + na becomes Annana only if focus survives both
    // turns.
    await userEvent.keyboard('na');
  }
  expect([shown(), field.value, field.matches(':focus')]).toEqual([[true, false], 'Annana', true]);
});

test('on a phone the cross of a layer closes the modal too, as a tap beside the list does', async () => {
  const { part } = await bar(390);
  await opener().click();
  await item('Rückruf').click();
  await expect.poll(() => part('__list-modal')!.offsetHeight).toBe(0);
  await page.getByRole('button', { name: 'close' }).click();
  // The closed modal leaves the tree altogether, so its part is null.
  await expect.poll(() => part('__modal')).toBeNull();
  await opener().click();
  await expect.element(item('Rückruf')).toBeVisible();
  // The corner belongs to the modal itself, not to an item. The document listener ignores clicks
  // inside the bar, so the modal's own handler must close it.
  await userEvent.click(part('__modal')!, { position: { x: 20, y: 20 } });
  await expect.poll(() => part('__modal')).toBeNull();
});

test('has an opener as soon as it has items, and knows their layers', async () => {
  const host = await render('nuvra-ui-contact-bar', { lang: 'de' });
  expect(opener().query()).toBeNull();
  // The items arrive after the first drawing, so the bar must draw again to get its opener, and
  // look up layers when it needs them.
  host.innerHTML = example.content!;
  await opener().click();
  await item('Rückruf').click();
  await expect.poll(() => host.querySelector('nuvra-ui-contact-layer')!.visible).toBe(true);
  await userEvent.keyboard('{Escape}');
  await expect.element(opener()).toBeVisible();
});
