/*
 * Checks the flag in a browser, where its icon has to reach a modal elsewhere in the page and long
 * text meets real layout.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { testElement } from '../../test/element';
import { render } from '../../test/render';
import example from './promo-flag.example';

testElement(example);

test('its info icon opens the modal that it names', async () => {
  // A bare div will do as the modal: the icon knows it by its modal-id alone.
  const modal = document.body.appendChild(document.createElement('div'));
  modal.setAttribute('modal-id', 'bonus');
  await render('nuvra-ui-promo-flag', { text: 'Bonus', small: true, hasIcon: true, modal: 'bonus' });
  await page.getByRole('button').click();
  expect(modal.getAttribute('visible')).toBe('true');
});

test('a long text does not widen it', async () => {
  const host = await render('nuvra-ui-promo-flag', { text: 'Bonus '.repeat(40), alignment: 'left', hasIcon: true });
  // scrollWidth counts content that sticks out too, so text pushing past the edge would exceed the
  // body's width.
  expect(host.scrollWidth).toBe(document.body.clientWidth);
});
