/*
 * Tests the data table in a browser, mostly through its pager, search field, head cells and
 * checkboxes. The `table` helper draws given rows and returns readers that look afresh at each
 * call, so one result serves before and after a change. Rows are told apart by their id, which
 * `rowsOf` takes from the first column. What the table does in a watcher or an event handler can
 * be checked at once; rows added or removed are noticed by an observer later, so those checks
 * poll.
 */
import { afterEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn, watchFaults } from '../../test/drawn';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw, render } from '../../test/render';
import example from './data-table.example';
import { cells, row, sampleRows, tableContent } from './sample-table';

afterEach(() => page.viewport(390, 844));

testElement({ ...example, content: tableContent(sampleRows(1)) });

/**
 * The listener is there before the first drawing, so the empty selection told at the start is the
 * first entry of `selections()`.
 */
async function table(rows: string[], props: Partial<HTMLNuvraUiDataTableElement> = {}) {
  const host = create({ ...example, content: tableContent(rows) }, props);
  const selections = eventsOf(host, 'selectionChanged');
  await draw(host);
  await redrawn();
  const all = () => Array.from(host.querySelectorAll('nuvra-ui-table-row'));
  // A row is judged by its first cell, so each row needs at least one.
  const shown = () => all().filter((one) => one.firstElementChild!.checkVisibility());
  return {
    host,
    all,
    selections: () => selections.map(([, ids]) => (ids as string[]).join()),
    shown: () => shown().map((one) => one.dataset['rowId']),
    range: () => host.shadowRoot!.querySelector('.nuvraui-paging__description')!.textContent,
  };
}

/** Rows whose id is the value of their first column. */
const rowsOf = (...values: string[]) => values.map((value) => row(value, cells(value, 1)));
const button = (name: string) => page.getByRole('button', { name });
const selectAll = () => page.getByRole('checkbox', { name: 'Select all rows' });
const search = (term: string) => page.getByRole('textbox').fill(term);
/**
 * Bubbles up to the table like the toolbar's own event, but can start at any element, which shows
 * whether the table looks at where it came from.
 */
const tellSearch = (element: Element, detail: string) =>
  element.dispatchEvent(new CustomEvent('searchTermChanged', { detail, bubbles: true }));

// The second page begins at 10 and ends at 11. As begin + 1 equals the end, the pager writes "11"
// instead of "11 - 11".
test('shows a page at a time, and names a single row by its number', async () => {
  const { host, shown, range } = await table(sampleRows(11), { initialPageSize: 10, lang: 'de' });
  expect([shown().length, range()]).toEqual([10, '1 - 10 von 11 Einträgen']);
  await button('Nächste Seite').click();
  await expect.poll(() => [shown(), range()]).toEqual([['11'], '11 von 11 Einträgen']);
  host.paging = false;
  expect(shown()).toHaveLength(11);
});

test.each([844, 320])('on a window %d px high, what opens in the last row lies above the pager', async (height) => {
  await page.viewport(390, height);
  const choice =
    '<nuvra-ui-dropdown><nuvra-ui-dropdown-option label="Merken"></nuvra-ui-dropdown-option></nuvra-ui-dropdown>';
  const { host } = await table([...sampleRows(4), row('last', `<nuvra-ui-table-cell>${choice}</nuvra-ui-table-cell>`)]);
  const option = host.querySelector('nuvra-ui-dropdown-option')!;
  host.querySelector('nuvra-ui-dropdown')!.scrollIntoView();
  await page.getByRole('combobox').first().click();
  // Gives what lies topmost just inside the option's corner. If the pager or the edge of the
  // scrolling container hid the option, this would be another element or null.
  const touched = () => {
    const { x, y } = option.getBoundingClientRect();
    return document.elementFromPoint(x + 5, y + 5);
  };
  await expect.poll(touched).toBe(option);
});

