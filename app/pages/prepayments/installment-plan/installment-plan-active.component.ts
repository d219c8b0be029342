/*
 * Sums up a running plan: what is open, when the next payment falls due, how many remain, and a
 * table of them all. Each figure is computed from the one installments input, with dates, counts
 * and the table left to installment-rules. The template drops a line whose value is falsy, so the
 * computed values use empty results to say that there is nothing to show. Bank details load on
 * their own in the child component.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import type { InstallmentPlan } from '../../../services/contract-data/installment-plan';
import { germanAmount } from '../../../services/general/numbers';
import { injectTexts } from '../../../services/general/texts';
import { BankDetailsComponent } from './bank-details.component';
import { getNextDueDate, getRemainingMonths, planTable } from './installment-rules';
import { InstallmentTableComponent } from './installment-table.component';

/** The plan that was agreed, and how far it has come. */
@Component({
  selector: 'installment-plan-active',
  imports: [BankDetailsComponent, InstallmentTableComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <div>
      @if (openAmount(); as amount) {
        <div>
          <b>{{ amount }}</b>
          {{ 'INSTALLMENT_PLAN.ACTIVE_PLAN.OPEN_AMOUNT' | translate }}
        </div>
      }
      @if (nextDueDate(); as date) {
        <div>
          <b>{{ date }}</b>
          {{ 'INSTALLMENT_PLAN.ACTIVE_PLAN.NEXT_DUE_DATE' | translate }}
        </div>
      }
      @if (remainingMonths(); as months) {
        <b>{{ months }}{{ 'INSTALLMENT_PLAN.ACTIVE_PLAN.REMAINING_MONTHS' | translate }}</b>
      }
    </div>
    <app-installment-table [table]="installmentTable()" />
    <bank-details />
    <nuvra-ui-button
      full-width-on-mobile
      [text]="'INSTALLMENT_PLAN.ACTIVE_PLAN.BUTTON' | translate"
      (click)="nav.navigateRoot('/tabs/dashboard')"
    />
  `,
  host: { class: 'stack' },
})
export class InstallmentPlanActiveComponent {
  /**
   * Turns keys into texts; it is also handed to planTable, which translates its titles and states
   * with it.
   */
  private readonly text = injectTexts();
  protected readonly nav = inject(NavController);
  readonly installments = input.required<InstallmentPlan>();

  protected readonly openAmount = computed(() => {
    const { openAmount, currency } = this.installments();
    // An open amount of 0 or a missing currency ends the chain early, and the template then leaves
    // the line out.
    return openAmount && currency && germanAmount(openAmount, this.text(currency));
  });
  /**
   * An empty text once the last instalment is past, which hides the line.
   */
  protected readonly nextDueDate = computed(() => getNextDueDate(this.installments()));
  /**
   * 0 hides the line as well, so a finished plan doesn't say that no months remain.
   */
  protected readonly remainingMonths = computed(() => getRemainingMonths(this.installments()));
  protected readonly installmentTable = computed(() => planTable(this.installments(), this.text));
}
