/*
 * Draws a section with a video behind it and checks what a visitor would notice: whether the
 * picture moves, what the button says, and how a YouTube frame fills the box. Loading, visibility
 * and playback settle in their own time, so the tests poll `shown` or the video instead of reading
 * them once.
 */
import { afterEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { drawnBy } from '../../test/drawn';
import { boxOf, drawMarkup, partOf } from '../../test/layout';

// The scroll position belongs to the page and would carry over into the next test.
afterEach(() => scrollTo(0, 0));

/** A section with a video behind it, this far down a long page. */
async function section(top: number, { type = 'file', height = 300 } = {}) {
  // The wide bottom margin leaves enough page below for the section to scroll fully into view.
  const host = await drawMarkup(`
    <nuvra-ui-section video-playback-option style="margin: ${top}px 0 3000px">
      <nuvra-ui-videoplayer slot="background-video" type="${type}" src="/sandbox/video/seconds.webm"></nuvra-ui-videoplayer>
      <div style="height: ${height}px"></div>
    </nuvra-ui-section>`);
  const player = host.firstElementChild!;
  // Looked up afresh at each call, as the player may not have drawn its video yet. Until then
  // `shown` says "plays", so the tests first wait for a sign of the video itself.
  const video = () => drawnBy(player).find((inner) => inner instanceof HTMLVideoElement);
  const shown = () => [video()?.paused ? 'rests' : 'plays', partOf(host, 'icon-text-wrapper').textContent];
  return { host, player, video, shown };
}

/**
 * The label names what a press will do, the opposite of what the video is doing.
 */
const playing = ['plays', 'Pause playback'];
const resting = ['rests', 'Resume playback'];

test('far down the page it rests until it is in view, and its button keeps up', async () => {
  const { host, video, shown } = await section(3000);
  await expect.poll(() => video()?.readyState).toBeGreaterThan(0);
  await expect.poll(shown).toEqual(resting);
  host.scrollIntoView();
  await expect.poll(shown).toEqual(playing);
  scrollTo(0, 0);
  await expect.poll(shown).toEqual(resting);
});

test('the button pauses and resumes it, by pointer and by key', async () => {
  const { video, shown } = await section(0);
  await expect.poll(() => video()?.currentTime).toBeGreaterThan(0);
  await page.getByRole('button', { name: 'Pause playback' }).click();
  await expect.poll(shown).toEqual(resting);
  // The click has left the focus on the button, so the key reaches it.
  await userEvent.keyboard('{Enter}');
  await expect.poll(shown).toEqual(playing);
});

// Low content lets the width decide the size of the frame, high content the height: 600 px need a
// frame about 1067 px wide.
test.each([20, 600])('one from YouTube covers %d px of content without black bars', async (height) => {
  const { host, player } = await section(0, { type: 'youtube', height });
  await expect.poll(() => player.shadowRoot!.querySelector('iframe')).not.toBeNull();
  const [frame, box] = [boxOf(player.shadowRoot!.querySelector('iframe')!), boxOf(host)];
  expect(frame.width / frame.height).toBeCloseTo(16 / 9, 1);
  // The frame may exceed the box in one direction but must match it in the other. For a box of 390
  // by 600 the surpluses are 677 and 0; a negative one would be a bar.
  expect(Math.min(frame.width - box.width, frame.height - box.height)).toBeCloseTo(0, 0);
});
