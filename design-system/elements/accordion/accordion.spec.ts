import { afterAll, expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { drawnBy, redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './accordion.example';

testElement(example);

type Accordion = HTMLNuvraUiAccordionElement;

afterAll(() => page.viewport(390, 844));

/** An accordion with three panes, and what it tells the page. */
async function accordion(props: Partial<Accordion> = {}): Promise<{ host: Accordion; events: [string, unknown][] }> {
  const host = create(example, props);
  const events: [string, unknown][] = [];
  for (const name of ['accordionLoad', 'accordionPaneOpened', 'accordionPaneClosed', 'selectedPaneChanged'])
    host.addEventListener(name, (event) => events.push([name, (event as CustomEvent<unknown>).detail]));
  await draw(host);
  return { host, events };
}

const header = (name: string) => page.getByRole('button', { name });
const isExpanded = (name: string) => header(name).element().ariaExpanded;
const isOpen = (pane: Element) => pane.shadowRoot!.firstElementChild!.checkVisibility({ visibilityProperty: true });
const openPanes = (host: Accordion) => Array.from(host.children).flatMap((pane, index) => (isOpen(pane) ? index : []));

test('opens one pane at a time, and tells the page', async () => {
  const { host, events } = await accordion({ selectedPaneIndex: '0' });
  await header('Juni').click();
  await expect.poll(() => openPanes(host)).toEqual([1]);
  await expect.poll(() => isExpanded('Juni')).toBe('true');
  await header('Juni').click();
  await expect.poll(() => openPanes(host)).toEqual([]);
  expect(events).toEqual([
    ['accordionLoad', null],
    ['accordionPaneOpened', 1],
    ['selectedPaneChanged', '1'],
    ['accordionPaneClosed', 1],
    ['selectedPaneChanged', ''],
  ]);
});

test.each<[Partial<Accordion>, number[]]>([
  [{ selectedPaneIndex: '2,0' }, [0, 2]],
  [{ selectedPaneIndex: '-1' }, []],
  [{ expandAll: true }, []],
  [{ expandAll: true, mode: 'multiple' }, [0, 1, 2]],
  [{ expandAll: true, mode: 'multiple', selectedPaneIndex: '1' }, [1]],
])('%j opens the panes %j', async (props, open) => {
  const { host } = await accordion(props);
  await expect.poll(() => openPanes(host)).toEqual(open);
});

test('names the panes in the order of their opening, and still heeds the page when all were closed', async () => {
  const { host, events } = await accordion({ mode: 'multiple', expandAll: true });
  for (const name of ['Mai', 'Juli', 'Juni', 'Juni', 'Mai', 'Mai', 'Juni']) await header(name).click();
  const lists = events.flatMap(([name, list]) => (name === 'selectedPaneChanged' ? list : []));
  expect(lists).toEqual(['1,2', '1', '', '1', '1,0', '1', '']);
  host.selectedPaneIndex = '2';
  await expect.poll(() => openPanes(host)).toEqual([2]);
});

test('a key opens and closes a pane, and what is closed is out of reach', async () => {
  const { host } = await accordion();
  await userEvent.keyboard('{Tab}{Enter}');
  await expect.poll(() => openPanes(host)).toEqual([0]);
  await userEvent.keyboard('{Tab}');
  expect(document.activeElement!.localName).toBe('nuvra-ui-link');
  await userEvent.keyboard('{Shift>}{Tab}{/Shift} ');
  await expect.poll(() => openPanes(host)).toEqual([]);
  await userEvent.keyboard('{Tab}{Tab}{Enter}');
  await expect.poll(() => openPanes(host)).toEqual([2]);
});

test('opens everything where there is room, with headlines that are no buttons', async () => {
  const { host } = await accordion({ expandOnDesktop: true });
  expect(openPanes(host)).toEqual([]);
  await page.viewport(1280, 844);
  await expect.poll(() => openPanes(host)).toEqual([0, 1, 2]);
  await expect.element(page.getByRole('button')).not.toBeInTheDocument();
  host.hidePaneTitleOnDesktop = true;
  await expect.element(page.getByText('Abschlag im Juli')).not.toBeInTheDocument();
  await page.viewport(390, 844);
  await expect.poll(() => openPanes(host)).toEqual([]);
});

test('panes and their headlines may come and change later', async () => {
  const { host } = await accordion({ selectedPaneIndex: '3' });
  const pane = Object.assign(document.createElement('nuvra-ui-accordion-pane'), { slot: 'd', paneTitle: 'August' });
  host.append(pane);
  await expect.poll(() => isExpanded('August')).toBe('true');
  await expect.poll(() => isOpen(pane)).toBe(true);
  pane.paneTitle = 'September';
  await expect.element(header('September')).toBeVisible();
});

test('a long word in a headline breaks before the arrow', async () => {
  const { host } = await accordion();
  (host.firstElementChild as HTMLNuvraUiAccordionPaneElement).paneTitle = 'Elektrizitätsversorgungsunternehmen'.repeat(
    2,
  );
  const edges = () => {
    const [title, icon] = ['title', 'icon'].map((name) => host.shadowRoot!.querySelector(`.nuvraui-${name}`)!);
    return title!.getBoundingClientRect().right - icon!.getBoundingClientRect().left;
  };
  await expect.element(header('Elektrizität')).toBeVisible();
  expect(edges()).toBeLessThanOrEqual(0);
});

test('an open pane stays open when others come before it, or go', async () => {
  const { host } = await accordion({ selectedPaneIndex: '1' });
  const [first, open] = host.children;
  host.prepend(Object.assign(document.createElement('nuvra-ui-accordion-pane'), { slot: 'd', paneTitle: 'April' }));
  await expect.poll(() => host.selectedPaneIndex).toBe('2');
  await expect.poll(() => openPanes(host)).toEqual([2]);
  first!.remove();
  await expect.poll(() => host.selectedPaneIndex).toBe('1');
  expect(isOpen(open!)).toBe(true);
  open!.remove();
  await expect.poll(() => openPanes(host)).toEqual([]);
});

test('a page that adds a pane and opens it in one go means the new one', async () => {
  const { host } = await accordion({ selectedPaneIndex: '0' });
  host.selectedPaneIndex = '1';
  const added = Object.assign(document.createElement('nuvra-ui-accordion-pane'), { slot: 'd', paneTitle: 'April' });
  host.children[0]!.after(added);
  await expect.poll(() => openPanes(host)).toEqual([1]);
  expect(isOpen(added)).toBe(true);
});

test('a pane comes into sight when the one above it has closed, however late a slow phone draws that', async () => {
  document.documentElement.style.overflowAnchor = 'none'; // not every browser holds the page still by itself
  onTestFinished(() => void (document.documentElement.style.overflowAnchor = ''));
  const { host } = await accordion({ selectedPaneIndex: '0' });
  const [long, pane] = host.children;
  long!.append(Object.assign(document.createElement('div'), { style: 'height: 2000px' }));
  document.body.append(Object.assign(document.createElement('div'), { style: 'height: 3000px' }));
  const june = header('Juni').element() as HTMLElement;
  june.scrollIntoView({ block: 'center' });
  await expect.poll(() => drawnBy(host).some((part) => part.localName === 'svg')).toBe(true); // its icons bring a frame
  await redrawn();
  vi.spyOn(window, 'requestAnimationFrame').mockImplementation((frame) => window.setTimeout(frame, 400, 0));
  june.click();
  await expect.poll(() => isOpen(long!)).toBe(false);
  const distance = () => Math.abs(pane!.getBoundingClientRect().top);
  await expect.poll(distance).toBeLessThan(50);
});

test('a pane keeps its width, and lends its bar to no accordion inside it', async () => {
  await page.viewport(390, 844);
  const { host } = await accordion({ selectedPaneIndex: '0' });
  const pane = host.firstElementChild!;
  pane.innerHTML = '<div><p style="width: 900px"></p></div>';
  const inner = await draw(create(example, { selectedPaneIndex: '' }), pane);
  expect(pane.firstElementChild!.clientWidth).toBeLessThan(390);
  const row = inner.shadowRoot!.querySelector('.nuvraui-pane:last-child')!;
  inner.style.pointerEvents = 'none'; // the pointer stays where the test before has left it
  await redrawn();
  expect(getComputedStyle(row, '::before').backgroundColor).toBe('rgba(0, 0, 0, 0)');
});
