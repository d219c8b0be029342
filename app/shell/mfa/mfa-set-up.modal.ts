/*
 * Sends the customer to the registration of a second factor, with links to authenticator apps and
 * to a further explanation on the way. Both kinds of outside page go through one private method,
 * which opens the browser and logs a failure. The explanation is a sheet of its own, loaded when
 * it is asked for; none of these steps closes this sheet.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Device } from '../../platform/device';
import { EnvironmentProvider } from '../../services/config-providers/environment.provider';
import { BrowserService } from '../../services/general/browser.service';
import { LoggingService } from '../../services/general/logging.service';
import { SheetService } from '../../services/modal/sheet.service';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

/**
 * Marks the log entries that come from here.
 */
const source = '[src:app:shell:mfa:mfa-set-up.modal]:';

/** Leads to the page on which the customer registers a second factor. */
@Component({
  selector: 'app-mfa-set-up',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'MFA.SETUP.TITLE' | translate" />
      <p>{{ 'MFA.SETUP.DESCRIPTION' | translate }}</p>
      <p>{{ 'MFA.HINT' | translate }}</p>
      <nuvra-ui-link [text]="'MFA.MORE.LINK' | translate" (click)="openMfaInfoModal()" />
      <nuvra-ui-accordion>
        <nuvra-ui-accordion-pane slot="apps" [paneTitle]="'MFA.SETUP.ACCORDION.LABEL' | translate">
          <p>{{ 'MFA.SETUP.ACCORDION.DESCRIPTION' | translate }}</p>
          @for (app of authenticators; track app) {
            <nuvra-ui-link
              [text]="'MFA.SETUP.AUTHENTICATOR.' + app | translate"
              (click)="openAuthenticatorStoreLink(app)"
            />
          }
        </nuvra-ui-accordion-pane>
      </nuvra-ui-accordion>
      <nuvra-ui-button full-width-on-mobile [text]="'MFA.SETUP.BUTTON' | translate" (click)="openMfaLink()" />
      <nuvra-ui-link hide-icon [text]="'MFA.CLOSE' | translate" (click)="closeModal()" />
    </nuvra-modal>
  `,
  styleUrl: '../sheet/sheet.css',
  styles: `
    nuvra-ui-accordion {
      display: block;
      margin-top: var(--nuvra-padding);
    }
  `,
})
export class MfaSetUpModal {
  private readonly browserService = inject(BrowserService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly sheetService = inject(SheetService);
  private readonly device = inject(Device);
  private readonly log = inject(LoggingService);
  protected readonly closeModal = sheetCloser();
  /**
   * Each name ends a translation key, such as 'MFA.SETUP.AUTHENTICATOR.GOOGLE', and begins a key
   * for the browser service, such as 'GOOGLE_IOS'. A new name needs both. The const assertion also
   * limits openAuthenticatorStoreLink to these names.
   */
  protected readonly authenticators = ['GOOGLE', 'MICROSOFT', 'AUTHENTICATOR'] as const;

  protected async openMfaInfoModal(): Promise<void> {
    // The sheet service takes the promise as it is, so the code of the other sheet is fetched only
    // on this press.
    const sheet = import('./mfa-info.modal').then((m) => m.MfaInfoModal);
    await this.sheetService.open(sheet);
  }

  protected openAuthenticatorStoreLink(app: (typeof this.authenticators)[number]): Promise<void> {
    // 'MICROSOFT' becomes 'MICROSOFT_IOS' on ios and 'MICROSOFT_ANDROID' on every other platform.
    const key = `${app}_${this.device.platform === 'ios' ? 'IOS' : 'ANDROID'}`;
    return this.open(key, 'Failed to open authenticator store link in browser!');
  }

  /** At its end the registration page opens a link of the app, which asks for a new login. */
  protected openMfaLink(): Promise<void> {
    return this.open(this.environmentProvider.environment.sMfaRegistration, 'Failed to open 2FA link in browser!');
  }

  private async open(page: string, failure: string): Promise<void> {
    try {
      await this.browserService.openUrlInBrowser(page);
    } catch (error) {
      // The error ends here and is not thrown on: the promise given to the click resolves, and the
      // log is the only place where this class reports the failure.
      this.log.error(source, failure, error);
    }
  }
}
