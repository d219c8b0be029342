import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input, model, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import {
  type BillingPlanForecast,
  type ExpectedPrepaymentCredit,
  getExpectedPrepaymentCredit,
} from '../../../services/forecast/forecast';
import { germanDay, today } from '../../../services/general/dates';
import type { BillingPlan, BillingPlanPermissions } from '../../../services/prepayments/billing-plan';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { AmountEntryComponent } from '../amount/amount-entry.component';
import { type Amount, isNewAmount, shownAmount, preparePermissionsData } from '../amount/amount-rules';
import type { Entries } from '../prepayments-screen';
import { isTodayOrLater, suggestedAmount } from './legacy-prepayment-rules';

/** The change that the customer asks for. */
export interface Adjustment {
  newAmount: Amount;
  validFrom: string;
  /** Absent if the field was never touched, empty if it was cleared. */
  paymentDate?: string;
  credit?: ExpectedPrepaymentCredit;
}

/** A new amount with the day from which it applies, and how the year would end with it. */
@Component({
  selector: 'app-adjust-form',
  imports: [AmountEntryComponent, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'adjust-form.component.html',
  styleUrl: 'adjust-form.component.css',
  host: { class: 'stack' },
})
export class AdjustFormComponent {
  readonly plan = input.required<BillingPlan>();
  readonly permissions = input.required<BillingPlanPermissions>();
  readonly forecast = input<BillingPlanForecast>();
  /** Whether the forecast is sure enough to judge an amount while it is entered. */
  readonly showCheck = input.required<boolean>();
  readonly entries = model.required<Entries>();
  readonly submitted = output<Adjustment>();

  protected readonly germanDay = germanDay;
  protected readonly today = today;
  /** A later year is a slip of the finger. */
  protected readonly latestDate = '2099-12-31';
  protected readonly limits = computed(() =>
    preparePermissionsData(this.permissions().amountMin, this.permissions().amountMax),
  );
  private readonly newAmount = computed(() => shownAmount(this.entries().newAmount, this.plan().nextAmount));
  protected readonly validFrom = computed(
    () => this.entries().validFrom ?? this.permissions().amountChangeDates?.[0] ?? '',
  );
  protected readonly paymentDate = computed(() => this.entries().paymentDate);
  protected readonly dateValid = computed(() => isTodayOrLater(this.paymentDate() ?? ''));
  /** A payment date becomes the day from which the amount applies, so the list has to show it. */
  protected readonly changeDates = computed(() => {
    const picked = this.dateValid() ? [this.paymentDate()] : [];
    return [...new Set([...(this.permissions().amountChangeDates ?? []), ...picked])];
  });
  protected readonly credit = computed(() =>
    getExpectedPrepaymentCredit(this.newAmount(), this.permissions(), this.forecast(), this.plan()),
  );
  protected readonly isSuggested = computed(() => Number(this.newAmount()) === suggestedAmount(this.forecast()));
  protected readonly canSubmit = computed(
    () =>
      isNewAmount(this.newAmount(), this.plan().nextAmount, this.limits()) &&
      this.validFrom() !== '' &&
      (this.paymentDate() ?? '') <= this.latestDate &&
      (this.paymentDate() ? this.dateValid() : Boolean(this.newAmount())),
  );

  protected enter(changes: Entries): void {
    this.entries.update((entries) => ({ ...entries, ...changes }));
  }

  protected selectDate(date: string): void {
    // The list can't show a date that is missing or past, so it goes back to its first.
    this.enter({ paymentDate: date, validFrom: isTodayOrLater(date) ? date : undefined });
  }

  protected submit(): void {
    if (!this.canSubmit()) return;
    const [newAmount, validFrom, paymentDate] = [this.newAmount(), this.validFrom(), this.paymentDate()];
    this.submitted.emit({ newAmount, validFrom, paymentDate, credit: this.credit() });
  }
}
