/*
 * Shows a skeleton while the postbox is pending, then a line for no unread messages, or the count
 * with its singular or plural text. Pending is asked first, so no count shows during a load. An
 * unknown count shows nothing: the strict comparison with 0 keeps it from passing for an empty
 * one.
 */
import { Component, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import type { ShownPostbox } from './shown-postbox';

/** Tells how many messages wait to be read. */
@Component({
  selector: 'app-unread-line',
  imports: [IonSkeletonText, TranslatePipe],
  template: `
    @let unread = postbox().unread();
    @if (postbox().status() === 'PENDING') {
      <ion-skeleton-text [animated]="true" />
    } @else if (unread === 0) {
      <span class="marker"></span>
      {{ 'INBOX.TEXT.NO_UNREAD_DOCUMENTS' | translate }}
    } @else if (unread) {
      <span class="marker unread"></span>
      {{ unread }} {{ (unread === 1 ? 'INBOX.TEXT.UNREAD_DOCUMENT' : 'INBOX.TEXT.UNREAD_DOCUMENTS') | translate }}
    }
  `,
  styleUrl: '../../../shell/list-item/marker.css',
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: var(--nuvra-margin-small);
      min-height: 24px;
    }

    ion-skeleton-text {
      width: 150px;
    }
  `,
})
export class UnreadLineComponent {
  readonly postbox = input.required<ShownPostbox>();
}
