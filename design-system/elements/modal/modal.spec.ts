/*
 * Opens modals in a browser and checks what a user meets: focus, scrolling, stacking, ways of
 * closing, and the forms and links around them. `open` builds a modal beside a button that had the
 * focus, `openIn` writes one into given markup, and both return only once it shows. All open
 * modals share the overflow of the root element, which `pageScrolls` reads. Setting `visible` to
 * false closes at once, while opening waits for a drawing and the modal's own buttons for a timer,
 * so those results are polled.
 */
import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { testElement } from '../../test/element';
import { redrawn } from '../../test/drawn';
import { draw, render } from '../../test/render';
import example from './modal.example';

testElement(example, { markup: ['headlineText', 'copytext', 'closeButtonText'] });

type Modal = HTMLNuvraUiModalElement;
const within = (modal: Modal, selector: string) => modal.shadowRoot!.querySelector<HTMLElement>(selector)!;
/**
 * Looked up anew at each use. The name comes from `aria-label`, which prefers the headline, so
 * this finds modals from `open` but not those that `openIn` writes without one.
 */
const dialog = page.getByRole('alertdialog', { name: 'Hilfe' });
const pageScrolls = () => getComputedStyle(document.documentElement).overflow !== 'hidden';

// `Path=/` repeats the path that the modal writes; under another path the cookie would stay and
// keep later modals from opening by themselves.
afterEach(() => void (document.cookie = 'help=; Max-Age=0; Path=/'));

/** An open modal, and the button that had the focus before. */
async function open(props: Partial<Modal> = {}) {
  const opener = document.createElement('button');
  document.body.append(opener);
  const modal = await render('nuvra-ui-modal', { headlineText: 'Hilfe', closeButtonText: 'Zu', ...props });
  const closed = vi.fn<(visible: boolean) => void>();
  // Keeps the value of `visible` at the moment of the event: `close` sets it to false before it
  // emits, so listeners may set it to true again.
  modal.addEventListener('modalClose', () => closed(modal.visible));
  // Has to come before the opening, since the browser gives the focus back to whatever had it at
  // `showModal`.
  opener.focus();
  modal.visible = true;
  await expect.element(dialog).toBeVisible();
  return { modal, opener, closed };
}

test.each<[string, (modal: Modal) => unknown]>([
  ['its button', (modal) => within(modal, 'nuvra-ui-button').click()],
  ['the X', (modal) => within(modal, '[aria-label="close"]').click()],
  ['Escape', () => userEvent.keyboard('[Escape]')],
  ['a click beside it', (modal) => within(modal, 'dialog').click()],
])('%s closes it, and the page goes on where it was', async (_, close) => {
  const { modal, opener, closed } = await open({ showClosingX: true });
  // The focus is on the box inside the shadow tree, which the document reports as the host.
  expect([document.activeElement, pageScrolls()]).toEqual([modal, false]);
  await close(modal);
  // The button and the X close by a timer after the click, Escape and a click beside the box at
  // once; polling suits both.
  await expect.poll(() => closed.mock.calls).toEqual([[false]]);
  expect([document.activeElement, pageScrolls()]).toEqual([opener, true]);
  await expect.element(dialog).not.toBeInTheDocument();
});

test.each([
  ['nuvra-ui-dropdown', { innerHTML: '<nuvra-ui-dropdown-option label="Ja"></nuvra-ui-dropdown-option>' }, 'listbox'],
  ['nuvra-ui-date-picker', {}, 'grid'],
] as const)('Escape closes what %s has opened in it, then the modal', async (tag, props, role) => {
  const { modal } = await open({ showClosingX: true });
  await draw(Object.assign(document.createElement(tag), props), modal);
  const opened = page.getByRole(role);
  await page.getByRole(tag === 'nuvra-ui-dropdown' ? 'combobox' : 'textbox').click();
  await expect.element(opened).toBeVisible();
  // `onKeyDown` leaves an Escape alone whose default was already prevented, so a field in the
  // modal can use the key for itself first.
  await userEvent.keyboard('[Escape]');
  await expect.element(opened).not.toBeInTheDocument();
  expect(modal.visible).toBe(true);
  await userEvent.keyboard('[Escape]');
  expect(modal.visible).toBe(false);
});

