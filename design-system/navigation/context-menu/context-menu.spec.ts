/*
 * Drives the menu in a real browser, once as a list and once as the touch picker. `menuOn` puts it
 * into an opener's `context-menu` slot and returns the opener, the menu and a function that reads
 * the labels told so far. The tests then click, press keys or pick options and compare `visible`,
 * `value` and those labels. Touch tests call `withTouch` before they draw, because the menu asks
 * for the kind of device while it loads.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { atWidth, boxOf, drawMarkup, partOf, withTouch } from '../../test/layout';
import item from './context-menu-item.example';
import example from './context-menu.example';

testElement(example, { markup: ['label'] });
testElement(item, { markup: ['label'] });

const items = (...attributes: string[]) =>
  attributes.map((each) => `<nuvra-ui-context-menu-item ${each}></nuvra-ui-context-menu-item>`).join('');
const three = items('label="Neu" value="n"', 'label="Alt" value="a"', 'label="Teuer" value="t"');

/** A menu on an opener, and the labels of the items that it tells of. */
async function menuOn(opener: string, content: string, attributes = 'label="Sortieren"') {
  // Listens before the menu is drawn, as an item marked `selected-item` is already told of during
  // loading.
  const events = eventsOf(document.body, 'contextMenuItemOnSelect');
  // The opener comes with its attributes, and the closing tag takes just the part before the first
  // space: `nuvra-ui-icon name="more"` closes as `nuvra-ui-icon`.
  const host = await drawMarkup(
    `<${opener}><nuvra-ui-context-menu slot="context-menu" ${attributes}>${content}</nuvra-ui-context-menu></${opener.split(' ')[0]}>`,
  );
  const told = () => events.map(([, selected]) => (selected as HTMLNuvraUiContextMenuItemElement).label);
  return { host, menu: host.querySelector('nuvra-ui-context-menu')!, told };
}

const link = 'nuvra-ui-link text="Reihenfolge"';

describe('as a list', () => {
  test.each([link, 'nuvra-ui-icon name="more"', 'nuvra-ui-navigation-toolbar-icon-link text="Mehr"'])(
    'opens from <%s>, and closes with a choice or a click elsewhere',
    async (opener) => {
      const { host, menu, told } = await menuOn(opener, three);
      const open = () => host.shadowRoot!.querySelector<HTMLElement>('[tabindex]')!.click();
      // The second round chooses the same item again: the menu closes as before, but
      // `selectedMenuItem` does not change, so "Alt" is told once.
      for (const _ of ['chosen', 'chosen again']) {
        open();
        await page.getByRole('option', { name: 'Alt' }).click();
        expect([menu.visible, menu.value, told()]).toEqual([false, 'a', ['Alt']]);
      }
      open();
      // A second click on the opener keeps the menu open, since its path includes the menu's
      // parent. The click on the body has no such path and closes it.
      open();
      expect(menu.visible).toBe(true);
      document.body.click();
      expect(menu.visible).toBe(false);
    },
  );

  test('keys go round from the selected item, and Space chooses and leads back to the opener', async () => {
    const { host, menu, told } = await menuOn(link, three.replace('value="t"', 'value="t" selected-item'));
    // An item selected in the markup is told, yet `value` stays undefined: it is written when the
    // user chooses.
    expect([menu.value, told()]).toEqual([undefined, ['Teuer']]);
    host.focus();
    await userEvent.keyboard('{Enter}');
    await expect.element(page.getByRole('listbox')).toBeVisible();
    // Tab moves from the opener to the list. From "Teuer", the last of three, the first arrow goes
    // round to "Neu" and the second reaches "Alt", which the space at the end chooses.
    await userEvent.keyboard('{Tab}{ArrowDown}{ArrowDown} ');
    expect([menu.visible, menu.value, told()]).toEqual([false, 'a', ['Teuer', 'Alt']]);
    // The focus goes to the tab stop within the opener's shadow root, which the document reports
    // as the opener itself.
    expect(document.activeElement).toBe(host);
  });

  test('lies over its opener and reaches towards the middle of the window', async () => {
    await atWidth(1280);
    const { host, menu } = await menuOn(link, three, 'label="Sortieren" menu-offset-x="20" visible');
    const title = () => boxOf(partOf(menu, 'context-menu-title'));
    await expect.poll(() => title().left).toBe(boxOf(host).left + 20);
    await expect.poll(() => title().top + 24).toBeCloseTo(boxOf(host).top + boxOf(host).height / 2, 0);
    // With a left edge of at least 900px the opener stands beyond 600, the middle of a 1200px
    // window. The menu then aligns right edges, and the offset of 20 counts leftwards.
    host.style.marginLeft = '900px';
    await atWidth(1200);
    await expect.poll(() => title().right).toBeCloseTo(boxOf(host).right - 20, 0);
  });

  test('says whether it is open, and closes when the focus leaves it', async () => {
    const { host, menu } = await menuOn(link, three);
    const opener = page.getByRole('link', { expanded: true });
    // Gives the second Tab a target in the page: a `focusout` without a `relatedTarget` leaves the
    // menu open.
    const next = host.parentElement!.appendChild(document.createElement('button'));
    host.focus();
    await userEvent.keyboard('{Enter}');
    await expect.element(opener).toBeVisible();
    await expect.element(page.getByRole('listbox')).toBeVisible();
    // The first Tab lands on the list, which is inside the opener, so nothing closes yet. The
    // second goes past both.
    await userEvent.keyboard('{Tab}');
    expect(menu.visible).toBe(true);
    await userEvent.keyboard('{Tab}');
    expect([document.activeElement, menu.visible]).toEqual([next, false]);
    await expect.element(opener).not.toBeInTheDocument();
  });

  test('in a box that cuts off at the end of the window, all its items can be reached', async () => {
    const markup = `<div style="height: 30px; margin-top: 800px; overflow: hidden"><nuvra-ui-icon name="more">
      <nuvra-ui-context-menu slot="context-menu" visible label="Mehr">${three}</nuvra-ui-context-menu></nuvra-ui-icon></div>`;
    const items = Array.from((await drawMarkup(markup)).querySelectorAll('nuvra-ui-context-menu-item'));
    // Asks which element is really painted on top at a point in the item. A clipped or covered
    // item would yield another element, and a point outside the window null.
    const hit = ({ left, top, height }: DOMRect) => document.elementFromPoint(left + 5, top + height / 2);
    await expect.poll(() => items.map((item) => hit(boxOf(item)) === item)).toEqual([true, true, true]);
  });

  test('takes in items that come later', async () => {
    const { menu, told } = await menuOn(link, three, 'label="Sortieren" size="small" visible');
    // The new item has no size of its own. The menu hands on "small" when it notices the added
    // child, and the height of 33 depends on that.
    menu.insertAdjacentHTML('beforeend', items('label="Billig"'));
    await page.getByRole('option', { name: 'Billig' }).click();
    expect([told(), boxOf(menu.lastElementChild!).height]).toEqual([['Billig'], 33]);
  });
});

