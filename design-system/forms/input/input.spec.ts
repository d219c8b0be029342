/*
 * Tests the input in a browser, mostly by typing, pasting and composing text as a user would.
 * listen draws one input and records its events in order as lines of text, so a test can compare
 * value, shown text and events after a step. The largest part is about masks: the same texts go in
 * by many ways and must give the same value. That value is plain, such as 1234.5 or 2024-12-24,
 * while the field shows 1.234,5 € or 24.12.2024.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { cdp, userEvent } from 'vitest/browser';
import { redrawn } from '../../test/drawn';
import { errorOf, testFormComponent } from '../../test/form-component';
import { draw } from '../../test/render';
import example from './input.example';

testFormComponent(example, { filled: { value: '0' }, sends: '0', errorWhileDisabled: true, markup: ['label'] });

type Input = HTMLNuvraUiInputElement;
/**
 * Found by their English names, so these fit an input without another lang; the test in German
 * looks for the role instead.
 */
const tools = {
  clear: '[aria-label=Clear]',
  eye: '[aria-label="Show password"]',
};

/** An input with what it has told so far. */
async function listen(props: Partial<Input> = {}) {
  const input = Object.assign(document.createElement('nuvra-ui-input'), props);
  const told: string[] = [];
  // Heard before the input is drawn, because a value it starts with is told as
  // valueChangedProgrammatically at that time.
  for (const name of ['valueChanged', 'valueChangedProgrammatically', 'autocompleteSelected'])
    input.addEventListener(name, (event) => told.push(`${name} ${(event as CustomEvent<string>).detail}`));
  await draw(input);
  const part = (selector: string) => input.shadowRoot!.querySelector<HTMLElement>(selector)!;
  const field = part('input, textarea') as HTMLInputElement;
  return { input, told, part, field, type: (text: string) => userEvent.type(field, text) };
}

test('tells what is typed, and apart from it what changes otherwise', async () => {
  const { input, told, field, part, type } = await listen({ value: 'A', clearInputIcon: true, required: true });
  await type('nn');
  input.value = 'Bob';
  input.value = 'Bob';
  expect(field.value).toBe('Bob');
  await userEvent.click(part(tools.clear));
  // Bob is told once although it was set twice, and emptying by the icon counts as programmatic,
  // with an empty detail behind the space.
  expect(told).toEqual([
    'valueChangedProgrammatically A',
    'valueChanged An',
    'valueChanged Ann',
    'valueChangedProgrammatically Bob',
    'valueChangedProgrammatically ',
  ]);
  await expect.poll(() => errorOf(input)).toBe('This field is required.');
  expect(document.activeElement).toBe(input);
});

test('a text that the page puts in order leaves the cursor where it is', async () => {
  const { input, field } = await listen({ value: 'de04' });
  field.focus();
  field.setSelectionRange(2, 2);
  // Same length, other letters: the cursor stays at 2, so 89 lands behind DE. Had it jumped to the
  // end, the result would be DE0489.
  input.value = 'DE04';
  await userEvent.keyboard('89');
  expect(field.value).toBe('DE8904');
});

test('what the browser fills in counts as typed, and its tool to empty the field shows while it is of use', async () => {
  const { told, field, part } = await listen({ autocompleteKeyword: 'email', clearInputIcon: true, lang: 'de' });
  const clear = () => part('[role=button]').checkVisibility({ visibilityProperty: true });
  expect([field.autocomplete, clear()]).toEqual(['email', false]);
  field.focus();
  field.value = 'ann@example.org';
  field.dispatchEvent(new Event('input', { bubbles: true }));
  expect(told).toEqual(['valueChanged ann@example.org']);
  await expect.poll(clear).toBe(true);
  expect(part('[role=button]')).toHaveAccessibleName('Eingabe löschen');
  field.blur();
  await expect.poll(clear).toBe(false);
});

