/*
 * Tests the aggregator through the copies in its shadow root, while changes are made to the
 * originals among its children or to its own props. The helper draws it with given teasers, if
 * need be on a coloured background, and returns functions that query anew at each call, so that
 * polling sees later drawings. Widths are set before drawing wherever the number of teasers in a
 * row matters.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { atWidth } from '../../test/layout';
import { draw, render } from '../../test/render';
import example, { teasers } from './content-aggregator.example';

testElement({ ...example, content: teasers(1) });

async function aggregator(props: Partial<HTMLNuvraUiContentAggregatorElement>, content: string, on?: Element) {
  // The example's small grid is turned into a large one here, unless a test passes its own
  // gridSize.
  const host = await draw(create({ ...example, content }, { gridSize: 'large', ...props }), on);
  const copies = () => Array.from(host.shadowRoot!.querySelectorAll('nuvra-ui-content-aggregator-item'));
  return {
    host,
    copies,
    // Tiles beyond the present page are drawn but hidden, so copies() counts all teasers and
    // shown() those the reader sees.
    shown: () => copies().filter((copy) => copy.checkVisibility()).length,
    /** How many places each of these has. */
    places: (name: string) =>
      Array.from(host.shadowRoot!.querySelectorAll(`.nuvraui-${name}`), (row) => row.childElementCount),
  };
}

const more = () => page.getByRole('button', { name: 'Mehr anzeigen' });

test('fills its slides by the width of the page, and colours the teasers by turns', async () => {
  await atWidth(1280);
  const { host, copies, places } = await aggregator({ countOnDesktop: 4 }, teasers(6));
  // Six teasers at four to a slide need two slides. The second is filled up with two empty places,
  // so that its teasers keep their width.
  expect(places('carousel-layout')).toEqual([4, 4]);
  // There are five colours, so the sixth teaser starts over with the first.
  expect(
    copies()
      .map(({ scheme }) => scheme)
      .join(' '),
  ).toBe('limeyellow turquoise bordeaux red ultralightgrey limeyellow');
  await atWidth(900);
  await expect.poll(() => places('carousel-layout')).toEqual([2, 2, 2]);
  host.whiteColorScheme = true;
  await expect.poll(() => [...new Set(copies().map(({ scheme }) => scheme))]).toEqual(['white']);
});

test('shows a page of tiles, keeps them in a narrower window, and adds a page at each click', async () => {
  await atWidth(1280);
  const { host, copies, shown, places } = await aggregator({ layout: 'tile', countOnDesktop: 3 }, teasers(19));
  // Twelve tiles are four rows of three. The last row holds one teaser, the 19th, but still has
  // three places.
  expect([shown(), places('news-teaser-grid__control').at(-1)]).toEqual([12, 3]);
  await atWidth(900);
  // At two to a row, 19 teasers take ten rows. The twelve tiles already asked for now fill six of
  // them, rather than shrinking to the eight of a first page at this width.
  await expect.poll(() => [places('news-teaser-grid__control').length, shown()]).toEqual([10, 12]);
  const [first] = copies();
  await more().click();
  // The click adds eight to the twelve. That makes 20, which covers all 19, so the button goes.
  // The first copy must survive the redrawing as the same element.
  await expect.poll(shown).toBe(19);
  expect([more().query(), first!.isConnected]).toEqual([null, true]);
  host.gridSize = 'small';
  // Another grid size forgets how many tiles were asked for and starts again with one page.
  await expect.poll(shown).toBe(4);
});

test('fills its first page of tiles with those that come later', async () => {
  await atWidth(900);
  // Drawn empty, the grid still has to remember a full page of eight as asked for. If it
  // remembered zero, tiles that come later would stay hidden.
  const { host, shown } = await aggregator({ layout: 'tile' }, '');
  host.innerHTML = teasers(3);
  await expect.poll(shown).toBe(3);
  host.innerHTML = teasers(9);
  await expect.poll(shown).toBe(8);
});

test('pages a list, whose rows change sides and are striped for as long as it is asked', async () => {
  // A striped list takes its scheme from the background it stands on: "nuvra-ultralightgrey" gives
  // "ultralightgrey".
  const grey = await render('nuvra-ui-background', { color: 'nuvra-ultralightgrey' });
  const props = { layout: 'list_expanded', alignLayout: 'alternate', zebra: true, size: 'normal' } as const;
  const { host, copies, shown } = await aggregator(props, teasers(6), grey);
  // The headline tag is "copy" because the size is not large and the layout is no carousel.
  const all = { variant: 'list_expanded', scheme: 'ultralightgrey', zebra: true, headlineHtmlTag: 'copy' };
  // The sixth teaser is on the second page of the list.
  expect(shown()).toBe(5);
  expect(copies().slice(0, 2)).toMatchObject([
    { ...all, alignLayout: 'left', shade: true },
    { ...all, alignLayout: 'right', shade: undefined },
  ]);
  host.zebra = false;
  await expect.poll(() => copies().some(({ zebra, shade }) => zebra || shade)).toBe(false);
});

