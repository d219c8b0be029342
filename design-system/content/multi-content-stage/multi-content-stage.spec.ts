/*
 * Draws stages in a real browser and checks how tiles, arrows, keys, swipes and the timer change
 * the chosen item and the place of the row. The helpers build a stage from a number of generated
 * items and read back which item is visible and which arrows can be used. Tests that depend on how
 * many tiles fit set the window width before they draw. Most results are polled, because the stage
 * measures its row only after a delay and then draws again.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { atWidth, boxOf, partOf, withTouch } from '../../test/layout';
import { draw } from '../../test/render';
import example from './multi-content-stage.example';

testElement(example);

type Stage = HTMLNuvraUiMultiContentStageElement;

/**
 * The index counts from 0, so "Thema 2" is the third item.
 */
const item = (_: unknown, index: number) =>
  `<nuvra-ui-multi-content-stage-item headline="Thema ${index}"><p>Text</p></nuvra-ui-multi-content-stage-item>`;
/**
 * English is set so that the arrows carry the labels "Previous" and "Next"; a test's own props
 * come last and win.
 */
const stageOf = (length: number, props: Partial<Stage> = {}) =>
  draw(create({ ...example, content: Array.from({ length }, item).join('') }, { lang: 'en', ...props }));
/**
 * Each generated item holds a single paragraph, so the place of the first visible one is the index
 * of the item that shows; -1 means that none does.
 */
const shown = (host: Stage) => Array.from(host.querySelectorAll('p')).findIndex((text) => text.checkVisibility());
/** Those that the keyboard reaches too, which is a moment after they are drawn. */
const controls = (host: Stage) =>
  Array.from(host.shadowRoot!.querySelectorAll('.nuvraui-control'))
    .filter((control) => control.checkVisibility({ visibilityProperty: true }))
    .map((control) => control.ariaLabel);

test('with more tiles than fit it slides, to the chosen one or by its controls', async () => {
  await atWidth(1280);
  // Four tiles fit at this width, so six need the arrows and four don't.
  const [host, fitting] = [await stageOf(6), await stageOf(4)];
  await expect.poll(() => controls(host)).toEqual(['Next']);
  expect([host.isSlider, fitting.isSlider]).toEqual([true, false]);
  // The row's left is minus the moved tiles times a tile's width plus the gap of 16 px; dividing
  // by that gives the number of tiles moved out.
  const tilesMoved = () => parseFloat(partOf(host, 'row').style.left) / -(partOf(host, 'tile').offsetWidth + 16);
  // With four to a view, index 4 needs 4 + 1 - 4 = 1 tile moved out.
  host.activeStageIndex = 4;
  await expect.poll(tilesMoved).toBeCloseTo(1);
  // A second tile moves out and the last four fill the frame, so only "Previous" is left. The
  // arrow moves the row alone: item 4 still shows.
  await page.getByRole('button', { name: 'Next' }).click();
  await expect.poll(() => [controls(host), shown(host)]).toEqual([['Previous'], 4]);
  host.activeStageIndex = 0;
  await expect.poll(tilesMoved).toBeCloseTo(0);
});

test('its controls stay at its own edges where it is narrower than the window', async () => {
  await atWidth(1280);
  const host = await stageOf(6);
  host.style.margin = '0 100px';
  await expect.poll(() => host.isSlider).toBe(true);
  await expect.poll(() => boxOf(partOf(host, 'control-right')).right).toBe(boxOf(host).right);
});

test('on a very wide page a fifth tile stands beside the frame', async () => {
  await atWidth(2600);
  const host = await stageOf(5);
  // Five tiles of 284 px and four gaps of 16 px make 1420 + 64 = 1484 px.
  await expect.poll(() => partOf(host, 'row').offsetWidth).toBe(1484);
  expect([partOf(host, 'tile').offsetWidth, host.isSlider]).toEqual([284, false]);
});

// Below the range comes the last item, above it the first. The stage starts at 2, so both cases
// are a real change.
test.each([
  [-1, 4],
  [7, 0],
])('the index %i chooses item %i of five', async (asked, index) => {
  const host = await stageOf(5, { activeStageIndex: 2 });
  host.activeStageIndex = asked;
  await expect.poll(() => [host.activeStageIndex, shown(host)]).toEqual([index, index]);
});

test('the Tab key chooses a tile quietly, a click tells the page', async () => {
  await atWidth(1280);
  const host = await stageOf(3);
  const heard = vi.fn();
  host.addEventListener('mcsItemClick', ({ detail }) => heard(detail));
  partOf(host, 'tile').focus();
  await userEvent.tab();
  await expect.poll(() => shown(host)).toBe(1);
  await page.getByRole('button', { name: 'Thema 2' }).click();
  // One call in all: the focus that chose tile 1 sent no event.
  expect(heard.mock.calls).toEqual([[2]]);
});

