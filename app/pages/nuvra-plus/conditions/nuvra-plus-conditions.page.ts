/*
 * Shows the conditions and carries the contract chosen in the step before on to the share step.
 * The encrypted id arrives in the router state, is picked up while the page is constructed, and
 * leaves again in the state of the forward navigation. The tick is a signal of this page instance,
 * so a new instance starts unticked.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { BrowserService } from '../../../services/general/browser.service';
import { ContractHeaderComponent } from '../../../shell/contract-switch/contract-header.component';
import { TickedDirective } from '../../../shell/form/typed.directive';
import { pageAccount } from '../../../shell/page/page-account';
import { handedContract, joiningPaths, type JoiningState } from '../joining';
import { JoiningStepComponent } from '../joining-step.component';

/** Step 2: the conditions of the programme. That they are accepted is neither kept nor sent. */
@Component({
  selector: 'app-nuvra-plus-conditions',
  imports: [ContractHeaderComponent, IonContent, JoiningStepComponent, TickedDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'nuvra-plus-conditions.page.html',
  styles: `
    .consent {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr);
      align-items: start;
      gap: var(--nuvra-margin-small);
      margin-bottom: var(--nuvra-margin-small);
    }

    p {
      margin: 0;
    }
  `,
})
export class NuvraPlusConditionsPage {
  private readonly nav = inject(NavController);
  protected readonly browserService = inject(BrowserService);
  protected readonly paths = joiningPaths;
  protected readonly account = pageAccount();
  /**
   * Has to run as a field initialiser below `account`: handedContract injects the router, reads
   * the navigation still under way and notes the account's id at that moment.
   */
  private readonly selectedContractEncryptedId = handedContract(this.account);
  protected readonly conditionsAccepted = signal(false);

  protected async goOn(): Promise<void> {
    // The id is undefined after a switch of account; the share step then leads back to the choice
    // of a contract.
    const state: JoiningState = { selectedContractEncryptedId: this.selectedContractEncryptedId() };
    await this.nav.navigateForward(joiningPaths.share, { state });
  }
}
