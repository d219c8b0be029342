import { Component, CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

/** Thanks for a confirmed contract. */
@Component({
  selector: 'app-contract-validation-success',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <div class="row">
        <nuvra-ui-icon name="rating_positive" scheme="turquoise" size="small" aria-hidden="true" />
        <nuvra-ui-headline size="h4" scheme="turquoise" [text]="'CONTRACT_VALIDATION.SUCCESS.TITLE' | translate" />
      </div>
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
  protected readonly close = sheetCloser();
}
