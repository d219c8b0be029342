/*
 * Tests the date picker in a real browser, from typing in the field to choosing in the calendar.
 * `listen` draws a German picker, collects the values told through `valueChanged`, and hands out
 * ways to reach the field, the days and the open calendar. Values and events are compared at once,
 * while errors and the calendar's opening and closing are polled. Dates pass between page and
 * picker as year-month-day, but the field shows them as the language writes them. The last test
 * pretends to be on a touch device, which is undone after each test.
 */
import { afterEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { errorOf, testFormComponent } from '../../test/form-component';
import { draw } from '../../test/render';
import { DateTexts } from '../date-texts';
import example from './date-picker.example';

testFormComponent(example, {
  filled: { value: '2024-12-24' },
  sends: '2024-12-24',
  errorWhileDisabled: true,
  forgetsPageError: true,
  markup: ['label'],
});

type Picker = HTMLNuvraUiDatePickerElement;

/**
 * Gives the local date that many days from today. `setDate` carries over the ends of months, so 31
 * January plus 1 is 1 February, and negative counts go back. The local date matters: `toISOString`
 * would give the UTC day, which can be a different one around midnight.
 */
function inDays(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return date.toLocaleDateString('sv'); // who write it as computers do
}

/** A German date picker with what it has told so far. */
async function listen(props: Partial<Picker> = {}, content = '') {
  // The props come after `lang`, so a test can ask for another language.
  const picker = create({ ...example, content }, { lang: 'de', ...props });
  const told: string[] = [];
  picker.addEventListener('valueChanged', (event) => told.push(event.detail));
  await draw(picker);
  const root = picker.shadowRoot!;
  // The input sits two shadow roots deep: in that of `nuvra-ui-input`, which itself stands in the
  // picker's.
  const field = root.querySelector('nuvra-ui-input')!.shadowRoot!.querySelector('input')!;
  const all = (selector: string) => Array.from(root.querySelectorAll<HTMLElement>(selector));
  // Finds anything by its accessible name, so it serves for the month buttons as well as for days.
  const day = (label: string) => all(`[aria-label="${label}"]`)[0]!;
  // Focus opens the calendar, so the field must not have it already: focusing it again would send
  // no event.
  const open = async () => {
    field.focus();
    await expect.poll(() => all('table')).toHaveLength(1);
  };
  const focused = () => root.activeElement?.getAttribute('aria-label');
  return { picker, told, field, all, day, open, focused, isOpen: () => all('table').length > 0 };
}

// Rows run from Monday to Sunday and are filled up with days of the neighbouring months. February
// 2026 begins on a Sunday, so its first cell is 26 January, and six rows of seven end on 8 March.
// February 2027 would fit into four rows but gets five, up to 7 March.
test.each([
  ['2026-02-02', 6, '26', '8'], // 28 days from a Sunday on
  ['2027-02-01', 5, '1', '7'], // 28 days from a Monday on
  ['2026-08-01', 6, '27', '6'], // 31 days from a Saturday on
  ['2026-12-31', 5, '30', '3'],
])('%s is in a month of %d weeks', async (value, weeks, first, last) => {
  const { all, open } = await listen({ value });
  await open();
  const days = all('td').map((cell) => cell.textContent);
  expect([days.length / 7, days[0], days.at(-1)]).toEqual([weeks, first, last]);
});

test('Enter sends the form around the field', async () => {
  const { picker, field } = await listen({ name: 'day' });
  const form = document.body.appendChild(document.createElement('form'));
  form.append(picker);
  const sent: unknown[] = [];
  // Returning false keeps the browser from leaving the test page; the entries are noted down
  // first.
  form.onsubmit = () => {
    sent.push(...new FormData(form));
    return false;
  };
  // Only digits are typed; the field sets the dots itself.
  await userEvent.type(field, '24122025{Enter}');
  expect(sent).toEqual([['day', '2025-12-24']]);
});

test('a date is typed as the language writes it, and can be taken away again', async () => {
  // Limits may be written in German notation or as year-month-day.
  const { picker, told, field, open, all } = await listen({ min: '01.01.2024', max: '2024-12-31' });
  await userEvent.click(field);
  await userEvent.keyboard('24122025');
  // A date past `max` still becomes the value; it is the error that tells it is not allowed.
  expect([picker.value, picker.formattedValue]).toEqual(['2025-12-24', '24.12.2025']);
  const outside = 'Das Datum liegt außerhalb des erlaubten Datumsrahmens.';
  await expect.poll(() => errorOf(picker)).toBe(outside);
  // Taking away the last digit leaves no whole date, so an empty value is told before the 4
  // completes 2024. That is the first '' in `told`.
  await userEvent.keyboard('{Backspace}4');
  expect(picker.value).toBe('2024-12-24');
  await expect.poll(() => errorOf(picker)).toBeUndefined();
  picker.value = '2023-12-31';
  await expect.poll(() => [field.value, errorOf(picker)]).toEqual(['31.12.2023', outside]);
  picker.value = '';
  // The pattern tt.mm.jjjj is the field's actual value, not a placeholder attribute.
  await expect.poll(() => [field.value, errorOf(picker)]).toEqual(['tt.mm.jjjj', undefined]);
  expect(await picker.validate()).toBe(true);
  await open();
  expect(all('[aria-selected=true]')).toEqual([]);
  // Unlike the compass, the picker also tells what the page sets.
  expect(told).toEqual(['2025-12-24', '', '2024-12-24', '2023-12-31', '']);
});

test('a day that there is not stays as it was typed, and keeps a form from being sent', async () => {
  // With `selectToday` an empty field would turn into today on leaving it; a full but impossible
  // date must not be replaced like that.
  const { picker, told, field } = await listen({ selectToday: true, value: '2024-12-24' });
  const form = document.body.appendChild(document.createElement('form'));
  form.append(picker);
  field.select();
  await userEvent.keyboard('31.04.2025');
  field.blur();
  const outside = 'Das Datum liegt außerhalb des erlaubten Datumsrahmens.';
  // April has 30 days, so the value is empty while the text stays for the user to correct.
  await expect.poll(() => [field.value, errorOf(picker), told.at(-1)]).toEqual(['31.04.2025', outside, '']);
  expect(form.checkValidity()).toBe(false);
  picker.value = '2025-04-30';
  await expect
    .poll(() => [field.value, errorOf(picker), form.checkValidity()])
    .toEqual(['30.04.2025', undefined, true]);
});

test('a reset of the form takes back half a date too', async () => {
  const { picker, field } = await listen();
  const form = document.body.appendChild(document.createElement('form'));
  form.append(picker);
  await userEvent.type(field, '2412');
  // Four digits are no date yet, so the value is still empty and the reset has to clear the typed
  // text as well.
  expect(field.value).toBe('24.12.jjjj');
  form.reset();
  expect(field.value).toBe('tt.mm.jjjj');
});

// The expected text is built from each language's own `dateFormat`. With day 03 and month 12,
// swapping the two would give another valid date and so be noticed.
test.each(Object.entries(DateTexts))('writes and reads a date in %s', async (lang, { dateFormat }) => {
  const { picker, field } = await listen({ lang, value: '2024-12-03' });
  const shown = dateFormat.replace('dd', '03').replace('MM', '12').replace('yyyy', '2024');
  expect([field.value, picker.formattedValue]).toEqual([shown, shown]);
  picker.value = '';
  // The pattern's letters differ by language, so this asks only for some text without digits.
  await expect.poll(() => field.value).toMatch(/^\D+$/);
  await userEvent.click(field);
  // Typing just the digits, in the order of the format, has to bring back the same text.
  await userEvent.keyboard(shown.replace(/\D/g, ''));
  expect([field.value, picker.value]).toEqual([shown, '2024-12-03']);
});

// 21 December 2024 is a Saturday, lies a day past `max` and is among the disabled days, so it
// breaks three rules at once.
test('says all that is wrong with a date, also with the first one', async () => {
  const { picker, told } = await listen({
    value: '2024-12-21',
    weekends: false,
    max: '20.12.2024',
    disableDates: '2024-12-21,2024-12-24',
    dateRangeErrorMessage: 'Zu spät.',
  });
  // A date that was there from the start shows no error until it is validated.
  expect(errorOf(picker)).toBeUndefined();
  expect(await picker.validate()).toBe(false);
  await expect
    .poll(() => errorOf(picker))
    .toBe('Das Datum liegt an einem Wochenende. Zu spät. Dieses Datum ist deaktiviert.');
  // Loosening the rules takes the error away without another call of `validate`.
  Object.assign(picker, { weekends: true, max: '31.12.2024', disableDates: '' });
  await expect.poll(() => errorOf(picker)).toBeUndefined();
  expect(told).toEqual([]);
});

test('a click chooses a day, and one elsewhere closes the calendar', async () => {
  const { picker, told, day, open, isOpen } = await listen({ value: '2024-12-24', max: '2024-12-30' });
  await open();
  await userEvent.click(day('Nächster Monat'));
  // Back in December 2024, whose last row runs from 30 December to 5 January.
  await userEvent.click(day('Vorheriger Monat'));
  await redrawn();
  // 1 January only fills up December's last row, and a click on it tells nothing.
  day('1. Januar 2025').click();
  expect(told).toEqual([]);
  // This day is past `max` too, yet it can be chosen; the error appears afterwards.
  await userEvent.click(day('31. Dezember 2024'));
  await expect.poll(isOpen).toBe(false);
  expect(told).toEqual(['2024-12-31']);
  await expect.poll(() => errorOf(picker)).toBeTruthy();
  await open();
  document.body.click();
  await expect.poll(isOpen).toBe(false);
});

test('keys move through the weeks, choose, and come back to the field', async () => {
  const { picker, field, day, open, focused, isOpen } = await listen({ value: '2024-12-31' });
  await open();
  day('31. Dezember 2024').focus();
  // 31 December already stands in the last row, so the arrow down leads nowhere and the two steps
  // to the right alone lead to 2 January.
  await userEvent.keyboard('{ArrowDown}{ArrowRight}{ArrowRight}');
  await expect.poll(focused).toBe('2. Januar 2025');
  await userEvent.keyboard('{Enter}');
  await expect.poll(isOpen).toBe(false);
  expect(picker.value).toBe('2025-01-02');
  expect(field.matches(':focus')).toBe(true);
  // Choosing has put the focus back into the field, so it must leave before `open` can focus it
  // anew.
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
  await open();
  expect(day('2. Januar 2025').ariaSelected).toBe('true');
  day('Nächster Monat').focus();
  // Escape works from the month buttons too, not only from a day.
  await userEvent.keyboard('{Escape}');
  await expect.poll(isOpen).toBe(false);
  expect(field.matches(':focus')).toBe(true);
});

test('begins with a date in German notation, and counts its limits from today', async () => {
  // The two counts become `min` and `max` as dates, and `selectedDate` becomes the value.
  const { picker, told } = await listen({ selectedDate: '05.01.2024', maxDaysBefore: 3, maxDaysAfter: 30 });
  expect([picker.value, picker.min, picker.max]).toEqual(['2024-01-05', inDays(-3), inDays(30)]);
  // A start through `selectedDate` is told, whereas a start through `value` is not.
  expect(told).toEqual(['2024-01-05']);
});

test('can insist on a date: without one it is today, unless one is being typed', async () => {
  const { picker, field } = await listen({ selectToday: true });
  expect(picker.value).toBe(inDays(0));
  picker.value = '';
  // When the page empties the value, today is back at once, without waiting for a redraw.
  expect(picker.value).toBe(inDays(0));
  await userEvent.click(field);
  // Removes the last digit of the year. While the user is typing the value may be empty; leaving
  // the field puts in today.
  await userEvent.keyboard('{End}{Backspace}');
  expect(picker.value).toBe('');
  await userEvent.tab();
  await expect.poll(() => picker.value).toBe(inDays(0));
  // A j would be left over from the pattern tt.mm.jjjj.
  await expect.poll(() => field.value).not.toContain('j');
});

test('an info icon shows in the field and closes the calendar', async () => {
  const { picker, open, isOpen } = await listen({}, '<nuvra-ui-info-icon slot="info-icon"></nuvra-ui-info-icon>');
  const icon = picker.querySelector('nuvra-ui-info-icon')!;
  expect(icon.checkVisibility()).toBe(true);
  await open();
  await userEvent.click(icon);
  await expect.poll(isOpen).toBe(false);
});

// The touch property stays on the window otherwise, and later tests would get the browser's date
// field. Being a hook, it also runs when the test fails.
afterEach(() => Reflect.deleteProperty(window, 'ontouchstart'));

test('on a touch device the browser’s own date field takes its place', async () => {
  // That the property exists is enough here; its value is null. It is set before the picker is
  // drawn.
  Object.assign(window, { ontouchstart: null });
  const { picker, told, field, isOpen } = await listen({ min: '01.01.2024' });
  field.focus();
  // The browser's field takes limits only as year-month-day, so the German `min` is converted;
  // without a `max` the picker sets this one.
  expect([field.type, field.min, field.max]).toEqual(['date', '2024-01-01', '2100-12-24']);
  field.value = '2024-12-24';
  // Setting a value by script sends no event, so the input event is sent by hand.
  field.dispatchEvent(new InputEvent('input', { bubbles: true }));
  expect([picker.value, told]).toEqual(['2024-12-24', ['2024-12-24']]);
  // Leaves the calendar a frame in which it could have opened, since checking at once would prove
  // little.
  await new Promise(requestAnimationFrame);
  expect(isOpen()).toBe(false);
});
