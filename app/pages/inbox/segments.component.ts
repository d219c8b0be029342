/*
 * Draws two segment buttons and reports the customer's choice. It keeps no selection in its own
 * class: activeSegment comes in from the parent, a change goes out through segmentChanged, and the
 * parent has to feed the new value back for the two to agree.
 */
import { Component, input, output } from '@angular/core';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { TranslatePipe } from '@ngx-translate/core';
import type { InboxSegment } from '../../services/postbox/inbox-navigation';

/** Switches between messages and invoices. */
@Component({
  selector: 'app-inbox-segments',
  imports: [IonLabel, IonSegment, IonSegmentButton, TranslatePipe],
  template: `
    <ion-segment [value]="activeSegment()" (ionChange)="segmentChanged.emit($any($event).detail.value)">
      <ion-segment-button value="notifications">
        <ion-label>{{ 'INBOX.SEGMENT.NOTIFICATIONS' | translate }}</ion-label>
      </ion-segment-button>
      <ion-segment-button value="invoices">
        <ion-label>{{ 'INBOX.SEGMENT.INVOICES' | translate }}</ion-label>
      </ion-segment-button>
    </ion-segment>
  `,
})
export class SegmentsComponent {
  readonly activeSegment = input.required<InboxSegment>();
  /**
   * The template passes the event through $any, so the compiler does not compare the buttons'
   * values with InboxSegment. Whoever renames a segment has to change notifications or invoices in
   * the template too.
   */
  readonly segmentChanged = output<InboxSegment>();
}
