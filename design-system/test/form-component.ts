/*
 * Registers a shared suite of tests that a form control's own spec runs with an example and the
 * values expected of it. It first runs the tests for every element, then draws the control alone
 * or inside a real form and checks three views of it: the message shown, its own validity, and
 * what the browser's form sends or refuses. Properties are assigned from outside as a page would
 * do, and results that only appear after drawing are polled or awaited with redrawn.
 */
import { describe, expect, test, vi } from 'vitest';
import type { FormComponent } from '../forms/form-component';
import { create, type Example } from '../gallery/example';
import { testElement } from './element';
import { redrawn } from './drawn';
import { draw, ready } from './render';

type Control = HTMLElement & Pick<FormComponent, 'validate' | 'handleCustomValidation' | 'invalid'>;

/** The error that shows under a control, or under the field inside it. */
export function errorOf(control: HTMLElement): string | undefined {
  // A control may draw its error in an inner input, whose shadow root then holds the message;
  // otherwise its own root is searched. Without an #error element the result is undefined.
  const field = control.shadowRoot!.querySelector('nuvra-ui-input') ?? control;
  return field.shadowRoot!.querySelector<HTMLNuvraUiFormMessageElement>('#error')?.message;
}

/**
 * Takes in the options of testElement as well; what testFormComponent does not pick out itself is
 * handed on there.
 */
type Promises<Tag extends keyof HTMLElementTagNameMap> = Parameters<typeof testElement<Tag>>[1] & {
  /** A state in which it has a value. */
  filled: Partial<HTMLElementTagNameMap[Tag]>;
  /** What a form then gets. */
  sends: string;
  /** The value of a control that has one from the start. */
  begins?: string;
  /**
   * Whether an error set by the page shows even while the control is disabled; false by default.
   */
  errorWhileDisabled?: boolean;
  /** What it says without a required value, if not the same as the others. */
  misses?: { de: string; en: string };
  /** Misses a value only when it is asked, not as soon as one is required. */
  missesWhenAsked?: boolean;
  /** With another value it forgets what the page has found wrong. */
  forgetsPageError?: boolean;
};

