/*
 * Checks the compass from both sides: what the user clicks or reaches with the arrow keys, and
 * what the page sets. Only the user's choices are told through `valueChanged`. `listen` draws the
 * compass in German, so cells are found by their German names. The pressed cell is polled after a
 * change, since it follows with the next redraw.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { errorOf, testFormComponent } from '../../test/form-component';
import { draw } from '../../test/render';
import example from './compass.example';

// North is the text '0', which counts as filled; as a number it would pass for nothing.
testFormComponent(example, { filled: { value: '0' }, sends: '0' });

/** A compass in German, and what it has told so far. */
async function listen(props: Partial<HTMLNuvraUiCompassElement> = {}) {
  const compass = create(example, { lang: 'de', ...props });
  const told: string[] = [];
  compass.addEventListener('valueChanged', (event) => told.push(event.detail));
  await draw(compass);
  const cell = (name: string) => compass.shadowRoot!.querySelector<HTMLElement>(`[aria-label="${name}"]`)!;
  const chosen = () => compass.shadowRoot!.querySelector('[aria-pressed=true]')?.ariaLabel;
  return { compass, told, cell, chosen };
}

test('takes one direction, and takes it back at a second click', async () => {
  const { compass, told, cell, chosen } = await listen({ required: true });
  await userEvent.click(cell('Osten'));
  await userEvent.click(cell('Norden'));
  await expect.poll(() => [compass.value, compass.formattedValue, chosen()]).toEqual(['0', 'Norden', 'Norden']);
  // A click on the chosen cell makes `choose` write an empty value, which the required compass
  // then reports as an error.
  await userEvent.click(cell('Norden'));
  await expect.poll(() => [compass.value, compass.formattedValue, chosen()]).toEqual(['', '', undefined]);
  await expect.poll(() => errorOf(compass)).toBe('Dieses Feld wird benötigt.');
  expect(told).toEqual(['90', '0', '']);
});

test('shows what the page chooses, and tells nothing', async () => {
  const { compass, told, chosen } = await listen({ value: '90', required: true });
  expect([compass.formattedValue, chosen()]).toEqual(['Osten', 'Osten']);
  // An empty text and null both clear the name and the pressed cell.
  for (const nothing of ['', null]) {
    Object.assign(compass, { value: nothing });
    await expect.poll(() => [compass.formattedValue, chosen()]).toEqual(['', undefined]);
    expect(await compass.validate()).toBe(false);
    compass.value = '90';
    await expect.poll(() => [errorOf(compass), chosen()]).toEqual([undefined, 'Osten']);
  }
  // No direction has 30 degrees, so no cell is pressed, but `showValue` clears the name only for
  // an empty value: Osten stays.
  compass.value = '30';
  await expect.poll(chosen).toBeUndefined();
  expect([compass.formattedValue, told]).toEqual(['Osten', []]);
});

// The cells count from 0 to 8 row by row, and steps wrap around. From Nordosten, 2 + 1 is 3,
// Westen; from Nordwesten, 0 - 1 wraps to 8, Südosten. Osten at 5 going left meets the picture at
// 4, so the step is taken twice and ends at 3, Westen.
test.each([
  ['Norden', '{ArrowDown}', 'Süden'],
  ['Nordosten', '{ArrowRight}', 'Westen'],
  ['Nordwesten', '{ArrowLeft}', 'Südosten'],
  ['Osten', '{ArrowLeft}', 'Westen'],
  ['Südwesten', '{ArrowDown}', 'Nordwesten'],
])('from %s %s leads to %s, where Enter chooses', async (from, key, to) => {
  const { cell, chosen } = await listen();
  cell(from).focus();
  await userEvent.keyboard(`${key}{Enter}`);
  await expect.poll(chosen).toBe(to);
});

test('is one stop of the tab key, if it should be one', async () => {
  const stops = async (props: Partial<HTMLNuvraUiCompassElement>) => {
    const { compass } = await listen(props);
    const cells = Array.from(compass.shadowRoot!.querySelectorAll('button'));
    // A disabled compass still gives its first cell tabindex 0, so the disabled cells must be
    // sorted out as well.
    return cells.filter((cell) => cell.tabIndex === 0 && !cell.disabled).map(({ ariaLabel }) => ariaLabel);
  };
  expect(await stops({})).toEqual(['Nordwesten']);
  expect(await stops({ navigable: false })).toEqual([]);
  expect(await stops({ disabled: true })).toEqual([]);
});
