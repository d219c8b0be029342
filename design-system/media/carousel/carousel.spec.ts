/*
 * Runs the carousel in a real browser and judges it by what is in view, focused or announced,
 * hardly by its inner state. Most tests draw it through `carousel`, which returns once the engine
 * has taken over, then act by pointer, key, clock or changed children and wait with
 * `expectInView`. Sizes count throughout: unless a test sets another viewport, it relies on the
 * phone size that `afterEach` restores.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { partOf } from '../../test/layout';
import { draw } from '../../test/render';
import example from './carousel.example';

testElement(example);

type Carousel = HTMLNuvraUiCarouselElement;

afterEach(async () => {
  vi.useRealTimers();
  await page.viewport(390, 844);
});

/**
 * The heights tell the slides apart when the track adapts, and the link gives each slide something
 * to focus.
 */
const item = (height: number) =>
  `<nuvra-ui-carousel-item><div style="height: ${height}px"><a href="#">Mehr</a></div></nuvra-ui-carousel-item>`;
/**
 * A name matches in part, so "Page" finds the indicators of all pages.
 */
const button = (name: string) => page.getByRole('button', { name });
const indicators = () => button('Page').elements().length;

async function carousel(props: Partial<Carousel> = {}, heights = [200, 300, 100]): Promise<Carousel> {
  const innerHTML = heights.map(item).join('');
  const host = await draw(Object.assign(document.createElement('nuvra-ui-carousel'), props, { innerHTML }));
  // The engine is imported only after the first render; before it marks the track, nothing could
  // slide.
  await expect.poll(() => partOf(host, 'track').className).toContain('initialized');
  return host;
}

/** Waits until these slides, and no others, are in full view. */
const expectInView = (host: Carousel, indexes: number[]) =>
  expect
    .poll(() => {
      const track = partOf(host, 'track').getBoundingClientRect();
      return Array.from(host.children).flatMap((slide, index) => {
        const { left, right } = slide.getBoundingClientRect();
        // One pixel of tolerance absorbs fractions. A slide cut off at either edge is left out, so
        // a move still under way doesn't pass for a finished one.
        return left > track.left - 1 && right < track.right + 1 ? index : [];
      });
    })
    .toEqual(indexes);

test('steps through its slides, as high as the one in view, and rewinds at both ends', async () => {
  const host = await carousel();
  await expect.poll(() => partOf(host, 'track').offsetHeight).toBe(200);
  await button('Next').click();
  await expectInView(host, [1]);
  await expect.poll(() => partOf(host, 'track').offsetHeight).toBe(300);
  await host.setActiveSlideIndex(2);
  await expect.poll(() => host.getActiveSlideIndex()).toBe(2);
  await button('Next').click();
  await expectInView(host, [0]);
  await button('Previous').click();
  await expectInView(host, [2]);
});

// Three slides, two to a page, make two pages. The second would begin at 2, but the last position
// is 3 - 2 = 1, so it shows slides 1 and 2.
test('fills the last page up, and without a loop offers no way beyond the ends', async () => {
  const host = await carousel({ itemsPerSlide: 2, loop: false });
  expect(indicators()).toBe(2);
  // The control is still in the markup; a query by role passes over what is hidden.
  await expect.element(button('Previous')).not.toBeInTheDocument();
  await button('Page 2').click();
  await expectInView(host, [1, 2]);
  await expect.element(button('Next')).not.toBeInTheDocument();
  await expect.element(button('Previous')).toBeVisible();
});

test('a control that has come to its end keeps the focus', async () => {
  const host = await carousel({ loop: false }, [100, 100]);
  // Kept as an element, because the query by role may no longer find it once it hides.
  const next = button('Next').element() as HTMLElement;
  // Without the transition a loss of focus through hiding would show at once, not after the check.
  next.parentElement!.style.transition = 'none';
  next.focus();
  await userEvent.keyboard('{Enter}');
  await expectInView(host, [1]);
  await redrawn();
  expect(host.shadowRoot!.activeElement).toBe(next);
});

// 390 px has no count of its own and falls back to the base of 3, 900 px takes the tablet's 2, and
// 1200 px is back at 3.
test('a phone takes the base count, not that of the tablet', async () => {
  const host = await carousel({ itemsPerSlide: 3, itemsPerSlideTablet: 2 });
  await expectInView(host, [0, 1, 2]);
  await page.viewport(900, 844);
  await expectInView(host, [0, 1]);
  await page.viewport(1200, 844);
  await expectInView(host, [0, 1, 2]);
});

