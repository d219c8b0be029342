/*
 * Shows the question with two answers and hands the choice to whoever opened the sheet. The
 * wording follows the kind of flow, while the buttons work alike for both. CANCEL refers to the
 * flow and not to the question, so it closes with true, and CONTINUE closes with false.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { sheetCloser } from '../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../shell/sheet/sheet.component';
import type { ProcessType } from './site-address';

/** Asks before a flow is given up. Closes with true to leave. */
@Component({
  selector: 'app-leave-web-view',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline scheme="darkgrey" size="h4" [text]="texts() + '.TITLE' | translate" />
      <p>{{ texts() + '.TEXT' | translate }}</p>
      <nuvra-ui-button full-width-on-mobile [text]="texts() + '.CANCEL' | translate" (click)="closeModal(true)" />
      <nuvra-ui-link hide-icon [text]="texts() + '.CONTINUE' | translate" (click)="closeModal(false)" />
    </nuvra-modal>
  `,
  styleUrl: '../../shell/sheet/sheet.css',
})
export class LeaveWebViewModal {
  protected readonly closeModal = sheetCloser<boolean>();
  readonly processType = input<ProcessType>('PRODUCT_SWITCH');
  /**
   * This is the common start of the four text keys in the template, so both groups need TITLE,
   * TEXT, CANCEL and CONTINUE.
   */
  protected readonly texts = computed(() =>
    this.processType() === 'PRODUCT_SWITCH' ? 'PRODUCT_SWITCH.MODAL.LEAVE' : 'MOVE.MODAL.LEAVE',
  );
}
