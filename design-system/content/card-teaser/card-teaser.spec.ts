/*
 * Checks the card teaser: its layout at a given width, what it sets on slotted buttons, and its
 * headline colours.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './card-teaser.example';

testElement(example, { markup: ['headlineText'] });

test('stacks picture and text by its own width, whatever the window has', async () => {
  const host = await draw(create(example));
  const pictureSize = () => host.querySelector('nuvra-ui-image')!.offsetHeight;
  // One pixel decides: at 601 the picture is 306 high beside the text, at 600 it is as high as the
  // card is wide. Only the host is resized, so the window can't be the cause.
  host.style.width = '601px';
  await expect.poll(pictureSize).toBe(306);
  host.style.width = '600px';
  await expect.poll(pictureSize).toBe(600);
});

// The second button says false in its markup, and the card must not overwrite that.
test('makes buttons fill a phone, unless they say otherwise', async () => {
  const content = `<nuvra-ui-button text="Ja"></nuvra-ui-button>
    <nuvra-ui-button text="Nein" full-width-on-mobile="false"></nuvra-ui-button>`;
  const buttons = (await draw(create({ ...example, content }))).querySelectorAll('nuvra-ui-button');
  expect(Array.from(buttons, (button) => button.fullWidthOnMobile)).toEqual([true, false]);
});

// A colour name that is not known falls back to the ordinary one.
test.each([
  ['alternative-1', 'rgb(30, 162, 177)'],
  ['unknown', 'rgb(57, 57, 58)'],
])('the headline colour %s is %s', async (headlineColor, color) => {
  const host = await draw(create(example, { headlineColor, scheme: 'white' }));
  expect(getComputedStyle(host.shadowRoot!.querySelector('nuvra-ui-headline')!).color).toBe(color);
});
