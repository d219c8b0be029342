import { Component, ElementRef, inject, input, linkedSignal } from '@angular/core';
import { scrollToMiddle } from '../../../services/general/helper.service';
import type { Deduction } from '../../../services/prepayments/billing-plan';
import { ShowMoreComponent } from '../../../shell/show-more/show-more.component';
import { DeductionsComponent } from './deductions.component';

const few = 3;

/** The first few deductions, and all of them on request or when the one to open is further down. */
@Component({
  selector: 'app-deduction-list',
  imports: [DeductionsComponent, ShowMoreComponent],
  template: `
    <deductions
      [deductions]="deductions().slice(0, amountOfDeductionsToDisplay())"
      [currency]="currency()"
      [expandIndex]="expandAccordion()"
      [numberOfVisibleElements]="amountOfDeductionsToDisplay()"
      (autoScroll)="scrollTo($event)"
    />
    <show-more
      [totalElements]="deductions().length"
      [initialNumberOfElementsToShow]="few"
      [numberOfVisibleElements]="amountOfDeductionsToDisplay()"
      (toggleNumberOfElements)="amountOfDeductionsToDisplay.set($event)"
    />
  `,
  host: { class: 'stack' },
})
export class DeductionListComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  readonly deductions = input.required<Deduction[]>();
  readonly currency = input.required<string>();
  readonly expandAccordion = input.required<number>();

  protected readonly few = few;
  protected readonly amountOfDeductionsToDisplay = linkedSignal(() =>
    this.expandAccordion() >= few ? this.deductions().length : few,
  );

  protected async scrollTo(top: number): Promise<void> {
    const content = this.host.closest('ion-content');
    if (content) await scrollToMiddle(content, top);
  }
}
