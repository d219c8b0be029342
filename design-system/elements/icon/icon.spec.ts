/*
 * Checks how an icon gets its drawing, keeps it and replaces it, and how it handles its size,
 * label, menu and tooltip. Each test starts with a fresh spy on fetch and a silenced
 * console.error, whose calls it can count. Drawings are kept by name beyond a single icon, so the
 * tests that count requests each use a name of their own.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { testElement } from '../../test/element';
import { draw, render } from '../../test/render';
import example from './icon.example';

testElement(example);

type Icon = HTMLNuvraUiIconElement;
const drawing = (icon: Icon) => icon.shadowRoot!.querySelector('svg');

const svg = (id: string) => new Response(`<svg xmlns="http://www.w3.org/2000/svg" id="${id}" width="32" height="32"/>`);
let fetch: MockInstance<typeof window.fetch>;
let log: MockInstance;
beforeEach(() => {
  // A spy without an answer still calls the real fetch; the tests that set none, such as the one
  // for sizes, rely on that.
  fetch = vi.spyOn(window, 'fetch');
  log = vi.spyOn(console, 'error').mockReturnValue();
});
afterEach(() => void vi.restoreAllMocks());

test.each([
  ['normal', 32],
  ['small', 24],
  ['tiny', 18],
])('a %s icon is %i pixels wide', async (size, width) => {
  const icon = await render('nuvra-ui-icon', { name: 'home', size });
  await expect.poll(() => drawing(icon)?.getBoundingClientRect().width).toBe(width);
  expect(icon.shadowRoot!.firstElementChild!.getBoundingClientRect().width).toBe(width);
});

test('is called by its first name, unless it is given another', async () => {
  fetch.mockResolvedValue(svg('arrow'));
  const icon = await render('nuvra-ui-icon', { name: 'arrow-right' });
  expect(icon.getAttribute('aria-label')).toBe('arrow right');
  expect((await render('nuvra-ui-icon', { name: 'home', ariaLabel: 'Start' })).ariaLabel).toBe('Start');
});

test('many icons of a name ask for it once, and the device keeps it', async () => {
  fetch.mockResolvedValue(svg('many'));
  // The three start together, so they have to share one request. The prepared Response could not
  // serve a second one either, since its body can be read only once.
  const icons = await Promise.all([1, 2, 3].map(() => render('nuvra-ui-icon', { name: 'many' })));
  await expect.poll(() => icons.map((icon) => drawing(icon)?.id)).toEqual(['many', 'many', 'many']);
  expect(fetch.mock.calls).toEqual([[`${location.origin}/cdn/icons/2.20.0/icons/many.svg`]]);
  expect(localStorage.getItem('icon-2.20.0-many')).toContain('<svg');
});

test('fetches from the host that the page names', async () => {
  const meta = { name: 'nuvra-ui-icons-host', content: 'https://icons.example.de' };
  // The host named here takes the place of the page's own origin; the path below it stays the
  // same.
  document.body.append(Object.assign(document.createElement('meta'), meta));
  fetch.mockResolvedValue(svg('far'));
  const icon = await render('nuvra-ui-icon', { name: 'far' });
  await expect.poll(() => drawing(icon)?.id).toBe('far');
  expect(fetch.mock.calls).toEqual([['https://icons.example.de/cdn/icons/2.20.0/icons/far.svg']]);
});

test('draws nothing that is no drawing, and does not keep it', async () => {
  // This answer has status 200 and even contains an svg, so neither a good status nor an svg
  // somewhere in the text is enough for a drawing.
  fetch.mockResolvedValue(new Response('<!doctype html><p>Not found</p><svg></svg>'));
  const icon = await render('nuvra-ui-icon', { name: 'page' });
  await expect.poll(() => log.mock.calls).toEqual([["Unable to fetch SVG icon 'page'."]]);
  expect(icon.shadowRoot!.firstElementChild!.childElementCount).toBe(0);
  expect(localStorage.getItem('icon-2.20.0-page')).toBeNull();
});

test('draws no script that comes with a drawing', async () => {
  fetch.mockResolvedValue(
    new Response('<svg id="hostile" onload="alert()"><script>alert()</script><path d="M0 0"/></svg>'),
  );
  const icon = await render('nuvra-ui-icon', { name: 'hostile' });
  // Compares the whole markup: the onload attribute and the script are gone, while the id and the
  // path remain.
  await expect.poll(() => drawing(icon)?.outerHTML).toBe('<svg id="hostile"><path d="M0 0"></path></svg>');
});

test('asks anew after a lost network, but not after a refusal', async () => {
  // Only the first request fails this way. The second icon asks again and gets a 404, and the
  // third logs its error from the remembered refusal: three errors, but two requests.
  fetch.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await render('nuvra-ui-icon', { name: 'lost' });
  await expect.poll(() => log.mock.calls).toHaveLength(1);
  fetch.mockResolvedValue(new Response('', { status: 404 }));
  await render('nuvra-ui-icon', { name: 'lost' });
  await expect.poll(() => log.mock.calls).toHaveLength(2);
  await render('nuvra-ui-icon', { name: 'lost' });
  await expect.poll(() => log.mock.calls).toHaveLength(3);
  expect(fetch).toHaveBeenCalledTimes(2);
});

test('keeps its drawing until that of a new name has come, and ignores one that comes too late', async () => {
  // Holds the resolver of each open request under its icon name, taken from the address, so that
  // the test decides which answer comes first.
  const answers: Record<string, (response: Response) => void> = {};
  fetch.mockImplementation(
    (address) => new Promise((resolve) => (answers[/(\w+)\.svg/.exec(address as string)![1]!] = resolve)),
  );
  const icon = await render('nuvra-ui-icon', { name: 'first' });
  answers['first']!(svg('first'));
  await expect.poll(() => drawing(icon)?.id).toBe('first');
  // Both names are set without a pause, yet the answer for slow is used below. So a request has to
  // start with each change of name, not with the next drawing, which would know only quick.
  icon.name = 'slow';
  icon.name = 'quick';
  await expect.poll(() => answers['quick']).toBeDefined();
  expect(drawing(icon)?.id).toBe('first');
  answers['quick']!(svg('quick'));
  await expect.poll(() => drawing(icon)?.id).toBe('quick');
  answers['slow']!(svg('slow'));
  // Lets the late answer run through before the last look. Polling would not do, as the id is
  // already quick and it would succeed at once.
  await new Promise((resolve) => setTimeout(resolve));
  expect(drawing(icon)?.id).toBe('quick');
});

test('a lazy icon loads when it comes near the screen', async () => {
  // Pushes the icon far below the edge of the screen; taking the height away later brings it into
  // view.
  const far = Object.assign(document.createElement('div'), { style: 'height: 3000px' });
  document.body.append(far);
  const icon = await render('nuvra-ui-icon', { name: 'home', lazy: true });
  // Gives the icon a frame in which it could load too early, as the check for null would otherwise
  // prove little.
  await new Promise(requestAnimationFrame);
  expect(drawing(icon)).toBeNull();
  far.style.height = '0';
  await expect.poll(() => drawing(icon)).not.toBeNull();
});

test('opens its menu and shows its tooltip', async () => {
  const host = document.createElement('nuvra-ui-icon');
  host.innerHTML =
    '<nuvra-ui-context-menu slot="context-menu"></nuvra-ui-context-menu><nuvra-ui-tooltip slot="tooltip"></nuvra-ui-tooltip>';
  const icon = await draw(Object.assign(host, { name: 'more' }));
  // Seen as plain objects with just the two properties that the test reads or sets.
  const [menu, tooltip] = icon.children as unknown as { visible?: boolean; visibility?: string }[];
  const trigger = icon.shadowRoot!.querySelector<HTMLElement>('[role="button"]')!;
  trigger.click();
  expect(menu!.visible).toBe(true);
  trigger.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  expect(tooltip!.visible).toBe(true);
  // The tooltip is already showing, and a click on the icon leaves it so instead of switching it
  // off. A click elsewhere on the page hides it.
  tooltip!.visibility = 'onClick';
  trigger.click();
  expect(tooltip!.visible).toBe(true);
  document.body.click();
  expect(tooltip!.visible).toBe(false);
});
