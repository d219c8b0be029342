/*
 * Checks how type and icon together choose what a form message shows, when a link has a colour of
 * its own, and that the icon stays silent for screen readers.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './form-message.example';

testElement(example, { markup: ['message'] });

type Message = HTMLNuvraUiFormMessageElement;
const iconOf = (message: Message) => message.shadowRoot!.querySelector('nuvra-ui-icon');
const colorOf = (message: Message, selector: string) =>
  getComputedStyle(message.shadowRoot!.querySelector(selector)!).color;

test('its type chooses icon and colour, unless it is given an icon', async () => {
  const message = await render('nuvra-ui-form-message', { type: 'success', message: 'Text' });
  const shown = () => [iconOf(message)?.name, colorOf(message, 'span')];
  expect(shown()).toEqual(['radio_checkbox_tick', 'rgb(30, 162, 177)']);
  message.type = 'info';
  // The info type has an empty icon name, so no icon element is drawn at all.
  await expect.poll(shown).toEqual([undefined, 'rgb(57, 57, 58)']);
  message.type = 'error';
  await expect.poll(shown).toEqual(['alert', 'rgb(176, 4, 2)']);
  // An unknown type keeps the icon of the type before it, here alert from error, but gets no
  // colour class. The order of the steps matters: straight after info there would be no icon.
  message.type = 'other';
  await expect.poll(shown).toEqual(['alert', 'rgb(0, 0, 0)']);
  message.icon = 'home';
  await expect.poll(shown).toEqual(['home', 'rgb(0, 0, 0)']);
});

test('a link stands out from a success only', async () => {
  const message = await render('nuvra-ui-form-message', { type: 'error', message: 'Text <a href="#a">Link</a>' });
  expect(colorOf(message, 'a')).toBe(colorOf(message, 'span'));
  message.type = 'success';
  await expect.poll(() => colorOf(message, 'a')).not.toBe(colorOf(message, 'span'));
});

test('is read as it stands, without a word for its icon', async () => {
  await render('nuvra-ui-form-message', { type: 'error', message: 'Dieses Feld wird benötigt.' });
  // The role query passes over aria-hidden elements, so an empty list means that no icon is
  // announced.
  expect(page.getByRole('img').elements()).toEqual([]);
});
