/*
 * Checks what the footer changes on the children it is given, and which boxes it leaves out when
 * they would be empty.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { boxOf, partOf } from '../../test/layout';
import { draw } from '../../test/render';
import example from './footer-bar.example';

testElement(example, { markup: ['copyright'] });

test('only the social links keep their icons, and the logo has its size', async () => {
  const host = await draw(create(example));
  const logo = host.querySelector('nuvra-ui-image')!;
  // In document order: the two social links first, then the two in `links`, which lose their
  // icons.
  expect(Array.from(host.querySelectorAll('nuvra-ui-link'), (link) => link.hideIcon)).toEqual([
    false,
    false,
    true,
    true,
  ]);
  expect([boxOf(logo).width, logo.hasAttribute('aspect-ratio')]).toEqual([100, false]);
});

test('keeps no room for what is not there', async () => {
  // A paragraph in the slot does not count, since the footer looks for `nuvra-ui-link` children.
  // The link appended below makes the box appear.
  const host = await draw(create({ ...example, content: '<p slot="socialmedia">Folgen</p>' }, { copyright: '' }));
  expect([partOf(host, 'socialmedia'), partOf(host, 'copyright-content')]).toEqual([null, null]);
  host.append(Object.assign(document.createElement('nuvra-ui-link'), { slot: 'socialmedia', text: 'Folgen' }));
  await expect.poll(() => partOf(host, 'socialmedia')).not.toBeNull();
});
