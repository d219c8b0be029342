/*
 * Confirms a product switch and shows the three steps that follow, with the first one active. Its
 * button closes the sheet and then reports the click for tracking. A flag makes sure that this
 * happens once, however often the button is pressed while the sheet goes away.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { TranslatePipe } from '@ngx-translate/core';
import { injectTexts } from '../../services/general/texts';
import { TrackingEvent } from '../../services/general/tracking-vocabulary';
import { ProductSwitchService } from '../../services/product-switch/product-switch.service';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

/** Thanks for an order, and tells what happens next. */
@Component({
  selector: 'app-product-switch-success',
  imports: [IonFooter, SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <!-- nothing in it takes the focus, and the keyboard has to scroll it -->
      <div tabindex="0">
        <nuvra-ui-headline scheme="turquoise" size="h4" [text]="'PRODUCT_SWITCH.MODAL.SUCCESS.TITLE' | translate" />
        <p>{{ 'PRODUCT_SWITCH.MODAL.SUCCESS.TEXT' | translate }}</p>
        <nuvra-ui-steps vertical-mobile [activeStep]="1">
          @for (step of ['PROCESS', 'CHECK', 'DONE']; track step) {
            <nuvra-ui-step pictogram="contract" [text]="'PRODUCT_SWITCH.MODAL.SUCCESS.STEPS.' + step | translate" />
          }
        </nuvra-ui-steps>
      </div>
      <ion-footer class="ion-no-border">
        <nuvra-ui-button
          full-width-on-mobile
          [text]="'PRODUCT_SWITCH.MODAL.SUCCESS.BUTTON' | translate"
          (click)="close()"
        />
      </ion-footer>
    </nuvra-modal>
  `,
  styleUrl: '../sheet/sheet.css',
  // the steps bring a wide margin, and all three should fit half a phone
  styles: 'nuvra-ui-steps { margin-top: calc(-1 * var(--nuvra-margin)); }',
})
export class ProductSwitchSuccessModal {
  private readonly closeModal = sheetCloser();
  private readonly productSwitchService = inject(ProductSwitchService);
  private readonly text = injectTexts();
  /**
   * Never set back, as the sheet is done after one closing.
   */
  private closing = false;

  protected async close(): Promise<void> {
    if (this.closing) return;
    // Set before the first await: a second press during the closing finds it true and returns, so
    // the click is not counted twice.
    this.closing = true;
    await this.closeModal();
    // The same key as in the template, so the tracking reports the label that the customer
    // pressed, in the current language.
    const text = this.text('PRODUCT_SWITCH.MODAL.SUCCESS.BUTTON');
    // Runs only after the sheet has closed, and the path is read at that moment.
    this.productSwitchService.trackSuccessModal(TrackingEvent.CLICK_LINK, text, location.pathname);
  }
}
