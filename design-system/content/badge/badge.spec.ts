import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './badge.example';

testElement(example);

test.each([
  [{ href: 'tel:0800' }, 'Call phone number 0800'],
  [{ href: '/siegel' }, 'Navigate to /siegel'],
  [{ href: '/siegel', ariaLabel: 'Zum Siegel' }, 'Zum Siegel'],
])('with %o its link is named "%s"', async (props, name) => {
  const host = await draw(create(example, { ...props, lang: 'en' }));
  expect(host.shadowRoot!.querySelector('a')!.ariaLabel).toBe(name);
});

test('tells a new window nothing of the page, and can leave the tab order', async () => {
  const host = await draw(create(example, { href: '/siegel', target: '_blank', navigable: false }));
  const link = host.shadowRoot!.querySelector('a')!;
  expect([link.rel, link.tabIndex]).toEqual(['noopener noreferrer', -1]);
  host.target = '_self';
  await expect.poll(() => link.rel).toBe('');
});
