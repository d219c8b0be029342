/*
 * Tests the form in a browser against a sandbox server. Most tests call listen, which draws the
 * example under a random path; they fill in the required controls, press a button and poll until a
 * slot, an event or the focus shows the outcome. The others write their own markup into the page,
 * to put a form in a modal or a missing answer in a closed container. Submitting is asynchronous,
 * which is why results are polled for.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Control } from '../../../sandbox/control';
import { create } from '../../gallery/example';
import { redrawn } from '../../test/drawn';
import { testElement } from '../../test/element';
import { errorOf } from '../../test/form-component';
import { draw, ready } from '../../test/render';
import example from './form.example';

testElement(example);

const server = new Control(location.origin);

/** The example with an address of its own, and what it has told so far. */
async function listen(props: Partial<HTMLNuvraUiFormElement> = {}, more = '') {
  // Requests and prepared answers are looked up by path, so a random one keeps those of this form
  // apart from the ones of other tests.
  const path = `/${crypto.randomUUID()}`;
  // Later entries win: a test that passes action: undefined gets a form that makes no request for
  // its answers and just tells formSubmit.
  const form = create(
    { ...example, content: example.content + more },
    { action: `/sandbox/forms${path}`, name: 'Mein Kontakt', ...props },
  );
  const told: HTMLNuvraUiFormElementEventMap['formSubmit'][] = [];
  form.addEventListener('formSubmit', (event) => told.push(event.detail));
  await draw(form);
  const reason = form.querySelector('nuvra-ui-radio-button-group')!;
  const terms = form.querySelector('nuvra-ui-checkbox')!;
  const [send, cancel] = form.querySelectorAll('nuvra-ui-button');
  // Answers the two required controls and nothing else, which is why the tests expect just reason
  // and terms in the data.
  const fill = () => {
    reason.value = 'meter';
    terms.checked = true;
  };
  const notes = Array.from(form.querySelectorAll('[slot]'));
  // A slotted text has a box only while the form draws the slot of that name, so this gives the
  // slots now on show, in the order of the markup.
  const shown = () => notes.filter((note) => note.checkVisibility()).map((note) => note.slot);
  const arrived = async () => (await server.requests(path)).map(({ body }) => body);
  return { form, path, told, reason, terms, send: send!, cancel: cancel!, fill, shown, arrived };
}

test('every control shows its error, and the first has the focus below the bars of the page', async () => {
  document.body.innerHTML = `
    <nuvra-ui-navigation-main style="display: block; height: 60px"></nuvra-ui-navigation-main>
    <p style="height: 2000px"></p>`;
  const { told, reason, terms, send, arrived } = await listen();
  document.body.insertAdjacentHTML('beforeend', '<p style="height: 2000px"></p>');
  send.click();
  // Both are marked: the check goes on behind the first error, and does not wait for the scroll
  // and focus it began there.
  await expect.poll(() => [reason, terms].map(errorOf)).toEqual(Array(2).fill('This field is required.'));
  await expect.poll(() => reason.contains(document.activeElement)).toBe(true);
  // The 60px are the bar, the 48px the air that coveredHeight adds; there is no third level
  // navigation here, so nothing more comes on top.
  await expect.poll(() => Math.round(reason.getBoundingClientRect().top)).toBe(60 + 48);
  expect([told, await arrived()]).toEqual([[], []]);
});

test('what can’t be changed stops nothing, and a picture can be the first error', async () => {
  const { form, told, reason, terms, send, fill } = await listen({ action: undefined });
  fill();
  terms.checked = false;
  // A disabled control is passed over before validate is called, so the unchecked terms can't stop
  // the form or become its first error.
  terms.disabled = true;
  reason.insertAdjacentHTML(
    'afterend',
    `<nuvra-ui-answer-card-group required>
      <nuvra-ui-answer-card value="gas" card-label="Gas"></nuvra-ui-answer-card>
    </nuvra-ui-answer-card-group>`,
  );
  const cards = form.querySelector('nuvra-ui-answer-card-group')!;
  await cards.componentOnReady();
  send.click();
  await expect.poll(() => cards.contains(document.activeElement)).toBe(true);
  cards.value = 'gas';
  send.click();
  await expect.poll(() => told).toHaveLength(1);
});

