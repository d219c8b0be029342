import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './violator.example';

testElement(example);

test.each([
  ['large', 68],
  ['xlarge', 112],
])('the size %s takes %i px on a phone', async (size, width) => {
  expect((await render('nuvra-ui-violator', { size })).offsetWidth).toBe(width);
});

test('keeps an empty line above one with text, and none below', async () => {
  const host = await render('nuvra-ui-violator', { line2Content: 'Neu' });
  const lines = host.shadowRoot!.querySelectorAll<HTMLElement>('.nuvraui-line');
  expect(Array.from(lines, (line) => line.offsetHeight)).toEqual([16, 16, 0]);
});

test('shows a pictogram in place of its lines', async () => {
  const host = await draw(create({ ...example, content: '<nuvra-ui-pictogram name="lock"></nuvra-ui-pictogram>' }));
  expect(host.shadowRoot!.textContent).toBe('');
  expect(host.firstElementChild!.assignedSlot!.parentElement).toHaveClass('nuvraui-pictogram-center');
});