/** What every form control promises, and every element. */
export function testFormComponent<Tag extends keyof HTMLElementTagNameMap>(
  example: Example<Tag>,
  {
    filled,
    sends,
    begins,
    errorWhileDisabled = false,
    misses = { de: 'Dieses Feld wird benötigt.', en: 'This field is required.' },
    missesWhenAsked = false,
    forgetsPageError = false,
    ...options
  }: Promises<Tag>,
): void {
  testElement(example, options);

  type Props = Partial<HTMLElementTagNameMap[Tag]>;
  const control = async (props: object, on?: Element) => {
    const element = (await draw(create(example, props as Props), on)) as unknown as Control;
    // With begins, the value is replaced only after drawing, so the first value is still the one a
    // reset goes back to. Without it, Object.assign gets undefined and changes nothing.
    return Object.assign(element, begins && { value: '' });
  };
  // The control is drawn inside a form that is already on the page, and has a name, since FormData
  // leaves out controls without one. The submit handler returns false so that no submission leaves
  // the test page.
  const inForm = async (props: object) => {
    const form = document.createElement('form');
    form.onsubmit = () => false;
    document.body.append(form);
    return [await control({ name: 'answer', ...props }, form), form] as const;
  };

  describe(`${example.tag} as a form control`, () => {
    // A regional tag such as de-AT has to give the German text, and a language without its own
    // text, such as pt, the English one.
    test.each([
      ['de-AT', misses.de],
      ['pt', misses.en],
    ])('misses a required value, in the language of the page (%s)', async (lang, text) => {
      const element = await control({ lang });
      expect(errorOf(element)).toBeUndefined();
      Object.assign(element, { required: true });
      if (missesWhenAsked) await element.validate();
      await expect.poll(() => errorOf(element)).toBe(text);
      expect(element.matches('[invalid]')).toBe(true);
      expect(await element.validate()).toBe(false);
      Object.assign(element, { customRequiredMessage: 'Bitte antworten' });
      await expect.poll(() => errorOf(element)).toBe('Bitte antworten');
      Object.assign(element, filled);
      expect(await element.validate()).toBe(true);
      await expect.poll(() => errorOf(element)).toBeUndefined();
    });

    test('shows no error and tells no value when it is bound after being connected', async () => {
      await control({}); // its code is there, as on the second visit of a screen
      const [empty, full] = [document.body.appendChild(create(example)), document.body.appendChild(create(example))];
      const told = vi.fn();
      if (!begins) full.addEventListener('valueChanged', told);
      // Set after the elements are connected but before they are ready, so neither setting may
      // count as a change by the user or as a missed value.
      Object.assign(empty, { required: true });
      Object.assign(full, filled);
      await Promise.all([ready(empty), ready(full)]);
      await redrawn();
      expect(errorOf(empty)).toBeUndefined();
      expect(told).not.toHaveBeenCalled();
    });

    test('keeps an error of the page until the page takes it back', async () => {
      const element = await control({ required: true });
      await element.handleCustomValidation('Gibt es nicht');
      // While the required value is missing, that message goes before the page's. The page's own
      // shows once the control is filled.
      await expect.poll(() => errorOf(element)).toBe(misses.en);
      Object.assign(element, filled);
      expect(await element.validate()).toBe(forgetsPageError);
      // A control that forgets the error with a new value has just validated as true, so the error
      // is set again for the remaining steps.
      if (forgetsPageError) await element.handleCustomValidation('Gibt es nicht');
      await expect.poll(() => errorOf(element)).toBe('Gibt es nicht');
      await element.handleCustomValidation('');
      await expect.poll(() => errorOf(element)).toBeUndefined();
      expect(element.invalid).toBe(false);
    });

    test('sends its value with the form around it, goes back to its first, and stops a form that lacks it', async () => {
      const [element, form] = await inForm({ required: true });
      const sent = () => [...new FormData(form)];
      expect(sent()).toEqual([]);
      expect(form.reportValidity()).toBe(false);
      // Reporting moves the focus to the first invalid control, so it has to leave the body.
      expect(document.activeElement).not.toBe(document.body);
      await expect.poll(() => errorOf(element)).toBeTruthy();
      Object.assign(element, filled);
      // Read without waiting: the form's value must follow the property at once. The same check
      // after redrawn shows that drawing does not alter it.
      expect(sent()).toEqual([['answer', sends]]);
      expect(form.checkValidity()).toBe(true);
      await redrawn();
      expect(sent()).toEqual([['answer', sends]]);
      await element.handleCustomValidation('Gibt es nicht');
      form.reset();
      // A reset goes back to the first value, or to no entry at all if there was none, and also
      // drops the page's error.
      expect(sent()).toEqual(begins ? [['answer', begins]] : []);
      await redrawn();
      expect(element.invalid).toBe(false);
      Object.assign(element, filled);
      expect(await element.validate()).toBe(true); // what the page found wrong was in the other value
    });

    test('leads a browser that wants the very element that takes the focus', async () => {
      const tell = vi.spyOn(ElementInternals.prototype, 'setValidity');
      const [element] = await inForm({ required: true });
      await element.handleCustomValidation('Gibt es nicht');
      await redrawn();
      // The third argument of setValidity is the anchor, the element the browser is led to when it
      // reports the error.
      const place = tell.mock.lastCall![2]!;
      place.focus();
      // The document's activeElement would name only the host, so the anchor's own root is asked.
      // The next check rules out an anchor that is itself a host with an open shadow root.
      expect((place.getRootNode() as ShadowRoot).activeElement).toBe(place);
      expect(place.shadowRoot).toBe(null);
    });

    test('sends nothing while it is disabled', async () => {
      const [element, form] = await inForm({ ...filled, disabled: true });
      expect([...new FormData(form)]).toEqual([]);
      await element.handleCustomValidation('Gibt es nicht');
      // The error is recorded while the control is disabled, even where its message is held back,
      // and shows once it is enabled.
      expect(element.invalid).toBe(true);
      await redrawn();
      expect(errorOf(element)).toBe(errorWhileDisabled ? 'Gibt es nicht' : undefined);
      Object.assign(element, { disabled: false });
      await expect.poll(() => errorOf(element)).toBe('Gibt es nicht');
    });

    test('does not stop a form while it is disabled, by itself or for as long as it stands in a <fieldset>', async () => {
      const [element, form] = await inForm({ required: true, disabled: true });
      expect(form.checkValidity()).toBe(true);
      Object.assign(element, { disabled: false });
      await expect.poll(() => form.checkValidity()).toBe(false);
      const fieldset = form.appendChild(document.createElement('fieldset'));
      fieldset.append(element);
      for (const disabled of [true, false]) {
        fieldset.disabled = disabled;
        // The fieldset's state has to arrive in the control's own property, both when switched on
        // and when switched off.
        await expect.poll(() => (element as unknown as { disabled: boolean }).disabled).toBe(disabled);
      }
      fieldset.disabled = true;
      await redrawn();
      // Moves the control out while the fieldset is still disabled, so leaving it must be enough
      // to enable the control.
      form.append(element);
      expect(element).toMatchObject({ disabled: false });
    });

    test('takes the attribute value "false" for false', async () => {
      const { tag, content = '' } = example;
      // Written as markup because HTML takes a boolean attribute as true by its mere presence,
      // whatever its text.
      document.body.innerHTML = `<${tag} disabled="false" required="false">${content}</${tag}>`;
      const element = await draw(document.body.firstElementChild as HTMLElement);
      expect(element).toMatchObject({ disabled: false, required: false });
      // The browser matches :disabled on a form-associated element by the attribute's presence, so
      // a correct property alone would not satisfy this.
      expect(element.matches(':disabled')).toBe(false);
    });
  });
}
