/*
 * Shows a sheet that explains in two steps, with a picture and a hint, how to scan a meter, and
 * offers a link to close it. The texts come from the translate pipe by key; those bound to
 * innerHTML may carry markup, while the headline and the link take theirs as an attribute.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';

/** Explains how to scan a meter. */
@Component({
  selector: 'app-my-meter-camera-info',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'MY_METER.INFO_CAMERA.TITLE' | translate" />
      <div class="stack">
        <div class="panel" [innerHTML]="'MY_METER.INFO_CAMERA.STEP1_TITLE' | translate"></div>
        <div class="panel" [innerHTML]="'MY_METER.INFO_CAMERA.STEP2_TITLE' | translate"></div>
        <img src="assets/images/my-meter-modal/modal_zaehlerstand_Camera_image.png" alt="" height="520" />
        <div [innerHTML]="'MY_METER.INFO_CAMERA.HINT' | translate"></div>
      </div>
      <nuvra-ui-link hide-icon [text]="'ERROR.CLOSE' | translate" (click)="closeModal()" />
    </nuvra-modal>
  `,
  styleUrl: '../../../shell/sheet/sheet.css',
  styles: 'img { width: 100%; object-fit: contain; background: #fdece4; }',
})
export class MyMeterCameraInfoModal {
  /**
   * Has to be called here, while the component is being created, if sheetCloser injects anything;
   * the template calls the function that it returns.
   */
  protected readonly closeModal = sheetCloser();
}
