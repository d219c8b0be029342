/*
 * Drives the sample header in a real browser, in three groups: flyouts, the giving way of the bars
 * while the page scrolls, and the menu of small screens. Most tests draw the header at a chosen
 * width through one helper, act by pointer, key or script, and then poll, because timers,
 * animations and redraws come between an action and its result. Expected positions are pixel sums
 * of the bars' heights, so a change to the styles or to the sample markup shows up here as well.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { cdp, page, userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { atWidth, boxOf, drawMarkup, partOf, withTouch } from '../../test/layout';
import { draw } from '../../test/render';
import example from './navigation.example';

testElement(example);

type Header = HTMLNuvraUiNavigationElement;

// The scroll position belongs to the window, not to the drawn header, and would carry over into
// the next test.
afterEach(() => scrollTo(0, 0));

const link = (name: string) => page.getByRole('link', { name });
/**
 * A role locator passes over hidden elements, so this is false for a link that is in the document
 * but not displayed.
 */
const isShown = (name: string) => link(name).elements().length > 0;
/**
 * An open icon link appears here as an empty string, since it has no text.
 */
const expanded = () =>
  page
    .getByRole('link', { expanded: true })
    .elements()
    .map(({ textContent }) => textContent);
/**
 * Focus inside a link's shadow root is reported as focus on the link itself, whose text property
 * is read here. For the copies in the menu this would yield the header instead.
 */
const focused = () => (document.activeElement as HTMLElement & { text?: string }).text;

/** The header above a long page. */
async function header(width: number, props: Partial<Header> = {}, without: string[] = []): Promise<Header> {
  await atWidth(width);
  const host = create(example, props);
  // Removed before drawing, so the header never sees the slot when it first reads its parts.
  for (const slot of without) host.querySelector(`[slot="${slot}"]`)!.remove();
  // Gives the page enough height to be scrolled to 600.
  document.body.append(Object.assign(document.createElement('div'), { style: 'height: 3000px' }));
  return draw(host);
}