test('colours its teasers anew when its background changes', async () => {
  const background = await render('nuvra-ui-background', { color: 'nuvra-white' });
  const { copies } = await aggregator({}, teasers(2), background);
  const schemes = () => copies().map(({ scheme }) => scheme);
  expect(schemes()).toEqual(['limeyellow', 'turquoise']);
  background.color = 'nuvra-red';
  // The cycle of colours belongs to a white background. On leaving it the schemes are removed, so
  // that the teasers go by the new background.
  await expect.poll(schemes).toEqual([undefined, undefined]);
  background.color = 'nuvra-white';
  await expect.poll(schemes).toEqual(['limeyellow', 'turquoise']);
});

test('later copies follow its settings, and are cut once from the whole text', async () => {
  // The text has 40 words, well over the limit, so a copy made from text that was already cut
  // would show here.
  const { host, copies } = await aggregator({ layout: 'list', dateInput: false }, teasers(1, 'Wind '.repeat(40)));
  await redrawn();
  // Both props are set in one go after the first copies exist, and dateInput, set at the start,
  // has to hold through the change.
  Object.assign(host, { layout: 'tile', hideTime: false });
  await expect.poll(() => copies()[0]!.getAttribute('variant')).toBe('tile');
  // 24 words with their spaces and one more word make 124 characters, within the limit of 125.
  await expect
    .poll(() => copies()[0]!.shadowRoot!.querySelector('p')?.textContent)
    .toBe(`${'Wind '.repeat(24)}Wind...`);
  // As a list the teaser was ultralightgrey; as a tile it must take the first colour of the cycle.
  expect(copies()[0]).toMatchObject({ dateInput: false, hideTime: false, scheme: 'limeyellow' });
});

test.each(['carousel', 'tile', 'list'])(
  'a %s follows the teasers, which stay where the page has put them',
  async (layout) => {
    const { host, copies } = await aggregator({ layout }, teasers(3));
    // These are the originals. The list is fixed here, so the names still fit after the second one
    // is removed.
    const [first, second, third] = Array.from(host.children) as HTMLNuvraUiContentAggregatorItemElement[];
    const shown = () => copies().map(({ headlineText, variant }) => `${headlineText} (${variant})`);
    const variant = layout === 'list' ? 'list' : 'tile';
    const [kept] = copies();
    // Four kinds of change follow one another before the next drawing: a removal, a property, an
    // attribute and a new teaser that has its headline as a property.
    host.removeChild(second!);
    first!.headlineText = 'Wind';
    third!.setAttribute('headline-text', 'Sonne');
    host.append(Object.assign(document.createElement('nuvra-ui-content-aggregator-item'), { headlineText: 'Wasser' }));
    await expect.poll(shown).toEqual(['Wind', 'Sonne', 'Wasser'].map((headline) => `${headline} (${variant})`));
    // A change deep inside an original has to reach the copy that already stands there, without
    // replacing it.
    first!.querySelector('nuvra-ui-link')!.href = '/wind';
    await expect.poll(() => kept!.querySelector('nuvra-ui-link')!.href).toBe('/wind');
    expect(kept!.isConnected).toBe(true);
  },
);

test('stripes what is left when a teaser goes', async () => {
  const { host, copies } = await aggregator({ layout: 'list_expanded', zebra: true }, teasers(6));
  const shades = () => copies().map(({ shade }) => Boolean(shade));
  // Shading goes by position, so when the first teaser goes, the former second one becomes the
  // first and turns shaded.
  expect(shades()).toEqual([true, false, true, false, true, false]);
  host.firstElementChild!.remove();
  await expect.poll(shades).toEqual([true, false, true, false, true]);
});

// An attribute such as xlink:href works in SVG only with its namespace, so copying by name alone
// would lose the reference. A script that is created anew would run when inserted, and the counter
// would then be 1.
test('a copied picture keeps its coordinates, and a script does not run once more', async () => {
  const content = `<nuvra-ui-content-aggregator-item headline-text="Wind">
    <svg slot="image" viewBox="0 0 8 8"><use xlink:href="#wind"></use></svg><script slot="links">started++</script>
  </nuvra-ui-content-aggregator-item>`;
  // The script in the content counts up this property of the window, which has to exist before the
  // teasers are drawn.
  const started = Object.assign(window, { started: 0 });
  const { copies } = await aggregator({}, content);
  const picture = copies()[0]!.querySelector('svg')!;
  expect([picture.viewBox.baseVal?.width, picture.querySelector('use')!.href.baseVal]).toEqual([8, '#wind']);
  expect(started.started).toBe(0);
});