test('a button opens one that stands in the shadow tree of a page component', async () => {
  // A closed root gives no way in from outside. The modal is known all the same, because it adds
  // its host to `modals` as it connects.
  const component = document.body.appendChild(document.createElement('div')).attachShadow({ mode: 'closed' });
  const modal = await draw(Object.assign(document.createElement('nuvra-ui-modal'), { modalId: 'own' }), component);
  await render('nuvra-ui-button', { openModalId: 'own', text: 'Mehr' });
  await page.getByRole('button', { name: 'Mehr' }).click();
  expect(modal.visible).toBe(true);
});

test('without an X only its button closes it', async () => {
  const { modal, closed } = await open();
  // The dialog element fills the window and the box stands in its middle, so only a point near the
  // corner is beside the box.
  await userEvent.click(within(modal, 'dialog'), { position: { x: 1, y: 1 } });
  for (const key of ['[Escape]', '[Escape]', '[Escape]']) await userEvent.keyboard(key); // the browser refuses one only
  await redrawn();
  // `onCancel` prevents the default and closes nothing without an X. Should the browser close the
  // dialog all the same, `onClosed` shows it again and emits nothing.
  expect([modal.visible, closed.mock.calls]).toEqual([true, []]);
  await expect.element(dialog).toBeVisible();
});

test('a click beside it only closes the list that is open, and selected text may end there', async () => {
  const { modal } = await open({ showClosingX: true });
  const field = await draw(Object.assign(document.createElement('nuvra-ui-input'), { value: 'Kiel' }), modal);
  const choice = await draw(document.createElement('nuvra-ui-dropdown'), modal);
  choice.innerHTML = '<nuvra-ui-dropdown-option label="Ja"></nuvra-ui-dropdown-option>';
  const [beside, corner] = [within(modal, 'dialog'), { x: 5, y: 5 }];
  // The press begins in the field and ends on the dialog, so the click can arrive with the dialog
  // as its target, like one beside the box. `staysOpen` has to tell the two apart.
  await userEvent.dragAndDrop(field, beside, { targetPosition: corner });
  await userEvent.click(choice);
  const list = page.getByRole('listbox');
  await expect.element(list).toBeInTheDocument();
  // The first click beside the box is spent on the list; only the next one, with no list open,
  // closes the modal.
  await userEvent.click(beside, { position: corner });
  await expect.element(list).not.toBeInTheDocument();
  expect(modal.visible).toBe(true);
  await userEvent.click(beside, { position: corner });
  expect(modal.visible).toBe(false);
});

test('on a phone held sideways its content comes into sight', async () => {
  // Registered before the change, so the upright size comes back even when the test fails.
  onTestFinished(() => page.viewport(390, 844));
  await page.viewport(844, 390);
  const { modal } = await open({ showClosingX: true });
  const text = modal.appendChild(document.createElement('p'));
  text.style.height = '150px';
  text.scrollIntoView({ block: 'center' });
  const { left, top, bottom } = text.getBoundingClientRect();
  // Takes points one pixel inside the upper and lower edge. If the headline or the footer covered
  // the text, or the scroll area cut it off, another element would be found there.
  const ends = [top + 1, bottom - 1].map((y) => document.elementFromPoint(left + 1, y));
  expect(ends).toEqual([text, text]);
});

test('opened again at once it stays open, and each closing by the user is told once', async () => {
  const { modal, closed } = await open({ showClosingX: true });
  // Reopens in the same step, in a microtask and in a later task. The dialog's own `close` event
  // arrives late, perhaps when the modal is open again; `onClosed` then sees `dialog.open` and
  // reports nothing.
  for (const later of [(callback: () => void) => callback(), queueMicrotask, setTimeout]) {
    modal.visible = false;
    later(() => (modal.visible = true));
    await redrawn();
    expect([modal.visible, pageScrolls(), closed.mock.calls]).toEqual([true, false, []]);
  }
  // Runs after the listener from `open`, which has already counted: at 1 and 2 it opens the modal
  // again, at 3 it leaves it closed.
  modal.addEventListener('modalClose', () => (modal.visible = closed.mock.calls.length < 3));
  for (const times of [1, 2, 3]) {
    await userEvent.keyboard('[Escape]');
    await redrawn();
    expect([closed.mock.calls.length, modal.visible]).toEqual([times, times < 3]);
  }
});

test('two taps while the page is busy close it once, so that the next question stays', async () => {
  const { modal, closed } = await open({ showClosingX: true });
  modal.addEventListener('modalClose', () => (modal.visible = true));
  // Both clicks come before the timer of `closeAfterClick` can fire and must lead to one `close`.
  // A second one would shut the modal that the listener above has just reopened.
  for (const _ of [1, 2]) within(modal, '[aria-label="close"]').click();
  await expect.poll(() => closed.mock.calls.length).toBeGreaterThan(0);
  await redrawn();
  expect([closed.mock.calls.length, modal.visible]).toEqual([1, true]);
});