test('leaves the check of what is typed to a control around it', async () => {
  const { input, type } = await listen({ required: true, encapsulated: true });
  await type('a{Backspace}');
  // The empty required field is not marked invalid, yet its message is there for the control
  // around it to use.
  expect([input.value, input.invalid, input.errorMessage]).toEqual(['', false, 'This field is required.']);
});

test('shows a password on request only', async () => {
  const { field, part, type } = await listen({ type: 'password', pattern: '00' });
  await type('geheim');
  // A title is shown on hover and would give the password away, so it has to stay empty until the
  // eye is pressed.
  const seen = () => [field.type, part('.nuvraui-field').title];
  expect(seen()).toEqual(['password', '']);
  await userEvent.click(part(tools.eye));
  await expect.poll(seen).toEqual(['text', 'geheim']);
});

test('Enter sends the form around a field of one line', async () => {
  const form = document.createElement('form');
  const sent: unknown[] = [];
  form.onsubmit = () => {
    sent.push(...new FormData(form).values());
    return false;
  };
  document.body.append(form);
  const fields = [await listen({ name: 'name' }), await listen({ name: 'message', textarea: true })];
  form.append(...fields.map(({ input }) => input));
  for (const { type } of fields) await type('Ann{Enter}');
  // One Ann proves two things: Enter in the textarea did not send, and the message, still empty at
  // the first send, added no entry of its own.
  expect(sent).toEqual(['Ann']);
});

describe('suggestions', () => {
  // The terms are split at the comma; the second holds markup, which must come out as visible
  // text.
  const suggest = { autocomplete: true, clearInputIcon: true, autocompleteTerms: '45127 Essen,<b>451</b>' };
  // The clear icon has the role of a button too, but drops out here because it has no text.
  const shown = (input: Input) =>
    Array.from(input.shadowRoot!.querySelectorAll<HTMLElement>('[role=button]'))
      .filter((entry) => entry.checkVisibility() && entry.innerText)
      .map((entry) => [entry.innerText, entry.querySelector('b')!.innerText]);
  const both = [
    ['45127 Essen', '451'],
    ['<b>451</b>', '451'],
  ];

  test('show from the third character, with what is typed in bold, and are text', async () => {
    const { input, field, type } = await listen(suggest);
    await type('45');
    expect(shown(input)).toEqual([]);
    await type('1');
    await expect.poll(() => shown(input)).toEqual(both);
    await userEvent.keyboard('{ArrowDown}{Escape}');
    await expect.poll(() => shown(input)).toEqual([]);
    expect(field.matches(':focus')).toBe(true);
    // dispatchEvent gives false when a listener cancels the event, so true means that Escape
    // passes through once the list is closed.
    const next = new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true });
    expect(field.dispatchEvent(next)).toBe(true); // a dialog around it may have that one
  });

  test('are chosen by key', async () => {
    const { input, told, type } = await listen(suggest);
    await type('451');
    await expect.poll(() => shown(input)).toEqual(both);
    told.length = 0;
    // Going up and down between the two entries ends on the first, and Enter takes that one.
    await userEvent.keyboard('{ArrowDown}{ArrowUp}{ArrowDown}{ArrowDown}{ArrowUp}{Enter}');
    expect(told).toEqual(['valueChangedProgrammatically 45127 Essen', 'autocompleteSelected 45127 Essen']);
    await expect.poll(() => shown(input)).toEqual([]);
  });

  test('are waited for, until they come or the value is wrong', async () => {
    const { input, type } = await listen({ autocomplete: true });
    await type('451');
    expect(input.preloader).toBe(true);
    input.autocompleteTerms = '45127 Essen';
    expect(input.preloader).toBe(false);
    await type('2');
    // The terms that came for 451 don't settle 4512, so the wait begins anew, until an error set
    // by the page ends it.
    expect(input.preloader).toBe(true);
    await input.handleCustomValidation('Gibt es nicht');
    expect(input.preloader).toBe(false);
  });
});

