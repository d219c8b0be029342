/*
 * Checks which picture a card draws and whether the tab key reaches it, both read from the button
 * element that `drawn` finds in the shadow root.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './answer-card.example';

testElement(example);

const drawn = async (props: Partial<HTMLNuvraUiAnswerCardElement>) => {
  const card = await draw(create(example, props));
  return card.shadowRoot!.querySelector<HTMLElement>('[role=button]')!;
};

// The example brings an image, so it is there in each row and shows only when neither icon nor
// pictogram is given.
test.each<[Partial<HTMLNuvraUiAnswerCardElement>, string]>([
  [{ iconName: 'gas', pictogramName: 'lock' }, 'NUVRA-UI-ICON'],
  [{ pictogramName: 'lock' }, 'NUVRA-UI-PICTOGRAM'],
  [{}, 'NUVRA-UI-IMAGE'],
])('of a picture and %j it shows one: %s', async (props, tag) => {
  const pictures = (await drawn(props)).querySelectorAll('nuvra-ui-icon, nuvra-ui-pictogram, nuvra-ui-image');
  expect(Array.from(pictures, ({ tagName }) => tagName)).toEqual([tag]);
});

test('stands in the tab order only when it should and can be used', async () => {
  // The last one is navigable too, but being disabled outweighs that.
  const order = [{}, { navigable: true }, { navigable: true, disabled: true }].map(drawn);
  expect((await Promise.all(order)).map(({ tabIndex }) => tabIndex)).toEqual([-1, 0, -1]);
});
