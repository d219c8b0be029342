/*
 * Tests the switch in a browser: the checks shared by form components, then who may change it and
 * who is told. Clicks and keys stand for the user, a property set from the test for the page. Only
 * the user's changes are expected in `valueChanged`, and only they take an error away.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { errorOf, testFormComponent } from '../../test/form-component';
import { draw } from '../../test/render';
import example from './switch-toggle.example';

testFormComponent(example, { filled: { checked: true }, sends: 'on', markup: ['label'] });

/** A switch with what it has told the page so far. */
async function listen(props: Partial<HTMLNuvraUiSwitchToggleElement> = {}) {
  const page = document.body.appendChild(document.createElement('main'));
  const told: boolean[] = [];
  // Listens on the parent, so the tests also rely on the event bubbling out of the switch.
  page.addEventListener('valueChanged', (event) => told.push((event as CustomEvent<boolean>).detail));
  const toggle = await draw(create(example, props), page);
  return { toggle, told, part: (selector: string) => toggle.shadowRoot!.querySelector<HTMLElement>(selector)! };
}

test.each(['normal', 'small'])(
  'a %s switch tells what the user does with pointer and keys, not what the page does',
  async (size) => {
    const { toggle, told, part } = await listen({ size });
    await userEvent.click(part('label'));
    expect(toggle.checked).toBe(true);
    toggle.focus();
    await userEvent.keyboard(' ');
    expect(toggle.checked).toBe(false);
    // This third change comes from the page, so the list below still ends with the user's second
    // one.
    toggle.checked = true;
    expect(told).toEqual([true, false]);
  },
);

test('the user takes the error away, the page does not', async () => {
  const { toggle, part } = await listen({ required: true });
  await toggle.validate();
  toggle.checked = true;
  expect(toggle.invalid).toBe(true);
  await expect.poll(() => errorOf(toggle)).toBeTruthy();
  // The page had set the switch to on, so this click turns it off. The error goes all the same,
  // and comes back only when `validate` runs again and finds a required switch off.
  part('label').click();
  expect(toggle.invalid).toBe(false);
  await expect.poll(() => errorOf(toggle)).toBeUndefined();
  expect(await toggle.validate()).toBe(false);
});

test('only the page can change it while it is disabled', async () => {
  const { toggle, told, part } = await listen({ disabled: true });
  part('label').click();
  // This event doesn't bubble, so it is sent straight to the element with the switch role.
  part('[role=switch]').dispatchEvent(new KeyboardEvent('keydown', { key: ' ' }));
  expect(toggle.checked).toBe(false);
  expect(told).toEqual([]);
});

test('the next tap counts after the page has taken a choice back at once', async () => {
  const toggle = await draw(create(example));
  // Answers the first tap only: its true is set back to false in a microtask. The second tap must
  // then give true, hence the expected false, true.
  toggle.addEventListener('valueChanged', () => queueMicrotask(() => (toggle.checked = false)), { once: true });
  for (const checked of [false, true]) {
    await userEvent.click(toggle.shadowRoot!.querySelector('.nuvraui-mark')!);
    await redrawn();
    expect(toggle.checked).toBe(checked);
  }
});
