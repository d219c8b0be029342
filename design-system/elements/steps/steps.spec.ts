/*
 * Builds lists of steps in a browser and checks what the parent passes to its children, what it
 * reports when one is chosen and where it scrolls. The helper adds the children before draw, so
 * the first render already finds them. Later changes are polled, because they show only after a
 * render or a timer.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './steps.example';

testElement(example);

type Steps = HTMLNuvraUiStepsElement;

function steps(count: number, props: Partial<Steps>): Promise<Steps> {
  const host = Object.assign(document.createElement('nuvra-ui-steps'), props);
  for (let index = 1; index <= count; index++)
    host.append(Object.assign(document.createElement('nuvra-ui-step'), { text: `Schritt ${index}` }));
  return draw(host);
}

const statesOf = (host: Steps) => Array.from(host.querySelectorAll('nuvra-ui-step'), (step) => step.state);

test('tells its steps how far the process has come', async () => {
  const host = await steps(3, {});
  // Without activeStep the parent has no state to give, and a step's own default is inactive.
  expect(statesOf(host)).toEqual(['inactive', 'inactive', 'inactive']);
  // Places count from 1. With 2, place 1 is lower and done, place 2 is equal and active, place 3
  // is inactive; 4 lies past all three places and 0 before them.
  for (const [activeStep, states] of [
    [2, ['done', 'active', 'inactive']],
    [4, ['done', 'done', 'done']],
    [0, ['inactive', 'inactive', 'inactive']],
  ] as const) {
    host.activeStep = activeStep;
    await expect.poll(() => statesOf(host)).toEqual(states);
  }
  host.append(document.createElement('nuvra-ui-step'));
  await expect.poll(() => statesOf(host)).toEqual(Array(4).fill('inactive'));
});

// The limit of 1 to 8 holds for circles alone, so nine pictograms still show.
test.each([
  ['circle', 0, false],
  ['circle', 8, true],
  ['circle', 9, false],
  ['pictogram', 9, true],
])('as %s, %i steps show: %s', async (variant, count, isShown) => {
  const host = await steps(count, { variant });
  const message = page.getByText('minimum 1 or maximum 8 steps are possible');
  expect(message.elements()).toHaveLength(isShown ? 0 : 1);
  // every() is true for an empty list, so the row with 0 steps expects true although isShown is
  // false.
  expect(Array.from(host.children).every((step) => step.checkVisibility())).toBe(isShown || !count);
});

test('a circle that is done can be chosen, by pointer and by key', async () => {
  // side by side they would first scroll, and take no key meanwhile
  const host = await steps(4, { variant: 'circle', activeStep: 3, labelOnAllSteps: true, verticalView: true });
  const chosen = vi.fn();
  host.addEventListener('valueChanged', ({ detail }) => chosen(detail));
  // Step 2 is done and therefore a button, so it reports 2. Step 3 is active and only an image,
  // and the text 'Schritt 1' stands beside its button, so neither of those clicks reports
  // anything.
  await page.getByRole('button', { name: 'Schritt 2' }).click();
  await page.getByRole('img', { name: 'Schritt 3' }).click();
  await page.getByText('Schritt 1').click();
  (page.getByRole('button', { name: 'Schritt 1' }).element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  expect(chosen.mock.calls).toEqual([[2], [1]]);
  // The element only reports the choice; activeStep stays as the page set it.
  expect(host.activeStep).toBe(3);
});

test('on a phone the active circle comes to the middle', async () => {
  const host = await steps(6, { variant: 'circle', activeStep: 4 });
  const middle = () => {
    // activeStep counts from 1 and children from 0, so 4 reads children[3].
    const { left, right } = host.children[host.activeStep! - 1]!.getBoundingClientRect();
    return Math.round((left + right) / 2);
  };
  // showActive waits 100 ms before it scrolls, so the position has to be polled.
  await expect.poll(middle).toBe(innerWidth / 2);
  // The first step has no other before it, so this covers the extra space showActive asks for on a
  // phone: 30% of the area's width, 120px for 400px.
  host.activeStep = 1;
  await expect.poll(middle).toBe(innerWidth / 2);
});