test('its head lies over an accordion that the pointer is on', async () => {
  const panes = '<nuvra-ui-accordion-pane pane-title="Ladezeiten am Wochenende"></nuvra-ui-accordion-pane>'.repeat(9);
  const { host } = await table([row(1, `<nuvra-ui-table-cell><nuvra-ui-accordion>${panes}</nuvra-ui-accordion>`)]);
  const head = host.querySelector('nuvra-ui-table-head-cell')!;
  const { left, bottom } = head.getBoundingClientRect();
  host.shadowRoot!.querySelector('.nuvraui-table-container')!.scrollTop = 80;
  // Three spots, 20 pixels apart, below the head. The head is checked after each hover, since a
  // pane under the pointer may be drawn differently from the rest.
  for (const position of [5, 25, 45].map((y) => ({ x: left + 30, y: bottom + y }))) {
    await userEvent.hover(document.body, { position });
    await redrawn();
    expect(document.elementFromPoint(left + 30, bottom - 5)).toBe(head);
  }
});

// With a length of 0 the pager writes 0 in place of begin + 1, hence "0 - 0" and not "1 - 0".
test('without rows there is nothing to turn', async () => {
  const { host, range } = await table([]);
  expect(range()).toBe('0 - 0 of 0 items');
  expect(host.shadowRoot!.querySelector('nuvra-ui-input')).toMatchObject({ value: '0', disabled: true });
  expect(host.shadowRoot!.querySelectorAll('nuvra-ui-button[disabled]')).toHaveLength(2);
});

// The faults are watched before the table is drawn, so those of the first drawing count too.
// Changing size and stripes afterwards runs the watchers without a body or head row.
test('bears having neither head nor body', async () => {
  const faults = watchFaults();
  Object.assign(await render('nuvra-ui-data-table', { paging: true }), { size: 'large', zebra: true });
  await redrawn();
  expect(faults()).toEqual([]);
});

// Numbers are compared by value, so 9 comes before 10. Capitals precede small letters, and an
// empty cell stands between numbers and text. The blanks around 2 do not stop it from being a
// number, and they stay in the row's id.
test.each([
  ['10|9|100', '9|10|100'],
  ['b|B|a', 'B|a|b'],
  ['x| 2 ||-1.5', '-1.5| 2 ||x'],
])('sorts %s to %s, and back', async (values, sorted) => {
  const { shown } = await table(rowsOf(...values.split('|')));
  await button('Ort').click();
  expect(shown()).toEqual(sorted.split('|'));
  await button('Ort').click();
  expect(shown()).toEqual(sorted.split('|').toReversed());
});

// The search leaves a3, a1, a4, a2, and page two of them is open. Sorted by town, that page holds
// a3 and a4. The second column is 1 in every row, so sorting by it, even downwards, must not move
// them. They are third and fourth among the matches, hence odd and even.
test('sorting keeps page, search, selection and the order of equal rows, and stripes anew', async () => {
  const { host, all, shown } = await table(rowsOf('a3', 'b', 'a1', 'a4', 'a2'), { pageSizes: '2', zebra: true });
  await search('a');
  await button('Next page').click();
  all()[0]!.selected = true;
  await button('Ort').click();
  await button('Leistung').click();
  await button('Leistung').click();
  expect(shown()).toEqual(['a3', 'a4']);
  expect(all().slice(2, 4)).toMatchObject([
    { odd: true, selected: true },
    { even: true, selected: false },
  ]);
  expect(Array.from(host.querySelectorAll('nuvra-ui-table-head-cell'), (cell) => cell.sortOrder)).toEqual([
    'none',
    'desc',
  ]);
});

// The dot must not stand for any character, or "axb" would match as well. A lone "((" would be a
// faulty pattern, but as text it just finds nothing.
test('searches for the plain text, whatever its case, from the first page', async () => {
  const { shown, range } = await table(rowsOf('axb', '(', 'A.B'), { pageSizes: '2' });
  await button('Next page').click();
  await search('a.b');
  expect(shown()).toEqual(['A.B']);
  await search('((');
  await expect.poll(() => [shown(), range()]).toEqual([[], '0 - 0 of 0 items']);
  await search('');
  expect(shown()).toEqual(['axb', '(']);
});

