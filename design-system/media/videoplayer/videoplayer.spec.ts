/*
 * Drives the video player in a real browser through its buttons, keys, public methods and page
 * scrolling, and compares two things: the state of the video element that plays, and the list of
 * interactions the host has told the page. Most tests build their player with one of two helpers;
 * the second also waits for the shown length of 3:20, the 200 seconds that positions such as 100
 * and 199.9 rest on. Orders reach the video with a delay, so the checks mostly poll instead of
 * reading once.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { withTouch } from '../../test/layout';
import { draw } from '../../test/render';
import example from './videoplayer.example';

testElement(example);

type Player = HTMLNuvraUiVideoplayerElement;

// Players pause out of view, so a page left scrolled down by one test could stop the player of the
// next.
afterEach(() => scrollTo(0, 0));

/**
 * Without exact, 'Play' would also match longer names such as 'Replay' or 'Play/Pause'.
 */
const button = (name: string) => page.getByRole('button', { name, exact: true });
const barButton = (name: string) => page.getByTitle(name, { exact: true }).first();
const unableToPlay = page.getByText('Unfortunately, we are unable to play the video.');

/** A player, what it tells the page, and the video that really plays. */
async function player(props: Partial<Player> = {}) {
  const host = create(example, props);
  const told: string[] = [];
  // Listens before the first drawing, so that anything told while loading is recorded too.
  host.addEventListener('videoplayerInteract', ({ detail }) => told.push(detail));
  await draw(host);
  const frame = () => host.shadowRoot!.querySelector('iframe');
  // Looked up anew at each call, since a move or another source can replace the element. A YouTube
  // video sits in the document of its frame, the others in the shadow root. It can still be null
  // early on despite the assertion, hence the video()?. in some tests.
  const video = () => (frame()?.contentDocument ?? host.shadowRoot!).querySelector('video')!;
  return { host, told, video, frame };
}

async function loaded(props: Partial<Player> = {}) {
  const made = await player(props);
  // The total appears only once the length is known, so from here on seeking has something to work
  // with.
  await expect.poll(() => made.host.shadowRoot!.textContent).toContain('/3:20');
  return made;
}

describe.each(['file', 'moving-image', 'youtube'] as const)('a video of the type %s', (type) => {
  test('is played, muted, sought and paused by the pointer', async () => {
    const { told, video } = await loaded({ type });
    await button('Play').click();
    await expect.poll(() => video().paused).toBe(false);
    await barButton('Mute/Unmute').click();
    await expect.poll(() => video().muted).toBe(true);
    await barButton('Play/Pause').click();
    await expect.poll(() => video().paused).toBe(true);
    await page.getByRole('progressbar').click();
    // A click lands in the middle of the bar: half of 200 seconds is 100. The precision of -1
    // accepts less than 5 seconds either way.
    await expect.poll(() => video().currentTime).toBeCloseTo(100, -1);
    expect(told).toEqual(['play', 'mute', 'pause', 'seek']);
  });

  test('rewinds at every stop, and offers a replay at its end', async () => {
    const { host, told, video } = await loaded({ type });
    // Two rounds, because the second rewind asks for second 0 again, and a Stencil watcher stays
    // silent when a prop gets the value it already has.
    for (const second of [50, 70]) {
      video().currentTime = second;
      await host.stopPlayback();
      await expect.poll(() => video().currentTime).toBe(0);
    }
    await button('Replay').click();
    await expect.poll(() => video().paused).toBe(false);
    video().currentTime = 199.9;
    // Skips the first two entries, so that a stop told during the two rounds above can't pass for
    // the end of the video.
    await expect.poll(() => told.slice(2).at(-1)).toBe('stop');
    await expect.element(button('Replay')).toBeVisible();
    await expect.poll(() => [video().paused, video().currentTime]).toEqual([true, 0]);
  });

  test('heeds a start that came before the video was there, and a pause right after a start', async () => {
    const { host, told, video } = await player({ type });
    // Called without waiting for the length, when there may be no video element to start yet.
    await host.startPlayback();
    await expect.poll(() => video()?.currentTime).toBeGreaterThan(0);
    // The orders are one frame apart, quicker than a player may report back. A late echo of one
    // order must neither undo the next nor be told as a further interaction.
    for (const order of ['pausePlayback', 'startPlayback', 'pausePlayback'] as const) {
      await host[order]();
      await new Promise(requestAnimationFrame);
    }
    await redrawn();
    await expect.poll(() => video().paused).toBe(true);
    expect(told).toEqual(['play', 'pause', 'play', 'pause']);
  });

  test('loops without sound as a background, also after a move, and is its old self afterwards', async () => {
    // Doesn't wait for the length, because a background has no control bar to show it.
    const { host, video } = await player({ type, useAsBackground: true });
    document.body.appendChild(document.createElement('div')).append(host);
    await expect.poll(() => video()?.currentTime).toBeGreaterThan(0);
    expect(video()).toMatchObject({ muted: true, loop: true, paused: false });
    expect(page.getByRole('button').elements()).toEqual([]);
    // Needs no waiting: the watcher restores the former settings within the assignment.
    host.useAsBackground = false;
    expect(host).toMatchObject({ autoplay: false, hideControls: undefined, showErrorMessage: true });
  });

  test('goes on playing with another video', async () => {
    const { host, told, video } = await loaded({ type, autoplay: true });
    await expect.poll(() => video().currentTime).toBeGreaterThan(0);
    const first = video();
    host.src += '?another';
    // Comparing with the first element makes sure that it is the new video that has moved on, not
    // the old one still running.
    await expect.poll(() => video() !== first && video()?.currentTime > 0).toBe(true);
    expect(told).toEqual([]);
  });

  test('says so when it is missing', async () => {
    await player({ type, src: type === 'file' ? '/sandbox/video/missing.mp4' : 'missing' });
    await expect.element(unableToPlay).toBeVisible();
    await expect.element(button('Play')).not.toBeInTheDocument();
  });
});

