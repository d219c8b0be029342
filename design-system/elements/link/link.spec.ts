/*
 * Draws links in a browser and reads the result from their shadow root, through `anchor` and
 * `icon`. One part checks what the address decides: icon, spoken label and layout. The other uses
 * the link by pointer and key and counts the events that leave it. Changed props are drawn later,
 * hence the polling before a new state is compared or used.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './link.example';

testElement(example, { markup: ['text'] });

type Link = HTMLNuvraUiLinkElement;
const anchor = (link: Link) => link.shadowRoot!.querySelector('a')!;
const icon = (link: Link) => link.shadowRoot!.querySelector('nuvra-ui-icon')?.name;

test.each([
  ['/vertrag', 'arrow_right', 'Navigiere zu /vertrag'],
  ['tel:030123', 'phone', 'Rufe 030123 an'],
  ['mailto:a@example.de', 'notification', 'Verfasse eine E-Mail an a@example.de'],
  ['file:///rechnung.pdf', 'download', '/rechnung.pdf herunterladen'],
  ['https://youtu.be/x', 'social_youtube', 'Navigiere zu https://youtu.be/x'],
  ['https://example.de', 'link_external', 'Navigiere zu https://example.de'],
])('a link to %s shows %s and says "%s"', async (href, name, label) => {
  // The link picks its texts once, in `componentWillLoad`, so the German `lang` has to surround it
  // before it is drawn.
  const page = Object.assign(document.createElement('div'), { lang: 'de-DE' });
  document.body.append(page);
  const link = await draw(Object.assign(document.createElement('nuvra-ui-link'), { href, text: 'Text' }), page);
  expect([icon(link), anchor(link).getAttribute('aria-label')]).toEqual([name, label]);
});

test('a map stands under its icon, unless the icon was chosen', async () => {
  const map = { href: 'https://maps.google.com/?q=Berlin', text: 'Berlin' };
  const direction = async (props: Partial<Link>) =>
    getComputedStyle(anchor(await render('nuvra-ui-link', { ...map, ...props }))).flexDirection;
  // A chosen icon makes `chooseIcon` return before it asks `linkStyleForHref`, so 'home' leaves
  // the row as it is.
  expect([await direction({}), await direction({ icon: 'home' })]).toEqual(['column', 'row']);
});

test('shows an arrow in place of an icon that the set lacks, for as long as that icon is wanted', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const link = await render('nuvra-ui-link', { text: 'Text', icon: 'unknown' });
  await expect.poll(() => icon(link)).toBe('arrow_right');
  // `missingIcon` still holds 'unknown' after this; the arrow goes because 'home' no longer equals
  // it.
  link.icon = 'home';
  await expect.poll(() => icon(link)).toBe('home');
  log.mockRestore();
});

test('opens its modal, and reports each use once', async () => {
  const modal = document.createElement('div');
  modal.setAttribute('modal-id', 'help');
  document.body.append(modal);
  const link = await render('nuvra-ui-link', { text: 'Hilfe', openModalId: 'help' });
  const clicks = vi.fn<(type: string) => void>();
  for (const type of ['linkClick', 'click']) link.addEventListener(type, () => clicks(type));

  anchor(link).click();
  expect(modal.getAttribute('visible')).toBe('true');
  // `linkClick` comes first: the anchor's own handler emits it before the click has bubbled up to
  // the host.
  expect(clicks.mock.calls).toEqual([['linkClick'], ['click']]);

  link.focus();
  // Without an address neither key clicks by itself, so `onKeyDown` makes the click for both.
  for (const key of ['Enter', ' ']) {
    clicks.mockClear();
    await userEvent.keyboard(`[${key === ' ' ? 'Space' : key}]`);
    expect(clicks.mock.calls, key).toEqual([['linkClick'], ['click']]);
  }
  link.href = '#hilfe';
  // Enter must wait for the drawn address. From then on the browser makes the click, and a second
  // one from `onKeyDown` would count double.
  await expect.poll(() => anchor(link).hash).toBe('#hilfe');
  clicks.mockClear();
  await userEvent.keyboard('[Enter]');
  expect(clicks.mock.calls).toEqual([['linkClick'], ['click']]);
});

test('a new window knows nothing of this one', async () => {
  const link = await render('nuvra-ui-link', { text: 'Text', href: '/', target: '_blank' });
  expect(anchor(link).rel).toBe('noopener noreferrer');
});
