/*
 * Sheet that draws the given link as a QR code on a canvas, with a title, an explanation and a way
 * to close it. The drawing is done by the directive that matches the canvas's `qrCode` attribute;
 * without it in `imports` the canvas would stay blank.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { QrCodeDirective } from './qr-code.directive';

/** The link, for somebody else's camera. */
@Component({
  selector: 'app-nuvra-plus-qr',
  imports: [QrCodeDirective, SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'NUVRAPLUS.QR_CODE_TITLE' | translate" />
      <canvas [qrCode]="bundleLink()" [attr.aria-label]="'NUVRAPLUS.QR_CODE_TITLE' | translate"></canvas>
      <p>{{ 'NUVRAPLUS.QR_MODAL' | translate }}</p>
      <nuvra-ui-link hide-icon [text]="'ERROR.CLOSE' | translate" (click)="close()" />
    </nuvra-modal>
  `,
  styleUrl: '../../../shell/sheet/sheet.css',
  styles: 'canvas { display: block; margin: auto; image-rendering: pixelated; }',
})
export class NuvraPlusQrModal {
  protected readonly close = sheetCloser();
  /**
   * Required, as the directive has to have a text to encode; the opener passes a finished link.
   */
  readonly bundleLink = input.required<string>();
}