/** An open modal with this content, in the place that is marked so. */
async function openIn(around: string, content: string) {
  document.body.innerHTML = around.replace(
    '…',
    `<nuvra-ui-modal modal-id="own" show-closing-x>${content}</nuvra-ui-modal>`,
  );
  const modal = document.querySelector('nuvra-ui-modal')!;
  await modal.componentOnReady();
  modal.visible = true;
  // Scrolling stops in `show`, just before `showModal`, so this also tells that the dialog was
  // drawn and had a height.
  await expect.poll(pageScrolls).toBe(false);
  return modal;
}

test('what stands in it belongs to no form around it', async () => {
  const answers = '<input name="a" required><nuvra-ui-input name="b" required></nuvra-ui-input><button>Ok</button>';
  const modal = await openIn('<form>…</form>', answers);
  const form = modal.closest('form')!;
  const sent = vi.fn((event: Event) => event.preventDefault());
  form.addEventListener('submit', sent);
  // Comes after the first pass of `freeFields`, so it is freed only when the child list observer
  // runs; hence the polling below.
  modal.insertAdjacentHTML('beforeend', '<nuvra-ui-checkbox name="c" required></nuvra-ui-checkbox>');
  // Required and still empty, the fields would make the form invalid if one of them belonged to
  // it. The empty `form` attribute takes them out.
  await expect.poll(() => form.checkValidity()).toBe(true);
  // Enter in a text field submits the form that owns it, so this tries the fields as the next line
  // tries the button.
  for (const field of page.getByRole('textbox').elements()) await userEvent.type(field, 'x{Enter}');
  await page.getByRole('button', { name: 'Ok' }).click();
  expect([...new FormData(form)]).toEqual([]);
  expect(sent).not.toHaveBeenCalled();

  // Made by script because the HTML parser drops a form inside a form. Its field has this form as
  // the nearest one, not the modal, so `freeFields` leaves it alone.
  const own = modal.appendChild(document.createElement('form'));
  own.innerHTML = '<input title="Eigenes">';
  const ownSent = vi.fn((event: Event) => event.preventDefault());
  own.addEventListener('submit', ownSent);
  await userEvent.type(page.getByTitle('Eigenes'), '{Enter}');
  expect([ownSent.mock.calls.length, sent.mock.calls.length]).toEqual([1, 0]);
});

test.each([
  ['label', '<label><input type="checkbox">Ja …</label>'],
  ['link', '<a href="#away">Mehr …</a>'],
  ['link in a form', '<form><a href="#away">Mehr …</a></form>'],
  [
    'tile',
    '<nuvra-ui-tiles-teaser teaser-as-link><nuvra-ui-link slot="link" href="#away"></nuvra-ui-link><div slot="text">…</div></nuvra-ui-tiles-teaser>',
  ],
])('a click in it does not use the %s around it', async (_, around) => {
  const modal = await openIn(around, '<p>Text</p><label><input type="checkbox">Ich</label><button>Ok</button>');
  const heard = vi.fn();
  document.body.addEventListener('click', heard, { once: true });
  // 'Text' and 'Ok' have no use of their own here, so `onClick` prevents the default and the link
  // or label around stays unused. 'Ich' sits in a label within the modal, which counts as
  // `usable`, so its box is ticked.
  for (const text of ['Text', 'Ok', 'Ich']) await page.getByText(text, { exact: true }).click();
  expect(heard).toHaveBeenCalledOnce(); // as frameworks need that listen there for all
  expect(location.hash).toBe('');
  expect(
    Array.from(document.querySelectorAll('input:checked'), ({ parentElement }) => parentElement!.textContent),
  ).toEqual(['Ich']);
  // The same click that closes the modal also opens it here. It ends closed because
  // `closeAfterClick` waits until every listener has run.
  modal.parentElement!.addEventListener('click', () => (modal.visible = true));
  const paths: EventTarget[][] = [];
  // The path can be read only while the event is under way; afterwards `composedPath` is empty, so
  // it is stored at once.
  document.addEventListener('click', (event) => paths.push(event.composedPath()), { once: true });
  within(modal, '[aria-label="close"]').click();
  await expect.poll(() => modal.visible).toBe(false);
  expect(paths[0]).toContain(modal); // else a page's own menu around it closes too
});

