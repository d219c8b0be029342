/*
 * Checks the room that teasers reserve for a promo flag, read from the `--flagRoom` property. In
 * one grid, teasers of the same kind share the room of their largest flag: 26px for a large one,
 * 18px for a small one, 0px without any. Outside a grid each teaser goes by its own flag.
 */
import { expect, test } from 'vitest';
import { drawMarkup } from '../../test/layout';

const flags = {
  large: '<nuvra-ui-promo-flag slot="promo-flag" text="Neu"></nuvra-ui-promo-flag>',
  small: '<nuvra-ui-promo-flag slot="promo-flag" text="Neu" small="true"></nuvra-ui-promo-flag>',
  none: '',
};
const teaser = (kind: string, flag: keyof typeof flags) =>
  `<nuvra-ui-${kind}-teaser headline-text="Strom">${flags[flag]}</nuvra-ui-${kind}-teaser>`;
/**
 * Gives the computed text with its unit, so the tests compare with "26px" and not with a number.
 */
const roomOf = (host: Element) => getComputedStyle(host).getPropertyValue('--flagRoom');

test.each([
  [
    'the largest flag decides',
    [teaser('text', 'small'), teaser('text', 'none'), teaser('text', 'large')],
    [26, 26, 26],
  ],
  ['small flags take less', [teaser('card', 'none'), teaser('card', 'small')], [18, 18]],
  ['other kinds do not count', [teaser('text', 'small'), teaser('card', 'large')], [18, 26]],
  ['no flag takes none', [teaser('text', 'none'), teaser('card', 'large')], [0, 26]],
])('teasers of one grid keep equal room for flags: %s', async (_, teasers, rooms) => {
  const grid = await drawMarkup(
    `<nuvra-ui-grid-control><div slot="column-1">${teasers.join('')}</div></nuvra-ui-grid-control>`,
  );
  // The grid's first child is the column, whose children are the teasers in the order given.
  expect(Array.from(grid.firstElementChild!.children, roomOf)).toEqual(rooms.map((room) => `${room}px`));
});

test('a teaser outside a grid keeps room for its own flag only', async () => {
  const row = await drawMarkup(`<div>${teaser('text', 'large')}${teaser('text', 'none')}</div>`);
  // In a grid the second teaser would get 26px as well.
  expect(Array.from(row.children, roomOf)).toEqual(['26px', '0px']);
});

test('teasers and flags that come later, or go, count like those that were there', async () => {
  const grid = await drawMarkup(
    `<nuvra-ui-grid-control><div slot="column-1">${teaser('text', 'small')}</div></nuvra-ui-grid-control>`,
  );
  const column = grid.firstElementChild!;
  const rooms = () => Array.from(column.children, roomOf).join(' ');
  column.insertAdjacentHTML('beforeend', teaser('text', 'none'));
  // Room is worked out after the change to the page, hence the polling. The new teaser has no flag
  // and takes the 18px of its neighbour.
  await expect.poll(rooms).toBe('18px 18px');
  column.insertAdjacentHTML('beforeend', teaser('text', 'large'));
  await expect.poll(rooms).toBe('26px 26px 26px');
  // `querySelectorAll` gives a fixed list, so removing flags while looping skips none.
  for (const flag of column.querySelectorAll('nuvra-ui-promo-flag')) flag.remove();
  await expect.poll(rooms).toBe('0px 0px 0px');
});
