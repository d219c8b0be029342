import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import { TrackingEvent } from '../../services/general/tracking-vocabulary';
import { ModalService } from '../../services/modal/modal.service';
import { ProductSwitchService } from '../../services/product-switch/product-switch.service';
import { SheetComponent } from '../sheet/sheet.component';

/** Thanks for an order, and tells what happens next. */
@Component({
  selector: 'app-product-switch-success',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline scheme="turquoise" size="h4" [text]="'PRODUCT_SWITCH.MODAL.SUCCESS.TITLE' | translate" />
      <p>{{ 'PRODUCT_SWITCH.MODAL.SUCCESS.TEXT' | translate }}</p>
      <ol>
        <li aria-current="step">{{ 'PRODUCT_SWITCH.MODAL.SUCCESS.STEPS.PROCESS' | translate }}</li>
        <li>{{ 'PRODUCT_SWITCH.MODAL.SUCCESS.STEPS.CHECK' | translate }}</li>
        <li>{{ 'PRODUCT_SWITCH.MODAL.SUCCESS.STEPS.DONE' | translate }}</li>
      </ol>
      <nuvra-ui-button
        full-width-on-mobile
        [text]="'PRODUCT_SWITCH.MODAL.SUCCESS.BUTTON' | translate"
        (click)="close()"
      />
    </nuvra-modal>
  `,
  styleUrl: 'sheet.css',
})
export class ProductSwitchSuccessModal {
  private readonly modalService = inject(ModalService);
  private readonly productSwitchService = inject(ProductSwitchService);
  private readonly translate = inject(TranslateService);

  protected async close(): Promise<void> {
    await this.modalService.close();
    const text = this.translate.instant('PRODUCT_SWITCH.MODAL.SUCCESS.BUTTON') as string;
    this.productSwitchService.trackSuccessModal(TrackingEvent.CLICK_LINK, text, location.pathname);
  }
}
