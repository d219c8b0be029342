import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { firstValueFrom } from 'rxjs';
import { MfaService } from '../../services/mfa/mfa.service';
import { BusyDirective } from '../busy/busy.directive';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';
import { accountWithMfa } from './account-with-mfa';

/** Asks whether the second factor is really to go. */
@Component({
  selector: 'app-mfa-deactivate',
  imports: [BusyDirective, SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      <div [busy]="pendingDeactivation()">
        <nuvra-ui-headline size="h4" [text]="'MFA.DEACTIVATE.MODAL.TITLE' | translate" />
        <p>{{ 'MFA.DEACTIVATE.MODAL.DESCRIPTION' | translate }}</p>
        <p>{{ 'MFA.DEACTIVATE.MODAL.HINT' | translate }}</p>
        <nuvra-ui-button full-width [text]="'MFA.DEACTIVATE.MODAL.BUTTON' | translate" (click)="deactivateMfa()" />
        <nuvra-ui-link hide-icon [text]="'MFA.CLOSE' | translate" (click)="closeModal()" />
      </div>
    </nuvra-modal>
  `,
  styleUrl: '../modals/sheet.css',
})
export class MfaDeactivateModal {
  private readonly mfaService = inject(MfaService);
  private readonly selectedContract = accountWithMfa();
  protected readonly pendingDeactivation = signal(false);
  protected readonly closeModal = sheetCloser();

  protected async deactivateMfa(): Promise<void> {
    const { contract, type } = this.selectedContract();
    if (!type || !contract?.links.length) return;
    this.pendingDeactivation.set(true);
    await this.mfaService.deactivateMfa(contract.links, type);
    this.pendingDeactivation.set(false);
    if (!(await firstValueFrom(this.mfaService.mfaDeleteStatusObs)).success) return;
    this.mfaService.getMfaStatus(true, contract.links, type);
    await this.closeModal();
  }
}
