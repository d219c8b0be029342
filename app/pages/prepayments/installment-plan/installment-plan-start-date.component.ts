/*
 * Offers a date picker for the first payment and names the permitted window when the chosen day
 * lies outside it. The component doesn't check the day itself: it emits the choice, and the parent
 * reports back through dateIsValid. The picker begins at the earliest day. Without both ends of
 * the window, neither picker nor warning is shown.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { germanDay } from '../../../services/general/dates';
import { ArrivalDirective } from '../../../shell/arrival/arrival.directive';

/** The second step: when the first instalment falls due. */
@Component({
  selector: 'installment-plan-start-date',
  imports: [ArrivalDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @let window = { earliestStartDate: earliestStartDate(), latestStartDate: latestStartDate() };
    <nuvra-ui-headline arrival size="h4" scheme="red" [text]="'INSTALLMENT_PLAN.START_DATE.TITLE' | translate" />
    <nuvra-ui-headline size="h5" scheme="darkgrey" [text]="'INSTALLMENT_PLAN.START_DATE.SUBTITLE' | translate" />
    <p>{{ 'INSTALLMENT_PLAN.START_DATE.DESCRIPTION' | translate }}</p>
    @if (earliestStartDate() && latestStartDate()) {
      <nuvra-ui-date-picker
        [label]="'INSTALLMENT_PLAN.START_DATE.DATE_PICKER' | translate"
        [selectedDate]="earliestStartDate()"
        (valueChanged)="selectStartDate.emit($event.detail)"
      />
      @if (!dateIsValid()) {
        <p role="alert">
          <nuvra-ui-icon name="alert" scheme="bordeaux" size="tiny" aria-hidden="true" />
          {{ 'INSTALLMENT_PLAN.START_DATE.INVALID_DATE' | translate: window }}
        </p>
      }
    }
  `,
  styles: "[role='alert'] { display: flex; gap: var(--nuvra-margin-small); color: var(--nuvra-bordeaux); }",
  host: { class: 'stack' },
})
export class InstallmentPlanStartDateComponent {
  /**
   * Formatted on the way in, so the template, the picker and the warning get the German text, not
   * the value that the parent passed.
   */
  readonly earliestStartDate = input.required({ transform: germanDay });
  readonly latestStartDate = input.required({ transform: germanDay });
  /**
   * Judged by the parent; a false has no visible effect while the picker is missing.
   */
  readonly dateIsValid = input.required<boolean>();
  readonly selectStartDate = output<string>();
}
