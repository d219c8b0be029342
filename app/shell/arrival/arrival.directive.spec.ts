/*
 * Checks in a real browser that the directive holds off taps for a moment after a step has
 * changed. The tracked value changes with each step, so a new paragraph, and with it a new
 * directive, is created.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { ArrivalDirective } from './arrival.directive';

@Component({
  imports: [ArrivalDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-content>
      @for (step of [step()]; track step) {
        <p arrival>{{ step }}. Schritt</p>
      }
      <button type="button" (click)="step.set(step() + 1)">Weiter</button>
    </ion-content>
  `,
})
class Wizard {
  readonly step = signal(1);
}

test('the second of two taps takes no further step, and a later one does', async () => {
  const wizard = TestBed.createComponent(Wizard);
  const next = page.getByRole('button');
  await next.click();
  const { x, y } = next.element().getBoundingClientRect();
  // A click from script ignores `pointer-events`, so this one counts: 1 becomes 2, then 3. The
  // last click waits until the button can be hit again and leads to 4.
  (next.element() as HTMLElement).click();
  await wizard.whenStable();
  expect(document.elementFromPoint(x + 9, y + 9)).not.toBe(next.element());
  await next.click();
  await expect.element(page.getByText('4. Schritt')).toBeVisible();
});