test('a modal in it is on its own, and so is the form in that', async () => {
  const { form, told, send, fill } = await listen(
    { action: undefined },
    `<nuvra-ui-modal><nuvra-ui-input name="more" required></nuvra-ui-input>
      <nuvra-ui-button input-type="submit" text="Ok"></nuvra-ui-button><nuvra-ui-form></nuvra-ui-form></nuvra-ui-modal>`,
  );
  fill();
  const [modal, inner] = [form.querySelector('nuvra-ui-modal')!, form.querySelector('nuvra-ui-form')!];
  // formSubmit bubbles, so without this stop the listener on the outer form would record the event
  // of the inner one in told.
  const innerTold = vi.fn((event: Event) => event.stopPropagation());
  inner.addEventListener('formSubmit', innerTold);
  modal.visible = true;
  await expect.poll(() => document.activeElement).toBe(modal);
  // The nearest modal of the field is not that of the outer form, which has none, so neither Enter
  // nor the click submits it.
  await userEvent.type(modal.querySelector('nuvra-ui-input')!, 'x{Enter}');
  await userEvent.click(modal.querySelector('nuvra-ui-button')!);
  // Inside the inner form the field and that form share a modal, so Enter now submits it; the x
  // typed before already answers the required field.
  inner.append(modal.querySelector('nuvra-ui-input')!);
  await userEvent.type(modal.querySelector('nuvra-ui-input')!, '{Enter}');
  await expect.poll(() => innerTold.mock.calls.length).toBe(1);
  expect(told).toEqual([]);
  modal.visible = false;
  send.click();
  // The field named more holds an x but sits in the modal, so the outer form leaves it out of its
  // data.
  await expect.poll(() => told.map(({ formData }) => formData.has('more'))).toEqual([false]);
});

test('the first error comes into view in an area that scrolls by itself', async () => {
  const { form, reason, send } = await listen();
  const area = Object.assign(document.createElement('div'), { style: 'height: 200px; overflow: auto' });
  document.body.append(area);
  area.append(Object.assign(document.createElement('p'), { style: 'height: 1000px' }), form);
  send.click();
  await expect.poll(() => reason.contains(document.activeElement)).toBe(true);
  // The paragraph is 1000px high and the area 200px, so the form begins to show at a scroll of
  // about 800.
  await expect.poll(() => area.scrollTop).toBeGreaterThan(800);
});

const submit = '<nuvra-ui-button input-type="submit"></nuvra-ui-button>';
test.each([
  ['nuvra-ui-form', submit],
  ['form', submit],
  ['form', '<button>Ok</button>'],
])('a %s with %s opens what hides the first missing answer', async (tag, button) => {
  const missing = '<nuvra-ui-input name="missing" required></nuvra-ui-input>';
  for (const content of [
    `<nuvra-ui-accordion selected-pane-index="0">
      <nuvra-ui-accordion-pane slot="a">A</nuvra-ui-accordion-pane>
      <nuvra-ui-accordion-pane slot="b">${missing}</nuvra-ui-accordion-pane>
    </nuvra-ui-accordion>`,
    `<nuvra-ui-tabs><nuvra-ui-tab>A</nuvra-ui-tab><nuvra-ui-tab>${missing}</nuvra-ui-tab></nuvra-ui-tabs>`,
    `<nuvra-ui-bottom-drawer>${missing}</nuvra-ui-bottom-drawer>`,
  ]) {
    document.body.innerHTML = `<${tag}>${content}${button}</${tag}>`;
    const [field, send] = [document.querySelector('nuvra-ui-input')!, document.querySelector(`${tag} > :last-child`)!];
    await Promise.all(
      Array.from(document.querySelectorAll<HTMLElement>('form :not(button), nuvra-ui-form, nuvra-ui-form *'), ready),
    );
    // Proves the start: the field is hidden, be it by display or by visibility, or the focus it
    // gets later would say nothing.
    expect(field.checkVisibility({ visibilityProperty: true })).toBe(false);
    await userEvent.click(send);
    await expect.poll(() => document.activeElement).toBe(field);
  }
});

test('nothing opens while one types and the page asks whether all is answered', async () => {
  document.body.innerHTML = `<form><nuvra-ui-input textarea></nuvra-ui-input>
    <nuvra-ui-bottom-drawer><nuvra-ui-input required></nuvra-ui-input></nuvra-ui-bottom-drawer></form>`;
  const [form, field] = [document.querySelector('form')!, document.querySelector('nuvra-ui-input')!];
  await Promise.all(Array.from(document.querySelectorAll<HTMLElement>('form *'), ready));
  const answers: boolean[] = [];
  field.addEventListener('valueChanged', () => answers.push(form.checkValidity()));
  await field.focusInput();
  await userEvent.keyboard('a{Enter}b');
  expect(answers).toEqual([false, false, false]);
  expect(document.querySelector('nuvra-ui-bottom-drawer')!.isOpened).toBe(false);
});

