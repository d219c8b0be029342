/*
 * Drives the tabs as a user and as a page would: by click, by arrow key, by index and by adding or
 * removing tabs. The helper tabs draws the example and returns the host with two readers, one for
 * the indexes told by tabChanged and one for the paragraph that is visible. Most outcomes are
 * polled, since redraws, changes to the children and the sliding bar all take effect later.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { drawnBy, redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { atWidth, boxOf, partOf } from '../../test/layout';
import { draw } from '../../test/render';
import tab from './tab.example';
import example from './tabs.example';

testElement(example);
testElement(tab);

async function tabs(activeTabIndex = 0) {
  const host = create(example, { activeTabIndex });
  // Listening begins before the first drawing, so an event sent at the start would be caught too.
  const events = eventsOf(host, 'tabChanged');
  await draw(host);
  return {
    host,
    changes: () => events.map(([, index]) => index),
    // Counts paragraphs, not tabs: a tab without one is skipped, and -1 means that none is
    // visible.
    shown: () => Array.from(host.querySelectorAll('p')).findIndex((text) => text.checkVisibility()),
  };
}

const header = (name: string) => page.getByRole('button', { name });

async function expectUnderlined(host: Element, name: string): Promise<void> {
  const edges = (element: Element) => [boxOf(element).left, boxOf(element).width];
  // The larger of the differences in left edge and width. Both are measured anew at each poll,
  // because the bar moves only after a delay of 100 ms and the active header changes its width
  // when it turns bold.
  const distance = () => {
    const wanted = edges(header(name).element());
    return Math.max(...edges(partOf(host, 'highlight-border')).map((edge, index) => Math.abs(edge - wanted[index]!)));
  };
  await expect.poll(distance).toBeLessThan(1);
}

test('starts quietly at its tab, and tells of each that is chosen', async () => {
  const { host, changes, shown } = await tabs(1);
  expect(shown()).toBe(1);
  await expectUnderlined(host, 'Gas');
  await header('Wärme').click();
  await expectUnderlined(host, 'Wärme');
  // The first selection emits nothing, so starting at 1 leaves no trace and only the click on
  // Wärme is told.
  expect([shown(), host.getAttribute('active-tab-index'), changes()]).toEqual([2, '2', [2]]);
});

test('a tab that the page has shown by itself gives way to the next that is chosen', async () => {
  const { host, shown } = await tabs();
  // This bypasses activeTabIndex, which stays 0. Choosing Wärme must therefore mark every tab
  // anew, not just switch off the one shown before.
  (host.children[1] as HTMLNuvraUiTabElement).isActive = true;
  await header('Wärme').click();
  await expect.poll(shown).toBe(2);
});

test('the bar finds its header when the tabs come into sight, and when the phone is turned', async () => {
  const host = create(example, { activeTabIndex: 1 });
  host.style.display = 'none';
  await draw(host);
  // Hidden headers measure 0, and so does the bar. When they appear, no property of the tabs
  // changes; only the observer of the header sizes can move the bar.
  await expect.poll(() => partOf(host, 'highlight-border').style.width).toBe('0px');
  host.style.display = '';
  await expectUnderlined(host, 'Gas');
  await atWidth(844);
  await expectUnderlined(host, 'Gas');
});

test('arrows go round, and a click elsewhere ends the highlight', async () => {
  const { host, changes } = await tabs();
  (header('Strom').element() as HTMLElement).focus();
  await userEvent.keyboard('{ArrowLeft}{ArrowRight}{ArrowRight}');
  // Left from 0 goes round to 2, right goes round to 0, and right again gives 1. The focus before
  // it tells nothing, as tab 0 is already shown.
  expect(changes()).toEqual([2, 0, 1]);
  await expect.poll(() => partOf(host, 'forceHoverState')?.textContent).toBe('Gas');
  document.body.click();
  await expect.poll(() => partOf(host, 'forceHoverState')).toBeNull();
});

test('the shown tab stays so when others come before it; when it goes, its neighbour shows', async () => {
  const { host, changes, shown } = await tabs();
  await header('Gas').click();
  host.insertAdjacentHTML('afterbegin', '<nuvra-ui-tab header="Solar"><p>Vom Dach.</p></nuvra-ui-tab>');
  await expect.element(header('Solar')).toBeVisible();
  // Gas was at 1 and now stands at 2. The index follows the tab, and tabChanged tells the new
  // place although the same tab is shown.
  expect(shown()).toBe(2);
  await header('Wärme').click();
  await expect.poll(shown).toBe(3);
  // Wärme was at 3 and three tabs remain, so the index becomes the smaller of 3 and 2, which is
  // Gas again.
  host.lastElementChild!.remove();
  await expect.poll(shown).toBe(2);
  await expect.poll(() => partOf(host, 'active').textContent).toBe('Gas');
  expect(changes()).toEqual([1, 2, 3, 2]);
  // The tabs draw the header, not the tab itself, so the tab has to make them redraw.
  (host.lastElementChild as HTMLNuvraUiTabElement).header = 'Biogas';
  await expect.element(header('Biogas')).toBeVisible();
});

test.each(['prepend', 'name'])(
  'a page that names a tab and adds one in one go means them as they stand then: %s first',
  async (first) => {
    const { host, shown } = await tabs();
    const steps = [
      () => host.prepend(Object.assign(document.createElement('nuvra-ui-tab'), { header: 'Solar' })),
      () => (host.activeTabIndex = 2),
    ];
    // With the name first, index 2 means Wärme for a moment. Once Solar is in front, the tabs must
    // keep the index 2 and show Gas, not follow Wärme to 3.
    for (const step of first === 'name' ? steps.toReversed() : steps) step();
    await expect.poll(() => partOf(host, 'active').textContent).toBe('Gas');
    await redrawn();
    // The shown paragraph is 1 while the index is 2, because Solar has no paragraph.
    expect([host.activeTabIndex, shown()]).toEqual([2, 1]);
    host.firstElementChild!.remove(); // and one that goes later takes the shown one along
    await expect.poll(() => host.activeTabIndex).toBe(1);
  },
);

test('an index without a tab changes nothing, until that tab comes', async () => {
  const { host, changes, shown } = await tabs();
  // Only 0 to 2 exist. The property keeps the 3 while tab 0 stays shown, and this difference lets
  // the fourth tab be selected as soon as it arrives.
  host.activeTabIndex = 3;
  await redrawn();
  expect([shown(), partOf(host, 'active').textContent, changes()]).toEqual([0, 'Strom', []]);
  host.insertAdjacentHTML(
    'beforeend',
    '<nuvra-ui-tab header="<b onclick=alert()>Solar</b>"><p>Vom Dach.</p></nuvra-ui-tab>',
  );
  await expect.poll(shown).toBe(3);
  await expectUnderlined(host, 'Solar');
  expect(changes()).toEqual([3]);
  // Headers are drawn as markup: the b element stays, its onclick is dropped.
  expect(drawnBy(host).map(({ outerHTML }) => outerHTML)).toContain('<b>Solar</b>');
});
