/*
 * Checks the image in a real browser, by its measured size, computed style and events.
 * Expectations that depend on loading or layout are polled, because drawing ends before the
 * picture has arrived. The sizes follow from one file of 900 by 600 px, so a width of 300 px gives
 * a height of 200 px. Tests that change the viewport or the page's language set them back at their
 * end, as both outlive a test.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './image.example';

testElement(example);

type Image = HTMLNuvraUiImageElement;

// Restores the phone size even if a test stopped before its own last line.
afterAll(() => page.viewport(390, 844));

const src = '/assets/images/Illustration1.png';
const pictureOf = (image: Image) => image.shadowRoot!.querySelector('img')!;

// At 390 px the mobile values win, and alt falls back to Strom because it has none. At 800 px only
// alt has a tablet value; source, caption and width return to their defaults.
test('suits the width of the page, and tells of each picture that has loaded', async () => {
  const image = Object.assign(document.createElement('nuvra-ui-image'), {
    src,
    srcMobile: '/assets/images/Illustration2.png',
    caption: 'Zähler',
    captionMobile: 'Ihr Zähler',
    alt: 'Strom',
    altTablet: 'Gas',
    widthMobile: '100px',
  });
  const events: string[] = [];
  // The listeners must be there before drawing, since imageLoaded comes only once, after the first
  // render.
  for (const name of ['imageLoaded', 'imageSrcLoaded']) image.addEventListener(name, () => events.push(name));
  await draw(image);
  const shown = () => {
    const { alt, currentSrc } = pictureOf(image);
    // The fifth character from the end is the digit before .png, which tells the two files apart.
    return [currentSrc.at(-5), alt, image.shadowRoot!.querySelector('nuvra-ui-caption')!.caption, image.clientWidth];
  };
  await expect.poll(() => events).toEqual(['imageLoaded', 'imageSrcLoaded']);
  await expect.poll(shown).toEqual(['2', 'Strom', 'Ihr Zähler', 100]);
  await page.viewport(800, 844);
  await expect.poll(shown).toEqual(['1', 'Gas', 'Zähler', document.body.clientWidth]);
  // The third event is a second imageSrcLoaded, for the other file.
  await expect.poll(() => events).toHaveLength(3);
  await page.viewport(390, 844);
});

test('loads a lazy picture when it comes near, and keeps its room until then', async () => {
  const space = document.createElement('div');
  space.style.height = '3000px';
  document.body.append(space);
  // The address yields 300 and 200 around the x. With width auto they become a width of 300px and
  // a ratio of 300 / 200, which hold the room before anything loads.
  const props = { lazy: true, width: 'auto', imageDimensionSplitCharacter: 'x', src: `${src}?_300x200` };
  const image = await render('nuvra-ui-image', props);
  const size = () => [image.clientWidth, image.clientHeight];
  expect(size()).toEqual([300, 200]);
  // Leaves time for a load that comes too early; without the pause the next check would prove
  // little.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(pictureOf(image).getAttribute('src')).toBe(null);
  // The screen now ends 90 px before the spacer does, within the default margin of 100 px.
  scrollTo(0, 3000 - innerHeight - 90);
  // An image without a source also counts as complete, so only the natural width proves the load.
  await expect.poll(() => pictureOf(image).complete && pictureOf(image).naturalWidth).toBe(900);
  expect(size()).toEqual([300, 200]);
});

// Without height or ratio nothing is covered, and the fit stays at the browser's fill. Any height,
// even auto, turns on cover. A fixed height beats a ratio: 120px with ratio-1x1 stays 120. A
// background takes the 400 px around it.
test.each<[Partial<Image>, number, string]>([
  [{}, 200, 'fill'],
  [{ height: '120px' }, 120, 'cover'],
  [{ height: '120px', objectFit: 'contain' }, 120, 'contain'],
  [{ height: 'auto' }, 200, 'cover'],
  [{ height: '100%' }, 200, 'cover'],
  [{ height: '120px', openModalId: 'details' }, 120, 'cover'],
  [{ height: '120px', aspectRatio: 'ratio-1x1' }, 120, 'cover'],
  [{ aspectRatio: 'ratio-2x1', width: 'auto' }, 150, 'cover'],
  [{ useAsBackground: true, caption: 'Zähler', linkHref: '/zaehler' }, 400, 'cover'],
])('%j makes a picture of 300 px %i px high, with the fit "%s"', async (props, height, fit) => {
  const around = Object.assign(document.createElement('div'), {
    style: 'position: relative; width: 300px; height: 400px',
  });
  document.body.append(around);
  const image = await draw(Object.assign(document.createElement('nuvra-ui-image'), { src }, props), around);
  await expect.poll(() => [pictureOf(image).width, pictureOf(image).height]).toEqual([300, height]);
  expect(getComputedStyle(pictureOf(image)).objectFit).toBe(fit);
  expect(image.clientHeight).toBe(height);
  // Only the last row has a link, and a background leaves it out.
  expect(page.getByRole('link').elements()).toEqual([]);
});

// The host becomes fit-content here, so 120 px of height gives 120 × 900 / 600 = 180 px of width.
test('with a height alone the picture decides on the width', async () => {
  const image = await render('nuvra-ui-image', { src, width: 'auto', height: '120px' });
  await expect.poll(() => [image.clientWidth, pictureOf(image).width, image.clientHeight]).toEqual([180, 180, 120]);
});

test('is a link that says where it leads', async () => {
  // The language has to be set first, because the texts are chosen once, before the first render.
  document.body.lang = 'de';
  await render('nuvra-ui-image', { src, linkHref: 'tel:12345' });
  await expect.element(page.getByRole('link', { name: 'Rufe 12345 an' })).toBeVisible();
  document.body.lang = '';
});

test('opens a modal by pointer and by key', async () => {
  document.body.innerHTML = '<p modal-id="details"></p>';
  const clicked = vi.fn();
  document.body.addEventListener('imageClick', clicked, { once: true });
  await render('nuvra-ui-image', { src, alt: 'Ihr Zähler', openModalId: 'details' });
  // Enter on the focused button makes the browser send a click, so keys and pointer share one
  // handler.
  await userEvent.keyboard('{Tab}{Enter}');
  expect(document.querySelector('p')!.getAttribute('visible')).toBe('true');
  expect(clicked).toHaveBeenCalledOnce();
  await expect.element(page.getByRole('button', { name: 'Ihr Zähler' })).toBeVisible();
});

test('has no menu and can’t be dragged, if asked', async () => {
  const image = await render('nuvra-ui-image', { src });
  // dispatchEvent returns false once a listener prevents the default. The events must be composed
  // to leave the shadow tree and reach the host's listeners.
  const isLeftAlone = () =>
    ['contextmenu', 'mousedown'].map((type) =>
      pictureOf(image).dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, composed: true })),
    );
  expect(isLeftAlone()).toEqual([true, true]);
  image.preventUserInteraction = true;
  expect(isLeftAlone()).toEqual([false, false]);
});

test('places its violator', async () => {
  const image = Object.assign(document.createElement('nuvra-ui-image'), {
    src,
    aspectRatio: 'ratio-1x1',
    violatorVerticalPosition: 'bottom',
    violatorHorizontalPosition: 'center',
  });
  image.innerHTML =
    '<nuvra-ui-violator slot="violator"><div style="width: 50px; height: 50px"></div></nuvra-ui-violator>';
  await draw(image);
  const [outer, inner] = [image, image.firstElementChild!].map((element) => element.getBoundingClientRect());
  expect(outer!.bottom - inner!.bottom).toBe(16);
  // Equal gaps on both sides mean centred, whatever the width of the picture.
  expect(inner!.left - outer!.left).toBe(outer!.right - inner!.right);
});
