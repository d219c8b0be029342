import axe from 'axe-core';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { draw } from '../test/render';

test.each([
  ['checkbox', 'checkbox'],
  ['dropdown', 'combobox'],
  ['input', 'textbox'],
  ['slider', 'slider'],
] as const)('a %s without a label is called as the page calls it', async (name, role) => {
  document.body.innerHTML = `<nuvra-ui-${name} aria-label="Zeile 1" min-range="0" max-range="9"></nuvra-ui-${name}>`;
  const control = await draw(document.body.firstElementChild as HTMLElement);
  expect(page.getByRole(role, { name: 'Zeile 1' }).elements()).toHaveLength(1);
  control.setAttribute('aria-label', 'Zeile 2');
  await expect.poll(() => page.getByRole(role, { name: 'Zeile 2' }).elements()).toHaveLength(1);
  const { violations } = await axe.run(control, { runOnly: ['cat.name-role-value', 'cat.aria', 'cat.forms'] });
  expect(violations.map(({ help }) => help)).toEqual([]);
});
