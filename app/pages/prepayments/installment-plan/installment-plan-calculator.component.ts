/*
 * Lets the customer pick a number of payments on a slider and shows the rate that belongs to it.
 * It keeps no choice of its own: the slider's value goes out through selectMonthlyRate, and the
 * parent answers with the matching option in selectedMonthlyRate. With a single option there is
 * nothing to choose, so the slider is left out.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import type { InstallmentOption } from '../../../services/contract-data/installment-plan';
import { germanNumber } from '../../../services/general/numbers';
import { ArrivalDirective } from '../../../shell/arrival/arrival.directive';

/** The first step: in how many months to pay. */
@Component({
  selector: 'installment-plan-calculator',
  imports: [ArrivalDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @let options = installmentOptions();
    @let title = 'INSTALLMENT_PLAN.CALCULATION.MONTHLY_RATE.TITLE' | translate;
    <nuvra-ui-headline arrival size="h4" scheme="red" [text]="'INSTALLMENT_PLAN.CALCULATION.TITLE' | translate" />
    <nuvra-ui-headline size="h5" scheme="darkgrey" [text]="title" />
    <p>{{ 'INSTALLMENT_PLAN.CALCULATION.MONTHLY_RATE.DESCRIPTION' | translate }}</p>
    @if (germanNumber(selectedMonthlyRate()?.amountPerPayment, '1.2-2'); as amount) {
      <b>{{ 'INSTALLMENT_PLAN.CALCULATION.MONTHLY_RATE.RATE' | translate: { amount, currency: currency() } }}</b>
    }
    @if (options.length > 1) {
      <nuvra-ui-slider
        step="1"
        [label]="title"
        [minRange]="options.at(0)?.numberOfPayments"
        [maxRange]="options.at(-1)?.numberOfPayments"
        [firstHandleStart]="options.at(0)?.numberOfPayments"
        [pips]="options.length"
        (valueChanged)="selectMonthlyRate.emit($event.detail)"
      />
    }
  `,
  host: { class: 'stack' },
})
export class InstallmentPlanCalculatorComponent {
  /**
   * Must be sorted by numberOfPayments, as the first and last entries become the slider's ends,
   * and without gaps, as it moves in steps of 1. Options for 6, 7 and 8 payments give a range from
   * 6 to 8 with 3 pips.
   */
  readonly installmentOptions = input.required<InstallmentOption[]>();
  /** As it is shown. */
  readonly currency = input.required<string>();
  /**
   * The line with the rate appears only once this gives an amount that can be formatted.
   */
  readonly selectedMonthlyRate = input<InstallmentOption>();
  /** The number of payments. */
  readonly selectMonthlyRate = output<string>();
  protected readonly germanNumber = germanNumber;
}