describe('on touch', () => {
  // A locator searches anew at each use, so it can be made before any menu exists.
  const picker = page.getByRole('combobox');

  test('the picker covers its opener, and stays ready after a tap elsewhere', async () => {
    withTouch();
    const { host, menu, told } = await menuOn(link, three);
    // No picker was opened, so this tap is not one that closes it, and `visible` stays true.
    document.body.click();
    await picker.selectOptions('Teuer');
    expect(boxOf(picker.element())).toEqual(boxOf(host));
    expect([menu.visible, menu.value, told()]).toEqual([true, 't', ['Teuer']]);
  });

  test('only the tap that closes the picker is kept from the page', async () => {
    withTouch();
    const { host } = await menuOn(link, three);
    const heard = vi.fn();
    // Added after the menu's own document listener, and so called after it. Otherwise
    // `stopImmediatePropagation` could not keep the tap from this one.
    document.addEventListener('click', heard);
    onTestFinished(() => document.removeEventListener('click', heard));
    const elsewhere = document.body.appendChild(document.createElement('button'));
    const taps = async (...targets: Element[]) => {
      heard.mockClear();
      for (const target of targets) await userEvent.click(target);
      return heard.mock.calls.length;
    };
    expect(await taps(elsewhere)).toBe(1);
    // The tap on the opener is heard and makes the menu wait for the next `pointerdown`. The
    // following tap is swallowed, which leaves one of two.
    expect(await taps(host, elsewhere)).toBe(1); // the opener's own
    expect(await taps(elsewhere)).toBe(1);
  });

  test.each(['label="Mehr"', ''])(
    'with %j, an item without a value leads to its address, unless to script',
    async (label) => {
      withTouch();
      const hostile = `label="Böse" href="javascript:void(location.hash='boese')"`;
      // An empty third argument does not fall back to the default, so the second run has no title.
      // Its options start at place 0 instead of 1, and both runs must find the same items.
      const { told } = await menuOn(
        link,
        items('label="Eins" href="#eins"', 'label="Zwei" href="#zwei"', hostile),
        label,
      );
      // Were "Eins" chosen from the start, picking it would fire no change. Without a title
      // nothing is selected at all, hence the `?.`.
      expect((picker.element() as HTMLSelectElement).selectedOptions[0]?.label).not.toBe('Eins');
      for (const name of ['Eins', 'Zwei', 'Böse']) await picker.selectOptions(name);
      // The script item is told like the others, but the hash remains that of "Zwei", as its
      // address is not followed.
      expect([told(), location.hash]).toEqual([['Eins', 'Zwei', 'Böse'], '#zwei']);
    },
  );
});
