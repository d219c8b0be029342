/*
 * Renders a markup string as a table through the nuvra-ui-table-renderer element, with a
 * translated footnote inside it. As long as the string is empty an animated skeleton takes its
 * place, so the parent needs no separate loading flag.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';

@Component({
  selector: 'app-installment-table',
  imports: [IonSkeletonText, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (table()) {
      <nuvra-ui-table-renderer do-not-stack-mobile [content]="table()">
        <nuvra-ui-table-footnote [text]="'INSTALLMENT_PLAN.SUMMARY.INSTALLMENT_PLAN.FOOTNOTE' | translate" />
      </nuvra-ui-table-renderer>
    } @else {
      <ion-skeleton-text animated />
    }
  `,
})
export class InstallmentTableComponent {
  /** Markup; empty while the instalments are on their way. */
  readonly table = input.required<string>();
}
