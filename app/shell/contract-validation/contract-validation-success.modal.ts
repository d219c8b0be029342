import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ModalService } from '../../services/modal/modal.service';
import { SheetComponent } from '../sheet/sheet.component';

/** Thanks for a confirmed contract. */
@Component({
  selector: 'app-contract-validation-success',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <div class="row">
        <nuvra-ui-icon name="rating_positive" scheme="turquoise" size="small" />
        <nuvra-ui-headline size="h4" scheme="turquoise" [text]="'CONTRACT_VALIDATION.SUCCESS.TITLE' | translate" />
      </div>
      <p>{{ 'CONTRACT_VALIDATION.SUCCESS.DESCRIPTION' | translate }}</p>
      <nuvra-ui-button
        full-width-on-mobile
        [text]="'CONTRACT_VALIDATION.SUCCESS.BUTTON' | translate"
        (click)="modalService.close()"
      />
    </nuvra-modal>
  `,
  styleUrl: '../modals/sheet.css',
})
export class ContractValidationSuccessModal {
  protected readonly modalService = inject(ModalService);
}
