/*
 * Collects both consents and lets the binding click through only when they are complete. Each
 * checkbox writes its own signal, and canAgree joins these with the parent's previewShown; the
 * button reads the result twice, for its look and on the click.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input, output, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TickedDirective } from '../../../shell/form/typed.directive';

/** The two ticks and the binding button. */
@Component({
  selector: 'app-installment-agreement',
  imports: [TickedDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-checkbox
      name="confirmation"
      [label]="'INSTALLMENT_PLAN.SUMMARY.WITHDRAWAL.CHECKBOX.CONFIRMATION' | translate"
      (ticked)="disclaimerAccepted.set($event)"
    />
    <nuvra-ui-checkbox
      name="privacy"
      [label]="'INSTALLMENT_PLAN.SUMMARY.WITHDRAWAL.CHECKBOX.PRIVACY' | translate"
      (ticked)="dataPrivacyAccepted.set($event)"
    />
    <nuvra-ui-button
      full-width-on-mobile
      [text]="'INSTALLMENT_PLAN.CALCULATION.BUTTON.SUBMIT' | translate"
      [disabled]="!canAgree()"
      (click)="canAgree() && agreed.emit()"
    />
  `,
  host: { class: 'stack' },
})
export class InstallmentAgreementComponent {
  /** Nobody agrees to instalments that were not shown. */
  readonly previewShown = input.required<boolean>();
  /**
   * Carries no value; sending the agreement is left to the parent.
   */
  readonly agreed = output();

  protected readonly disclaimerAccepted = signal(false);
  protected readonly dataPrivacyAccepted = signal(false);
  /**
   * If the preview goes away the button locks again, but the ticks are kept. The click asks for
   * this too, so one that arrives while the button is disabled emits nothing.
   */
  protected readonly canAgree = computed(
    () => this.previewShown() && this.disclaimerAccepted() && this.dataPrivacyAccepted(),
  );
}
