import { afterEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { cells, headRow, row } from '../media/data-table/sample-table';
import { redrawn } from '../test/drawn';
import { boxOf, drawMarkup, partOf } from '../test/layout';

afterEach(() => page.viewport(390, 844));

const options = Array.from(
  { length: 8 },
  (_, index) => `<nuvra-ui-dropdown-option value="${index}" label="Wahl ${index}"></nuvra-ui-dropdown-option>`,
);
const choice = `<nuvra-ui-dropdown label="Wahl">${options.join('')}</nuvra-ui-dropdown>`;
const date = '<nuvra-ui-date-picker value="2026-06-10" label="Datum"></nuvra-ui-date-picker>';

const table = (rows: string[], toolbar = '') => `
  <nuvra-ui-data-table paging>${toolbar}
    <nuvra-ui-table-head>${headRow}</nuvra-ui-table-head>
    <nuvra-ui-table-body>${rows.join('')}</nuvra-ui-table-body>
  </nuvra-ui-data-table>`;
const rows = (count: number) => Array.from({ length: count }, (_, index) => row(index, cells('Kiel', index)));

function isOnTop(part: Element, root: DocumentOrShadowRoot): boolean {
  const { left, right, top, bottom } = boxOf(part);
  return root.elementFromPoint((left + right) / 2, (top + bottom) / 2) === part;
}

/** Where a field may stand. */
const places: Record<string, (field: string) => string> = {
  'a short modal': (field) => `<nuvra-ui-modal visible>${field}</nuvra-ui-modal>`,
  'a drawer': (field) => `<nuvra-ui-bottom-drawer is-opened>${field}</nuvra-ui-bottom-drawer>`,
  'a contact layer': (field) => `<nuvra-ui-contact-layer visible>${field}</nuvra-ui-contact-layer>`,
  'the toolbar of a table': (field) =>
    table(
      rows(5),
      `<nuvra-ui-table-toolbar slot="table-toolbar" enable-search="false">
      <div slot="toolbar-default-action-left">${field}</div></nuvra-ui-table-toolbar>`,
    ),
  'the last row of a table': (field) =>
    table([...rows(2), row('last', `<nuvra-ui-table-cell>${field}</nuvra-ui-table-cell>`)]),
  'a box that cuts off': (field) => `<div style="height: 60px; overflow: hidden">${field}</div>`,
  'a pane above others': (field) =>
    `<nuvra-ui-accordion selected-pane-index="0"><nuvra-ui-accordion-pane pane-title="Eins">${field}</nuvra-ui-accordion-pane>
      <nuvra-ui-accordion-pane pane-title="Zwei">Text</nuvra-ui-accordion-pane></nuvra-ui-accordion>${table(rows(5))}`,
};

test.each(Object.entries(places))('all that opens in %s can be reached', async (_, around) => {
  const place = await drawMarkup(`<div><p style="height: 900px"></p>${around(choice + date)}</div>`);
  await redrawn();
  const dropdown = place.querySelector('nuvra-ui-dropdown')!;
  dropdown.scrollIntoView({ block: 'end' });
  await userEvent.click(dropdown);
  const options = Array.from(dropdown.querySelectorAll('nuvra-ui-dropdown-option'));
  await expect.poll(() => options.filter((option) => !isOnTop(option, document))).toEqual([]);
  await userEvent.click(options.at(-1)!);
  await expect.poll(() => dropdown.value).toBe('7');

  const picker = place.querySelector('nuvra-ui-date-picker')!;
  await picker.shadowRoot!.querySelector('nuvra-ui-input')!.focusInput();
  const days = () => Array.from(picker.shadowRoot!.querySelectorAll('[role=gridcell][tabindex="0"]'));
  await expect.poll(() => days().filter((day) => isOnTop(day, picker.shadowRoot!))).toHaveLength(30);
});

test('a list stays with its field while the page scrolls, and goes to its other side', async () => {
  const place = await drawMarkup(`<div><p style="height: 900px"></p>${choice}<p style="height: 900px"></p></div>`);
  const dropdown = place.querySelector('nuvra-ui-dropdown')!;
  const list = dropdown.shadowRoot!.querySelector('#list')!;
  dropdown.scrollIntoView({ block: 'end' });
  await userEvent.click(dropdown);
  await expect.poll(() => boxOf(list).bottom - boxOf(dropdown).top).toBe(-10);
  dropdown.scrollIntoView({ block: 'start' });
  await expect.poll(() => boxOf(list).top - boxOf(dropdown).bottom).toBe(10);
  expect(boxOf(list).width).toBe(boxOf(dropdown).width);
});

test('what opens stands beside its field also where the library takes another parent for the one that holds it', async () => {
  const menu = '<nuvra-ui-context-menu slot="context-menu" label="Titel"></nuvra-ui-context-menu>';
  const help = '<nuvra-ui-tooltip visibility="manual">Hilfe</nuvra-ui-tooltip>';
  const place = await drawMarkup(`<div style="content-visibility: auto; margin-top: 200px">${choice}
    <nuvra-ui-link text="Menü">${menu}</nuvra-ui-link><p>${help}</p></div>`);
  const [dropdown, link, text] = place.children;
  await userEvent.click(dropdown!);
  const list = dropdown!.shadowRoot!.querySelector('#list')!;
  await expect
    .poll(() => [boxOf(list).left - boxOf(dropdown!).left, boxOf(list).top - boxOf(dropdown!).bottom])
    .toEqual([0, 10]);
  const tooltip = Object.assign(text!.querySelector('nuvra-ui-tooltip')!, { visible: true });
  await expect.poll(() => boxOf(tooltip).top - boxOf(text!).bottom).toBe(8);
  const opened = Object.assign(link!.querySelector('nuvra-ui-context-menu')!, { visible: true });
  const title = partOf(opened, 'context-menu-title');
  const middle = (element: Element) => (boxOf(element).top + boxOf(element).bottom) / 2;
  await expect.poll(() => middle(title) - middle(link!)).toBe(0);
});

test('what opens stays beside its field when the page has slid in', async () => {
  const place = await drawMarkup(`<div>${choice}</div>`);
  const [dropdown] = place.children;
  const wrapper = place.attachShadow({ mode: 'open' }).appendChild(document.createElement('div'));
  wrapper.style.marginTop = '200px';
  wrapper.append(document.createElement('slot'));
  const sliding = wrapper.animate({ transform: ['translate(0)', 'translate(0)'] }, { duration: 60_000 });
  await userEvent.click(dropdown!);
  const list = dropdown!.shadowRoot!.querySelector('#list')!;
  const gap = () => boxOf(list).top - boxOf(dropdown!).bottom;
  await expect.poll(gap).toBe(10);
  sliding.finish();
  expect(gap()).not.toBe(10);
  await expect.poll(gap).toBe(10);
});

test('an open list whose place was hidden comes back beside its field', async () => {
  const place = await drawMarkup(`<div><p style="height: 200px"></p>${choice}</div>`);
  const dropdown = place.querySelector('nuvra-ui-dropdown')!;
  const list = dropdown.shadowRoot!.querySelector('#list')!;
  await userEvent.click(dropdown);
  const gap = () => boxOf(list).top - boxOf(dropdown).bottom;
  await expect.poll(gap).toBe(10);
  place.hidden = true;
  await redrawn();
  place.querySelector('p')!.remove();
  place.hidden = false;
  await expect.poll(gap).toBe(10);
});

test('in a low window a list is as high as there is room', async () => {
  await page.viewport(844, 320);
  const place = await drawMarkup(`<div><p style="height: 60px"></p>${choice}</div>`);
  const dropdown = place.querySelector('nuvra-ui-dropdown')!;
  await userEvent.click(dropdown);
  await expect.poll(() => boxOf(dropdown.shadowRoot!.querySelector('#list')!).bottom).toBe(312);
});

test('in a long section that cuts off a list opens where the bars leave room', async () => {
  const place = await drawMarkup(`<div>
    <section style="overflow: hidden"><p style="height: 900px"></p>${choice}<p style="height: 900px"></p></section>
    <nuvra-ui-bottom-drawer header-text="Hilfe"></nuvra-ui-bottom-drawer></div>`);
  const dropdown = place.querySelector('nuvra-ui-dropdown')!;
  scrollTo(0, boxOf(dropdown).top - 500);
  await userEvent.click(dropdown);
  const options = Array.from(dropdown.querySelectorAll('nuvra-ui-dropdown-option'));
  await expect.poll(() => options.filter((option) => !isOnTop(option, document))).toEqual([]);
});
