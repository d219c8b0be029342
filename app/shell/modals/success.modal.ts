/*
 * Shows a success headline, an optional text with an icon, and a button that closes the sheet.
 * Title, text and button label are translation keys and not finished texts; title and label fall
 * back to general ones when they are unset or empty.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';
import { SuccessHeadlineComponent } from '../sheet/success-headline.component';

/** Tells the user that something has worked. */
@Component({
  selector: 'success-modal',
  imports: [SheetComponent, SuccessHeadlineComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <app-success-headline [icon]="titleIcon()" [text]="title() || 'SUCCESS.LABEL' | translate" />
      @if (text(); as text) {
        <div class="row">
          @if (textIcon()) {
            <nuvra-ui-icon scheme="darkgrey" [name]="textIcon()" aria-hidden="true" />
          }
          <p>{{ text | translate }}</p>
        </div>
      }
      <nuvra-ui-button full-width [text]="button() || 'SUCCESS.CLOSE' | translate" (click)="close()" />
    </nuvra-modal>
  `,
  styleUrl: '../sheet/sheet.css',
})
export class SuccessModal {
  protected readonly close = sheetCloser();
  readonly title = input<string>();
  /**
   * Without it the whole row is left out, and textIcon with it.
   */
  readonly text = input<string>();
  readonly button = input<string>();
  readonly textIcon = input<string>();
  readonly titleIcon = input<string>();
}
