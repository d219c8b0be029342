/*
 * Clicks and types on the pills and compares the filters that the group reports. A report names
 * the selected filters in the order of selection and adds up their counts; an empty selection
 * stands for all pills. The first report comes on loading, before any click, so the expected lists
 * start with it or skip it.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { draw } from '../../test/render';
import example from './tag-pill-group.example';

testElement(example);

async function group(props: Partial<HTMLNuvraUiTagPillGroupElement> = {}, content = example.content) {
  const host = create({ ...example, content }, props);
  // Listening starts before the group is drawn; otherwise the report on loading would be lost.
  const events = eventsOf(host, 'tagPillClick');
  await draw(host);
  return { host, reports: () => events.map(([, detail]) => detail) };
}

/**
 * The name matches in part, so "Gas" also finds a pill whose name ends in its count.
 */
const pill = (name: string) => page.getByRole('button', { name });
/**
 * Names stand in the order of the markup; 4 + 7 + 2 = 13.
 */
const everything = { filterNames: ['power', 'cars', 'gas'], totalCount: 13 };

test('reports the filter in the order of selection, and takes all pills for no filter', async () => {
  const { reports } = await group();
  await expect.poll(() => pill('All 13').element().ariaPressed).toBe('true');
  await pill('eMobilität').click();
  await pill('Strom').click();
  await expect.poll(() => pill('All').element().ariaPressed).toBe('false');
  await pill('Gas').click();
  // Selecting the third pill completes the set, which counts as no filter: the selection is
  // cleared and "All" is pressed again.
  expect(reports()).toEqual([
    everything,
    { filterNames: ['cars'], totalCount: 7 },
    { filterNames: ['cars', 'power'], totalCount: 11 },
    everything,
  ]);
  await expect.poll(() => pill('Strom').element().ariaPressed).toBe('false');
});

test('a pill is switched by key, and "All" clears the selection', async () => {
  const { reports } = await group();
  await pill('Gas').click();
  // The click left the focus on the pill, so the space bar deselects it and Enter selects it
  // again.
  await userEvent.keyboard(' {Enter}');
  await pill('All').click();
  const gas = { filterNames: ['gas'], totalCount: 2 };
  expect(reports().slice(1)).toEqual([gas, everything, gas, everything]);
});

test('without "All" every pill can stay selected', async () => {
  const { host } = await group({ isAllButtonVisible: false });
  for (const name of ['Gas', 'Strom', 'eMobilität']) await pill(name).click();
  await expect.poll(() => host.querySelectorAll('[is-selected]').length).toBe(3);
});

test('reports no count that it does not know', async () => {
  const { reports } = await group({}, '<nuvra-ui-tag-pill text="Gas" filter-name="gas"></nuvra-ui-tag-pill>');
  // toStrictEqual, unlike toEqual, also fails on a totalCount that is present but undefined.
  expect(reports()).toStrictEqual([{ filterNames: ['gas'] }]);
});

test('sorts the pills, and keeps the selection when it sorts again', async () => {
  const { host, reports } = await group({ sortOrder: 'count_desc' });
  const places = () => Array.from(host.children, (child) => getComputedStyle(child).order);
  // Sorting sets the CSS order and leaves the elements where they are: eMobilität with 7 comes
  // first, Strom with 4 second, Gas with 2 last.
  expect(places()).toEqual(['1', '0', '2']);
  await pill('Gas').click();
  host.sortOrder = 'alphabetically_asc';
  // Capitals sort before small letters, so eMobilität comes after Gas and Strom.
  await expect.poll(places).toEqual(['1', '2', '0']);
  await pill('Strom').click();
  expect(reports().at(-1)).toEqual({ filterNames: ['gas', 'power'], totalCount: 6 });
  Object.assign(host, { sortOrder: 'count_desc', allButtonCount: 21 });
  // With 10 Gas overtakes eMobilität, so a changed count has to sort the pills again.
  (host.lastElementChild as HTMLNuvraUiTagPillElement).count = 10;
  await expect.poll(places).toEqual(['2', '1', '0']);
});

test('pills that come later count, and one that goes takes its filter along', async () => {
  const { host, reports } = await group();
  host.insertAdjacentHTML(
    'beforeend',
    '<nuvra-ui-tag-pill text="Wasser" filter-name="water" count="5"></nuvra-ui-tag-pill>',
  );
  await expect.element(pill('All 18')).toBeVisible();
  await pill('Wasser').click();
  await pill('Gas').click();
  expect(reports().at(-1)).toEqual({ filterNames: ['water', 'gas'], totalCount: 7 });
  host.lastElementChild!.remove();
  // Waiting for 13 makes sure that the group has noticed the removal before the next click.
  await expect.element(pill('All 13')).toBeVisible();
  await pill('Strom').click();
  // Water is gone from the filter without a click, and gas keeps its earlier place: 2 + 4 = 6.
  expect(reports().at(-1)).toEqual({ filterNames: ['gas', 'power'], totalCount: 6 });
});