test.each([3, 6])(
  'Enter on one of %i tiles leads into its content, and the way back to the same tile',
  async (count) => {
    await atWidth(1280);
    const link = (_: unknown, index: number) => item(_, index).replace('Text', `<a href="#${index}">Link ${index}</a>`);
    const host = await draw(
      create({ ...example, content: Array.from({ length: count }, link).join('') }, { lang: 'en' }),
    );
    const back = () => userEvent.keyboard('{Shift>}{Tab}{/Shift}');
    await expect.poll(() => controls(host)).toEqual(count > 4 ? ['Next'] : []);
    partOf(host, 'tile').focus();
    await userEvent.keyboard('{Enter}{Tab}');
    expect(document.activeElement).toBe(page.getByRole('link', { name: 'Link 0' }).element());
    // The content box has a tabindex of -1, so Shift+Tab passes over it, to the last of three
    // tiles or, with six, to the "Next" arrow.
    await back();
    if (count > 4) {
      await userEvent.keyboard('{Enter}'); // moves the tile out of sight
      await expect.poll(() => controls(host)).toEqual(['Previous', 'Next']);
      // The first step back goes to "Previous", the second to the last tile, which hands the focus
      // to the active one. That also brings the active tile back into sight.
      await back();
      await back();
    }
    expect([host.shadowRoot!.activeElement, shown(host)]).toEqual([partOf(host, 'tile'), 0]);
    await expect.poll(() => controls(host)).toEqual(count > 4 ? ['Next'] : []);
  },
);

test('an arrow that has come to its end keeps the focus', async () => {
  await atWidth(1280);
  const host = await stageOf(6);
  await expect.poll(() => controls(host)).toEqual(['Next']);
  const next = partOf(host, 'control-right');
  next.style.transition = 'none';
  next.focus();
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => controls(host)).toEqual(['Previous', 'Next']);
  // Six tiles with four in view allow two moves, so this one is the last.
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => next.className).not.toContain('visible');
  await redrawn();
  expect(host.shadowRoot!.activeElement).toBe(next);
  // Only now may the arrow go; had it vanished under the focus, a keyboard user would have lost
  // their place.
  next.blur();
  await expect.poll(() => controls(host)).toEqual(['Previous']);
});

test('keeps showing the same item when others come before it, and shows its new headline and picture', async () => {
  await atWidth(1280);
  const host = await stageOf(3, { activeStageIndex: 1 });
  const [first, second] = Array.from(host.children) as HTMLNuvraUiMultiContentStageItemElement[];
  // Two copies in front move the chosen item from 1 to 3, and five items no longer fit, so the
  // stage becomes a slider.
  host.prepend(first!.cloneNode(true), first!.cloneNode(true));
  second!.headline = 'Wärme';
  second!.insertAdjacentHTML('beforeend', '<nuvra-ui-image slot="stage-item-image" alt="Ofen"></nuvra-ui-image>');
  await expect.poll(() => partOf(host, 'tile.nuvraui-active').textContent).toContain('Wärme');
  await expect.element(page.getByRole('img', { name: 'Ofen' })).toBeInTheDocument();
  expect([host.activeStageIndex, shown(host), host.isSlider]).toEqual([3, 3, true]);
});

// A swipe has to be longer than 100 px. To the left it leads on to item 1; to the right from item
// 0 it wraps to the last of three. Even the one that is too short ends the stepping, since the
// first touch does that.
test.each([
  [-101, 1],
  [-100, 0],
  [101, 2],
])('a swipe of %i px leads to item %i, and ends the stepping', async (distance, index) => {
  withTouch();
  const host = await stageOf(3, { autoSlider: true, sliderTimer: 60_000 });
  const target = partOf(host, 'row');
  for (const [type, screenX] of [
    ['touchstart', 200],
    ['touchend', 200 + distance],
  ] as const)
    target.dispatchEvent(new TouchEvent(type, { changedTouches: [new Touch({ identifier: 1, target, screenX })] }));
  expect([host.activeStageIndex, host.autoSlider]).toEqual([index, false]);
});

test('steps round and round while it is seen, until the user takes over', async () => {
  const host = await stageOf(3, { autoSlider: true, sliderTimer: 60_000 });
  // Pushes the stage out of the window or back, and waits until the loading bar shows that
  // stepping has stopped or begun.
  const moveTo = async (marginTop: string, runs: boolean) => {
    host.style.marginTop = marginTop;
    await expect.poll(() => partOf(host, 'loading-bar-mode') !== null).toBe(runs);
  };
  const step = () => (vi.advanceTimersByTime(60_000), host.activeStageIndex);
  await moveTo('0', true);
  await moveTo('3000px', false);
  // The stage is out of sight here, so no step is pending on a real timer; the next one starts on
  // the fake clock.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  try {
    await moveTo('0', true);
    expect([step(), step(), step(), step()]).toEqual([1, 2, 0, 1]);
    await moveTo('3000px', false);
    expect(step()).toBe(1);
    await moveTo('0', true);
    // While the stage steps, a click on the content counts as taking over, so a further minute
    // changes nothing.
    partOf(host, 'content').click();
    await redrawn();
    expect([step(), host.autoSlider]).toEqual([1, false]);
  } finally {
    vi.useRealTimers();
  }
});