describe('flyouts', () => {
  /** What is open 400 ms after the pointer has moved. */
  async function after400(moves: () => void): Promise<(string | null)[]> {
    // Just the timeouts are faked; promises and animation frames keep running. 400 ms is exactly
    // the delay that onFlyoutLeave sets before it closes the flyout.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    moves();
    vi.advanceTimersByTime(400);
    vi.useRealTimers();
    await redrawn();
    return expanded();
  }

  test('one is open at a time, and a second click closes it', async () => {
    const host = await header(1280);
    expect([isShown('Ökostrom'), await host.updateNavigationHeight()]).toEqual([false, 188]);
    await link('Energie').click();
    await expect.poll(expanded).toEqual(['Energie']);
    await link('Zuhause').click();
    await expect.poll(expanded).toEqual(['Zuhause']);
    // Within one bar, showOnly hides the previous flyout at once. Going from the main bar to the
    // toolbar, as below, the old one is hidden only when the 800 ms closing timer ends.
    await expect.poll(() => [isShown('Ökostrom'), isShown('Wallbox')]).toEqual([false, true]);
    await link('Kontakt').click();
    await expect.poll(expanded).toEqual(['Kontakt']);
    await expect.poll(() => isShown('Wallbox')).toBe(false);
    const flyout = boxOf(host.querySelector('#kontakt')!).height;
    // The toolbar's flyout adds to the height of the bars: 188, the flyout's content, and the 64
    // of FLYOUT_PADDING.
    await expect.poll(() => host.updateNavigationHeight()).toBe(188 + flyout + 64);
    await link('Kontakt').click();
    await expect.poll(() => isShown('Anrufen')).toBe(false);
    await expect.poll(expanded).toEqual([]);
  });

  // Each flyout has two tab stops, so the first Tab reaches the second link and the next one
  // leaves. Shift+Tab leaves from the first link straight away.
  test.each([
    ['Energie', 'Ökostrom', '{Tab}{Tab}'],
    ['Energie', 'Ökostrom', '{Shift>}{Tab}{/Shift}'],
    ['Kontakt', 'Anrufen', '{Tab}{Tab}'],
  ])('a key on %s leads to %s, and %s back', async (opener, first, keys) => {
    await header(1280);
    (link(opener).element() as HTMLElement).focus();
    // The second round also shows that a flyout opens and returns the focus again after it has
    // been closed by key.
    for (const key of ['{Enter}', ' ']) {
      await userEvent.keyboard(key);
      await expect.poll(expanded).toEqual([opener]);
      await expect.poll(focused).toBe(first);
      await userEvent.keyboard(keys);
      await expect.poll(expanded).toEqual([]);
      await expect.poll(focused).toBe(opener);
    }
  });

  test('a key leads to a field in one, not past it', async () => {
    await atWidth(1280);
    const host = create(example);
    // The content is replaced before drawing, so this test cannot use the header helper.
    host.querySelector('#suche')!.innerHTML = `
      <nuvra-ui-input label="Suche" trailing-icon trailing-icon-name="search"></nuvra-ui-input>
      <nuvra-ui-button text="Suchen"></nuvra-ui-button>`;
    await draw(host);
    await expect.element(link('/suche')).toBeVisible();
    (link('/suche').element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter}');
    // Two levels down: the active element is the input component, and the real field is inside its
    // shadow root.
    await expect.poll(() => document.activeElement?.shadowRoot?.activeElement?.localName).toBe('input');
  });

  test('the pointer closes one by leaving it, except upwards or for a moment', async () => {
    const host = await header(1280);
    await link('Energie').click();
    await expect.poll(expanded).toEqual(['Energie']);
    const area = partOf(host, 'main-sub-wrapper');
    // At the top edge the distance to the top is 0, so leavesByTop holds and no timer starts. At
    // the bottom edge the distance to the top is the whole height against 0, and the timer runs.
    const leave = (edge: 'top' | 'bottom') =>
      area.dispatchEvent(new MouseEvent('mouseleave', { clientX: 600, clientY: boxOf(area)[edge] }));
    expect(await after400(() => leave('top'))).toEqual(['Energie']);
    // dispatchEvent returns true unless the event is cancelled, so && sends the mouseenter right
    // after, and that stops the timer.
    expect(await after400(() => leave('bottom') && area.dispatchEvent(new MouseEvent('mouseenter')))).toEqual([
      'Energie',
    ]);
    expect(await after400(() => leave('bottom'))).toEqual([]);
  });

  test('one grows with what stands in it, and stays open when the page moves under a resting pointer', async () => {
    const host = await header(1280);
    const area = partOf(host, 'main-sub-wrapper');
    await link('Energie').click();
    await expect.poll(expanded).toEqual(['Energie']);
    const { height } = boxOf(area);
    // The header watches the open flyout's size, and its fit method then sets the area's height
    // anew.
    host.querySelector('#energie')!.insertAdjacentHTML('beforeend', '<p slot="column-1" style="height: 100px"></p>');
    await expect.poll(() => boxOf(area).height).toBeGreaterThan(height + 100);

    const moveTo = (clientX: number, clientY: number, type = 'mousemove', on: EventTarget = area) =>
      on.dispatchEvent(new MouseEvent(type, { clientX, clientY, bubbles: true }));
    const { bottom } = boxOf(area);
    // Records the pointer's place. A mouseleave at the very same place means that the page moved,
    // so the header waits for the next mousemove before it decides.
    moveTo(600, bottom - 10);
    expect(await after400(() => moveTo(600, bottom - 10, 'mouseleave'))).toEqual(['Energie']);
    // It has to bubble, since the header listens on the window. 10 px below the area is nearer to
    // the bottom than to the top, so the flyout closes.
    expect(await after400(() => moveTo(600, bottom + 10, 'mousemove', document.body))).toEqual([]);
  });

  test('a window of another width closes it, one that is only lower does not', async () => {
    await header(1280);
    await link('Energie').click();
    await expect.poll(expanded).toEqual(['Energie']);
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    await page.viewport(1280, 600);
    await redrawn();
    // The 100 ms after which a resize closes the flyouts; a change of height alone must not have
    // started that timer.
    vi.advanceTimersByTime(100);
    vi.useRealTimers();
    await redrawn();
    expect(expanded()).toEqual(['Energie']);
    await atWidth(1300);
    await expect.poll(expanded).toEqual([]);
  });
});