describe('masks', () => {
  // The columns are the text typed, the value, and what the field shows once left. A letter is
  // dropped and a full pattern takes no ninth digit: 12a3456789 gives 12345678. A comma ends a
  // whole number, so 0850,5 stays 0850, while a dot may group, so 012.100 is 012100. Decimals are
  // cut, not rounded: 1234,567 gives 1234.56. A day that does not exist, as in 31022024, gives no
  // value.
  test.each<[Partial<Input>, string, string, string]>([
    [{ pattern: '00000000', type: 'number' }, '12a3456789', '12345678', '12345678'],
    [{ pattern: '00000000', type: 'number' }, '0850,5', '0850', '0850'],
    [{ pattern: '00000000', type: 'tel' }, '012.100', '012100', '012100'],
    [{ pattern: '00000000', type: 'tel' }, '1234,567', '1234', '1234'],
    [{ max: '500', scale: '0' }, '012.', '12', '12'],
    [{ currency: 'EUR' }, '1234.5', '1234.5', '1.234,5 €'],
    [{ currency: 'USD' }, '1234.5', '1234.5', '$1,234.5'],
    [{ currency: 'EUR', scale: '0' }, '12,34', '12', '12 €'],
    [{ thousandSeparator: '.' }, '1234,567', '1234.56', '1.234,56'],
    [{ dateMask: true, lang: 'de' }, '24122024', '2024-12-24', '24.12.2024'],
    [{ dateMask: true, lang: 'de' }, '9{Backspace}24122024', '2024-12-24', '24.12.2024'],
    [{ dateMask: true, lang: 'de' }, '4/5-2026', '2026-05-04', '04.05.2026'],
    [{ dateMask: true, lang: 'hu' }, '2026-2-10', '2026-02-10', '2026.02.10'],
    [{ dateMask: true, lang: 'hu' }, '20241224', '2024-12-24', '2024.12.24'],
    [{ dateMask: true, dateFormat: 'dd/MM/yyyy' }, '31022024', '', ''],
  ])('%j takes %s as %s and shows %s', async (props, typed, value, formattedValue) => {
    const { input, field, type } = await listen(props);
    await type(typed);
    expect(input.value).toBe(value);
    field.blur();
    expect([input.value, input.formattedValue]).toEqual([value, formattedValue]);
    // In these rows the field is a text field even where number or tel was asked for; inputMode
    // still brings up the keyboard for digits.
    expect([input.type, field.inputMode]).toEqual(['text', expect.stringMatching(/numeric|decimal/)]);
    // the same when the page sets it
    if (value) expect((await listen({ ...props, value })).field.value).toBe(formattedValue);
  });

  /** However a text gets into the field, the value is what it says. */
  const ways: Record<string, (input: Input, field: HTMLInputElement, text: string) => unknown> = {
    'key by key': (_input, field, text) => userEvent.type(field, text),
    'after a wrong digit': (_input, field, text) => userEvent.type(field, `${text[0]}7{Backspace}${text.slice(1)}`),
    'over what was typed before': async (_input, field, text) => {
      await userEvent.type(field, '12');
      await userEvent.tab();
      field.select();
      await userEvent.keyboard(text);
    },
    'over what the page has set meanwhile': async (input, field, text) => {
      await userEvent.type(field, '7');
      input.value = input.dateMask ? '2020-01-01' : '5';
      await userEvent.keyboard(`{Control>}a{/Control}${text}`);
    },
    'by undoing its loss': (_input, field, text) =>
      userEvent.type(field, `${text}{Control>}a{/Control}{Delete}{Control>}z{/Control}`),
    'from the clipboard': async (_input, field, text) => {
      const source = document.body.appendChild(document.createElement('input'));
      source.value = text;
      source.select();
      await userEvent.copy();
      field.focus();
      await userEvent.paste();
    },
    'filled in by the browser over another': async (_input, field, text) => {
      await userEvent.type(field, '12');
      // Replaces the whole text at once, and the event carries neither inputType nor data, so the
      // new text can be learned only from the field.
      field.value = text;
      field.dispatchEvent(new Event('input', { bubbles: true }));
    },
    'put together by a phone': async (_input, field, text) => {
      field.focus();
      // For 12.100 this first composes 12.10 with the cursor at 5; insertText then puts the full
      // text in its place.
      const [part, end] = [text.slice(0, -1), text.length - 1];
      await cdp().send('Input.imeSetComposition', { text: part, selectionStart: end, selectionEnd: end });
      await cdp().send('Input.insertText', { text });
    },
    'without keys': async (_input, field, text) => {
      field.focus();
      // Each sign arrives without a key event, so reading the text must not depend on keydown.
      for (const sign of text) await cdp().send('Input.insertText', { text: sign });
    },
  };
  // A dot before three digits groups, so 12.100 is 12100; before two it starts decimals, so 85.50
  // is 85 where none are allowed. Even where the dot is the separator, 1234.5 is read as a
  // decimal. Month 15 or 25, day 35 and the year 1850 leave the value empty instead of being bent
  // into another date.
  const texts: [Partial<Input>, string, string][] = [
    [{ pattern: '00000000', type: 'tel' }, '12.100', '12100'],
    [{ pattern: '00000000', type: 'tel' }, '85.50', '85'],
    [{ max: '50000', scale: '0' }, '12.100', '12100'],
    [{ max: '50000', scale: '0' }, '30,5', '30'],
    [{ currency: 'EUR' }, '1234,5', '1234.5'],
    [{ thousandSeparator: '.' }, '1234.5', '1234.5'],
    [{ dateMask: true, lang: 'de' }, '1.2.2026', '2026-02-01'],
    [{ dateMask: true, lang: 'de' }, '01.15.2026', ''],
    [{ dateMask: true, lang: 'de' }, '35.12.2024', ''],
    [{ dateMask: true, lang: 'de' }, '01.01.1850', ''],
    [{ dateMask: true, lang: 'de' }, '12.25.2024', ''],
  ];
  test.each(Object.keys(ways))('a text that comes %s is read as it stands', async (way) => {
    for (const [props, text, value] of texts) {
      const { input, field, told } = await listen(props);
      await ways[way]!(input, field, text);
      // The text stands on both sides so that a failure names it. The last event has to be
      // valueChanged, because such an entry counts as the user's and not as the page's.
      expect([text, input.value, told.at(-1)]).toEqual([text, value, `valueChanged ${value}`]);
      field.blur();
      expect([text, input.value]).toEqual([text, value]);
    }
  });

  test('a part that a menu cuts out leaves the digits behind it', async () => {
    for (const props of [{ thousandSeparator: '.' }, { pattern: '00000000' }]) {
      const { input, field, type } = await listen(props);
      await type('123456');
      // Covers the 2 in 123.456 as well as in 123456, so 13456 must remain with either mask.
      field.setSelectionRange(1, 2);
      // no key tells of it; the browser sends this event only for what the user does
      field.dispatchEvent(new InputEvent('beforeinput', { inputType: 'deleteByCut', bubbles: true }));
      document.execCommand('delete');
      expect(input.value).toBe('13456');
    }
  });

  test('a date is undone with the places that were empty', async () => {
    const { field } = await listen({ dateMask: true, lang: 'de', value: '2024-12-24' });
    field.focus();
    field.setSelectionRange(3, 5);
    // The field goes through 24.mm.2024, 24.0m.2024 and 24.01.2024, and one undo takes back the 1.
    // The two undos further down take back the 0 and then the deletion.
    await userEvent.keyboard('{Delete}01{Control>}z{/Control}');
    expect(field.value).toBe('24.0m.2024');
    await userEvent.keyboard('{Control>}zz{/Control}');
    expect(field.value).toBe('24.12.2024');
  });

  test('a day or month that is typed anew leaves the rest of its date', async () => {
    const { input, field } = await listen({ dateMask: true, lang: 'de', value: '2024-12-24' });
    field.focus();
    field.setSelectionRange(3, 5);
    // The selected month is replaced as a whole while day and year stay; its missing second digit
    // shows as m.
    await userEvent.keyboard('0');
    expect(field.value).toBe('24.0m.2024');
    await userEvent.keyboard('1');
    expect(input.value).toBe('2024-01-24');
    field.select();
    await userEvent.keyboard('{Delete}');
    // A date in the order of the value is understood as well, although the field writes the day
    // first.
    document.execCommand('insertText', false, '2026-02-01');
    expect([input.value, field.value]).toEqual(['2026-02-01', '01.02.2026']);
    Object.assign(input, { dateFormat: 'MM.yyyy' });
    await redrawn();
    field.select();
    document.execCommand('insertText', false, '1999-12');
    // Where the format has no day, the value gets the first of the month.
    expect([input.value, field.value]).toEqual(['1999-12-01', '12.1999']);
  });

  test('a day that there is not, typed over another, stays as it was typed and is called wrong', async () => {
    const { input, field } = await listen({ dateMask: true, lang: 'de', value: '2024-12-24' });
    field.focus();
    field.setSelectionRange(0, 0);
    await userEvent.keyboard('29.02.2023');
    field.blur();
    // 2023 is no leap year, so there is no value, but the text stays in the field for the user to
    // correct.
    expect([input.value, field.value]).toEqual(['', '29.02.2023']);
    await expect.poll(() => errorOf(input)).toMatch('außerhalb');
    field.focus();
    await userEvent.keyboard('{Backspace}');
    await expect.poll(() => errorOf(input)).toBeUndefined();
  });

  test('a date is empty as soon as a digit is missing, and can be emptied', async () => {
    const { input, field, type } = await listen({ dateMask: true, lang: 'de', value: '2024-12-24' });
    await type('{Backspace}');
    // With seven digits there is no date: the value is empty at once, and a placeholder j stands
    // where the 4 was.
    expect([input.value, field.value]).toEqual(['', '24.12.202j']);
    input.value = '2024-02-29';
    expect(field.value).toBe('29.02.2024');
    // This is no date, so the field keeps the one it shows; the empty text further down does clear
    // it.
    input.value = 'morgen';
    expect(field.value).toBe('29.02.2024');
    input.value = '';
    expect(field.value).toBe('tt.mm.jjjj');
  });

  test('with a minimum the value waits until the field is left', async () => {
    const { input, told, part, type } = await listen({ min: '10', max: '500', clearInputIcon: true });
    // 5 is below the minimum but may still become 50, so value stays empty, while valueChanged
    // already tells the 5.
    await type('5');
    expect([input.value, input.formattedValue]).toEqual(['', '']);
    await userEvent.click(part(tools.clear));
    expect(told.splice(0)).toEqual(['valueChanged 5', 'valueChangedProgrammatically ']);
    await type('5');
    await userEvent.tab();
    expect([input.value, input.formattedValue]).toEqual(['10', '10']);
    // The Backspaces remove the 10 that leaving the field had put there. The new 5 is told as
    // typed, the lift to 10 as a programmatic change.
    await type('{Backspace}{Backspace}5');
    await userEvent.tab();
    expect(told.slice(-2)).toEqual(['valueChanged 5', 'valueChangedProgrammatically 10']);
  });

  test('with a minimum Enter sends the number that was typed, and a reset takes it back', async () => {
    const form = document.body.appendChild(document.createElement('form'));
    const sent: unknown[] = [];
    form.onsubmit = () => {
      sent.push(...new FormData(form).values());
      return false;
    };
    const { input, field, type } = await listen({ name: 'amount', min: '10', max: '500' });
    form.append(input);
    // Enter submits without leaving the field, so the number that is still waiting has to reach
    // the form by then.
    await type('50{Enter}');
    expect(sent).toEqual(['50']);
    form.reset();
    await type('60');
    // The 60 is typed but the field was not left, so the reset has to drop the waiting number too.
    form.reset();
    expect([input.value, field.value]).toEqual(['', '']);
  });

  test.each([{ currency: 'EUR' }, { thousandSeparator: '.' }])(
    '%j takes a pasted number, and digits in its middle',
    async (props) => {
      const { input, field } = await listen(props);
      const paste = async (text: string) => {
        field.focus();
        document.execCommand('insertText', false, text);
      };
      await paste('1.234.567,89');
      expect(input.value).toBe('1234567.89');
      // Position 3 in 1.234.567,89 is right behind the 2, so the 0 makes it 12034567.89.
      field.setSelectionRange(3, 3);
      await userEvent.keyboard('0');
      expect(input.value).toBe('12034567.89');
      field.select();
      await userEvent.keyboard('{Delete}');
      expect([input.value, field.value]).toEqual(['', '']);
      // The dot in 1.234 groups, as the comma is the decimal sign here. Currency signs, letters
      // and spaces fall away, and 1 234,50 loses its last zero in the value.
      for (const [text, value] of [
        ['1.234', '1234'],
        ['€ 12', '12'],
        ['EUR 1 234,50 ', '1234.5'],
      ] as const) {
        field.select();
        await paste(text);
        expect(input.value).toBe(value);
      }
    },
  );

  // Leaving the field completes what is unfinished: a trailing comma goes, ,5 gets a 0 in front
  // and a lone comma becomes 0, while the zero typed in 12,50 is kept.
  test.each([
    ['12,', '12 €'],
    [',5', '0,5 €'],
    ['12,50', '12,50 €'],
    [',', '0 €'],
  ])('an amount typed as "%s" stands there as %s when the field is left', async (typed, left) => {
    const { input, field, type } = await listen({ currency: 'EUR' });
    await type(typed);
    await userEvent.tab();
    expect([field.value, input.formattedValue]).toEqual([left, left]);
  });

  test('a key behind the currency or the last placeholder still counts', async () => {
    const [amount, date] = [
      await listen({ currency: 'EUR', value: '12' }),
      await listen({ dateMask: true, lang: 'de' }),
    ];
    amount.field.focus();
    // End puts the cursor behind the €, yet 5 makes 125, Backspace removes that 5 and not the
    // sign, and 0 makes 120.
    await userEvent.keyboard('{End}5{End}{Backspace}{End}0');
    expect(amount.input.value).toBe('120');
    await date.type('12');
    // After End the cursor is behind the empty year, but 05 still goes to the first free places,
    // which are the month.
    await userEvent.keyboard('{End}05');
    expect(date.field.value).toBe('12.05.jjjj');
  });

  test('another rule holds for what stands in the field', async () => {
    const { input, field } = await listen({ thousandSeparator: '.', value: '1234.5' });
    expect(field.value).toBe('1.234,5');
    // With scale 0 the decimal is cut; rounding 1234.5 up would give 1 235.
    Object.assign(input, { thousandSeparator: ' ', scale: '0' });
    await expect.poll(() => field.value).toBe('1 234');
  });
});

