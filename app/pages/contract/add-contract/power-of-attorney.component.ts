import { Component, CUSTOM_ELEMENTS_SCHEMA } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';

/** Tells somebody who acts for the contract partner what to send in. */
@Component({
  selector: 'app-power-of-attorney',
  imports: [TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <p>{{ 'CONTRACT.TEXT.AUTHENTICATION.DESCRIPTION' | translate }}</p>
    <b>{{ 'CONTRACT.TEXT.AUTHENTICATION.TITLE' | translate }}</b>
    @for (step of ['AUTHORITY', 'MAIL']; track step) {
      @if ('CONTRACT.TEXT.AUTHENTICATION.STEPS.' + step | translate; as content) {
        <nuvra-ui-rte-renderer [content]="content" />
      }
    }
  `,
  host: { class: 'stack' },
})
export class PowerOfAttorneyComponent {}
