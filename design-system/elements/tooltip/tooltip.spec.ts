/*
 * Runs the shared element test on the example, then checks when the tooltip comes and goes, where
 * it stands and how it colours its content. `help` puts a tooltip into a new button and fakes the
 * timeouts, so a test moves the clock by hand and reads `visible` straight after. Its `point`
 * sends made-up mouse events, while the tests of keys use real keyboard input, because the click
 * handler tells the two apart.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './tooltip.example';

testElement(example);

type Tooltip = HTMLNuvraUiTooltipElement;

afterEach(() => void vi.useRealTimers());

/** A tooltip in an element that a pointer can come to. */
async function help(props: Partial<Tooltip> = {}) {
  // Only these two are faked: the delays stand still until a test moves the clock, while promises
  // and animation frames go on.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const around = document.createElement('button');
  document.body.append(around);
  // The props are set before the tooltip enters the page, so that its first `listen` already goes
  // by them.
  const tooltip = Object.assign(document.createElement('nuvra-ui-tooltip'), { innerHTML: '<b>Hilfe</b>' }, props);
  await draw(tooltip, around);
  // Events made here have `isTrusted` false, so a click from `point` never counts as one by key,
  // although its `detail` is 0.
  const point = (type: string, at: Element = around) => at.dispatchEvent(new MouseEvent(type, { bubbles: true }));
  return { around, tooltip, point };
}

test('shows under the pointer, and while that comes back in time', async () => {
  const { tooltip, point } = await help();
  point('mouseenter');
  expect(tooltip.visible).toBe(true);
  point('mouseleave');
  // One millisecond short of the 400 that `leave` waits. The next `mouseenter` cancels that timer,
  // so even 1000 more hide nothing.
  vi.advanceTimersByTime(399);
  point('mouseenter');
  vi.advanceTimersByTime(1000);
  expect(tooltip.visible).toBe(true);
  point('mouseleave');
  vi.advanceTimersByTime(400);
  expect(tooltip.visible).toBe(false);

  // Without a delay `turn` sets `visible` directly, so the clock needn't move before the check.
  tooltip.noTransitionDelay = true;
  point('mouseenter');
  point('mouseleave');
  expect(tooltip.visible).toBe(false);
});

test('a click shows it and the next one hides it, unless that is in it', async () => {
  const { tooltip, point } = await help({ visibility: 'onClick' });
  point('click');
  expect(tooltip.visible).toBe(true);
  // The path of this click contains the tooltip, which makes `onClick` show it again instead of
  // toggling.
  point('click', tooltip.firstElementChild!);
  expect(tooltip.visible).toBe(true);
  // With `onClick` it is leaving the tooltip, not the button, that starts the 400 ms.
  point('mouseleave', tooltip);
  vi.advanceTimersByTime(400);
  expect(tooltip.visible).toBe(false);
  point('click');
  point('click');
  expect(tooltip.visible).toBe(false);
});

test.each(['nuvra-ui-info-icon', 'nuvra-ui-icon', 'nuvra-ui-link'])(
  'a key at its %s shows it, and keeps it',
  async (tag) => {
    await draw(document.createElement(tag)); // with its code there, the next one begins before it has its tooltip
    const around = Object.assign(document.createElement(tag), { name: 'info', text: 'Hilfe' });
    const drawn = draw(around);
    around.innerHTML = '<nuvra-ui-tooltip slot="tooltip" visibility="onClick">Hilfe</nuvra-ui-tooltip>';
    await drawn;
    const tooltip = around.firstElementChild as Tooltip;
    await tooltip.componentOnReady();
    const trigger = around.shadowRoot!.querySelector<HTMLElement>('button, a, [role="button"]')!;
    await expect.element(trigger).toBeVisible(); // an icon takes no focus before its drawing is there
    trigger.focus();
    // The second key finds the tooltip shown already, so a mere toggle would fail here.
    for (const key of ['[Enter]', '[Space]']) {
      await userEvent.keyboard(key);
      expect(tooltip.visible, key).toBe(true);
    }
    await userEvent.keyboard('[Escape]');
    expect(tooltip.visible).toBe(false);
  },
);

