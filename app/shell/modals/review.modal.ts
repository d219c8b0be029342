/*
 * Asks a question with two answers and hands the answer to whoever opened the sheet. It does not
 * open the rating itself.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

/** Asks whether the customer wants to rate the app. */
@Component({
  selector: 'app-review-modal',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'REVIEW.TITLE' | translate" />
      <p>{{ 'REVIEW.DESCRIPTION' | translate }}</p>
      <nuvra-ui-button full-width-on-mobile [text]="'REVIEW.CONFIRM' | translate" (click)="close(true)" />
      <nuvra-ui-link hide-icon [text]="'REVIEW.LATER' | translate" (click)="close(false)" />
    </nuvra-modal>
  `,
  styleUrl: '../sheet/sheet.css',
})
export class ReviewModal {
  /**
   * True for the button that agrees, false for the link that puts it off; the caller has to act on
   * the true.
   */
  protected readonly close = sheetCloser<boolean>();
}
