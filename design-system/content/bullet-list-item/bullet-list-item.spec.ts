/*
 * Draws the sample item to check its text: typed line breaks, and a slotted child that takes the
 * place of `text`.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './bullet-list-item.example';

testElement(example, { markup: ['text'] });

// The second row expects the backslash and the letter n themselves, the first a real break.
test.each([
  [false, 'Zwölf Monate\nPreisgarantie'],
  [true, 'Zwölf Monate\\nPreisgarantie'],
])('a typed line break with `disableLineWrap` %s', async (disableLineWrap, text) => {
  expect((await draw(create(example, { disableLineWrap }))).shadowRoot!.querySelector('span')!.innerText).toBe(text);
});

test('shows a child in place of its text', async () => {
  // The child stays outside the shadow root, so no text may remain within; its visibility proves
  // that a slot shows it.
  const host = await draw(create({ ...example, content: '<b slot="html-text">Ökostrom</b>' }));
  expect([host.shadowRoot!.textContent, host.firstElementChild!.checkVisibility()]).toEqual(['', true]);
});
