/*
 * Checks how an error message comes and goes, how its X closes it and which colour its contents
 * take. The timing tests start from show, which draws a hidden message, replaces the timers and
 * only then makes it visible, so that they can step through the fade and closeTimer by hand. The
 * real timers come back after each test, even a failed one.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './error-message.example';

testElement(example);

afterEach(() => void vi.useRealTimers());

type Message = HTMLNuvraUiErrorMessageElement;
const box = (message: Message) => message.shadowRoot!.querySelector<HTMLElement>('[role="alert"]')!;

async function show(props: Partial<Message> = {}) {
  const closed = vi.fn<(visible: boolean) => void>();
  const message = await render('nuvra-ui-error-message', props);
  // Records what a listener finds in isVisible at the moment of the event, not merely that the
  // event came.
  message.addEventListener('messageClose', () => closed(message.isVisible));
  // Must come before isVisible is set, since that change starts the closeTimer. Only the timeouts
  // are replaced, so animation frames still run.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  message.isVisible = true;
  await redrawn(); // polling would move the clock on
  expect(box(message).checkVisibility()).toBe(true);
  return { message, closed };
}

test('fades before it is gone, and stays when it is shown again meanwhile', async () => {
  const { message } = await show();
  message.isVisible = false;
  // One millisecond before the fade's 500 are over. Showing it again cancels that end, so the next
  // 1000 ms must not hide it.
  vi.advanceTimersByTime(499);
  message.isVisible = true;
  vi.advanceTimersByTime(1000);
  await expect.poll(() => getComputedStyle(box(message)).animationName).toBe('come');
  message.isVisible = false;
  await redrawn();
  expect(getComputedStyle(box(message)).animationName).toBe('go');
  vi.advanceTimersByTime(500);
  await expect.poll(() => box(message).checkVisibility()).toBe(false);
});

test('goes by itself after its time, which begins anew with the next message', async () => {
  // closeTimer is in seconds, so 5 means 5000 ms. Hiding and showing after 4000 starts the count
  // anew: 4999 more leave it visible and the last one hides it. Had the old count gone on, it
  // would be gone after 1000.
  const { message, closed } = await show({ closeTimer: 5 });
  vi.advanceTimersByTime(4000);
  message.isVisible = false;
  message.isVisible = true;
  vi.advanceTimersByTime(4999);
  expect(message.isVisible).toBe(true);
  vi.advanceTimersByTime(1);
  expect(message.isVisible).toBe(false);
  // Running out of time only sets isVisible; the event belongs to the user's closing.
  expect(closed).not.toHaveBeenCalled();
});

test.each(['[Enter]', '[Space]'])('%s on the X closes it, Tab does not', async (key) => {
  const { message, closed } = await show();
  const x = message.shadowRoot!.querySelector('button')!;
  x.focus();
  await userEvent.keyboard('[Tab]');
  expect(message.isVisible).toBe(true);
  x.focus();
  await userEvent.keyboard(key);
  // Exactly one event, and isVisible is already false when it is sent.
  expect(closed.mock.calls).toEqual([[false]]);
});

test('what stands in it suits its colour', async () => {
  const message = Object.assign(document.createElement('nuvra-ui-error-message'), {
    isVisible: true,
    iconName: 'alert',
  });
  message.innerHTML = '<nuvra-ui-text>Text</nuvra-ui-text>';
  await draw(message);
  const colors = () =>
    [
      message.shadowRoot!.querySelector('button nuvra-ui-icon')!,
      message.shadowRoot!.querySelector('div nuvra-ui-icon')!,
      message.firstElementChild!,
    ].map((element) => getComputedStyle(element).color);
  const white = 'rgb(255, 255, 255)';
  await expect.poll(colors).toEqual([white, white, white]);
});
