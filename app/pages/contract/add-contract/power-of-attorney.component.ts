import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { BrowserService } from '../../../services/general/browser.service';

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
        <nuvra-ui-rte-renderer [content]="content" (click)="openOutside($event)" />
      }
    }
  `,
  host: { class: 'stack' },
})
export class PowerOfAttorneyComponent {
  private readonly browserService = inject(BrowserService);

  /** The form must not take the app's place. */
  protected async openOutside(event: Event): Promise<void> {
    const link = event.composedPath().find((target) => target instanceof HTMLAnchorElement);
    if (!link?.protocol.startsWith('http')) return;
    event.preventDefault();
    await this.browserService.openInAppBrowser(link.href);
  }
}
