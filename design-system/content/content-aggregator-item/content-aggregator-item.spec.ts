/*
 * Draws single teasers from the example, with other props or other content, and looks into their
 * shadow root. The cases follow the differences between tile, list and expanded list: where texts
 * are cut, which date badge shows at which width, and what is a link. Tests that depend on the
 * width set it before drawing.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { drawnBy } from '../../test/drawn';
import { testElement } from '../../test/element';
import { atWidth } from '../../test/layout';
import { draw } from '../../test/render';
import example from './content-aggregator-item.example';

testElement(example, { markup: ['headlineText'] });

type Props = Partial<HTMLNuvraUiContentAggregatorItemElement>;

/**
 * Content passed here replaces that of the example altogether, so such a teaser has no picture,
 * tags or link unless the content brings them.
 */
const teaser = (props: Props, content = example.content) => draw(create({ ...example, content }, props));
const words = (word: string, count: number) => `${word} `.repeat(count).trim();

test('cuts each text for itself, and leaves those of the page whole', async () => {
  const texts = [words('Wind', 40), words('Welt', 40)];
  const host = await teaser({}, texts.map((text) => `<p slot="content">${text}</p>`).join(''));
  const shown = () => Array.from(host.shadowRoot!.querySelectorAll('p'), (content) => content.innerHTML);
  // The limit is 125 characters for each paragraph: 25 words of four letters and 24 spaces make
  // 124, and one more word would make 129.
  expect(shown()).toEqual([`${words('Wind', 25)}...`, `${words('Welt', 25)}...`]);
  host.firstElementChild!.firstChild!.nodeValue = words('Wald', 40);
  await expect.poll(() => shown()[0]).toBe(`${words('Wald', 25)}...`);
  host.copyCharacterLimit = 300;
  // With a limit of 300 the 199 characters fit, so the shadow root holds no copies and the slot
  // shows the page's own paragraphs.
  await expect.poll(shown).toEqual([]);
  expect(host.lastElementChild!.checkVisibility()).toBe(true);
});

test('a row shows its text without tags', async () => {
  const host = await teaser({ variant: 'list' }, '<div slot="content"><p><b>Strom</b> &amp; Gas</p><p>Neu</p></div>');
  expect(host.shadowRoot!.querySelector('nuvra-ui-text')!.textContent).toBe('Strom & Gas Neu');
});

// Twelve words make 59 characters. The limit of 50 leaves ten of them, 49 characters; the expanded
// list ignores it.
test.each([
  ['tile', `${words('Wind', 10)}...`, 'h3'],
  ['list', `${words('Wind', 10)}...`, 'h5'],
  ['list_expanded', words('Wind', 12), 'h3'],
])('the headline of a %s', async (variant, text, size) => {
  const host = await teaser({ variant, headlineText: words('Wind', 12) });
  expect(host.shadowRoot!.querySelector('nuvra-ui-headline')).toMatchObject({ text, size, headlineHtmlTag: size });
});

test.each<[number, Props, string, string]>([
  [700, {}, 'type-three', 'left'],
  [1100, {}, 'type-one', 'right'],
  [1100, { showAbstract: false }, 'type-one', 'left'],
  [1100, { alignLayout: 'right' }, 'type-one', 'left'],
  [1500, {}, 'type-one', 'left'],
  [900, { variant: 'list' }, 'type-two', 'right'],
])('at %i px a row with %o shows one date, %s to the %s', async (width, props, dateEventType, align) => {
  await atWidth(width);
  const host = await teaser({ variant: 'list_expanded', ...props });
  const dates = Array.from(host.shadowRoot!.querySelectorAll('nuvra-ui-date-event'));
  // An expanded row draws its date twice, beside the picture and above the headline, and the
  // styles hide one of them. Comparing with a list of one entry also fails when both show.
  expect(dates.filter((date) => date.checkVisibility())).toMatchObject([{ dateEventType, align }]);
});

test.each([{ date: '' }, { dateInput: false }])('with %o it shows its category', async (props) => {
  expect((await teaser(props)).shadowRoot!.textContent).toContain('Presse');
});

test.each(['tile', 'list', 'list_expanded'])(
  'a %s leads to where its link does, unless to a script',
  async (variant) => {
    const leadsTo = async (href: string) => {
      const host = await teaser({ variant }, `<nuvra-ui-link href="${href}" target="_blank"></nuvra-ui-link>`);
      // The empty array makes flatMap drop elements that do not match or have no address.
      return drawnBy(host).flatMap(
        (inner) => (inner.matches('a[target="_blank"]') && inner.getAttribute('href')) || [],
      );
    };
    expect(await leadsTo('/wind')).toContain('/wind');
    expect(await leadsTo('javascript:alert()')).toEqual([]);
  },
);

test('the headline of a tile saves what its link saves', async () => {
  const host = await teaser({}, '<nuvra-ui-link href="/a.pdf" download="Preise.pdf"></nuvra-ui-link>');
  expect(host.shadowRoot!.querySelector('a')!.download).toBe('Preise.pdf');
});

test('the tags of a stripe suit its colour, and a click on one stays on the page', async () => {
  const host = await teaser({ variant: 'list_expanded', zebra: true, scheme: 'turquoise' });
  await page.getByRole('button', { name: 'Ökostrom' }).click();
  await expect
    .poll(() => host.querySelectorAll('nuvra-ui-tag-pill')[1])
    .toMatchObject({ scheme: 'whiteOnTurquoise', isSelected: true });
  // The row leads to "#windpark", so the hash would change if the click on the tag were followed
  // as a click on the row.
  expect(location.hash).toBe('');
});

// Centring works in an expanded row on a narrow page; the other three cases stay left. For the
// tile this concerns its text, as its headline does follow align.
test.each([
  [390, 'list_expanded', 'center'],
  [900, 'list_expanded', 'left'],
  [390, 'list', 'left'],
  [390, 'tile', 'left'],
])('at %i px a centred %s has its text %s', async (width, variant, textAlign) => {
  await atWidth(width);
  const host = await teaser({ variant, align: 'center' });
  expect(getComputedStyle(host.shadowRoot!.querySelector('[class*="--content"]')!).textAlign).toBe(textAlign);
});
