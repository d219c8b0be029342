/*
 * Renders one chat message as a bubble, with an optional caption above it for the sender and the
 * moment. The parent supplies everything through inputs; isUserMessage picks the caption's text
 * and also sets the class own on the host, which the stylesheet can use to place the bubble.
 */
import { Component, computed, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';

/** One comment of a conversation: the customer's at the right, the supplier's at the left. */
@Component({
  selector: 'nuvra-chat-bubble',
  imports: [IonSkeletonText, TranslatePipe],
  template: `
    @if (loading()) {
      <ion-skeleton-text [animated]="true" />
      <ion-skeleton-text [animated]="true" />
    } @else {
      @if (when()) {
        <small class="note">
          {{ (isUserMessage() ? 'INBOX.CHAT.MY_MESSAGE' : 'INBOX.CHAT.MESSAGE_FROM_NUVRA') | translate }} {{ when() }}
        </small>
      }
      <div class="bubble">{{ comment() }}</div>
    }
  `,
  styleUrl: 'chat-bubble.component.css',
  host: { '[class.own]': 'isUserMessage()' },
})
export class ChatBubbleComponent {
  readonly isUserMessage = input<boolean>();
  readonly date = input<string>();
  readonly time = input<string>();
  readonly comment = input<string>();
  /** Shows two placeholder lines instead. */
  readonly loading = input(false);
  /**
   * Absent parts are dropped before joining, so a time of 10:15 without a date gives just 10:15
   * and no stray comma. With both missing the result is empty, and the template leaves out the
   * whole caption, sender included.
   */
  protected readonly when = computed(() => [this.date(), this.time()].filter(Boolean).join(', '));
}
