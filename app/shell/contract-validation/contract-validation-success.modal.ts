/*
 * Thanks the customer in a sheet with a headline, a sentence and a single button, all of them
 * translated texts. It takes no input and reports nothing back; the button just closes it. The
 * validation sheet opens it with `backdropDismiss` off, so a tap beside it doesn't dismiss it.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';
import { SuccessHeadlineComponent } from '../sheet/success-headline.component';

/** Thanks for a confirmed contract. */
@Component({
  selector: 'app-contract-validation-success',
  imports: [SheetComponent, SuccessHeadlineComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <app-success-headline
        icon="rating_positive"
        iconSize="small"
        [text]="'CONTRACT_VALIDATION.SUCCESS.TITLE' | translate"
      />
      <p>{{ 'CONTRACT_VALIDATION.SUCCESS.DESCRIPTION' | translate }}</p>
      <nuvra-ui-button
        full-width-on-mobile
        [text]="'CONTRACT_VALIDATION.SUCCESS.BUTTON' | translate"
        (click)="close()"
      />
    </nuvra-modal>
  `,
  styleUrl: '../sheet/sheet.css',
})
export class ContractValidationSuccessModal {
  /**
   * Protected and not private, because the template calls it.
   */
  protected readonly close = sheetCloser();
}
