import axe from 'axe-core';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { redrawn } from '../test/drawn';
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

test.each(['input', 'dropdown', 'checkbox', 'switch-toggle', 'date-picker', 'radio-button-group'])(
  'help that comes later shows beside the label of a %s, and goes again',
  async (name) => {
    document.body.innerHTML = `<nuvra-ui-${name} label="Name"></nuvra-ui-${name}>`;
    const control = await draw(document.body.firstElementChild as HTMLElement);
    const slot = name.endsWith('group') ? 'group-info-icon' : name === 'input' ? '' : 'info-icon';
    const help = Object.assign(document.createElement('nuvra-ui-info-icon'), { slot });
    control.append(help);
    await expect.poll(() => help.checkVisibility()).toBe(true);
    help.remove();
    await redrawn();
    expect(control.querySelector('nuvra-ui-info-icon')).toBe(null);
  },
);