test('another source clears the error of the one before', async () => {
  const { host } = await player({ src: '/sandbox/video/missing.mp4' });
  await expect.element(unableToPlay).toBeVisible();
  // The assignment and the event below happen in one go, so the old error arrives before the new
  // source has been drawn.
  host.src = example.props!.src;
  // the file before may still tell of it
  host
    .shadowRoot!.querySelector('nuvra-ui-videoplayer-file')!
    .dispatchEvent(new CustomEvent('errorEvent', { bubbles: true, composed: true }));
  await expect.element(button('Play')).toBeVisible();
  await expect.element(unableToPlay).not.toBeInTheDocument();
  await expect.poll(() => host.shadowRoot!.textContent).toContain('/3:20');
});

test('the play button is in the middle, and below a headline that reaches so far', async () => {
  const { host } = await player({ headline: 'Strom' });
  const box = (element: Element) => element.getBoundingClientRect();
  const middleOf = ({ top, bottom }: DOMRect) => Math.round((top + bottom) / 2);
  await expect.poll(() => middleOf(box(button('Play').element())) - middleOf(box(host))).toBe(0);
  host.headline = 'So entsteht Ökostrom in der Region';
  const headline = host.shadowRoot!.querySelector('nuvra-ui-headline')!;
  // Waits until the headline has wrapped and grown past 60 pixels; before that it wouldn't reach
  // the button, and the check below would prove nothing.
  await expect.poll(() => box(headline).height).toBeGreaterThan(60);
  expect(box(button('Play').element()).top).toBeGreaterThanOrEqual(Math.floor(box(headline).bottom));
});

test('keys play, pause and seek, each once', async () => {
  const { host, told, video } = await loaded();
  (button('Play').element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => video().paused).toBe(false);
  // The play button has gone by now. The key still arrives because the focus was moved to the
  // overlay.
  await userEvent.keyboard(' ');
  await expect.poll(() => video().paused).toBe(true);
  // A step is 5 seconds here: 100 becomes 105, while 4 and 2 would fall below zero and end at 0.
  // Going to 0 twice in a row shows that a repeated target still takes effect.
  for (const [second, shown, key, target] of [
    [4, '0:04/', '{ArrowLeft}', 0],
    [2, '0:02/', '{ArrowLeft}', 0],
    [100, '1:40/', '{ArrowRight}', 105],
  ] as const) {
    video().currentTime = second;
    // The key counts from the position the player knows, so the new one has to be shown first.
    await expect.poll(() => host.shadowRoot!.textContent).toContain(shown);
    await userEvent.keyboard(key);
    await expect.poll(() => video().currentTime).toBe(target);
  }
  barButton('Mute/Unmute').element().focus();
  await userEvent.keyboard(' ');
  // Space on the mute button mutes and doesn't also toggle the playback. The arrow keys leave no
  // entry, unlike a click on the progress bar.
  expect(told).toEqual(['play', 'pause', 'mute']);
});

test('only one player plays, except one that plays by itself', async () => {
  const ambient = await loaded({ autoplay: true });
  const [first, second] = [await loaded(), await loaded()];
  await first.host.startPlayback();
  await second.host.startPlayback();
  // The second start pauses the first player, but leaves the one with autoplay alone, which tells
  // nothing of its own start either.
  await expect.poll(() => [ambient.told, first.told, second.told]).toEqual([[], ['play', 'pause'], ['play']]);
});