test('selects all matches on all pages, and a new search clears them', async () => {
  const { host, selections } = await table(rowsOf('a1', 'b', 'a2', 'a3'), { pageSizes: '2' });
  await search('a');
  await selectAll().click();
  // The first empty entry is from loading, the second from the search, which clears the selection.
  // Then the rows report one by one, and `select` counts once more at the end, which repeats the
  // last entry.
  expect(selections()).toEqual(['', '', 'a1', 'a1,a2', 'a1,a2,a3', 'a1,a2,a3']);
  expect(host.querySelector('nuvra-ui-table-toolbar-selected')!.selectionSum).toBe(3);
  await page.getByRole('checkbox', { name: 'Select row' }).first().click();
  await expect.poll(() => selectAll().element().ariaChecked).toBe('false');
  expect(selections().at(-1)).toBe('a2,a3');
  await page.getByRole('checkbox', { name: 'Select row' }).first().click();
  await expect.poll(() => selectAll().element().ariaChecked).toBe('true');
  tellSearch(host.querySelector('nuvra-ui-table-toolbar')!, '');
  await expect.poll(() => selectAll().element().ariaChecked).toBe('false');
  expect(selections().at(-1)).toBe('');
});

// Selecting all reaches row c while it is hidden. On page two its checkbox is the only one in
// view, and it must already be checked to be found.
test('rows that were selected on another page show it when their page comes', async () => {
  const { selections } = await table(rowsOf('a', 'b', 'c'), { pageSizes: '2' });
  await selectAll().click();
  await button('Next page').click();
  await page.getByRole('checkbox', { name: 'Select row', checked: true }).click();
  expect(selections().slice(-2)).toEqual(['a,b,c', 'a,b']);
});

// Once c is gone, two rows fill a single page, so the table falls back from page two to page one.
// The selection is told again because its ids have changed, though nobody clicked.
test('rows that the page deletes are neither counted nor selected any more, and their page is gone', async () => {
  const { host, all, selections, shown, range } = await table(rowsOf('a', 'b', 'c'), { pageSizes: '2' });
  await selectAll().click();
  await button('Next page').click();
  all()[2]!.remove();
  await expect.poll(() => [shown(), range()]).toEqual([['a', 'b'], '1 - 2 of 2 items']);
  expect(selections().at(-1)).toBe('a,b');
  for (const one of all()) one.remove();
  await expect.poll(() => selectAll().element().ariaChecked).toBe('false');
  expect(selections().at(-1)).toBe('');
  expect(host.querySelector('nuvra-ui-table-toolbar-selected')!.selectionSum).toBe(0);
});

// The search for "a" still holds when the rows arrive inside an element of the page. Row b is left
// out and gets no stripe, and the count goes on past it: a1 odd, a2 even, a3 odd.
test('rows that come later are paged, striped and searched', async () => {
  const { host, all, shown, range } = await table(rowsOf('a1'), { pageSizes: '2', zebra: true });
  await search('a');
  const body = host.querySelector('nuvra-ui-table-body')!;
  body.insertAdjacentHTML('beforeend', `<div style="display: contents">${rowsOf('b', 'a2', 'a3').join('')}</div>`);
  await expect.poll(() => [shown(), range()]).toEqual([['a1', 'a2'], '1 - 2 of 3 items']);
  expect(all().map(({ odd, even }) => (odd ? 'odd' : even ? 'even' : ''))).toEqual(['odd', '', 'even', 'odd']);
});

test('sorting leaves each row to its parent, and what stands between the rows in its place', async () => {
  const { all, shown } = await table(['<!--first-->', ...rowsOf('b', 'a'), '<!--last-->']);
  const body = all()[0]!.parentElement!;
  await button('Ort').click();
  expect(shown()).toEqual(['a', 'b']);
  expect(Array.from(body.childNodes, ({ nodeName }) => nodeName)).toEqual([
    '#comment',
    'NUVRA-UI-TABLE-ROW',
    'NUVRA-UI-TABLE-ROW',
    '#comment',
  ]);
});

