/*
 * Drives the checkbox as users and pages do: by mouse, keyboard and property. The shared form
 * tests run first on the example; the rest draw a box of their own, mostly through `listen`, which
 * also records what `valueChanged` reports. Changes to `checked` and their events can be compared
 * at once, while errors are polled because they show only after a redraw.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { errorOf, testFormComponent } from '../../test/form-component';
import { draw } from '../../test/render';
import example from './checkbox.example';

testFormComponent(example, { filled: { checked: true }, sends: 'on', markup: ['label'] });

/** A checkbox with what it has told so far. */
async function listen(props: Partial<HTMLNuvraUiCheckboxElement> = {}, content = '') {
  // The listener is added before the box is drawn, so an event sent while it loads would be
  // recorded too.
  const checkbox = create({ ...example, content }, props);
  const told: boolean[] = [];
  checkbox.addEventListener('valueChanged', (event) => told.push(event.detail));
  await draw(checkbox);
  return { checkbox, told, part: (selector: string) => checkbox.shadowRoot!.querySelector<HTMLElement>(selector)! };
}

test('a click on the label, a blank and the page change it, and each change is told once', async () => {
  const { checkbox, told, part } = await listen();
  // Clicks near the corner, because the example's label has a link further along.
  await userEvent.click(part('#label'), { position: { x: 5, y: 5 } });
  expect(checkbox.checked).toBe(true);
  checkbox.focus();
  await userEvent.keyboard(' ');
  expect(checkbox.checked).toBe(false);
  checkbox.checked = true;
  // Setting the same value again does not run the watcher, so `told` gets a single true from these
  // two lines.
  checkbox.checked = true;
  expect(told).toEqual([true, false, true]);
});

test('a change takes the error away, until it is checked again', async () => {
  const { checkbox } = await listen({ required: true });
  await checkbox.validate();
  await expect.poll(() => errorOf(checkbox)).toBeTruthy();
  checkbox.checked = true;
  // The box is empty again and still required, yet `onChecked` only clears the error; the next
  // `validate` finds it wanting.
  checkbox.checked = false;
  await expect.poll(() => errorOf(checkbox)).toBeUndefined();
  expect(await checkbox.validate()).toBe(false);
});

test('only the page can change it while it is disabled, and hears nothing', async () => {
  const { checkbox, told, part } = await listen({ disabled: true });
  part('label').click();
  part('[role=checkbox]').dispatchEvent(new KeyboardEvent('keydown', { key: ' ' }));
  expect(checkbox.checked).toBe(false);
  checkbox.checked = true;
  // `onChecked` returns early while the box is disabled, so even the page's own change sends no
  // event.
  expect(told).toEqual([]);
});

test('what stands in its slots shows, and help beside the label does not check it', async () => {
  const { checkbox, part } = await listen(
    { label: 'Text' },
    '<b slot="html-label">Ja</b><button slot="info-icon">?</button>',
  );
  // Elements in `html-label` replace the text; being children of the host, they do not count in
  // the text of the shadow root.
  expect(part('#label').textContent).toBe('');
  const [label, help] = Array.from(checkbox.children) as HTMLElement[];
  await userEvent.click(help!);
  expect(checkbox.checked).toBe(false);
  await userEvent.click(label!);
  expect(checkbox.checked).toBe(true);
});

test('can be left out of the tab order', async () => {
  const { part } = await listen({ navigable: false });
  expect(part('[role=checkbox]').tabIndex).toBe(-1);
});

test('the next tap counts after the page has taken a choice back at once', async () => {
  const toggle = await draw(create(example));
  // Undoes the first choice in a microtask, before a redraw can happen, and only once. So the
  // first click ends unchecked and the second one has to end checked.
  toggle.addEventListener('valueChanged', () => queueMicrotask(() => (toggle.checked = false)), { once: true });
  for (const checked of [false, true]) {
    await userEvent.click(toggle.shadowRoot!.querySelector('.nuvraui-mark')!);
    await redrawn();
    expect(toggle.checked).toBe(checked);
  }
});