describe('while the page scrolls', () => {
  // Returns a function, so that each poll measures afresh.
  const topOf = (host: Header) => () => boxOf(partOf(host, 'navigation-wrapper')).top;

  // At 1280 px the bars are 48 (meta), 72 (toolbar) and 68 (main) high, 188 together. Level main
  // keeps 68 in view, so the wrapper moves up by 120; an unknown level keeps nothing, which
  // without the meta bar makes 140. At 900 px the toolbar adds no height: 48 + 68 = 116.
  test.each<[number, string | undefined, string[], number]>([
    [1280, undefined, [], -188],
    [1280, 'main', [], -120],
    [1280, 'toolbar', [], -48],
    [1280, 'nonsense', ['meta'], -140],
    [1280, 'main', ['toolbar'], -48],
    [900, undefined, [], -116],
    [900, undefined, ['meta', 'toolbar'], -68],
  ])('at %i px, level %s, without %j it moves to %i', async (width, stickyLevel, without, top) => {
    const host = await header(width, { stickyLevel }, without);
    scrollTo(0, 600);
    await expect.poll(topOf(host)).toBe(top);
  });

  test('any way up brings it back; with touch, only the top of the page', async () => {
    const host = await header(1280);
    const isCollapsed = () => partOf(host, 'collapsed') !== null;
    scrollTo(0, 600);
    await expect.poll(isCollapsed).toBe(true);
    // 590 is less than the last position, 600, and that is enough without touch. With touch, 580
    // collapses the bars although it is further up, because only the distance from the top counts
    // there.
    scrollTo(0, 590);
    await expect.poll(isCollapsed).toBe(false);
    withTouch();
    scrollTo(0, 580);
    await expect.poll(isCollapsed).toBe(true);
    // 128 is COLLAPSE_FROM itself, and the bars give way only beyond it. With touch they return
    // 500 ms later.
    scrollTo(0, 128);
    await expect.poll(isCollapsed).toBe(false);
  });

  test('it reads no layout until the page rests', async () => {
    await header(1280);
    // Each event restarts the 50 ms timer, so 20 events lead to a single reading of scrollY and no
    // measuring of boxes. Reading in the handler itself would give 20 calls.
    const reads = [vi.spyOn(window, 'scrollY', 'get'), vi.spyOn(Element.prototype, 'getBoundingClientRect')];
    for (let step = 0; step < 20; step++) dispatchEvent(new Event('scroll'));
    await expect.poll(() => reads.flatMap((read) => read.mock.calls)).toHaveLength(1);
  });

  test('a form leads to its first error below the bars', async () => {
    await header(1280, { stickyLevel: 'meta' });
    const form = await drawMarkup<HTMLElement>(`
      <nuvra-ui-form>
        <nuvra-ui-input name="name" label="Name" required></nuvra-ui-input>
        <div style="height: 2000px"></div>
        <nuvra-ui-button text="Senden" input-type="submit"></nuvra-ui-button>
      </nuvra-ui-form>`);
    await page.getByRole('button', { name: 'Senden' }).click();
    const input = form.querySelector('nuvra-ui-input')!;
    await expect.poll(() => document.activeElement).toBe(input);
    // Level meta keeps all bars in place, so the input must come to rest below their 188 px, with
    // 48 px to spare.
    await expect.poll(() => Math.round(boxOf(input).top)).toBe(188 + 48);
  });

  /** The test's own click would first bring the element into sight. The browser shows the page on a smaller scale. */
  async function press(element: HTMLElement): Promise<void> {
    // The test runs in a frame, while the mouse command counts from the outer page. If a frame of
    // 1280 px is shown 640 px wide, a point at 105 lies 52.5 px from the frame's left edge.
    const [frame, { x, y }] = [boxOf(frameElement!), boxOf(element)];
    const [left, top] = [x + 5, y + 5].map((distance) => (distance * frame.width) / innerWidth);
    const at = { x: frame.x + left!, y: frame.y + top!, button: 'left' as const, clickCount: 1 };
    await cdp().send('Input.dispatchMouseEvent', { ...at, type: 'mousePressed' });
    await cdp().send('Input.dispatchMouseEvent', { ...at, type: 'mouseReleased' });
  }

  // The number is the element's expected top afterwards: 60 is where the test has put it, and 188
  // is just below the bars when they are back.
  test.each([
    ['a script leads to a place below them', 'p', 188, async (place: HTMLElement) => place.scrollIntoView()],
    ['an arrow key leaves its text where it is', 'input', 60, () => userEvent.keyboard('{ArrowRight}')],
    ['a choice stays where it is pressed', 'label', 60, press],
    ['a pane stays where it is opened', 'summary', 60, press],
  ])('once the bars have given way, %s', async (_, tag, top, act) => {
    const host = await header(1280);
    const text = await drawMarkup(`
      <div style="padding-bottom: 2000px">
        <p>Text</p> <input value="Text" /> <label>Text <input type="checkbox" /></label>
        <details><summary>Text</summary><div style="height: 1000px"></div></details>
        ${'<p>Text</p>'.repeat(9)}
      </div>`);
    const used = text.querySelector<HTMLElement>(tag)!;
    // Focused before scrolling, so that the arrow key reaches the input without the focus moving
    // the page. The paragraph and the label take no focus.
    used.focus({ preventScroll: true });
    scrollTo(0, boxOf(used).top + scrollY - 60);
    // Looks 5 px below the element's top, at 60 + 5. Another element is found there as long as the
    // bars still cover it.
    const shown = () => document.elementFromPoint(boxOf(used).x + 5, 65);
    await expect.poll(() => partOf(host, 'collapsed') && shown()).toBe(used);
    await act(used);
    await redrawn();
    expect(Math.round(boxOf(used).top)).toBe(top);
  });
});