test('on the way to an answer in a modal the page behind it stays', async () => {
  document.body.innerHTML = `<p style="height: 3000px"></p>
    <nuvra-ui-modal visible><nuvra-ui-form>
      <nuvra-ui-input required></nuvra-ui-input><nuvra-ui-button input-type="submit" text="Ok"></nuvra-ui-button>
    </nuvra-ui-form></nuvra-ui-modal>`;
  // A scroll by the form would move the page away from 300. leadTo leaves out its own scroll when
  // something around the control has a fixed position.
  scrollTo(0, 300);
  const [modal, field] = [document.querySelector('nuvra-ui-modal')!, document.querySelector('nuvra-ui-input')!];
  await expect.poll(() => document.activeElement).toBe(modal);
  await ready(field);
  await userEvent.click(document.querySelector('nuvra-ui-button')!);
  await expect.poll(() => document.activeElement).toBe(field);
  expect(scrollY).toBe(300);
});

test('sends once, whatever is pressed meanwhile, and shows what the page has for the answer', async () => {
  const { path, told, send, fill, shown, arrived } = await listen();
  fill();
  // The delay keeps the first request open, so the click that follows Enter meets a busy form and
  // is dropped.
  await server.answer({ method: 'POST', path, delay: 100 });
  send.focus();
  await userEvent.keyboard('{Enter}');
  send.click();
  await expect.poll(shown).toEqual(['200']);
  expect(await arrived()).toEqual([{ reason: 'meter', terms: 'on' }]);
  // Enter on a button reaches the form as a click, since isSending turns away keys that are
  // pressed on buttons.
  expect(told).toMatchObject([{ response: 'Vielen Dank für Ihre Nachricht.', event: { type: 'click' } }]);
  expect([...told[0]!.formData]).toEqual([
    ['reason', 'meter'],
    ['terms', 'on'],
  ]);
});

test.each([
  ['refuses it', { status: 500, body: 'Leider nicht' }, '500', 'Leider nicht'],
  ['can’t be reached', { drop: true, times: 9 }, '0', ''],
])('keeps what was answered when the server %s, and can be sent again', async (_, answer, status, response) => {
  const { path, told, reason, send, fill, shown } = await listen({ redirect: '#danke' });
  fill();
  await server.answer({ method: 'POST', path, ...answer });
  send.click();
  await expect.poll(shown).toEqual([status]);
  expect(told).toMatchObject([{ response }]);
  // A status other than 200 keeps the visitor here. The empty response of a dropped connection is
  // not undefined, so it isn't mistaken for a form without an action, which would follow its
  // redirect.
  expect([reason.value, location.hash]).toEqual(['meter', '']);
  await server.answer({ method: 'POST', path, status: 200 });
});

test('Enter in a control sends, on another button it only presses that', async () => {
  const { told, terms, cancel, fill } = await listen({ action: undefined });
  fill();
  cancel.focus();
  await userEvent.keyboard('{Enter}');
  terms.focus();
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => told).toHaveLength(1);
  // The one event is the keydown from the checkbox, so Enter on cancel added none; without an
  // action there is no response either.
  expect(told[0]).toMatchObject({ event: { type: 'keydown' }, response: undefined });
});

test.each([
  ['get', undefined],
  ['post', 'multipart/form-data'],
  ['post', 'application/x-www-form-urlencoded'],
  ['post', 'application/x-www-form-urlencoded; charset=utf-8'],
  ['post', 'application/json'],
])('can send by %s as %s', async (method, enctype) => {
  const { path, send, fill } = await listen({ method, enctype });
  fill();
  send.click();
  await expect.poll(() => server.requests(path)).toHaveLength(1);
  const [request] = await server.requests(path);
  // A get carries the answers in its address, a post in its body; merging the two lets one
  // expectation serve all rows.
  const query = Object.fromEntries(new URL(request!.path, location.origin).searchParams);
  expect({ ...query, ...(request!.body as object) }).toEqual({ reason: 'meter', terms: 'on' });
  if (enctype) expect(request!.headers['content-type']).toContain(enctype);
});

test('a captcha in it must be solved, and the server must agree', async () => {
  const captcha = `<nuvra-ui-mt-captcha site-key="key" resource-page="contact" validation-url="/sandbox/forms/captcha?a=1"></nuvra-ui-mt-captcha>`;
  const { form, told, terms, send, fill, shown } = await listen({ recaptchaPublicKey: '' }, captcha);
  await expect.poll(() => form.querySelector('.mtcaptcha input')).not.toBeNull();
  send.click();
  // Without a token the captcha check ends before the controls are looked at, so terms shows no
  // error yet.
  expect(errorOf(terms)).toBeUndefined();
  form.querySelector<HTMLElement>('.mtcaptcha input')!.click();
  await server.answer({ method: 'GET', path: '/captcha', status: 200 });
  send.click();
  await expect.poll(() => errorOf(terms)).toBeTruthy();
  fill();
  send.click();
  await expect.poll(shown).toEqual(['200']);
  expect(told).toHaveLength(1);
  await server.answer({ method: 'GET', path: '/captcha', drop: true, times: 9 });
  send.click();
  // The 200 of the earlier send stays, because requestStatus changes only with a new request, and
  // this time none is made for the answers.
  await expect.poll(shown).toEqual(['200', 'captchaError']);
  expect(told).toHaveLength(1);
});

