/*
 * Tells the customer how adding the contract went and leads on from there. Both ways out, to the
 * list of contracts and the plain closing, go through leave, which lets only the first tap pass,
 * navigates away from the form if it is still open, and closes the sheet. What follows, the
 * contract selection or the report, waits for that closing. Reading the accounts anew hangs on the
 * view's leaving instead, so it also happens when neither button was used.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { ContractAccountService } from '../../../services/contract/contract-account.service';
import { LookupService } from '../../../services/contract/lookup.service';
import { previousPage } from '../../../services/general/navigation';
import { ResetService } from '../../../services/general/reset.service';
import { TrackingEvent } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { SheetService } from '../../../services/modal/sheet.service';
import { addContractPath } from '../../../shell/contract-switch/contract-tracking';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { confirmation } from './add-contract-tracking';

export type AddContractResult = 'STATUS_SUCCESS' | 'STATUS_FAILED';

/** Says whether the contract was added. */
@Component({
  selector: 'app-add-contract-info',
  imports: [SheetComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <nuvra-modal>
      @if (added()) {
        <nuvra-ui-icon class="sign" name="rating_positive" scheme="turquoise" aria-hidden="true" />
        <nuvra-ui-headline
          size="h4"
          scheme="turquoise"
          [text]="'CONTRACT.TEXT.AUTHENTICATION.SUCCESS.TITLE' | translate"
        />
        <p>{{ 'CONTRACT.TEXT.AUTHENTICATION.SUCCESS.TEXT' | translate }}</p>
        <nuvra-ui-button
          full-width-on-mobile
          [text]="'CONTRACT.TEXT.AUTHENTICATION.SUCCESS.BUTTON' | translate"
          (click)="showContracts()"
        />
      } @else {
        <nuvra-ui-icon class="sign" name="alert" scheme="red" aria-hidden="true" />
        <nuvra-ui-headline size="h4" scheme="red" [text]="'CONTRACT.TEXT.AUTHENTICATION.ERROR.TITLE' | translate" />
        <p>{{ 'CONTRACT.TEXT.AUTHENTICATION.ERROR.TEXT' | translate }}</p>
      }
      <nuvra-ui-link hide-icon [text]="'ERROR.CLOSE' | translate" (click)="closeModal()" />
    </nuvra-modal>
  `,
  styleUrl: '../../../shell/sheet/sheet.css',
})
export class AddContractInfoModal {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly lookupService = inject(LookupService);
  private readonly resetService = inject(ResetService);
  private readonly sheetService = inject(SheetService);
  private readonly trackingService = inject(TrackingService);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly close = sheetCloser();
  readonly type = input.required<AddContractResult>();
  /**
   * Decides more than the picture: without success there is no new reading of the accounts and no
   * report on closing.
   */
  protected readonly added = computed(() => this.type() === 'STATUS_SUCCESS');
  /**
   * Never set back, as a sheet that was left is not used again. The template does not read it, so
   * it needs no signal.
   */
  private leaving = false;

  /** However the sheet is closed, the new account is listed afterwards. */
  async ionViewWillLeave(): Promise<void> {
    // After a failure the list has not changed, and after a logout there is no customer left to
    // read it for.
    if (!this.added() || this.resetService.loggedOut) return;
    // The backend type is awaited first, because the accounts are requested with it.
    await this.contractAccountService.getContractAccounts(true, await this.lookupService.getBackendType());
  }

  protected async showContracts(): Promise<void> {
    // The second sheet opens only once this one is closed; a second tap ends here and opens
    // nothing.
    if (!(await this.leave())) return;
    const sheet = import('../../../shell/contract-switch/contract-selection.modal').then(
      (m) => m.ContractSelectionModal,
    );
    await this.sheetService.open(sheet, {
      inputs: { contractId: this.contractAccountService.getSelectedContract().id },
    });
  }

  protected async closeModal(): Promise<void> {
    // The order matters: leave is called first, so the sheet closes after a failure too. Only the
    // report below is kept for a success, and a second tap does not repeat it.
    if (!(await this.leave()) || !this.added()) return;
    const condition = this.contractAccountService.getSelectedContract().type;
    void this.trackingService.trackEvent(TrackingEvent.CLOSE, { ...confirmation, condition });
  }

  /** Leaves the form too, unless the customer did not wait there. False for a second tap. */
  private async leave(): Promise<boolean> {
    if (this.leaving) return false;
    // Set before anything is awaited. Two quick taps can't both pass the test above, which would
    // navigate back twice.
    this.leaving = true;
    // replaced, or the filled form would stay behind in its tab
    if (this.router.url.startsWith(addContractPath))
      void this.nav.navigateBack(previousPage(this.router), { replaceUrl: true });
    // The navigation above is not awaited, so the sheet closes without waiting for the page
    // beneath it to change. Callers go on only after this line.
    await this.close();
    return true;
  }
}
