/*
 * Shows one segment button per meter, labelled with its translated division, and reports the
 * serial number of the button that was picked. The selection belongs to the parent, which gets the
 * number through chosen and passes the current one back in.
 */
import { Component, input, output } from '@angular/core';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { TranslatePipe } from '@ngx-translate/core';
import type { ReadingTerms } from './reading/reading-rules';

/** Switches between the meters of an account, by their kind of energy. */
@Component({
  selector: 'app-meter-choice',
  imports: [IonLabel, IonSegment, IonSegmentButton, TranslatePipe],
  template: `
    <ion-segment scrollable [value]="serialNumber()" (ionChange)="chosen.emit('' + $event.detail.value)">
      @for (each of terms(); track $index) {
        <ion-segment-button [value]="each.meter.serialNumber">
          <ion-label>{{ each.meter.division | translate }}</ion-label>
        </ion-segment-button>
      }
    </ion-segment>
  `,
})
export class MeterChoiceComponent {
  readonly terms = input.required<ReadingTerms[]>();
  /**
   * Has to equal the serial number of one of the terms exactly, leading zeros included, for its
   * button to be marked.
   */
  readonly serialNumber = input.required<string>();
  readonly chosen = output<string>();
}
