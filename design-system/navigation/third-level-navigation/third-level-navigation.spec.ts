/*
 * Runs the shared element tests on the bar and its item, then checks the bar's own behaviour in a
 * browser: centring, fades, colours, keys, late children and the call to action on a phone. Most
 * results are polled, since they follow a change only after a later drawing.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { atWidth, boxOf, partOf } from '../../test/layout';
import { draw } from '../../test/render';
import item from './third-level-navigation-item.example';
import example from './third-level-navigation.example';

testElement(example);
testElement(item);

const middleOf = (element: Element) => boxOf(element).left + boxOf(element).width / 2;

test('centres and underlines the active item, and fades what is cut off', async () => {
  const host = await draw(create(example));
  const [active, strip] = [host.querySelector('[active="true"]')!, partOf(host, 'scroll-wrapper')];
  const fades = () => ['left', 'right'].filter((side) => partOf(host, `gradient-${side}`));
  for (const other of [strip, partOf(host, 'highlight-border')])
    await expect.poll(() => Math.abs(middleOf(other) - middleOf(active))).toBeLessThan(1.5);
  await expect.poll(fades).toEqual(['left', 'right']);
  // Scrolls anew at each poll before it reads; 2000 px lies past the end, so only the left fade
  // stays.
  await expect.poll(() => (strip.scrollTo(2000, 0), fades())).toEqual(['left']);
  expect(await host.updateHeight()).toBe(48);
});

test('items and fade follow its scheme', async () => {
  const host = await draw(create(example));
  const fade = () => getComputedStyle(host).getPropertyValue('--overflowGradientColor');
  expect(fade()).toBe('246,246,247');
  host.scheme = 'red';
  await expect.poll(fade).toBe('234,27,10');
  expect(host.lastElementChild!.getAttribute('scheme')).toBe('red');
});

test('arrows go round, Space follows the link, and Tab leaves at the end', async () => {
  await atWidth(1280);
  const host = await draw(create(example, { ctaType: 'link' }));
  const followed: string[] = [];
  host.addEventListener('click', (event) => {
    event.preventDefault();
    // The click starts in the item's shadow tree, so out here its target is the item itself.
    followed.push((event.target as HTMLNuvraUiThirdLevelNavigationItemElement).text);
  });
  (host.firstElementChild as HTMLElement).focus();
  // The first space follows nothing, as no key has led anywhere yet. Left goes from -1 to the last
  // item, Right round to the first, Tab to the second, with a space after each. Two more Lefts end
  // on the last item, where Tab finds no next one and the browser moves on to the link.
  await userEvent.keyboard(' {ArrowLeft} {ArrowRight} {Tab} {ArrowLeft}{ArrowLeft}{Tab}');
  expect(followed).toEqual(['Wechseln', 'Überblick', 'Ökostrom']);
  expect(host.shadowRoot!.activeElement).toBe(partOf(host, 'text-link'));
});

test('an item that comes later counts, and a framework that sets properties marks the page', async () => {
  const host = await draw(create(example));
  const [first, second] = host.children as unknown as HTMLNuvraUiThirdLevelNavigationItemElement[];
  // From here on no attribute marks the page, only the property of the second item; the prepended
  // child makes the bar look again.
  host.querySelector('[active="true"]')!.removeAttribute('active');
  second!.removeAttribute('active');
  second!.active = true;
  const added = Object.assign(document.createElement('nuvra-ui-third-level-navigation-item'), { text: 'Start' });
  host.prepend(added);
  await expect.poll(() => [added.firstNavItem, first!.firstNavItem]).toEqual([true, false]);
  await expect.poll(() => Math.abs(middleOf(partOf(host, 'highlight-border')) - middleOf(second!))).toBeLessThan(1.5);
});

test('a phone shows the call to action as an icon, and only if asked to', async () => {
  const host = await draw(create(example, { ctaType: 'button' }));
  const calls = () => page.getByRole('link', { name: host.ctaLabel!, exact: true }).elements();
  // The one link found has its name from ariaLabel and no text, so it is the icon.
  expect(calls().map(({ textContent }) => textContent)).toEqual(['']);
  host.showCtaOnMobile = false;
  await expect.poll(calls).toEqual([]);
});