// The engine may move by one slide only; `completeSwipe` then steps from where the swipe began, 0
// + 2.
test('a swipe moves a whole step', async () => {
  const host = await carousel({ itemsPerMove: 2, controls: false });
  const swipe = { sourcePosition: { x: 350, y: 100 }, targetPosition: { x: 50, y: 100 }, steps: 5 };
  await userEvent.dragAndDrop(host, host, swipe);
  await expectInView(host, [2]);
});

test('keys use the indicators, and a slide that gets the focus comes into view', async () => {
  const host = await carousel();
  host.querySelectorAll('a')[2]!.focus();
  await expectInView(host, [2]);
  // The indicators come after the slides in the tab order, so the second Tab lands on "Page 2",
  // and the space presses it.
  await userEvent.keyboard('{Tab}{Tab} ');
  await expectInView(host, [1]);
});

test('moves by itself, but not while it holds the focus', async () => {
  document.body.innerHTML = '<p>Daneben</p>';
  // A pointer left over the carousel would hold its clock as well.
  await page.getByText('Daneben').hover();
  // Only intervals are faked, since polling needs real timeouts, and this must precede drawing so
  // that the slider's clock is a fake one.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const host = await carousel({ autoplay: 600_000 });
  vi.advanceTimersByTime(600_000);
  expect(await host.getActiveSlideIndex()).toBe(1);
  // This link is in the slide already shown, so the focus itself causes no move and only the clock
  // could.
  host.querySelectorAll('a')[1]!.focus();
  vi.advanceTimersByTime(600_000);
  expect(await host.getActiveSlideIndex()).toBe(1);
  host.remove();
  // Removing the carousel must destroy its slider, and with it the interval.
  expect(vi.getTimerCount()).toBe(0);
});

test('takes in items that come later, and still slides after being moved', async () => {
  const host = await carousel();
  host.insertAdjacentHTML('beforeend', item(100));
  await expect.poll(indicators).toBe(4);
  // Moving the element disconnects and reconnects it, which stops the slider and starts a new one.
  document.body.appendChild(document.createElement('div')).append(host);
  await redrawn();
  await button('Page 4').click();
  await expectInView(host, [3]);
});

test('begins when its first slides come, and keeps the one in view when others come or go before it', async () => {
  // Not drawn through `carousel`, which would wait for a track that an empty carousel doesn't
  // have.
  const host = await draw(document.createElement('nuvra-ui-carousel'));
  host.innerHTML = [100, 200].map(item).join('');
  await button('Page 2').click();
  await expectInView(host, [1]);
  host.insertAdjacentHTML('afterbegin', item(300));
  await expectInView(host, [2]);
  host.firstElementChild!.remove();
  await expectInView(host, [1]);
  // This time the slide in view goes itself. Position 1 is then past the end of a single slide and
  // is cut to 0.
  host.lastElementChild!.remove();
  await expectInView(host, [0]);
});

test('keeps the controls of a tall carousel in view, and goes to its top before it moves', async () => {
  document.body.insertAdjacentHTML('beforeend', '<div style="height: 200px"></div>');
  const host = await carousel({}, [3000, 3000]);
  scrollTo(0, 1200);
  // That is 398 px, which centres a control 48 px high in the viewport of 844.
  await expect.poll(() => button('Next').element().getBoundingClientRect().top).toBe(844 / 2 - 24);
  await button('Next').click();
  await expectInView(host, [1]);
  // The controls were sticky, so `navigate` first scrolled to the top of the carousel, leaving 48
  // px above it.
  expect(Math.round(host.getBoundingClientRect().top)).toBe(48);
});

test('controls that stand outside go below the slides where there is no room', async () => {
  const host = await carousel({ controlStyle: 'outside', loop: false });
  // Unlike a side control, the one below stays visible at the end of the way and is merely marked
  // inactive.
  await expect.element(button('Previous')).toHaveClass('nuvraui-mobile nuvraui-inactive');
  await button('Next').click();
  await expectInView(host, [1]);
});

test('in a narrow column its indicators are small, however wide the page', async () => {
  await page.viewport(1280, 844);
  const host = await carousel();
  const width = () => partOf(host, 'indicator').offsetWidth;
  await expect.poll(width).toBe(56);
  // Below the 640 px that the carousel observes on its own container, while the page stays 1280 px
  // wide.
  host.style.maxWidth = '600px';
  await expect.poll(width).toBe(16);
});

// With no items the render ends at the editor slot, so there are no indicators either.
test('without items it shows what an editor has put there', async () => {
  const innerHTML = '<p slot="editor">Noch leer</p>';
  await draw(Object.assign(document.createElement('nuvra-ui-carousel'), { innerHTML }));
  await expect.element(page.getByText('Noch leer')).toBeVisible();
  expect(indicators()).toBe(0);
});