test('where fingers point, taps take the place of hovering', async () => {
  // The property is there while the tooltip connects, because that is when `listen` asks for the
  // kind of device. It goes again right after, so that later tests get hovering back.
  Object.assign(window, { ontouchstart: null });
  const { around, tooltip, point } = await help();
  Reflect.deleteProperty(window, 'ontouchstart');
  const tap = (at: Element) => {
    // The press comes before the click, as with a real finger: `onTap` hears the first, `onClick`
    // the second. The 400 ms then let a hiding that `onTap` has started come true.
    at.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true }));
    at.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    vi.advanceTimersByTime(400);
  };
  expect(tooltip.getAttribute('visibility')).toBe('onClick');
  tap(around);
  point('mouseleave'); // browsers say so when anything moves under the finger that was there
  vi.advanceTimersByTime(400);
  expect(tooltip.visible).toBe(true);
  // Neither the button nor the tooltip is in the path of this press, so `onTap` starts the hiding.
  tap(document.body);
  expect(tooltip.visible).toBe(false);
});

test('one that is always there comes after a moment, and later at once', async () => {
  const { tooltip } = await help({ visibility: 'always' });
  vi.advanceTimersByTime(999);
  expect(tooltip.visible).toBe(false);
  vi.advanceTimersByTime(1);
  expect(tooltip.visible).toBe(true);
  tooltip.visibility = 'manual';
  expect(tooltip.visible).toBe(false);
  // It has been shown once by now, so `always` waits 0 ms instead of 1000.
  tooltip.visibility = 'always';
  expect(tooltip.visible).toBe(true);
});

test('stands at its side of the element, on a phone below it, and follows it', async () => {
  const { around, tooltip } = await help({ visibility: 'manual', visible: true });
  around.style.cssText = 'position: fixed; top: 100px; left: 100px; width: 50px; height: 50px';
  // Measures the gaps from the right and the lower edge of the button to the tooltip; 8 is the
  // offset that `place` asks for.
  const place = () => {
    const [own, other] = [tooltip, around].map((element) => element.getBoundingClientRect());
    return { right: own!.left - other!.right, below: own!.top - other!.bottom };
  };
  // Polled, because the position is computed asynchronously. The page starts as wide as a phone,
  // so the bottom wins over the default `right`.
  await expect.poll(place).toMatchObject({ below: 8 });
  around.style.top = '200px';
  await expect.poll(place).toMatchObject({ below: 8 });
  await page.viewport(768, 844);
  // The button ends at 100 + 50 = 150 px, so the tooltip has to begin at 158.
  await expect.poll(place).toMatchObject({ right: 8 });
  // Later tests share this page and expect the narrow width again.
  await page.viewport(390, 844);
});

test('gives what stands in it its own colour', async () => {
  const { tooltip } = await help({ scheme: 'white' });
  const text = await draw(document.createElement('nuvra-ui-text'), tooltip);
  // The text asks for red, but the colour that fits the tooltip's white background must win.
  text.scheme = 'red';
  await expect.poll(() => getComputedStyle(text).color).toBe('rgb(57, 57, 58)');
});

test('hides when any link gets the focus', async () => {
  const { tooltip, point } = await help();
  point('mouseenter');
  expect(tooltip.visible).toBe(true);
  // The clock isn't moved, so the tooltip must hide at once and not after the 400 ms of a leaving
  // pointer.
  (await render('nuvra-ui-link', { href: '#', text: 'Mehr' })).focus();
  expect(tooltip.visible).toBe(false);
});

test('Enter on a button shows its tooltip, and hides it again', async () => {
  const button = await render('nuvra-ui-button', { text: 'Hilfe' });
  const tooltip = Object.assign(document.createElement('nuvra-ui-tooltip'), { slot: 'tooltip', visibility: 'onClick' });
  await draw(tooltip, button);
  button.focus();
  // A button differs from the icons and links above: its second Enter hides the tooltip. The list
  // gives the state expected after each press.
  for (const visible of [true, false]) {
    await userEvent.keyboard('{Enter}');
    expect(tooltip.visible).toBe(visible);
  }
});
