/*
 * Checks what a list hands down to its items: icon, size and spacing, also after a change and to
 * an item added later, and the text shadow.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { drawnBy } from '../../test/drawn';
import { testElement } from '../../test/element';
import { drawMarkup } from '../../test/layout';
import { draw } from '../../test/render';
import example from './bullet-list.example';

testElement(example);

test('its items follow its settings, but keep an icon of their own', async () => {
  const host = await draw(create(example));
  const icons = () =>
    Array.from(host.children, (item) => {
      const { name, size, noSpace } = item.shadowRoot!.querySelector('nuvra-ui-icon')!;
      return [name, size, noSpace].join();
    });
  expect(icons()).toEqual(['bulletlist,small,true', 'home,small,true']);
  Object.assign(host, { iconName: 'arrow_right', size: 'large', centerIcons: true });
  // The first item had its icon from the list and follows to arrow_right; home was never lent by
  // the list and stays. `noSpace` is the reverse of `centerIcons`, hence false now.
  await expect.poll(icons).toEqual(['arrow_right,normal,false', 'home,normal,false']);
  host.append(host.firstElementChild!.cloneNode(true)); // later than the list
  await expect.poll(icons).toEqual(['arrow_right,normal,false', 'home,normal,false', 'arrow_right,normal,false']);
});

test.each([
  ['large', true],
  ['normal', false],
])('with the size %s the shadow shows: %s', async (size, shows) => {
  // The attribute stands in the markup from the start, because an item looks for it only once,
  // when it loads.
  const host = await drawMarkup(
    `<nuvra-ui-bullet-list text-shadow="true" size="${size}">${example.content}</nuvra-ui-bullet-list>`,
  );
  expect(drawnBy(host.firstElementChild!).some((inner) => getComputedStyle(inner).textShadow !== 'none')).toBe(shows);
});