describe('the menu of small screens', () => {
  const burger = page.getByRole('button', { name: 'Navigation' });

  test('slides in, leads to a panel and back, and starts anew after a tap beside it', async () => {
    const host = await header(390);
    expect(isShown('Energie')).toBe(false);
    await burger.click();
    await link('Energie').click();
    await expect.element(link('Erdgas')).toBeVisible();
    // The panel's back link has the role of a button and carries the text of the link that opened
    // it, which tells the two apart.
    await page.getByRole('button', { name: 'Energie' }).click();
    await link('Kontakt').click();
    await expect.element(link('Schreiben')).toBeVisible();
    expect(burger.element().ariaExpanded).toBe('true');
    // 10 px from the right edge of a 390 px window, where the menu coming from the left leaves the
    // overlay free.
    await userEvent.click(partOf(host, 'overlay'), { position: { x: 380, y: 400 } });
    // The panels are reset 400 ms after the menu starts to close.
    await expect.poll(() => host.shadowRoot!.querySelector('.act, .scale')).toBeNull();
    await expect.poll(() => burger.element().ariaExpanded).toBe('false');
  });

  test('keys lead into a panel and back to its link', async () => {
    const host = await header(390);
    // The menu's copies stand in the header's own shadow root, so the active element is asked for
    // there.
    const inMenu = () => host.shadowRoot!.activeElement?.getAttribute('text');
    await burger.click();
    await expect.element(link('Energie')).toBeVisible();
    (link('Energie').element() as HTMLElement).focus();
    await userEvent.keyboard('{Enter}');
    await expect.poll(() => page.getByRole('button', { name: 'Energie' }).element().matches(':focus')).toBe(true);
    await userEvent.keyboard('{Tab}');
    expect(inMenu()).toBe('Ökostrom');
    // Shift+Tab returns to the panel's back link, and Enter there closes the panel and gives the
    // focus to the link in the first level.
    await userEvent.keyboard('{Shift>}{Tab}{/Shift}{Enter}');
    await expect.poll(inMenu).toBe('Energie');
  });

  test('closes when the focus leaves it for the page', async () => {
    const host = await header(390);
    const next = host.parentElement!.appendChild(document.createElement('button'));
    await burger.click();
    await expect.element(link('Energie')).toBeVisible();
    (link('Energie').element() as HTMLElement).focus();
    expect(burger.element().ariaExpanded).toBe('true');
    // The button takes the focus, so focusout names it as the related target. Without a target the
    // menu would stay open.
    next.focus();
    await expect.poll(() => burger.element().ariaExpanded).toBe('false');
  });

  test('an icon link opens it at its panel, and closes it again', async () => {
    const host = await header(1023);
    const panel = host.shadowRoot!.querySelector('#mobile-suche')!;
    await link('/suche').click();
    await expect.poll(() => boxOf(panel).left).toBe(0);
    // Its link has no text, so there is nothing to write on a back link; the second click on the
    // icon closes the menu instead.
    expect(panel.querySelector('.mobile-secondary-nav-backlink')).toBeNull();
    await link('/suche').click();
    await expect.poll(() => boxOf(partOf(host, 'mobile-wrapper')).right).toBeLessThan(0);
  });

  test('has the properties that a framework has set, and what stands in a flyout without columns', async () => {
    const host = create(example);
    // Moves the values from attributes to properties, so the menu finds them only if
    // writeProperties puts them back into the copies' markup.
    for (const inner of host.querySelectorAll('nuvra-ui-navigation-main-link, nuvra-ui-navigation-flyout-link'))
      for (const { name, value } of Array.from(inner.attributes)) {
        // The slot has to stay an attribute, since the placing of an element and the lookup of the
        // header's parts depend on it.
        if (name === 'slot') continue;
        inner.removeAttribute(name);
        Object.assign(inner, { [name === 'sub-nav-rel' ? 'subNavRel' : name]: value });
      }
    // With no column left in the flyout, mainPanel falls back to copying it whole.
    host.querySelector('#zuhause')!.innerHTML = '<nuvra-ui-link slot="column-1" text="Solar"></nuvra-ui-link>';
    await draw(host);
    await burger.click();
    await link('Energie').click();
    await expect.element(link('Erdgas')).toBeVisible();
    await page.getByRole('button', { name: 'Energie' }).click();
    await link('Zuhause').click();
    await expect.element(link('Solar')).toBeVisible();
  });

  test('takes in links and flyouts that come later, and lets go of those that go', async () => {
    const host = await header(390);
    const [energy, home] = host.querySelectorAll('nuvra-ui-navigation-main-link');
    const solar = Object.assign(document.createElement('nuvra-ui-navigation-main-link'), {
      text: 'Solar',
      subNavRel: 'solar',
    });
    energy!.after(solar);
    home!.remove();
    const flyout = Object.assign(document.createElement('div'), {
      slot: 'main-sub',
      id: 'solar',
      textContent: 'Vom Dach',
    });
    // Link and flyout arrive after loading; the header's MutationObserver reads the parts anew and
    // redraws.
    host.append(flyout);
    await burger.click();
    await link('Solar').click();
    // The text stands both in the flyout and in its copy in the menu, so the locator has two
    // matches.
    await expect.element(page.getByText('Vom Dach').last()).toBeVisible();
    expect(isShown('Zuhause')).toBe(false);
    await atWidth(1280);
    await link('Solar').click();
    await expect.element(flyout).toBeVisible();
    // A removed element loses its size, which wakes the size observer; fit sees that it is no
    // longer connected and closes the flyouts.
    flyout.remove();
    await expect.poll(expanded).toEqual([]);
  });

  test('comes from the side of the burger, without widening the page', async () => {
    const host = create(example, { sticky: false });
    host.querySelector('[slot="main"]')!.setAttribute('burger-position', 'right');
    await draw(host);
    // The menu waits beyond the right edge here, where it could make the page scroll sideways.
    expect(document.documentElement.scrollWidth).toBe(390);
    await burger.click();
    await expect.poll(() => boxOf(partOf(host, 'mobile-wrapper')).right).toBe(boxOf(host).right);
    // 110 is what mobilePaddings sets aside for the bars: 46 for meta and 64 for main. The toolbar
    // is not counted.
    expect(boxOf(partOf(host, 'mobile-wrapper')).height).toBe(844 - 110);
  });

  test('leaves no dimmed page behind when the window grows too wide for it', async () => {
    const host = await header(900);
    await burger.click();
    await expect.element(partOf(host, 'overlay')).toBeVisible();
    await link('/suche').click();
    await expect.poll(expanded).toEqual(['']);
    await atWidth(1180);
    await expect.element(partOf(host, 'overlay')).not.toBeVisible();
    await expect.poll(expanded).toEqual([]); // so that the next click opens the flyout
  });

  test('is not there without a main bar', async () => {
    const host = await header(390, {}, ['main']);
    // Without a main bar there is no MobileMenu, and both methods return early. Going on would
    // fail, as they set burgerActive on that bar.
    await host.openMobileNav();
    await host.openMobileSubImmediately('suche');
    await redrawn();
    expect(partOf(host, 'act')).toBeNull();
  });
});
