/*
 * Shows the message field and the send button, and leaves both the text and the sending to the
 * form around it. Typed text goes back through the two-way `comment`, and a click comes out as
 * `send`.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input, model, output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TypedDirective } from '../../../shell/form/typed.directive';

/** What every correction ends with: room for a message, and the button that sends it. */
@Component({
  selector: 'app-correction-form-end',
  imports: [TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-input
      textarea="true"
      rows="3"
      cols="200"
      name="chat-input"
      type="text"
      clear-input-icon
      [label]="'INBOX.INVOICE_EDIT.INPUT.MESSAGE' | translate"
      [value]="comment()"
      (typed)="comment.set($event)"
    />
    <small class="note">{{ 'MY_DATA.LABEL.REQUIRED' | translate }}</small>
    <nuvra-ui-button
      full-width-on-mobile
      [text]="'global.SEND' | translate"
      [disabled]="!complete()"
      (click)="complete() && send.emit()"
    />
  `,
  host: { class: 'stack' },
})
export class FormEndComponent {
  readonly comment = model.required<string>();
  /**
   * Checked twice in the template, since `disabled` on a custom element does not by itself keep
   * its click event from firing.
   */
  readonly complete = input.required<boolean>();
  readonly send = output();
}