test('sends no choice that is not there', async () => {
  const choices = `
    <nuvra-ui-dropdown name="topics" multiselect value="b,x,a">
      <nuvra-ui-dropdown-option value="a" label="A"></nuvra-ui-dropdown-option>
      <nuvra-ui-dropdown-option value="b" label="B"></nuvra-ui-dropdown-option>
    </nuvra-ui-dropdown>
    <nuvra-ui-answer-card-group name="house" value="x">
      <nuvra-ui-answer-card value="flat" card-label="Wohnung"></nuvra-ui-answer-card>
    </nuvra-ui-answer-card-group>`;
  const { told, send, fill } = await listen({ action: undefined }, choices);
  fill();
  send.click();
  await expect.poll(() => told.length).toBe(1);
  const { formData } = told[0]!;
  // There is no option and no card for x: b,x,a is sent as a, b, and house is missing altogether.
  expect([formData.get('topics'), formData.has('house')]).toEqual(['a, b', false]);
});

test('says so when the captcha has not come, until it does', async () => {
  const { form, send, shown } = await listen({}, '<nuvra-ui-mt-captcha></nuvra-ui-mt-captcha>');
  send.click();
  await expect.poll(shown).toEqual(['captchaError']);
  form.querySelector('nuvra-ui-mt-captcha')!.siteKey = 'key';
  await expect.poll(() => form.querySelector('.mtcaptcha input')).not.toBeNull();
  send.click();
  // The message goes once the captcha has content. The form is still not sent, as there is no
  // token yet.
  await expect.poll(shown).toEqual([]);
});

test('the score of the other captcha must be high enough', async () => {
  // Swaps the address of the library's script for one in the sandbox before it enters the page, so
  // the test does not need the real service.
  const append = vi.spyOn(document.head, 'appendChild').mockImplementation((script) => {
    expect((script as HTMLScriptElement).src).toContain('/recaptcha/api.js?render=explicit');
    // Taken from the prototype, because document.head.appendChild is the spy itself and would call
    // itself without end.
    return Node.prototype.appendChild.call(
      document.head,
      Object.assign(script, { src: '/sandbox/forms/recaptcha.js' }),
    ) as typeof script;
  });
  const { told, send, fill, shown } = await listen({
    recaptchaPublicKey: 'key',
    recaptchaValidationUrl: '/sandbox/forms/recaptcha',
  });
  expect(append).toHaveBeenCalledOnce();
  fill();
  const score = (value: number) =>
    server.answer({ method: 'POST', path: '/recaptcha', body: { google_response: { score: value } } });
  await expect.poll(() => 'grecaptcha' in window).toBe(true);
  // Equal is not enough: 0.5 > 0.5 fails against the default of recaptchaScore, while 0.51 passes.
  await score(0.5);
  send.click();
  await expect.poll(shown).toEqual(['captchaMessage']);
  await score(0.51);
  send.click();
  await expect.poll(shown).toEqual(['200']);
  // The name Mein Kontakt gets an underscore for its space and _submit behind it; that is the
  // action the form hands to the captcha.
  expect(await server.requests('/recaptcha')).toContainEqual(
    expect.objectContaining({ body: { recaptcha_token: 'human Mein_Kontakt_submit' } }),
  );
  // An answer without a numeric score ends in the catch, so captchaError shows beside the 200 left
  // from before.
  await server.answer({ method: 'POST', path: '/recaptcha', status: 500 });
  send.click();
  await expect.poll(shown).toEqual(['200', 'captchaError']);
  expect(told).toHaveLength(1);
});

test('follows no script address after sending', async () => {
  // Without an action the redirect would follow right after formSubmit, so this script would run
  // if safeAddress let its address through.
  const { told, send, fill } = await listen({
    action: undefined,
    redirect: 'javascript:void document.body.append("!")',
  });
  fill();
  send.click();
  await expect.poll(() => told).toHaveLength(1);
  await redrawn();
  expect(document.body.lastChild).not.toBeInstanceOf(Text);
});

test('a submit button may come later', async () => {
  const { form, told, fill } = await listen({ action: undefined });
  fill();
  // The form hears clicks on itself and looks for the nearest button from there, so one that is
  // added after the first drawing needs no registration.
  const later = Object.assign(document.createElement('nuvra-ui-button'), { inputType: 'submit', text: 'Senden' });
  await draw(later, form);
  await userEvent.click(later);
  await expect.poll(() => told).toHaveLength(1);
});
