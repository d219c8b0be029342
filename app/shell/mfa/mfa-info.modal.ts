/*
 * Shows an introduction and up to four questions with their answers, all taken from the
 * translations. The introduction and the questions are trimmed, and a blank one is left out, a
 * question together with its answer. So the texts alone decide how many of the four appear, and a
 * fifth would need a longer list in the template.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

/** Explains what a second factor is good for. */
@Component({
  selector: 'app-mfa-info',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'MFA.MORE.TITLE' | translate" />
      @if (('MFA.MORE.DESCRIPTION' | translate).trim(); as description) {
        <p>{{ description }}</p>
      }
      @for (number of [1, 2, 3, 4]; track number) {
        @if (('MFA.MORE.QUESTIONS.QUESTION' + number | translate).trim(); as question) {
          <p>
            <strong>{{ question }}</strong>
          </p>
          <p>{{ 'MFA.MORE.QUESTIONS.ANSWER' + number | translate }}</p>
        }
      }
      <nuvra-ui-button full-width-on-mobile [text]="'MFA.MORE.CLOSE' | translate" (click)="closeModal()" />
    </nuvra-modal>
  `,
  styleUrl: '../sheet/sheet.css',
})
export class MfaInfoModal {
  protected readonly closeModal = sheetCloser();
}
