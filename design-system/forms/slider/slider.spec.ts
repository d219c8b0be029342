/*
 * Tests the slider in a browser, first with the checks shared by form components, then with its
 * own. Its own tests build the slider through `listen`, move it by key, click, touch or property,
 * and compare the handles' `aria-valuetext` with the values told in `valueChanged`. A changed
 * property moves the handles only at the next drawing, so such tests poll or wait for `redrawn`;
 * `setSliderValue` moves them at once unless the bar has yet to be rebuilt.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testFormComponent } from '../../test/form-component';
import { redrawn } from '../../test/drawn';
import { draw } from '../../test/render';
import example from './slider.example';

// It begins with 85 because the engine reports its position as soon as it is built, which fills
// `value` from firstHandleStart.
testFormComponent(example, { filled: { value: '90' }, sends: '90', begins: '85' });

/** A slider with what it has told so far, and where its handles stand. */
async function listen(props: Partial<HTMLNuvraUiSliderElement> = {}) {
  const slider = create(example, props);
  const told: string[] = [];
  // Must come before the drawing, during which the slider tells its first value.
  slider.addEventListener('valueChanged', (event) => told.push(event.detail));
  await draw(slider);
  const all = (selector: string) => Array.from(slider.shadowRoot!.querySelectorAll<HTMLElement>(selector));
  // Looked up anew at each call, since a rebuilt bar has new handles.
  const handles = () => all('[role=slider]');
  return { slider, told, all, handles, shown: () => handles().map((handle) => handle.getAttribute('aria-valuetext')) };
}

test('tells its whole number at the start and after each move, by key, by number and by the page', async () => {
  const { slider, told, all, handles, shown } = await listen({ firstHandleStart: 84.5 });
  expect(slider.value).toBe('85');
  handles()[0]!.focus();
  await userEvent.keyboard('{ArrowRight}');
  await expect.poll(() => slider.value).toBe('86');
  // Four numbers spread evenly over 40 to 160 are 40, 80, 120 and 160, so index 3 is the upper
  // end.
  await userEvent.click(all('.nuvraui-clickable')[3]!);
  slider.value = '60';
  await expect.poll(shown).toEqual(['60']);
  // The same text again changes no property, so 60 is told once. 500 is then cut to the upper end,
  // 160.
  slider.value = '60';
  await slider.setSliderValue('500');
  expect(await slider.getSliderValue()).toBe('160');
  slider.value = '';
  await expect.poll(shown).toEqual(['85']);
  await userEvent.click(all('.nuvraui-clickable')[3]!);
  // Emptying sends the handle back to 85 without telling it. The second 160 equals the last one
  // told, but `value` was empty in between, so it is told again.
  expect(told).toEqual(['85', '86', '160', '60', '160', '160']);
});

test.each(['value', 'firstHandleStart'] as const)(
  'takes key after key while the page binds `%s` back',
  async (bound) => {
    const { slider, told, handles } = await listen({ minRange: 2, maxRange: 40, firstHandleStart: 5, step: 1 });
    // Added after the first drawing, so the 5 is not written back. Writing back what was just told
    // must not rebuild the bar: `onStart` finds the start equal to the told position and leaves
    // the handle alone.
    slider.addEventListener('valueChanged', ({ detail }) => Object.assign(slider, { [bound]: detail }));
    const [handle] = handles();
    handle!.focus();
    for (const key of ['ArrowRight', 'ArrowUp', 'ArrowLeft', 'PageUp', 'PageDown', 'End', 'ArrowDown', 'Home']) {
      await userEvent.keyboard(`{${key}}`);
      await redrawn();
    }
    // Page keys go five steps, 6 to 11 and back; End and Home go to 40 and 2.
    expect(told).toEqual(['5', '6', '7', '6', '11', '6', '40', '39', '2']);
    expect(slider.shadowRoot!.activeElement).toBe(handle);
  },
);

test('tells each number once to a page that writes it back in its own way', async () => {
  const { slider, told } = await listen({ type: 'range' });
  // Turns "90,100" into "90.0, 100", which reads as the same two numbers; compared as text, it
  // would seem a new value.
  slider.addEventListener('valueChanged', ({ detail }) => (slider.value = detail.replace(',', '.0, ')));
  slider.value = '90,100';
  for (let drawing = 0; drawing < 3; drawing++) await redrawn();
  expect(told).toEqual(['85,120', '90,100']);
});

