import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { elementsByTag } from '../../foundations/dom';
import { redrawn } from '../../test/drawn';
import { testFormComponent } from '../../test/form-component';
import { draw, ready } from '../../test/render';
import example from './radio-button-group.example';

testFormComponent(example, { filled: { value: 'permanent' }, sends: 'permanent' });

/** A group with its radio buttons, and what it has told so far. */
async function listen(props: Partial<HTMLNuvraUiRadioButtonGroupElement> = {}, content = example.content) {
  const group = create({ ...example, content }, props);
  const told: string[] = [];
  group.addEventListener('valueChanged', (event) => told.push(event.detail));
  await draw(group);
  const radios = Array.from(group.querySelectorAll('nuvra-ui-radio-button'));
  await Promise.all(radios.map((radio) => radio.componentOnReady()));
  return { group, told, radios, checked: () => radios.filter((radio) => radio.checked).map(({ value }) => value) };
}

test('a click, the arrow keys and the page choose; each choice is told once, the first is not', async () => {
  const { group, told, radios, checked } = await listen({ value: 'biometric' });
  expect(checked()).toEqual(['biometric']);
  await userEvent.click(radios[1]!.querySelector('label')!);
  await expect.poll(() => group.value).toBe('permanent');
  expect(checked()).toEqual(['permanent']);
  await userEvent.keyboard('{ArrowUp}');
  await expect.poll(() => group.value).toBe('biometric');
  group.value = 'permanent';
  expect(checked()).toEqual(['permanent']);
  expect(group.formattedValue).toBe('Angemeldet bleiben');
  await new Promise(requestAnimationFrame);
  expect(told).toEqual(['permanent', 'biometric', 'permanent']);
});

test('begins with the radio button that is marked, unless it has a value', async () => {
  const content = `
    <nuvra-ui-radio-button value="a" label="A"></nuvra-ui-radio-button>
    <nuvra-ui-radio-button value="b" label="B" initially-checked></nuvra-ui-radio-button>`;
  const marked = await listen({}, content);
  expect([marked.group.value, marked.group.formattedValue, marked.checked()]).toEqual(['b', 'B', ['b']]);
  expect((await listen({ value: 'a' }, content)).checked()).toEqual(['a']);
});

test('a value that no radio button has clears the choice', async () => {
  const { group, told, checked } = await listen({ value: 'biometric' });
  group.value = 'other';
  await expect.poll(() => told).toEqual(['other', '']);
  expect([group.value, group.formattedValue, checked()]).toEqual(['', '', []]);
});

test('gives its state to its own radio buttons only', async () => {
  const { group, radios } = await listen(
    { name: 'reason', size: 'small', disabled: true },
    `<p><nuvra-ui-radio-button name="reason" value="a"></nuvra-ui-radio-button></p>
    <nuvra-ui-radio-button value="b"></nuvra-ui-radio-button>`,
  );
  expect(radios.map(({ size, disabled }) => [size, disabled])).toEqual([
    ['small', true],
    ['normal', false],
  ]);
  Object.assign(group, { disabled: false, required: true });
  await expect
    .poll(() => radios.map(({ disabled, invalid }) => [disabled, invalid]))
    .toEqual([
      [false, true],
      [false, false],
    ]);
});

const drawnAsChosen = () => document.querySelector<HTMLInputElement>('input:checked')?.value;

test('shows the old choice when the page takes a new one back at once, and takes the next tap', async () => {
  const { group, radios } = await listen({ value: 'biometric' });
  group.addEventListener('valueChanged', () => (group.value = 'biometric'), { once: true });
  for (const value of ['biometric', 'permanent']) {
    await userEvent.click(radios[1]!.querySelector('label')!);
    await redrawn();
    expect([group.value, drawnAsChosen()]).toEqual([value, value]);
  }
});

test('keeps its first choice when the form around it is reset', async () => {
  const form = document.body.appendChild(document.createElement('form'));
  await draw(create(example, { name: 'login', value: 'permanent' }), form);
  form.reset();
  await redrawn();
  expect([drawnAsChosen(), [...new FormData(form)]]).toEqual(['permanent', [['login', 'permanent']]]);
});

test('keeps its value until the radio button comes that has it', async () => {
  const { group, told } = await listen({ value: 'b' }, '<nuvra-ui-radio-button value="a"></nuvra-ui-radio-button>');
  await redrawn();
  group.insertAdjacentHTML('beforeend', '<nuvra-ui-radio-button value="b" label="B"></nuvra-ui-radio-button>');
  await expect.poll(drawnAsChosen).toBe('b');
  expect([group.value, group.formattedValue, told]).toEqual(['b', 'B', []]);
});

test('radio buttons count that come later, and no longer when they go', async () => {
  const { group, told } = await listen({}, '');
  const add = (markup: string) => group.insertAdjacentHTML('beforeend', markup);
  add('<nuvra-ui-radio-button value="a" label="A"></nuvra-ui-radio-button>');
  add('<nuvra-ui-radio-button value="b" label="B" initially-checked></nuvra-ui-radio-button>');
  await expect.poll(drawnAsChosen).toBe('b');
  add('<nuvra-ui-radio-button value="c" label="C"></nuvra-ui-radio-button>');
  const choose = (label: string) => userEvent.click(page.getByRole('radio', { name: label }));
  const drawnAll = () => Array.from(group.querySelectorAll<HTMLInputElement>('input:checked'), ({ value }) => value);
  for (const label of ['C', 'A']) await choose(label);
  await redrawn();
  expect([told, drawnAll(), group.formattedValue]).toEqual([['c', 'a'], ['a'], 'A']);
  const old = Array.from(group.children);
  group.replaceChildren();
  await redrawn();
  group.append(...old);
  await redrawn();
  expect([told, drawnAll()]).toEqual([['c', 'a'], ['a']]);
  old[0]!.remove();
  await expect.poll(() => told).toEqual(['c', 'a', '']);
});

test('groups of one name are answered each for itself, wherever they stand', async () => {
  const places = ['nuvra-ui-form', 'form', 'div']
    .flatMap((tag) => [tag, tag])
    .map((tag) => document.createElement(tag));
  document.body.append(...places);
  const groups = places.map((place) => place.appendChild(create(example, { name: 'login' })));
  await Promise.all(groups.map(ready));
  const valuesOf = (group: Element) => elementsByTag(group, 'nuvra-ui-radio-button').map(({ value }) => value);
  for (const group of groups) group.value = valuesOf(group).at(-1);
  await redrawn();
  await expect.poll(() => document.querySelectorAll('input:checked').length).toBe(groups.length);
  for (const group of groups) {
    await userEvent.tab();
    expect(group.contains(document.activeElement)).toBe(true);
  }
  await userEvent.keyboard('{ArrowDown}');
  const isFirst = (group: (typeof groups)[number]) => group.value === valuesOf(group)[0];
  await expect.poll(() => groups.map(isFirst)).toEqual([...Array(5).fill(false), true]);
});

test('a copy of what was drawn can be answered for itself', async () => {
  const form = document.body.appendChild(document.createElement('form'));
  const { group } = await listen();
  form.innerHTML = group.outerHTML;
  await userEvent.click(page.elementLocator(form).getByRole('radio', { name: 'Angemeldet bleiben' }));
  await expect.poll(() => form.querySelector('nuvra-ui-radio-button-group')!.value).toBe('permanent');
  expect([...new FormData(form)].map(([, value]) => value)).toEqual(['permanent']);
  expect(group.value ?? '').toBe('');
});
