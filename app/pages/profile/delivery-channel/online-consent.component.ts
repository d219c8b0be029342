import { Component, CUSTOM_ELEMENTS_SCHEMA, model } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { TickedDirective } from '../../../shell/form/typed.directive';

/** What the customer agrees to with delivery online, and the box to tick. */
@Component({
  selector: 'app-online-consent',
  imports: [TickedDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-ui-read-more [fadeEffect]="false">
      <div [innerHTML]="'MY_DATA.COMMUNICATION.DATA_PRIVACY.TEXT.READ_MORE_VISIBLE' | translate"></div>
      <nuvra-ui-read-more-divider />
      <p [innerHTML]="'MY_DATA.COMMUNICATION.DATA_PRIVACY.TEXT.READ_MORE_TOGGLE_TEXT' | translate"></p>
    </nuvra-ui-read-more>
    <nuvra-ui-checkbox
      [label]="'SETTINGS.CONTACT_DATA.CHANGE_ONLINE_COMMUNICATION' | translate"
      [checked]="agreed()"
      (ticked)="agreed.set($event)"
    />
  `,
  styles: 'p { white-space: pre-line; }',
  host: { class: 'stack' },
})
export class OnlineConsentComponent {
  readonly agreed = model.required<boolean>();
}