// In the first case both rows share an inner element; in the second each has one of its own. As
// every row must keep its parent, the second order can only come about by moving the elements
// around the rows.
test.each([
  ['<div>', '', '</div>'],
  ['', '</div><div>', ''],
])('sorts rows that stand in elements of the page: %s row %s row %s', async (...between) => {
  const [b, a] = rowsOf('b', 'a');
  const { all, shown } = await table([`<div>${between[0]}${b}${between[1]}${a}${between[2]}</div>`]);
  const parents = new Map(all().map((one) => [one, one.parentElement]));
  await button('Ort').click();
  expect(shown()).toEqual(['a', 'b']);
  expect(all().map((one) => one.parentElement)).toEqual(all().map((one) => parents.get(one)));
});

// The first event starts in a cell, outside the toolbar, and is ignored although it bubbles to the
// table.
test('heeds the search of its own toolbar only', async () => {
  const { all, shown } = await table(rowsOf('a', 'b'));
  tellSearch(all()[0]!.firstElementChild!, 'b');
  expect(shown()).toEqual(['a', 'b']);
  await search('b');
  expect(shown()).toEqual(['b']);
});

// The option makes an element with hidden visibility count as not visible, which the plain call
// would overlook.
test('shows its search field as soon as it is there', async () => {
  const { host } = await table(rowsOf('a'));
  const field = host.querySelector('nuvra-ui-table-toolbar')!.shadowRoot!.querySelector('nuvra-ui-input')!;
  expect(field.checkVisibility({ visibilityProperty: true })).toBe(true);
});

// Without an initial size the smallest one offered applies, here 10, although 20 comes first.
test('takes its page sizes as a list too', async () => {
  const { range } = await table(sampleRows(11), { pageSizes: [20, 10] as unknown as string });
  expect(range()).toBe('1 - 10 of 11 items');
});

test('begins without a selection, whatever the markup says', async () => {
  // Replaces the first ">" only, which ends the row's own opening tag, so the cells stay as they
  // are.
  const { all } = await table([row(1, cells('a')).replace('>', ' selected>')]);
  expect([all()[0]!.selected, all()[0]!.hasAttribute('selected')]).toEqual([false, false]);
});

test('shows all its rows once the page pages them', async () => {
  const { host, shown } = await table(rowsOf('a', 'b', 'c'), { pageSizes: '2' });
  expect(shown()).toEqual(['a', 'b']);
  host.serverMode = true;
  expect(shown()).toEqual(['a', 'b', 'c']);
});

test('in server mode it only reports, and shows where the page says it stands', async () => {
  const { host, shown, range } = await table(rowsOf('b', 'a', 'c'), { serverMode: true, pageSizes: '2,3' });
  const events = eventsOf(host, 'sortChanged', 'pageSizeChanged');
  await search('c');
  await button('Ort').click();
  // The search term is the one already typed, so it changes nothing. Another one would run
  // `filter` and put the table back on page one. Begin counts from 0, so 6 to 9 reads "7 - 9".
  await host.setTableState({ pageSize: 3, begin: 6, end: 9, totalItems: 45, currentPage: 3, searchTerm: 'c' });
  await expect.poll(() => [shown(), range()]).toEqual([['b', 'a', 'c'], '7 - 9 of 45 items']);
  expect(host.shadowRoot!.querySelector('nuvra-ui-input')!.value).toBe('3');
  expect(host.shadowRoot!.querySelector('nuvra-ui-dropdown')!.value).toBe('3');
  const sorted = ['sortChanged', { sortOrder: 'asc', sortKey: 'town' }];
  // Each sorting arrives twice at the host: the head cell's event bubbles up, and the table emits
  // its own with the same detail. The page size set from outside is not reported.
  expect(events).toEqual([sorted, sorted]);
});

test('hands its size and its columns down, also to rows that come later', async () => {
  const { host, all } = await table(sampleRows(1), { size: 'large' });
  const paddings = () => all().map((one) => getComputedStyle(one.firstElementChild!).paddingTop);
  expect(paddings()).toEqual(['16px']);
  host.size = 'small';
  // The new row gets its columns from the table, but on a change `readParts` passes the size to
  // the head rows only. The row has to take "small" from the body it is put into.
  host.querySelector('nuvra-ui-table-body')!.insertAdjacentHTML('beforeend', row(2, cells('Kiel', 50)));
  await expect.poll(paddings).toEqual(['4px', '4px']);
  expect(all()[1]).toMatchObject({ selectable: true, expandable: true });
});
