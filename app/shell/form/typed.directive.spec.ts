/*
 * Runs both directives in a real browser, on a small page whose signals feed the controls and take
 * back what the controls report. Each test starts with `showForm`, then acts as the customer or as
 * the page, and compares either the `heard` list or what the controls show.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { describe, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { TickedDirective, TypedDirective } from './typed.directive';

@Component({
  imports: [TickedDirective, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-input label="Name" clear-input-icon [value]="name()" [error]="error()" (typed)="hear(name, $event)" />
    <nuvra-ui-checkbox label="Einverstanden" [checked]="agreed()" (ticked)="hear(agreed, $event)" />
    <nuvra-ui-radio-button-group name="use" [value]="use()" (typed)="hear(use, $event)">
      <nuvra-ui-radio-button value="in" label="Abbuchung" />
      <nuvra-ui-radio-button value="out" label="Guthaben" />
    </nuvra-ui-radio-button-group>
  `,
})
class Form {
  readonly name = signal('Erika');
  readonly agreed = signal(false);
  readonly use = signal('in');
  readonly error = signal('');
  /**
   * Reports of all three controls in order of arrival, so one comparison finds a missing, doubled
   * or stray one.
   */
  readonly heard: unknown[] = [];

  /**
   * Needs nothing but a `set`, so it serves the string signals and the boolean one alike.
   */
  hear<T>(field: { set(value: T): void }, value: T): void {
    this.heard.push(value);
    field.set(value);
  }
}

/**
 * Waits until the controls themselves show the starting values: `whenStable` speaks for Angular,
 * not for what the elements render on their own.
 */
async function showForm(): Promise<Form> {
  const fixture = TestBed.createComponent(Form);
  await fixture.whenStable();
  await expect.element(page.getByRole('textbox')).toHaveValue('Erika');
  await expect.element(page.getByRole('radio', { name: 'Abbuchung' })).toBeChecked();
  return fixture.componentInstance;
}

describe('a form', () => {
  test('hears typing, the clear icon, a tick and a choice', async () => {
    const form = await showForm();
    await userEvent.fill(page.getByRole('textbox'), 'Max');
    // The icon lies in the input's shadow root. By now the known value is 'Max', so the empty one
    // differs and is reported.
    document.querySelector('nuvra-ui-input')!.shadowRoot!.querySelector<HTMLElement>('nuvra-ui-icon')!.click();
    await page.getByText('Einverstanden').click();
    await page.getByText('Guthaben').click();
    await expect.poll(() => form.heard).toEqual(['Max', '', true, 'out']);
  });

  test('does not hear what it has set itself', async () => {
    const form = await showForm();
    // Each new value differs from the starting one, so every control has a change that it could
    // echo.
    form.name.set('');
    form.agreed.set(true);
    form.use.set('out');
    await expect.element(page.getByRole('textbox')).toHaveValue('');
    await expect.element(page.getByRole('checkbox')).toBeChecked();
    await expect.element(page.getByRole('radio', { name: 'Guthaben' })).toBeChecked();
    // Asked only after the controls show the new values; before that, an empty list would prove
    // nothing.
    expect(form.heard).toEqual([]);
  });

  test('shows its error at the field, and takes it back', async () => {
    const form = await showForm();
    form.error.set('Zu kurz');
    await expect.element(page.getByText('Zu kurz')).toBeVisible();
    // The previous error was 'Zu kurz', so the empty one still reaches the control and removes the
    // text.
    form.error.set('');
    await expect.element(page.getByText('Zu kurz')).not.toBeInTheDocument();
  });
});
