/*
 * Tests the list in a real browser, by what is visible, what the pager says and which events
 * arrive. Most tests start from `list`, which draws a list of numbered items and returns readers
 * for its current state. Since paging also scrolls, many checks poll, and a hook lets each scroll
 * end before the next test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { atWidth } from '../../test/layout';
import { draw } from '../../test/render';
import example, { listItems } from './list.example';

// Six items are one more than the smallest page holds, so the pager is drawn too.
testElement({ ...example, content: listItems(6) });

/**
 * Listens before it draws, or the `pageSizeChanged` sent at the start would be missed. `shown`
 * gives positions counted from 1, which match the numbers in the items' texts.
 */
async function list(props: Partial<HTMLNuvraUiListElement> = {}, count = 23) {
  const host = create({ ...example, content: listItems(count) }, props);
  const events = eventsOf(host, 'pageIncreased', 'pageDecreased', 'pageChanged', 'pageSizeChanged');
  await draw(host);
  await redrawn();
  const shown = () => Array.from(host.children).flatMap((item, index) => (item.checkVisibility() ? index + 1 : []));
  const part = (name: string) => host.shadowRoot!.querySelector(`.nuvraui-${name}`);
  return { host, events, shown, part, description: () => part('paging__description')?.textContent };
}

// A scroll to the list's top holds back keys and taps, those of the next test too.
afterEach(async () => {
  // The redraw comes first, so that a scroll begun by the last step already shows as loading.
  await redrawn();
  const isScrolling = () => document.querySelector('nuvra-ui-list')?.shadowRoot?.querySelector('.nuvraui-loading');
  await vi.waitUntil(() => !isScrolling(), { timeout: 10_000 });
});

const button = (name: string) => page.getByRole('button', { name });

test('its pager keeps to its own width', async () => {
  await atWidth(1280);
  const { host, part } = await list({ lang: 'de' });
  const isWithin = () => part('paging')!.scrollWidth <= host.clientWidth;
  // Sets the width and then reads the height, which makes the browser lay out anew at once.
  const heightOf = (width: string) => ((host.style.width = width), part('paging')!.clientHeight);
  // The window stays at 1280 px, so only the list's own width can make the pager taller.
  await expect.poll(() => heightOf('500px') - heightOf('768px')).toBeGreaterThan(0);
  // The poll measures 768 px last, so the narrow width has to be set again.
  heightOf('500px');
  expect(isWithin()).toBe(true);
});

test('turns its pages, and tells of it', async () => {
  const { events, shown, description, part } = await list({ lang: 'de' }, 7);
  expect([shown(), description()]).toEqual([[1, 2, 3, 4, 5], '1 - 5 von 7 Elementen']);
  expect(button('Vorherige Seite').element().matches(':disabled')).toBe(true);
  await button('Nächste Seite').click();
  await expect.poll(() => [shown(), description()]).toEqual([[6, 7], '6 - 7 von 7 Elementen']);
  await expect.poll(() => button('Nächste Seite').element().matches(':disabled')).toBe(true);
  await button('Vorherige Seite').click();
  await expect.poll(() => part('loading')).toBeNull();
  // Each event carries the new value: the size at the start, then the page arrived at.
  expect(events).toEqual([
    ['pageSizeChanged', 5],
    ['pageIncreased', 2],
    ['pageDecreased', 1],
  ]);
});

// Seven items make two pages, so one step disables the focused button, and focus would otherwise
// be lost.
test('a key that has come to the last page goes on in the field for the page', async () => {
  await list({}, 7);
  (button('Next page').element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  const field = page.getByRole('spinbutton', { name: 'Page' });
  await expect.poll(() => field.element().matches(':focus')).toBe(true);
});

// With 23 items there are five pages: 9 is held to 5, 2.7 is cut to 2, and -3 or nothing gives 1.
test.each([
  ['9', 5],
  ['2.7', 2],
  ['-3', 1],
  ['', 1],
])('takes a typed "%s" for page %i', async (typed, expected) => {
  const { host, events } = await list();
  const field = page.getByRole('spinbutton', { name: 'Page' });
  await field.fill(typed);
  await userEvent.keyboard('{Enter}');
  // The event comes even if the page stays the same, as from 1 to 1.
  expect([host.currentPage, events.at(-1)]).toEqual([expected, ['pageChanged', expected]]);
  await expect.element(field).toHaveValue(expected);
});

test('forgets a typed page that was not entered', async () => {
  await list();
  await page.getByRole('spinbutton').fill('4');
  // A click elsewhere takes the focus from the field without entering the 4.
  await page.getByText('Meldung 1', { exact: true }).click();
  await expect.poll(() => (page.getByRole('spinbutton').element() as HTMLInputElement).value).toBe('1');
});

// 25 and 1 are not on offer, so the smallest size, 5, takes their place.
test.each([
  [20, 20],
  [25, 5],
  [1, 5],
])('asked to begin with pages of %i it shows %i items', async (initialPageSize, count) => {
  expect((await list({ initialPageSize })).shown()).toHaveLength(count);
});

test('offers the sizes that it can fill, and begins again with the chosen one', async () => {
  await atWidth(1024);
  const { host, events, shown, part } = await list();
  // Starts away from page 1, so that the return to it can be seen.
  host.currentPage = 3;
  expect(Array.from(part('paging__items__control')!.children, (option) => Reflect.get(option, 'label'))).toEqual([
    '5',
    '10',
    '20',
  ]);
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: '10' }).click();
  await expect.poll(shown).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  // Leaves out the size sent at the start. The return to page 1 sends no event of its own.
  expect(events.slice(1)).toEqual([['pageSizeChanged', 10]]);
});

// The pager counts by the total of 40, while all ten items held stay visible on page 2.
test('in server mode it shows what it holds, and only counts', async () => {
  const { shown, description } = await list({ serverMode: true, totalItems: 40 }, 10);
  await button('Next page').click();
  await expect.poll(description).toBe('6 - 10 of 40 items');
  expect(shown()).toHaveLength(10);
});

test('leaves a page that is gone, and needs a pager only for more than one page', async () => {
  const { host, events, shown, part, description } = await list();
  host.currentPage = 5;
  await expect.poll(shown).toEqual([21, 22, 23]);
  // Four items fill less than one page, so page 5 gives way to page 1 and the pager goes.
  host.innerHTML = listItems(4);
  await expect.poll(() => [shown(), part('paging')]).toEqual([[1, 2, 3, 4], null]);
  host.innerHTML = listItems(12);
  await expect.poll(description).toBe('1 - 5 of 12 items');
  host.currentPage = 2;
  await redrawn();
  await host.reInitiateList();
  await expect.poll(shown).toEqual([1, 2, 3, 4, 5]);
  // Pages set from code, lost by shrinking or reset by the method send no event.
  expect(events).toEqual([['pageSizeChanged', 5]]);
});
