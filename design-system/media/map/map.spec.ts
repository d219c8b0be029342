/*
 * Draws the map in a browser and reads from its shadow root what it shows: markers, zoom, card and
 * pills. Most tests start with `map`, which waits for the first markers; those about what happens
 * before that call `draw` themselves. Scripts, pictures and cards arrive in their own time, so the
 * checks poll until the expected state is there.
 */
import { afterEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { redrawn } from '../../test/drawn';
import { eventsOf } from '../../test/events';
import { boxOf } from '../../test/layout';
import { draw } from '../../test/render';
import example from './map.example';

type NuvraMap = HTMLNuvraUiMapElement;

// Some tests resize the window, and its width decides where a card goes, so the next test must
// find the phone's size again.
afterEach(() => page.viewport(390, 844));

const markersOf = (host: NuvraMap) => Array.from(host.shadowRoot!.querySelectorAll<HTMLElement>('[data-marker]'));
/**
 * Sorted, so that a test does not depend on the order in which markers are drawn.
 */
const titlesOf = (host: NuvraMap) =>
  markersOf(host)
    .map(({ title }) => title)
    .toSorted();
const zoomOf = (host: NuvraMap) => Number(host.shadowRoot!.querySelector<HTMLElement>('[data-zoom]')!.dataset['zoom']);
/**
 * This container holds the copy of the card that shows. The original stays in its marker element.
 */
const cardOf = (host: NuvraMap) => page.elementLocator(host.shadowRoot!.getElementById('info-layer-container')!);
const pillsOf = (host: NuvraMap) => host.shadowRoot!.querySelector('nuvra-ui-tag-pill-group');
const pill = (host: NuvraMap, text: string) => page.elementLocator(pillsOf(host)!).getByText(text, { exact: true });
/**
 * Several markers share a title, as the three of Ladepark do; this takes the first.
 */
const marker = (title: string) => page.getByTitle(title, { exact: true }).first();

/**
 * Content that puts no marker on the map makes this fail, as the wait then runs out.
 */
async function map(props: Partial<NuvraMap> = {}, content = example.content): Promise<NuvraMap> {
  const host = await draw(create({ ...example, content }, props));
  await expect.poll(() => markersOf(host)).not.toEqual([]);
  return host;
}

test('two maps share one script, even if the one that asked for it is gone', async () => {
  document.getElementById('webGoogleMapsApiKey')?.remove();
  // The script is shared by the whole page, so what an earlier test has loaded must go, or none
  // would be requested here.
  Reflect.deleteProperty(window, 'google');
  const [first, second] = [await draw(create(example, { apiKey: '' })), await draw(create(example, { apiKey: '' }))];
  await expect(second.setOptions({ zoom: 3 })).rejects.toThrow();
  first.apiKey = second.apiKey = 'a&b';
  first.remove();
  await expect.poll(() => markersOf(second)).not.toEqual([]);
  const scripts = Array.from(document.scripts, ({ src }) => src).filter((src) => src.includes('/maps/api/js'));
  // Two maps, one address. The & of the key has to arrive as %26, or the key would end after "a".
  expect(scripts).toEqual([`${location.origin}/sandbox/maps/maps/api/js?key=a%26b`]);
  await second.setOptions({ zoom: 3 });
  expect(zoomOf(second)).toBe(3);
});

testElement(example);

// 19 and 20 stand on either side of a step in size.
test.each([
  [19, 60],
  [20, 80],
  [50, 88],
])('%d markers in one place, be it at 0°, are a cluster of %d px', async (count, size) => {
  const markers = '<nuvra-ui-map-marker lat="0" lng="0"></nuvra-ui-map-marker>'.repeat(count);
  // The last marker has no position and must not be counted. The others show that 0 is a position
  // and not a missing one.
  const host = await map({ lat: 0, lng: 0, fitBounds: false }, `${markers}<nuvra-ui-map-marker></nuvra-ui-map-marker>`);
  await expect.poll(() => titlesOf(host)).toEqual([`Cluster of ${count} markers`]);
  const picture = markersOf(host)[0]!.querySelector('img')!;
  // Both widths are compared, so the picture is loaded and is not scaled.
  await expect.poll(() => [picture.naturalWidth, picture.width]).toEqual([size, size]);
});

// With clusters, the Ladepark markers of Bonn and Leverkusen join, while München is too far away.
test.each([
  [true, ['Cluster of 2 markers', 'Ladepark']],
  [false, ['Ladepark', 'Ladepark', 'Ladepark']],
])('the pills filter the markers (clusters: %s), and the circle stays', async (clusters, titles) => {
  const host = await map({ clusters });
  await pill(host, 'Ladepark').click();
  await expect.poll(() => titlesOf(host)).toEqual(titles);
  expect(host.shadowRoot!.querySelectorAll('[data-circle]')).toHaveLength(1);
  await pill(host, 'All').click();
  await expect.poll(() => titlesOf(host)).toContain('Windpark');
});

test('a pill that was chosen before the map was there counts', async () => {
  const host = await draw(create(example, { apiKey: '', clusters: false }));
  await pill(host, 'Windpark').click();
  // The map comes only with this key, and has to start with the pill's choice.
  host.apiKey = 'late';
  await expect.poll(() => titlesOf(host)).toEqual(['Windpark']);
});

test('markers that come later are shown and counted, and one that goes takes its card along', async () => {
  const host = await draw(create({ ...example, content: '' }, { clusters: false }));
  host.innerHTML = example.content!;
  await expect.poll(() => markersOf(host).length).toBe(6);
  await expect.poll(() => pillsOf(host)?.allButtonCount).toBe(6);
  await marker('Windpark').click();
  await expect.element(cardOf(host).getByText('Husum: Windpark')).toBeVisible();
  // This is the marker of Husum, whose card is open.
  host.firstElementChild!.remove();
  await expect.element(cardOf(host)).not.toBeVisible();
  await expect.poll(() => titlesOf(host)).toEqual(['Kundencenter', 'Kundencenter', 'Ladepark', 'Ladepark', 'Ladepark']);
  // The only Windpark is gone, and its pill with it. The pill for all is not among the children
  // that count here.
  await expect.poll(() => pillsOf(host)!.childElementCount).toBe(2);
});

test('a marker of a new category leaves the map where an open card points, and the chosen pill chosen', async () => {
  await page.viewport(1280, 844);
  // Splits behind each closing tag and keeps the tag, so the first three pieces are the markers of
  // Husum, Berlin and München, each of another kind.
  const [wind, office, charging] = example.content!.split(/(?<=<\/nuvra-ui-map-marker>)/);
  const host = await map({ clusters: false, infoLayerZoomLevel: 7 }, wind);
  const reports = eventsOf(host, 'tagPillClick');
  const distance = () => boxOf(cardOf(host).element()).left - boxOf(marker('Windpark').element()).right;
  await marker('Windpark').click();
  await expect.poll(() => Math.round(distance())).toBe(13);
  host.insertAdjacentHTML('beforeend', office!);
  // The second category brings the pills, which report once without a click. Waiting for that
  // makes sure the distance is measured after it, when the map could have moved.
  await expect.poll(() => reports.length).toBe(1);
  expect(Math.round(distance())).toBe(13);
  await pill(host, 'Kundencenter').click();
  host.insertAdjacentHTML('beforeend', charging!);
  await expect.poll(() => pillsOf(host)!.childElementCount).toBe(3);
  // The new marker has its pill by now but stays hidden, as Kundencenter is still chosen.
  expect(titlesOf(host)).toEqual(['Kundencenter']);
  await pill(host, 'All').click();
  await expect.poll(() => titlesOf(host)).toEqual(['Kundencenter', 'Ladepark', 'Windpark']);
});

test('offers no filter for a single category', async () => {
  // All six markers get the same category, so there is nothing to choose between.
  const host = await map({}, example.content!.replaceAll(/filter-text="\w+"/g, 'filter-text="Wind"'));
  expect(pillsOf(host)).toBeNull();
});

test.each([390, 900, 1280])('at %d px a card opens beside its marker, zoomed in until it is closed', async (width) => {
  await page.viewport(width, 844);
  const host = await map({ infoLayerZoomLevel: 14 });
  const zoom = zoomOf(host);
  await marker('Windpark').click();
  await expect.element(cardOf(host).getByText('Husum: Windpark')).toBeVisible();
  expect(zoomOf(host)).toBe(14);
  // Measured anew at each call, as the map still moves while the test polls.
  const box = () => marker('Windpark').element().getBoundingClientRect();
  const card = () => cardOf(host).element().getBoundingClientRect();
  await expect
    .poll(() => Math.round(width < 768 ? card().top - box().bottom : card().left - box().right))
    .toBe(width < 768 ? 9 : 13);
  expect(box().height).toBe(44);
  const events = eventsOf(host, 'closingInfoLayer');
  await cardOf(host).getByRole('button', { name: 'Close' }).click();
  await expect.element(cardOf(host)).not.toBeVisible();
  // Closing brings back the first zoom and the normal icon, 30 px high where the open one has 44,
  // and reports once.
  expect([zoomOf(host), box().height, events.length]).toEqual([zoom, 30, 1]);
});

test('a second card replaces the first, whose marker can be used again; a resize closes it', async () => {
  await page.viewport(1280, 844);
  const host = await map({ clusters: false });
  await marker('Windpark').click();
  await expect.element(cardOf(host).getByText('Husum: Windpark')).toBeVisible();
  // A click by script reaches the marker wherever it is on the screen, even if something covers
  // it.
  (marker('Ladepark').element() as HTMLElement).click();
  await expect.element(cardOf(host).getByText('München: Ladepark')).toBeVisible();
  // Ladepark has no picture, so its card is the narrow one.
  expect(cardOf(host).element().clientWidth).toBe(320);
  await expect.element(marker('Windpark')).toBeEnabled();
  await page.viewport(1280, 500);
  // Gives the map time to react to the new height; otherwise the next check could pass too early.
  // Only a change of width closes the card.
  await redrawn();
  await expect.element(cardOf(host)).toBeVisible();
  await page.viewport(1200, 500);
  await expect.element(cardOf(host)).not.toBeVisible();
});