test('pauses out of view, and goes on when it is back', async () => {
  const { host, told } = await loaded();
  document.body.insertAdjacentHTML('beforeend', '<div style="height: 3000px"></div>');
  await host.startPlayback();
  scrollTo(0, 1000);
  await expect.poll(() => told).toEqual(['play', 'pause']);
  scrollTo(0, 100);
  await expect.poll(() => told).toEqual(['play', 'pause', 'play']);
});

test('rests when it becomes a background out of view', async () => {
  document.body.insertAdjacentHTML('beforeend', '<div style="height: 3000px"></div>');
  const { host, told, video } = await loaded();
  host.style.top = '3000px';
  host.useAsBackground = true;
  // Becoming a background turns autoplay on, which must not start a video that nobody can see.
  await expect.poll(() => told).toEqual(['pause']);
  await expect.poll(() => video().paused).toBe(true);
});

test('fills the screen of an iPhone when it is started, not when it comes back into view', async () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla/5.0 (iPhone) CriOS/120');
  // A real request would be refused, as browsers grant full screen only after a user's gesture and
  // a method call is none.
  vi.spyOn(Element.prototype, 'requestFullscreen').mockResolvedValue();
  withTouch();
  const { host, told, video } = await loaded();
  document.body.insertAdjacentHTML('beforeend', '<div style="height: 3000px"></div>');
  await host.startPlayback();
  for (const [top, isPaused] of [
    [0, false],
    [1000, true],
    [0, false],
  ] as const) {
    scrollTo(0, top);
    await expect.poll(() => video().paused).toBe(isPaused);
  }
  // Full screen is entered once, although the video starts twice.
  await expect.poll(() => told).toEqual(['play', 'enterFullscreen', 'pause', 'play']);
});

test('the arrow keys get on in a video of an hour', async () => {
  vi.spyOn(HTMLMediaElement.prototype, 'duration', 'get').mockReturnValue(3600);
  const { host, video } = await player();
  await expect.poll(() => host.shadowRoot!.textContent).toContain('/1:00:00');
  page.getByRole('progressbar').element().focus();
  // A step is 36 seconds here, a hundredth of the 3600, where the video of 200 seconds moves by 5.
  // Both targets, 36 and 72, still lie within the real file.
  for (const shown of ['0:36/', '1:12/']) {
    await userEvent.keyboard('{ArrowRight}');
    await expect.poll(() => host.shadowRoot!.textContent).toContain(shown);
  }
  expect(video().currentTime).toBe(72);
});

test('a stop leaves full screen', async () => {
  const { host, told } = await loaded();
  await button('Play').click();
  await barButton('Enter/Leave Fullscreen Mode').click();
  // Full screen comes with a delay; a stop before it would have nothing to leave.
  await expect.poll(() => host.shadowRoot!.querySelector('.nuvraui-controls.nuvraui-fullscreen')).not.toBeNull();
  await host.stopPlayback();
  await expect.poll(() => document.fullscreenElement).toBeNull();
  await expect.poll(() => told).toEqual(['play', 'enterFullscreen', 'exitFullscreen', 'stop']);
});

test('asks the platform for the id as one piece of the path', async () => {
  const fetch = vi.spyOn(window, 'fetch');
  await loaded({ type: 'moving-image', src: 'a/b?c' });
  // Unescaped, the slash would split the id into two segments and the question mark would begin a
  // query.
  expect(fetch.mock.calls.map(([address]) => address)).toContain(
    '/sandbox/video-platform/play/public/v1/video/a%2Fb%3Fc',
  );
});

test('hands its wishes to YouTube, and lets go of it when it is removed', async () => {
  const { host, frame } = await loaded({ type: 'youtube', src: 'abc', noCookie: true, languageCode: 'de' });
  expect(frame()!.src).toContain('/youtube-no-cookie/embed/abc?cc_load_policy=1&cc_lang_pref=de&autoplay=0&loop=0');
  // Spied on only now, so that calls made while loading don't count.
  const clear = vi.spyOn(window, 'clearInterval');
  host.remove();
  expect(frame()).toBeNull();
  expect(clear).toHaveBeenCalled();
});

test('leaves the controls to Safari', async () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Mozilla/5.0 (Macintosh) Version/17.0 Safari/605.1.15');
  const { video } = await player();
  expect(video()).toMatchObject({ controls: true, preload: 'auto' });
  expect(page.getByRole('progressbar').elements()).toEqual([]);
});