test.each(['stage', 'grid-control', 'button', 'info-icon', 'content-aggregator', 'answer-card-group'])(
  'opens in nuvra-ui-%s, which has no place for it',
  async (name) => {
    // None of these has a slot that takes the modal, and a child without a slot is not drawn.
    // `takePlace` adds a slot named 'modal' to the parent's shadow root and leaves the modal where
    // it is.
    const modal = await openIn(`<nuvra-ui-${name}>…</nuvra-ui-${name}>`, '<p>Text</p>');
    await expect.element(page.getByText('Text')).toBeVisible();
    expect(modal.parentElement!.localName).toBe(`nuvra-ui-${name}`);
    await userEvent.keyboard('[Escape]');
    expect([modal.visible, pageScrolls()]).toEqual([false, true]);
  },
);

test('where a container shows a copy of it, that opens by its id and not the hidden original', async () => {
  document.body.innerHTML = `<nuvra-ui-content-aggregator layout="tile"><nuvra-ui-content-aggregator-item>
    <div slot="content"><nuvra-ui-modal modal-id="copied" show-closing-x><p>Text</p></nuvra-ui-modal></div>
  </nuvra-ui-content-aggregator-item></nuvra-ui-content-aggregator>
  <nuvra-ui-button open-modal-id="copied" text="Mehr"></nuvra-ui-button>`;
  const copies = document.querySelector('nuvra-ui-content-aggregator')!.shadowRoot!;
  const isDrawn = () =>
    copies.querySelector('nuvra-ui-modal[hydrated]')?.shadowRoot?.querySelector('dialog')?.offsetHeight;
  await expect.poll(isDrawn).toBeTruthy();
  // The third round shows that the copy can still be found by its id after it was closed once.
  for (const isOpen of [true, false, true]) {
    if (isOpen) await page.getByRole('button', { name: 'Mehr' }).click();
    else await userEvent.keyboard('[Escape]');
    await expect.poll(pageScrolls).toBe(!isOpen);
    if (isOpen) await expect.element(page.getByRole('alertdialog')).toBeVisible();
  }
  // `querySelector` does not look into shadow trees, so this is the original and not the copy.
  expect(document.querySelector('nuvra-ui-modal')!.visible).toBe(false);
});

test('the focus stays in it', async () => {
  const { modal } = await open({ showClosingX: true });
  // An empty element that takes the focus stands at each end of the dialog, and `onLeave` sends
  // the focus from there back to the box. The last entry holds Shift to try the other end.
  for (const key of ['[Tab]', '[Tab]', '[Tab]', '[Tab]', '{Shift>}[Tab][Tab][Tab]{/Shift}']) {
    await userEvent.keyboard(key);
    expect(document.activeElement).toBe(modal);
  }
});

test('stands above all of the page, though it stays where the page has put it', async () => {
  const place = document.body.appendChild(document.createElement('div'));
  // Each of these would cut off, fade, hide or shrink an ordinary child. `showModal` lifts the
  // dialog into the browser's top layer, out of reach of all but `visibility`, which is inherited
  // and needs a value of its own there.
  place.style.cssText = 'height: 10px; overflow: hidden; opacity: 0.5; visibility: hidden; transform: scale(0.5)';
  const { modal } = await open();
  // Moving disconnects and connects the host, so an open dialog is closed and shown again on the
  // way.
  place.append(modal);
  await expect.element(dialog).toBeVisible();
  const { x, y, width, height } = within(modal, 'dialog').getBoundingClientRect();
  expect([x, y, width, height]).toEqual([0, 0, innerWidth, innerHeight]);
  within(modal, 'nuvra-ui-button').click();
  await expect.poll(() => modal.visible).toBe(false);
  expect(modal.parentElement).toBe(place);
});

test('the one that came last is on top, unless another has a higher `zIndex`', async () => {
  const { modal: first } = await open();
  const { modal: second } = await open({ zIndex: 400 });
  const { modal: third } = await open();
  // Each open dialog covers the corner, and the document reports the host of the topmost one.
  const onTop = () => document.elementFromPoint(1, 1);
  // The third came last, but the second has 400 against its 300. `show` therefore closes and
  // reopens the second, which puts it on top again.
  await expect.poll(onTop).toBe(second);
  for (const [closing, next] of [
    [second, third],
    [third, first],
  ] as const) {
    closing.visible = false;
    await expect.poll(onTop).toBe(next);
    // The closed one has left the set `open`, but scrolling returns only when that set is empty.
    expect(pageScrolls()).toBe(false);
  }
  first.visible = false;
  expect(pageScrolls()).toBe(true);
});

