/*
 * Draws the example pill and checks what using it leads to: a toggle event, an opened window or
 * nothing.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw } from '../../test/render';
import example from './tag-pill.example';

testElement(example);

test('asks to be toggled by click, Enter and Space, and does not select itself', async () => {
  const pill = await draw(create(example));
  const events = eventsOf(pill, 'toggle');
  await page.getByRole('button').click();
  // The click has left the focus on the pill, so the keys reach it. Enter and the space each ask
  // once and the letter adds nothing: three events with the click.
  await userEvent.keyboard('{Enter} a');
  const asked = ['toggle', { filterName: 'power', text: 'Ökostrom', count: 12 }];
  expect(events).toEqual([asked, asked, asked]);
  expect(pill.isSelected).toBe(false);
});

test.each([
  [{ href: '/oekostrom' }, [['/oekostrom', '_blank', 'noopener']]],
  [{ href: 'javascript:alert()' }, []],
  [{ href: '/oekostrom', isDisabled: true }, []],
  [{ isDisabled: true }, []],
])('with %o it does not toggle, and opens %j', async (props, opened) => {
  // Stops a real window from opening and empties the calls of earlier rows.
  const open = vi.spyOn(window, 'open').mockReturnValue(null).mockClear();
  const pill = await draw(create(example, props));
  const events = eventsOf(pill, 'toggle');
  // Focus passes to the inner button, even when disabled.
  pill.focus();
  await userEvent.keyboard('{Enter}');
  expect(open.mock.calls).toEqual(opened);
  expect(events).toEqual([]);
});
