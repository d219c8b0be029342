/*
 * Feeds tables as markup and checks in a browser what becomes of them: cards with named values on
 * a phone, columns when stacking is off, and a stressed last row. The helpers read rows from the
 * shadow root and names from the generated content before each cell. The last test covers the
 * order of property and method calls.
 */
import { expect, test } from 'vitest';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './table-renderer.example';

testElement(example, { markup: ['content'] });

type Renderer = HTMLNuvraUiTableRendererElement;

const rowsOf = (renderer: Renderer) => Array.from(renderer.shadowRoot!.querySelectorAll('tr'));

/** What a phone shows: a card for each row, with the names of its values. */
const cardsOf = (renderer: Renderer) =>
  rowsOf(renderer)
    .filter((row) => row.getBoundingClientRect().right > 0)
    .map((row) =>
      Array.from(row.cells, (cell) => {
        // Computed content comes in quotes, or as none where there is no name: "Tag" in quotes
        // gives 'Tag: 1. Mai', and none gives ': Mai'.
        const { content } = getComputedStyle(cell, '::before');
        return `${content.replaceAll('"', '').replace('none', '')}: ${cell.innerText.trim()}`;
      }).join(', '),
    );

// A first row made up of th alone is moved into a new head, so it lends its names and gives no
// card. The th cells of other rows get no name themselves, and without any th the name is empty.
test.each([
  [
    'a head',
    '<thead><tr><th>Tag<th>Betrag</thead><tr><td>1. Mai<td>40 €<tr><td>1. Juni<td>39 €',
    ['Tag: 1. Mai, Betrag: 40 €', 'Tag: 1. Juni, Betrag: 39 €'],
  ],
  ['head cells in its first row', '<tr><th>Tag<th>Betrag<tr><td>1. Mai<td>40 €', ['Tag: 1. Mai, Betrag: 40 €']],
  ['head cells in every row', '<tr><th>Mai<td>40 €<tr><th>Juni<td>39 €', [': Mai, Mai: 40 €', ': Juni, Mai: 39 €']],
  ['no head cells', '<tr><td>Mai<td>40 €<tfoot><tr><td>Summe<td>40 €', [': Mai, : 40 €', ': Summe, : 40 €']],
])('on a phone each row of a table with %s is a card', async (_, table, cards) => {
  expect(cardsOf(await render('nuvra-ui-table-renderer', { content: `<table>${table}</table>` }))).toEqual(cards);
});

test('keeps its columns on a phone, if asked', async () => {
  const renderer = await render('nuvra-ui-table-renderer', { ...example.props, doNotStackMobile: true });
  // Row 0 is the head, so row 1 is the first with values. Equal tops and touching edges mean that
  // its cells stand side by side.
  const [date, amount] = Array.from(rowsOf(renderer)[1]!.cells, (cell) => cell.getBoundingClientRect());
  expect(date!.top).toBe(amount!.top);
  expect(date!.right).toBe(amount!.left);
});

test('stresses the last row of a table without a foot', async () => {
  const rows = '<tr><td>a</td></tr><tr><td>b</td></tr>';
  // The first table gives rows 0 and 1, the second rows 2 to 4. Only row 1 turns bold, because the
  // foot exempts the whole second table.
  const content = `<table>${rows}</table><table>${rows}<tfoot><tr><td>c</td></tr></tfoot></table>`;
  const renderer = await render('nuvra-ui-table-renderer', { content, highlightLastRow: true });
  const weights = rowsOf(renderer).map((row) => getComputedStyle(row.cells[0]!).fontWeight);
  expect(weights).toEqual(['400', '700', '400', '400', '400']);
});

test('shows what it was told last, be it before it has loaded', async () => {
  const renderer = Object.assign(document.createElement('nuvra-ui-table-renderer'), { content: 'eins' });
  // setTableHtml waits for readiness, so 'zwei' replaces the 'eins' that componentDidLoad shows.
  const told = renderer.setTableHtml('zwei');
  await draw(renderer);
  await told;
  const text = () => renderer.shadowRoot!.querySelector('div')!.innerText;
  expect(text()).toBe('zwei');
  // Empty markup falls back to content, which is still 'eins' because the method never writes to
  // the property.
  await renderer.setTableHtml('');
  expect(text()).toBe('eins');
  renderer.content = 'drei';
  await expect.poll(text).toBe('drei');
});
