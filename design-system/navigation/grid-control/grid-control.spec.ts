/*
 * Measures drawn grids and compares them with widths worked out from the layouts' names, which
 * ties each name to its entry in `layouts`. `rowsOf` reads the real boxes, and `expectedRows`
 * computes the same shape from spans, width and gap. Further tests cover phone widths, positions,
 * equal heights and the spacing inside a column.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { atWidth, boxOf, drawMarkup } from '../../test/layout';
import { draw } from '../../test/render';
import column from './grid-control-column.example';
import example from './grid-control.example';
import { layouts } from './layouts';

testElement(example);
testElement(column);

type Grid = HTMLNuvraUiGridControlElement;

/** The widths of a grid's columns, row by row. */
async function rowsOf(props: Partial<Grid>, width: number): Promise<number[][]> {
  const host = create(example, props);
  host.style.width = `${width}px`;
  // The example always brings six cells. Those whose slot the layout lacks have no box, and their
  // width of 0 drops them.
  const boxes = Array.from((await draw(host)).children, boxOf).filter((box) => box.width);
  // Columns with the same top form a row; the numeric sort puts the rows in order from above.
  const tops = [...new Set(boxes.map(({ top }) => top))].toSorted((a, b) => a - b);
  return tops.map((top) => boxes.filter((box) => box.top === top).map((box) => Math.round(box.width)));
}

/** A layout's name tells its spans. A single 12 stacks them all, and a row holds twelve. */
function expectedRows(grid: string, band: 'd' | 't', width: number, gap: number): number[][] {
  const spansOf = (of: string) => RegExp(`__${of}([\\d-]+)`).exec(grid)?.[1]!.split('-').map(Number);
  // A name without a tablet part, such as `grid__d2-8-2`, keeps its desktop spans there.
  const spans = spansOf(band) ?? spansOf('d')!;
  const rows: number[][] = [];
  let filled = 0;
  for (const index of spansOf('d')!.keys()) {
    // The desktop part gives the number of columns. `grid__d4-4-4__t12` has one tablet span for
    // three, so the other two count as 12 and get rows of their own.
    const span = spans[index] ?? 12;
    if (filled % 12 === 0) rows.push([]);
    filled += span;
    // At 1296px with gaps of 48, a twelfth is (1296 - 528) / 12 = 64. A span of 4 is 4 * 64 + 3 *
    // 48 = 400, and three of them with two gaps fill 1296 again.
    rows.at(-1)!.push(Math.round(((width - 11 * gap) / 12) * span + (span - 1) * gap));
  }
  return rows;
}

// In 480px, eleven gaps of 48 already take 528, more than the grid has. The spans must still fit:
// four of 3 are 84 each, and with three gaps make 480.
test.each([
  [1500, 'd', 1296, 48],
  [1500, 'd', 480, 48],
  [1280, 'd', 1120, 32],
  [900, 't', 852, 24],
] as const)('at %i px every layout has its %s spans in %i px', async (window, band, width, gap) => {
  await atWidth(window);
  for (const grid of Object.keys(layouts))
    expect(await rowsOf({ grid }, width), grid).toEqual(expectedRows(grid, band, width, gap));
});

// `constructor` is a name that every plain object inherits. The grid accepts own keys alone and
// falls back to its single full column.
test.each<[number, Partial<Grid>, number[][]]>([
  [390, { grid: 'grid__d6-3-3__t12-6-6' }, [[360], [360], [360]]],
  [390, { grid: 'grid__d2-8-2' }, [[296], [296], [296]]],
  [900, { grid: 'grid__d6-3-3__t12-6-6', forceMobileLayout: true }, [[360], [360], [360]]],
  [1500, { grid: 'grid__d6-6__t6-6', removeVerticalGutter: true }, [[180, 180]]],
  [1500, { grid: 'constructor' }, [[360]]],
])('at %i px %j has the rows %j', async (window, props, rows) => {
  await atWidth(window);
  expect(await rowsOf(props, 360)).toEqual(rows);
});

test('content stands where it is told, or fills its row', async () => {
  await atWidth(1280);
  const host = await drawMarkup<Grid>(`
    <nuvra-ui-grid-control grid="grid__d6-6__t6-6" content-position-col-2="bottom">
      <div slot="column-1" style="min-height: 200px"></div>
      <div slot="column-2"><div style="min-height: 50px"></div></div>
    </nuvra-ui-grid-control>`);
  const short = host.lastElementChild!.firstElementChild!;
  // The row is 200 high and the content 50, so at the bottom it starts at 150.
  expect(boxOf(short).top - boxOf(host).top).toBe(150);
  host.sameHeight = true;
  await expect.poll(() => boxOf(short).height).toBe(200);
  // Clearing the inline height lets `min-height` rule again; a leftover 100% would keep it at 200.
  host.sameHeight = false;
  await expect.poll(() => boxOf(short).height).toBe(50);
});

test('a column spaces its children, unless the grid has no gaps between rows', async () => {
  const host = await drawMarkup<Grid>(`
    <nuvra-ui-grid-control><nuvra-ui-grid-control-column slot="column-1">
      <p></p><nuvra-ui-spacer></nuvra-ui-spacer><nuvra-ui-sitelink></nuvra-ui-sitelink><nuvra-ui-headline></nuvra-ui-headline>
    </nuvra-ui-grid-control-column></nuvra-ui-grid-control>`);
  const spaces = () => Array.from(host.firstElementChild!.children, (child) => getComputedStyle(child).marginBottom);
  expect(spaces()).toEqual(['16px', '0px', '-16px', '16px']);
  // Paragraph and headline lose their 16px, while the spacer's 0 and the sitelink's -16px stay as
  // they were.
  host.removeHorizontalGutter = true;
  await expect.poll(spaces).toEqual(['0px', '0px', '-16px', '0px']);
});