describe('on a touch device', () => {
  // The property on window outlives the test, so it is removed again, or later inputs could be
  // taken for ones on a touch device.
  afterEach(() => Reflect.deleteProperty(window, 'ontouchstart'));

  test('dates are chosen in the field of the browser', async () => {
    Object.assign(window, { ontouchstart: null });
    const { input, field, part } = await listen({ type: 'date', dateMask: true, lang: 'de' });
    expect([field.type, part('.nuvraui-date').innerText]).toEqual(['date', 'mm/tt/jjjj']);
    field.value = '2024-12-24';
    // A date field of the browser holds its text as year, month and day, so that text becomes the
    // value unchanged.
    field.dispatchEvent(new InputEvent('input', { bubbles: true }));
    expect(input.value).toBe('2024-12-24');
  });
});

test('an invalid field has the colour of its error while it has the focus too', async () => {
  const { input, part } = await listen({ invalid: true });
  const before = getComputedStyle(part('fieldset')).borderColor;
  await input.focusInput();
  expect(getComputedStyle(part('fieldset')).borderColor).toBe(before);
});

test('the clear icon empties a number field that holds no number', async () => {
  const { field, part, type } = await listen({ type: 'number', clearInputIcon: true });
  await type('12-');
  expect(field.validity.badInput).toBe(true);
  // A number field reports an empty value while it holds 12-, so value alone can't tell it from an
  // empty one; badInput shows whether the text is really gone.
  await userEvent.click(part(tools.clear));
  expect(field.validity.badInput).toBe(false);
});

