/*
 * Checks how the offset teaser changes with its variant, its heading tag, the window's width and
 * the background around it. Each test starts from the shared example and changes only what it is
 * about. After a change of width the results are polled, as the teaser takes a moment to follow.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { drawnBy } from '../../test/drawn';
import { testElement } from '../../test/element';
import { atWidth } from '../../test/layout';
import { draw, render } from '../../test/render';
import example from './offset-teaser.example';

testElement(example, { markup: ['headlineText', 'subheadlineText'] });

// The line below the headline is an h4 under h2 and h3, but never ranks above the headline: under
// an h5 it is an h5 too.
test.each([
  [undefined, ['h2', 'h4']],
  ['h3', ['h3', 'h4']],
  ['h5', ['h5', 'h5']],
])('the tag %s gives the headings %s', async (headlineHtmlTag, tags) => {
  const headings = drawnBy(await draw(create(example, { headlineHtmlTag }))).map((inner) => inner.localName);
  expect(headings.filter((tag) => /^h\d/.test(tag))).toEqual(tags);
});

// The three values belong to the widths 767, 1023 and 1024, on either side of the points where the
// layout changes. The default variant darkens the picture only from 1024 on, variant_four already
// at 1023.
test.each([
  ['default', ['false', 'false', 'true']],
  ['variant_two', ['true', 'true', 'true']],
  ['variant_four', ['false', 'true', 'true']],
])('%s darkens its picture where the headline lies on it', async (variant, shadows) => {
  const image = (await draw(create(example, { variant }))).querySelector('nuvra-ui-image')!;
  for (const [index, width] of [767, 1023, 1024].entries()) {
    await atWidth(width);
    await expect.poll(() => image.getAttribute('shadow-on-image')).toBe(shadows[index]);
  }
});

test('variant_three moves its headline onto a wider picture as the page grows', async () => {
  const host = await draw(create(example, { variant: 'variant_three' }));
  // Reads the picture's shape and whether the headline stands in the image layer, so that both are
  // seen to change together.
  const state = () => [
    host.querySelector('nuvra-ui-image')!.aspectRatio,
    host.shadowRoot!.querySelector('.nuvraui-image-layer nuvra-ui-headline') !== null,
  ];
  expect(state()).toEqual(['ratio-4x3', false]);
  await atWidth(1024);
  await expect.poll(state).toEqual(['ratio-2x1', true]);
});

test('variant_five shows no picture, and is dark on turquoise', async () => {
  const background = await render('nuvra-ui-background', { color: 'nuvra-turquoise' });
  const host = await draw(create(example, { variant: 'variant_five' }), background);
  // The picture is still a child of the teaser, but this variant offers no slot that takes it, so
  // it isn't drawn.
  expect(host.querySelector('nuvra-ui-image')!.assignedSlot).toBeNull();
  expect(host.innerBackground).toBe('nuvra-turquoise');
});

test('the colour bar is the edge of the panel, and on a wide page a strip on the picture', async () => {
  await atWidth(800);
  const host = await draw(create(example, { colorBars: 'red' }));
  // Looked up anew each time, as another layout may draw the bar as a different element.
  const bar = () => getComputedStyle(host.shadowRoot!.querySelector('.nuvraui-color-bar-active')!);
  expect(bar().borderLeft).toBe('12px solid rgb(234, 27, 10)');
  await atWidth(1440);
  // Here the colour is a background 16 px wide, no longer a border of 12 px.
  await expect.poll(() => [bar().width, bar().backgroundColor]).toEqual(['16px', 'rgb(234, 27, 10)']);
});