test('the page does not wait for one that it hides, which comes back with its place', async () => {
  const { modal, closed } = await open();
  const place = document.body.appendChild(document.createElement('div'));
  place.append(modal);
  for (const hidden of [true, false, true, false]) {
    place.hidden = hidden;
    // Hiding the place takes the box's height to 0. The `ResizeObserver` notices and `show` calls
    // `rest`, which frees the page but leaves `visible` true, so the modal can return.
    await expect.poll(pageScrolls).toBe(hidden);
    expect([modal.visible, closed.mock.calls]).toEqual([true, []]);
  }
  expect(document.activeElement).toBe(modal);
});

test('the page scrolls again when an open one is taken away, and no longer when it comes back', async () => {
  const { modal } = await open();
  modal.remove();
  expect(pageScrolls()).toBe(true);
  document.body.append(modal);
  // Needs no polling: the box is still drawn as visible, so `connectedCallback` can show it at
  // once.
  expect(pageScrolls()).toBe(false);
});

test('one that is open from its start, as frameworks draw it, takes the focus and the scrolling too', async () => {
  // No change of `visible` follows here, so the opening depends on `componentDidRender` and
  // `componentDidLoad`.
  const modal = await render('nuvra-ui-modal', { visible: true });
  expect([document.activeElement, pageScrolls()]).toEqual([modal, false]);
  modal.visible = false;
  expect(pageScrolls()).toBe(true);
});

test('its footer shows as soon as a button comes into it', async () => {
  const { modal } = await open({ closeButtonText: '' });
  const button = Object.assign(document.createElement('nuvra-ui-button'), { slot: 'button-right', text: 'Weiter' });
  // With an empty button text the footer is hidden until `followChildren` sees this child and sets
  // `hasRightButton`.
  modal.append(button);
  await expect.element(page.getByRole('button', { name: 'Weiter' })).toBeVisible();
});

test('opens by itself until it was closed once', async () => {
  // Ends in the text that is searched for. `hasCookie` compares from the start of each cookie, so
  // 'my-help' does not count as 'help'.
  document.cookie = 'my-help=was-dismissed';
  const modal = await render('nuvra-ui-modal', { cookieNameOnClose: 'help' });
  const closed = vi.fn();
  modal.addEventListener('modalClose', closed);
  // Without `openTimeout` the cookie name alone brings a delay of 50 milliseconds.
  await expect.poll(() => modal.visible).toBe(true);
  modal.visible = false;
  expect(document.cookie.split('; ')).toContain('help=was-dismissed');
  // Closed by the page and not by the user: the cookie is written, but `modalClose` stays silent.
  expect(closed).not.toHaveBeenCalled();

  const [next, other] = await Promise.all([
    render('nuvra-ui-modal', { cookieNameOnClose: 'help', openTimeout: 1 }),
    render('nuvra-ui-modal', { openTimeout: 100 }),
  ]);
  // The other waits 100 milliseconds, the next only 1. Once the other is open, the next has had
  // its time and was held back by the cookie.
  await expect.poll(() => other.visible).toBe(true);
  expect(next.visible).toBe(false);
});

test('its buttons suit the colour under them, its text the white above', async () => {
  const props = { scheme: 'nuvra-red', closeButtonText: 'Zu' };
  const modal = Object.assign(document.createElement('nuvra-ui-modal'), props);
  modal.innerHTML = '<nuvra-ui-text>Text</nuvra-ui-text><nuvra-ui-button slot="button-right"></nuvra-ui-button>';
  const [text, button] = (await draw(modal)).children;
  await (text as HTMLNuvraUiTextElement).componentOnReady();
  expect(getComputedStyle(text!).color).toBe('rgb(57, 57, 58)');
  // The slotted button gets its scheme from `configureAll`, the one in the shadow tree from
  // `render`; both must agree, also after a change of `scheme`.
  const schemes = () => [button!, within(modal, 'nuvra-ui-button')].map((each) => each.getAttribute('scheme'));
  expect(schemes()).toEqual(['redInverted', 'redInverted']);
  modal.scheme = 'nuvra-turquoise';
  await expect.poll(schemes).toEqual(['turquoiseInverted', 'turquoiseInverted']);
});
