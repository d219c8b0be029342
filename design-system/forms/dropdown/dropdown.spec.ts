/*
 * Tests the dropdown in a browser: first what form components share, then its own list, keys,
 * values and touch behaviour. Most tests go through `listen`, which draws a dropdown and records
 * each `valueChanged`, so that they can check both what it holds and how often it spoke. Drawing
 * is asynchronous, hence the polling and the calls of `redrawn` before results are read. Touch
 * tests set `ontouchstart` on the window before they create a dropdown, and `afterEach` takes it
 * away again.
 */
import { afterEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { errorOf, testFormComponent } from '../../test/form-component';
import { draw } from '../../test/render';
import example from './dropdown.example';

testFormComponent(example, { filled: { value: 'move' }, sends: 'move', markup: ['label'] });

/** A dropdown with what it has told so far. */
async function listen(props: Partial<HTMLNuvraUiDropdownElement> = {}, content = example.content) {
  const dropdown = create({ ...example, content }, props);
  const told: string[] = [];
  // Listens before the first drawing, so that an event sent while loading would be in `told` too.
  dropdown.addEventListener('valueChanged', (event) => told.push(event.detail));
  await draw(dropdown);
  // Gives null at run time where nothing matches, in spite of the type; the touch test uses this
  // to show that there is no `select`.
  const part = (selector: string) => dropdown.shadowRoot!.querySelector<HTMLElement>(selector)!;
  // A fixed array: options added later are not in it, and one that is removed stays in it.
  const options = Array.from(dropdown.querySelectorAll('nuvra-ui-dropdown-option'));
  return {
    dropdown,
    told,
    part,
    options,
    open: () => part('[role=combobox]').ariaExpanded === 'true',
    shown: () => part('.nuvraui-chosen').innerText,
    // A list and not one label, so that two marked options at once would fail a test.
    marked: () => options.filter(({ hasFocus }) => hasFocus).map(({ label }) => label),
  };
}

test('a click opens the list, one on an option chooses it, one elsewhere closes', async () => {
  const { dropdown, told, options, open, shown } = await listen();
  await userEvent.click(dropdown);
  await expect.poll(open).toBe(true);
  await userEvent.click(options[1]!);
  await expect.poll(open).toBe(false);
  expect([dropdown.value, dropdown.formattedValue, shown()]).toEqual(['move', 'Umzug', 'Umzug']);
  await userEvent.click(dropdown);
  await expect.poll(open).toBe(true);
  document.body.click();
  await expect.poll(open).toBe(false);
  // Told once: neither opening the list nor closing it without a choice sends an event.
  expect(told).toEqual(['move']);
});

test('works by keys', async () => {
  const { dropdown, told, open, marked } = await listen({ value: 'move' });
  dropdown.focus();
  await userEvent.keyboard(' ');
  await expect.poll(open).toBe(true);
  expect(marked()).toEqual(['Umzug']);
  // From Umzug the first press reaches Zähler, the last option, and the second stays there instead
  // of going round to the top.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}');
  expect(marked()).toEqual(['Zähler']);
  await userEvent.keyboard('{Shift}re');
  expect(marked()).toEqual(['Rechnung']);
  // Arrows and letters only move the mark; the value changes with the blank that follows.
  expect(told).toEqual([]);
  await userEvent.keyboard(' ');
  await expect.poll(open).toBe(false);
  expect(told).toEqual(['invoice']);
  await userEvent.keyboard('{ArrowUp}');
  await expect.poll(open).toBe(true);
  await userEvent.tab();
  await expect.poll(open).toBe(false);
});

test('Tab leaves an open list that scrolls for the next control', async () => {
  // So low that the three options must scroll. Browsers can make a scrolling box a stop for Tab,
  // and the focus would then land in the list.
  const { dropdown, open } = await listen({ height: '50px' });
  const next = document.body.appendChild(document.createElement('button'));
  await userEvent.click(dropdown);
  await expect.poll(open).toBe(true);
  await userEvent.tab();
  expect(document.activeElement).toBe(next);
});

test('remembers where the keys were when it opens again without a choice', async () => {
  const { dropdown, open, marked } = await listen();
  dropdown.focus();
  // The list opens with no option marked, so two presses lead to the second one, Umzug.
  await userEvent.keyboard(' {ArrowDown}{ArrowDown}');
  document.body.click();
  await expect.poll(open).toBe(false);
  await userEvent.keyboard(' ');
  expect(marked()).toEqual(['Umzug']);
});

test('takes several choices, and clears them', async () => {
  const { dropdown, told, options, open, part, shown } = await listen({
    multiselect: true,
    value: 'invoice,meter,other',
    lang: 'de',
  });
  // `other` has no option, so it counts neither in the labels nor in the number.
  await expect.poll(() => [dropdown.formattedValue, shown()]).toEqual(['Rechnung; Zähler', '2 ausgewählt']);
  dropdown.focus();
  // Opens the list, goes to Rechnung and takes it back. Of "invoice,meter,other" only `meter` is
  // left, as `other` goes too once the user changes the choice.
  await userEvent.keyboard(' {ArrowDown} ');
  await expect.poll(() => dropdown.value).toBe('meter');
  // The checkbox is inert, so the click has to be forced past the check that it can receive one.
  await userEvent.click(options[1]!.shadowRoot!.querySelector('nuvra-ui-checkbox')!, { force: true });
  // The value follows the order of the options: `move` comes first although `meter` was chosen
  // before it.
  await expect.poll(() => dropdown.value).toBe('move, meter');
  expect(open()).toBe(true);
  await userEvent.click(part('[aria-label="Auswahl löschen"]'));
  await expect.poll(() => dropdown.value).toBe('');
  expect(told).toEqual(['meter', 'move, meter', '']);
});

test.each<[string, (told: string) => unknown]>([
  ['without blanks', (told) => told.replaceAll(', ', ',')],
  ['in its own order', (told) => told.split(', ').toReversed().join(', ')],
  ['as a list', (told) => told.split(', ')],
])('tells each of several choices once to a page that writes them back %s', async (_, write) => {
  const { dropdown, told, options } = await listen({ multiselect: true });
  // Writes back from within the event. "invoice, move" returns as "invoice,move", as "move,
  // invoice" or as an array; taken for another choice, it would be told a second time.
  dropdown.addEventListener('valueChanged', ({ detail }) => Object.assign(dropdown, { value: write(detail) }));
  for (const option of options) {
    option.click();
    await redrawn();
  }
  // Three clicks, three events. The labels keep the order of the options even where the page has
  // turned the values round.
  expect([told, dropdown.formattedValue]).toEqual([
    ['invoice', 'invoice, move', 'invoice, move, meter'],
    'Rechnung; Umzug; Zähler',
  ]);
});

test('several choices may come one by one after the value, and until then answer nothing', async () => {
  const { dropdown, told } = await listen({ multiselect: true, required: true, value: 'a,b' });
  // None of the example's options is `a` or `b`, so a required dropdown counts as empty in spite
  // of its value.
  expect(await dropdown.validate()).toBe(false);
  for (const value of ['b', 'a']) {
    dropdown.insertAdjacentHTML(
      'beforeend',
      `<nuvra-ui-dropdown-option value="${value}" label="${value}"></nuvra-ui-dropdown-option>`,
    );
    await redrawn();
  }
  // "b; a" is the order in which the options came, not that of the value. Their coming also lifts
  // the error, and tells nothing, since the page had set the value itself.
  expect([dropdown.formattedValue, dropdown.invalid, told]).toEqual(['b; a', false, []]);
});

test('several choices go with the reset of a form, which asks for none yet', async () => {
  const { dropdown, options } = await listen({ multiselect: true, required: true });
  const form = document.body.appendChild(document.createElement('form'));
  form.append(dropdown);
  // Chosen through the option's own property, without a click: the dropdown has to notice it and
  // take over the value.
  options[0]!.selected = true;
  await expect.poll(() => [dropdown.value, dropdown.invalid]).toEqual(['invoice', false]);
  form.reset();
  await redrawn();
  // The reset leaves `undefined` and no error, though a date or choice is required; taking the
  // choice back by hand, as below, does bring the error.
  expect([dropdown.value, options[0]!.selected, dropdown.invalid]).toEqual([undefined, false, false]);
  options[0]!.selected = true;
  await expect.poll(() => dropdown.value).toBe('invoice');
  options[0]!.selected = false;
  await expect.poll(() => errorOf(dropdown)).toBe('This field is required.');
});

test('begins with `selected`, unless it has a value, and waits for options that come later', async () => {
  expect((await listen({ selected: 'meter' })).dropdown.value).toBe('meter');
  const marked = '<nuvra-ui-dropdown-option value="a" label="A" selected></nuvra-ui-dropdown-option>';
  // The value and the mark on the option name the same choice here, and it shows as usual.
  expect((await listen({ value: 'a' }, marked)).shown()).toBe('A');
  // `value` wins over `selected`, even while there is no option for either of them.
  const { dropdown, shown } = await listen({ selected: 'meter', value: 'move' }, '');
  expect(shown()).toBe('');
  dropdown.innerHTML = example.content!;
  await expect.poll(shown).toBe('Umzug');
});

test('keeps the choice when it gets a value that no option has', async () => {
  const { dropdown, told, shown } = await listen({ value: 'move' });
  dropdown.value = 'other';
  // Nothing is awaited: the event is sent while the value is being set.
  expect([told, dropdown.value, shown()]).toEqual([['other'], 'other', 'Umzug']);
});

test.each(['', null])('shows no choice any more when the page sets its value to %j', async (nothing) => {
  const { dropdown, options, shown } = await listen({ value: 'move' });
  // Goes through `Object.assign` because null doesn't fit the type of `value`.
  Object.assign(dropdown, { value: nothing });
  await expect.poll(shown).toBe('');
  expect([dropdown.formattedValue, options[1]!.selected, dropdown.invalid]).toEqual(['', false, false]);
});

test('of several, exactly those are chosen that its value names', async () => {
  // The second value contains the separator itself: "a, b" can be read as one option or as two
  // values.
  const [several, odd] = [
    '<nuvra-ui-dropdown-option value="a" label="A"></nuvra-ui-dropdown-option>',
    '<nuvra-ui-dropdown-option value="a, b" label="Beide"></nuvra-ui-dropdown-option>',
  ];
  const { dropdown, options } = await listen(
    { multiselect: true, value: 'move, meter' },
    example.content + several + odd,
  );
  const chosen = () => options.filter(({ selected }) => selected).map(({ label }) => label);
  // One dropdown goes through all rows, so each starts from the choice that the row before has
  // left. The value stays as the page wrote it, with `other` in it, while only options that exist
  // are chosen.
  for (const [given, value, labels] of [
    ['move', 'move', ['Umzug']],
    ['invoice,other', 'invoice,other', ['Rechnung']],
    ['other', 'other', []],
    ['move', 'move', ['Umzug']],
    [null, undefined, []],
  ] as const) {
    Object.assign(dropdown, { value: given });
    await redrawn();
    expect([dropdown.value ?? undefined, dropdown.formattedValue, chosen()]).toEqual([
      value,
      labels.join('; '),
      labels,
    ]);
  }
  // Only Beide may be chosen now, and not A as well, whose value is the first part of "a, b".
  options.at(-1)!.selected = true;
  await expect.poll(() => [dropdown.value, chosen()]).toEqual(['a, b', ['Beide']]);
  dropdown.value = 'move, late';
  // Only the value in quotes is replaced, so the late option still has the label A.
  dropdown.insertAdjacentHTML('beforeend', several.replace('"a"', '"late"'));
  await expect.poll(() => [dropdown.value, dropdown.formattedValue]).toEqual(['move, late', 'Umzug; A']);
  // Sets the value and removes all options in one go. The value must outlast the empty list, so
  // that the new `move` option is chosen when it arrives.
  Object.assign(dropdown, { value: 'move' }).replaceChildren();
  await redrawn();
  dropdown.innerHTML = several.replace('"a"', '"move"'); // loaded anew
  await expect.poll(() => [dropdown.value, dropdown.formattedValue]).toEqual(['move', 'A']);
});

test('does nothing while it is disabled', async () => {
  const { dropdown, open, part } = await listen({ disabled: true });
  part('.nuvraui-field').click();
  part('[role=combobox]').dispatchEvent(new KeyboardEvent('keydown', { key: ' ', bubbles: true }));
  // Gives a list that did open the time to be drawn; without the wait the test could pass too
  // early.
  await new Promise(requestAnimationFrame);
  expect([open(), dropdown.value]).toEqual([false, undefined]);
});

// The property belongs to the window that all tests here share; left there, it would turn the
// later ones into touch tests. Deleting it does no harm where it was never set.
afterEach(() => Reflect.deleteProperty(window, 'ontouchstart'));

test('on a touch device the list of the browser offers a single choice', async () => {
  Object.assign(window, { ontouchstart: null });
  const { dropdown, told, part, shown } = await listen();
  const select = part('select') as HTMLSelectElement;
  // The first entry is the label without its markup, and is disabled so that it serves as a
  // heading only.
  expect(Array.from(select.options, ({ text, disabled }) => [text, disabled])).toEqual([
    ['Ihr Anliegen', true],
    ['Rechnung', false],
    ['Umzug', false],
    ['Zähler', false],
  ]);
  await userEvent.selectOptions(select, 'move');
  await expect.poll(shown).toBe('Umzug');
  expect([dropdown.value, told]).toEqual(['move', ['move']]);
  // a chosen first option could not be chosen any more
  const unlabelled = await listen({ label: undefined });
  expect((unlabelled.part('select') as HTMLSelectElement).value).toBe('');
  expect((await listen({ multiselect: true })).part('select')).toBe(null);
});

test('on a touch device an option with the empty value can be chosen, and the list of the browser never shows', async () => {
  Object.assign(window, { ontouchstart: null });
  const all = '<nuvra-ui-dropdown-option value="" label="Alle"></nuvra-ui-dropdown-option>';
  const { dropdown, told, part, shown } = await listen({ value: 'move' }, all + example.content);
  const select = part('select') as HTMLSelectElement;
  // Chosen by its element, at index 1 behind the label's entry, because an empty value would be a
  // poor way to tell the two apart.
  await userEvent.selectOptions(select, select.options[1]!);
  await expect.poll(shown).toBe('Alle');
  expect([told, select.selectedIndex]).toEqual([[''], 1]);
  dropdown.disabled = true;
  await redrawn();
  // Checked while disabled, since browsers may give a disabled `select` an opacity of their own.
  expect(getComputedStyle(select).opacity).toBe('0');
});

test('the option that was chosen before is checked like any other', async () => {
  const { dropdown } = await listen({ value: 'move', required: true });
  // Emptied and set back to the same option: the error from the check in between must go, although
  // the choice is the one it began with.
  dropdown.value = '';
  expect(await dropdown.validate()).toBe(false);
  dropdown.value = 'move';
  await redrawn();
  expect(errorOf(dropdown)).toBeUndefined();
});

test.each([false, true])('follows labels that come later (touch: %s)', async (touch) => {
  if (touch) Object.assign(window, { ontouchstart: null });
  const { options, part, shown } = await listen({ value: 'move' });
  options[1]!.label = 'Auszug';
  // The value stays `move`; the change of the label alone has to reach the text shown.
  await expect.poll(shown).toBe('Auszug');
  if (touch) expect(part('select').textContent).toContain('Auszug');
});

test.each([false, true])('no longer counts an option that is gone (several: %s)', async (multiselect) => {
  const { dropdown, told, options } = await listen({ multiselect, value: 'move' });
  // Waits until the option is marked as chosen, so that a choice is really there to be lost.
  await expect.poll(() => options[1]!.selected).toBe(true);
  options[1]!.remove();
  // The value becomes empty and this is told once, unlike a value set by the page for options
  // still to come, which is kept.
  await expect.poll(() => [dropdown.value, dropdown.formattedValue, told]).toEqual(['', '', ['']]);
});

test('one in error shows that it has the focus', async () => {
  const dropdown = await draw(create(example));
  await dropdown.handleCustomValidation('Gibt es nicht');
  await expect.poll(() => dropdown.shadowRoot!.querySelector('.nuvraui-error')).not.toBe(null);
  const border = () => getComputedStyle(dropdown.shadowRoot!.querySelector('fieldset')!).borderWidth;
  // The error alone already changes the border, so the focus needs a width of its own to be seen:
  // 5px instead of 3px.
  expect(border()).toBe('3px');
  await userEvent.tab();
  expect(border()).toBe('5px');
});
