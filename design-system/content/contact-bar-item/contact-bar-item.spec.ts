/*
 * Draws single items to check the address, target and spoken label of their link, and that a click
 * on the icon reaches it too.
 */
import { expect, test } from 'vitest';
import { drawnBy } from '../../test/drawn';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './contact-bar-item.example';

testElement(example);

test.each([
  ['mail', 'a@b.de', 'mailto:a@b.de', '_blank', 'Send a mail to Service'],
  ['phone', '0800', 'tel:0800', '_self', 'Call phone number Service'],
  ['link', '/faq', '/faq', '_self', 'Navigate for FAQ on Service'],
  ['chat', '/chat', '/chat', '_blank', 'Own'],
  ['chat', 'javascript:alert()', null, '_blank', 'Own'],
])('an item of the type %s with %s leads to %s', async (itemType, link, ...expected) => {
  // Only types without a label text speak Own: mail fills {0} with Service, while chat is no known
  // channel and falls back to _blank.
  const props = { itemType, link, text: 'Service', ariaLabel: 'Own', lang: 'en' };
  const anchor = drawnBy(await render('nuvra-ui-contact-bar-item', props)).find((inner) => inner.localName === 'a')!;
  expect(['href', 'target', 'aria-label'].map((name) => anchor.getAttribute(name))).toEqual(expected);
});

test('its icon leads where its text does', async () => {
  const host = await render('nuvra-ui-contact-bar-item', {
    itemType: 'link',
    link: '#faq',
    icon: 'info',
    text: 'Fragen',
  });
  // The click bubbles to the icon's wrapper, which clicks the anchor inside the link's shadow
  // root.
  host.shadowRoot!.querySelector('nuvra-ui-button')!.click();
  expect(location.hash).toBe('#faq');
});
