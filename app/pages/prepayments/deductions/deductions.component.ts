import { Component, CUSTOM_ELEMENTS_SCHEMA, ElementRef, inject, input, linkedSignal, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { germanDay } from '../../../services/general/dates';
import { germanAmount } from '../../../services/general/numbers';
import { injectTexts } from '../../../services/general/texts';
import type { Deduction } from '../../../services/prepayments/billing-plan';
import { paymentStatus } from '../../../services/prepayments/payment-status';
import { FormEntryComponent } from '../../../shell/form-entry/form-entry.component';

const statusColors: Partial<Record<string, string>> = {
  FULLY_PAID: 'turquoise',
  OUTSTANDING: 'red',
  PARTLY_PAID: 'red',
  DUE: 'middlegrey',
  OPEN: 'middlegrey',
};

/** One pane for each deduction, with its amount and whether it was paid. */
@Component({
  selector: 'deductions',
  imports: [FormEntryComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'deductions.component.html',
  styles: 'hr { height: 2px; margin: 0 0 var(--nuvra-margin); border: 0; background: #e6e6e6; }',
})
export class DeductionsComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly deductions = input.required<Deduction[]>();
  readonly currency = input.required<string>();
  /** The pane that is open at first; -1 for none. */
  readonly expandIndex = input(-1);
  readonly numberOfVisibleElements = input.required<number>();
  /** How far below the top of the window the pane is that was opened last. */
  readonly autoScroll = output<number>();

  protected readonly text = injectTexts();
  protected readonly germanDay = germanDay;
  protected readonly germanAmount = germanAmount;
  protected readonly paymentStatus = paymentStatus;
  protected readonly statusColors = statusColors;
  /** As in "0,2". A pane that leaves the list is closed when it comes back. */
  protected readonly openedAccordionPanes = linkedSignal<number, string>({
    source: this.numberOfVisibleElements,
    computation: (visible, previous) =>
      (previous?.value.split(',') ?? []).filter((index) => Number(index) < visible).join(),
  });

  protected triggerAutoScroll(panes: string): void {
    this.openedAccordionPanes.set(panes);
    this.showNewest();
  }

  /** Asks to scroll to the pane that was opened last. */
  showNewest(): void {
    const newest = this.openedAccordionPanes().split(',').at(-1);
    const pane = this.host.querySelector(`#deductionAccordionElement${newest}`);
    if (pane) this.autoScroll.emit(pane.getBoundingClientRect().top);
  }
}
