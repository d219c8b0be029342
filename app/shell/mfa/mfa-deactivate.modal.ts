/*
 * Removes the second factor of the selected account once the customer confirms. The press hands
 * the account's links and type to the service, and the outcome is read from the service's stream.
 * Only a success loads the status anew and closes the sheet; the busy state of the sending shows
 * as loading on the sheet meanwhile.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { MfaService } from '../../services/mfa/mfa.service';
import { Sending } from '../form/sending';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';
import { accountWithMfa } from './account-with-mfa';

/** Asks whether the second factor is really to go. */
@Component({
  selector: 'app-mfa-deactivate',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal [loading]="sending.busy()">
      <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'MFA.DEACTIVATE.MODAL.TITLE' | translate" />
      <p>{{ 'MFA.DEACTIVATE.MODAL.DESCRIPTION' | translate }}</p>
      <p>{{ 'MFA.DEACTIVATE.MODAL.HINT' | translate }}</p>
      <nuvra-ui-button
        full-width-on-mobile
        [text]="'MFA.DEACTIVATE.MODAL.BUTTON' | translate"
        (click)="deactivateMfa()"
      />
      <nuvra-ui-link hide-icon [text]="'MFA.CLOSE' | translate" (click)="closeModal()" />
    </nuvra-modal>
  `,
  styleUrl: '../sheet/sheet.css',
})
export class MfaDeactivateModal {
  private readonly mfaService = inject(MfaService);
  private readonly account = accountWithMfa();
  protected readonly sending = new Sending('[src:app:shell:mfa:mfa-deactivate.modal]:', 'customer');
  protected readonly closeModal = sheetCloser();

  protected async deactivateMfa(): Promise<void> {
    const type = this.account.type();
    const links = this.account.links();
    // Until an account is selected and has links, a press does nothing.
    if (!type || !links.length) return;
    await this.sending.run({
      send: async () => {
        await this.mfaService.deactivateMfa(links, type);
        // The result comes through the stream and not from the call above, so the stream is read
        // only after that call has ended.
        return firstValueFrom(this.mfaService.mfaDeleteStatusObs);
      },
      // the service has told the customer either way
      saved: async ({ success }) => {
        // The sheet stays open after a failure, and the customer can press again or close it.
        if (!success) return;
        // Runs the load of accountWithMfa again, which asks for the status. It comes before the
        // closing, as this account lasts only as long as the sheet.
        this.account.reload();
        await this.closeModal();
      },
    });
  }
}