test('a handle keeps the focus when the bar gets other ends', async () => {
  const { slider, told, handles } = await listen({ type: 'range' });
  handles()[1]!.focus();
  slider.maxRange = 400;
  await redrawn();
  // The new maxRange rebuilds the bar, and `build` focuses the handle at the same index. End
  // therefore takes the upper handle to 400 and leaves 85 as it was.
  await userEvent.keyboard('{End}');
  expect(told.at(-1)).toBe('85,400');
});

test('a range has two handles, which can’t pass each other, and numbers that nobody can click', async () => {
  const { slider, told, all, shown } = await listen({ type: 'range' });
  await slider.setSliderValue('90,100');
  expect(shown()).toEqual(['90', '100']);
  // The lower handle goes to 110 and the upper one can't stay below it, so 100 becomes 110.
  slider.value = '110,100';
  await expect.poll(() => slider.value).toBe('110,110');
  expect(told).toEqual(['85,120', '90,100', '110,110']);
  expect(all('[data-value]')).toHaveLength(4);
  expect(all('.nuvraui-clickable')).toEqual([]);
});

test('waits for its ends', async () => {
  // Waiting for an end is no error: `build` returns before it creates the engine, so nothing may
  // be logged.
  const log = vi.spyOn(console, 'error');
  const { slider, handles, shown } = await listen({ maxRange: undefined });
  expect(handles()).toEqual([]);
  slider.maxRange = 400;
  await expect.poll(shown).toEqual(['85']);
  expect(log).not.toHaveBeenCalled();
});

test('begins anew with other ends, of which all are set before it looks', async () => {
  const { slider, told, all, shown } = await listen();
  slider.value = '90';
  await expect.poll(shown).toEqual(['90']);
  // Each change only marks the bar as outdated, so one rebuild sees all three. The handle has
  // already followed 90, so the new start wins over it.
  Object.assign(slider, { minRange: 200, maxRange: 400, firstHandleStart: 250 });
  await expect.poll(shown).toEqual(['250']);
  expect(told).toEqual(['85', '90', '250']);
  expect(all('[data-value]').map((label) => label.textContent)).toEqual(['200', '267', '333', '400']);
});

test('the bar can be uneven; what is no bar moves nothing and says why', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // From 10 upwards the bar goes in steps of 5, so 12 lands on 10, the nearest of 10 and 15.
  const { slider, handles, shown } = await listen({ range: '{"min": 0, "50%": [10, 5], "max": 100}', step: 1 });
  slider.value = '12';
  await expect.poll(shown).toEqual(['10']);
  expect(log).not.toHaveBeenCalled();
  // This is no JSON, so parsing fails after the old engine has been destroyed: the handles are
  // gone and one error is logged.
  slider.range = 'even';
  await expect.poll(handles).toEqual([]);
  expect(log).toHaveBeenCalledOnce();
});

test('while it is disabled, only the page moves it', async () => {
  const { slider, all, handles, shown } = await listen({ disabled: true });
  expect(handles()[0]!.tabIndex).toBe(-1);
  all('.nuvraui-clickable')[0]!.click();
  expect(shown()).toEqual(['85']);
  slider.value = '90';
  await expect.poll(shown).toEqual(['90']);
});

test('a finger that scrolls the page over the bar moves nothing, one that taps it does', async () => {
  const { slider, all } = await listen();
  const bar = all('.noUi-base')[0]!;
  const { left, top } = bar.getBoundingClientRect();
  const place = { clientX: left, clientY: top };
  const touches = [new Touch({ identifier: 1, target: bar, ...place })];
  // `waitForTap` stops this event on its way down to the bar, before the engine can act on it.
  bar.dispatchEvent(new TouchEvent('touchstart', { touches, bubbles: true }));
  expect(slider.value).toBe('85');
  // The click is passed on as a mousedown at the same place, the bar's left edge, which stands for
  // 40.
  bar.dispatchEvent(new MouseEvent('click', { ...place, bubbles: true }));
  expect(slider.value).toBe('40');
});

test('keeps a value that comes together with other ends', async () => {
  const { slider, told, shown } = await listen();
  // Here no handle has followed the value yet, so the rebuild prefers 300 to the start of 85.
  Object.assign(slider, { value: '300', maxRange: 400 });
  await expect.poll(shown).toEqual(['300']);
  slider.maxRange = 600;
  // The bar still ends at 400 here. The method leaves the move to the coming rebuild; moving now
  // would cut 500 to 400.
  await slider.setSliderValue('500');
  await expect.poll(shown).toEqual(['500']);
  expect(told).toEqual(['85', '300', '500']);
});