test('the digits after a comma do not join a number, also where the browser speaks English', async () => {
  const { input, type } = await listen({ type: 'number' });
  await type('30,5');
  // If the comma were simply dropped, the digits would join and this would be 305.
  expect(input.value).toBe('30.5');
});

test('a page that writes back the number leaves the zeros that are being typed', async () => {
  const { input, field, type } = await listen({ type: 'number' });
  // While 12,0 stands there, the page writes back 12. Taken over as it is, that would wipe the
  // zero, and 12,05 could not be typed.
  input.addEventListener('valueChanged', () => Object.assign(input, { value: Number(input.value) }));
  await type('12,05');
  expect([input.value, field.value]).toEqual(['12.05', '12.05']);
  // Equal as numbers but not as text: when the page sets them, the leading zero has to show.
  for (const value of ['1067', '01067']) {
    input.value = value;
    expect(field.value).toBe(value);
  }
});

test('the lines of a long text scroll away below the label', async () => {
  const { field, part } = await listen({ textarea: true, label: 'Nachricht', value: 'a\n'.repeat(20) });
  expect(field.getBoundingClientRect().top - part('fieldset').getBoundingClientRect().top).toBe(10);
});

test('other bounds leave what is being typed, and hold when the field is left', async () => {
  const { input, field, type } = await listen({ min: '20', max: '90', value: '50' });
  await userEvent.clear(field);
  await type('1');
  Object.assign(input, { min: '30', max: '200' });
  await redrawn();
  // 1 is below the old minimum and the new one, but must not be lifted to 30 while the user is
  // typing.
  expect(field.value).toBe('1');
  await userEvent.keyboard('50');
  field.blur();
  // 150 fits the new maximum of 200 but not the old 90, so this shows that the later bounds are in
  // force.
  expect(input.value).toBe('150');
});

// The first two names have German words of their own; car_electric has none, so it is read out
// with a space for its underscore.
test.each([
  ['comma_digits', 'Nachkommastellen'],
  ['currency_euro', 'Euro'],
  ['car_electric', 'car electric'],
])('the button with the icon %s is spoken of in words', async (trailingIconName, words) => {
  const { part } = await listen({ lang: 'de', trailingIcon: true, trailingIconName });
  expect(part('button')).toHaveAccessibleName(words);
});

test('a page can keep the end of the field free of label and text', async () => {
  // The label is long enough to fill the room it gets, so the width left over is what the offset
  // keeps free.
  const { input, field, part } = await listen({ label: 'Eine lange Beschriftung '.repeat(5) });
  const free = (of: Element) => input.offsetWidth - of.getBoundingClientRect().width;
  input.style.cssText = '--labelOffset: 100px; --activeLabelOffset: 60px; --clearOffset: 150px';
  expect(free(part('label'))).toBe(100);
  input.value = 'A';
  field.focus();
  // With a value and the focus the label follows the active offset of 60, and the field leaves 12
  // less than clearOffset, which is 138.
  await expect.poll(() => [free(part('label')), free(field)]).toEqual([60, 150 - 12]);
});
