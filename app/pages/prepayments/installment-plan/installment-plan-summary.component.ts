/*
 * Takes everything the last look at a plan needs from its parent and sends back only two wishes:
 * to load again, or to return to an earlier step. It changes none of the data it shows. The styles
 * keep line breaks in the terms, and use ::ng-deep to reach links in a panel that don't carry this
 * component's style scope.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input, output } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { type InstallmentOption, InstallmentPlanStep } from '../../../services/contract-data/installment-plan';
import { germanNumber } from '../../../services/general/numbers';
import { ArrivalDirective } from '../../../shell/arrival/arrival.directive';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { EscapeHtmlPipe } from '../../../shell/escape-html/escape-html.pipe';
import { InformationBoxComponent } from '../../../shell/information-box/information-box.component';
import { BankDetailsComponent } from './bank-details.component';
import { InstallmentTableComponent } from './installment-table.component';

/** The third step: the plan as it would be agreed, with its terms. */
@Component({
  selector: 'installment-plan-summary',
  imports: [
    ArrivalDirective,
    BankDetailsComponent,
    ErrorCardComponent,
    EscapeHtmlPipe,
    InformationBoxComponent,
    InstallmentTableComponent,
    IonSkeletonText,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'installment-plan-summary.component.html',
  styles: `
    .terms {
      white-space: pre-line;
    }

    .panel ::ng-deep a {
      color: var(--nuvra-bordeaux);
      font-weight: bold;
    }
  `,
  host: { class: 'stack' },
})
export class InstallmentPlanSummaryComponent {
  /**
   * Optional, like the prepayment amount below, so the template has to cope with undefined in
   * both.
   */
  readonly selectedMonthlyRate = input<InstallmentOption>();
  readonly currentSelectedContractId = input.required<string>();
  readonly currentPrepaymentAmount = input<number>();
  /** As it is shown. */
  readonly currency = input.required<string>();
  /**
   * A table as one piece of text, not a list of rows.
   */
  readonly installmentTable = input.required<string>();
  /** The instalments could not be loaded. */
  readonly failed = input.required<boolean>();
  readonly reload = output();
  /**
   * Carries the step to go back to, so the parent needn't know which one was meant.
   */
  readonly restartInstallmentCalculator = output<InstallmentPlanStep>();
  /**
   * An enum can't be reached from a template by its import, so the value is held in a field.
   */
  protected readonly firstStep = InstallmentPlanStep.RATE;
  protected readonly germanNumber = germanNumber;
}
