/*
 * Lists prices in an accordion, one pane each with the net and the gross amount, all opened from
 * the start. The panes come in finished as texts, so nothing is calculated or formatted here. A
 * key made of their slots decides whether the accordion is kept or built anew.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FormEntryComponent } from '../../../shell/form-entry/form-entry.component';
import type { PricePane } from './price-pane';

/** Net and gross prices under their titles, all open. */
@Component({
  selector: 'app-price-panes',
  imports: [FormEntryComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <!-- an accordion opens only the panes that it starts with, so other panes get a new one -->
    @for (slots of [slots()]; track slots) {
      <nuvra-ui-accordion mode="multiple" expand-all="true">
        @for (pane of panes(); track pane.slot) {
          <nuvra-ui-accordion-pane [attr.slot]="pane.slot" [attr.pane-title]="pane.title">
            <nuvra-form-entry [label]="'MYCONTRACT.LABEL.PRICE_NET' | translate" [value]="pane.net" />
            <nuvra-form-entry [label]="'MYCONTRACT.LABEL.PRICE_GROSS' | translate" [value]="pane.gross" />
          </nuvra-ui-accordion-pane>
        }
      </nuvra-ui-accordion>
    }
  `,
  styles: 'nuvra-form-entry:last-child { margin-bottom: 0 }',
})
export class PricePanesComponent {
  /**
   * Slots must be unique within the list, since the loop tracks the panes by them.
   */
  readonly panes = input.required<PricePane[]>();
  /**
   * Being a string, it is compared by content: "Pane0-1,Pane1-1" stays the same when only amounts
   * change, and a third pane alters it.
   */
  protected readonly slots = computed(() =>
    this.panes()
      .map(({ slot }) => slot)
      .join(),
  );
}
