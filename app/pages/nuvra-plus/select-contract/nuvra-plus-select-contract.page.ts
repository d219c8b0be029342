/*
 * Lets the customer pick one of the account's contracts and asks the bundle service whether it can
 * be combined. The list follows the account, the choice is kept as a key, and the selected
 * contract is computed from both. `goOn` sends that contract through the shared sending helper; a
 * yes opens the conditions with the encrypted id in the router state, while a no or a failure
 * shows an error and stays here.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ContractService } from '../../../services/contract/contract.service';
import { ResetService } from '../../../services/general/reset.service';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { ModalService } from '../../../services/modal/modal.service';
import { NuvraPlusService } from '../../../services/nuvra-plus/nuvra-plus.service';
import { Sending } from '../../../shell/form/sending';
import { ownContracts } from '../../../shell/page/own-contracts';
import { pageAccount } from '../../../shell/page/page-account';
import { SharedComponentsModule } from '../../../shell/shared-components.module';
import { joiningPaths, joiningReport, type JoiningState } from '../joining';
import { JoiningStepComponent } from '../joining-step.component';
import { holderOf, keyOf, refusalOf } from './choice-rules';

const source = '[src:app:pages:nuvra-plus:select-contract:nuvra-plus-select-contract.page]:';

/** Step 1: the customer chooses the contract to combine, and the supplier says whether it may be. */
@Component({
  selector: 'app-nuvra-plus-select-contract',
  imports: [IonContent, JoiningStepComponent, SharedComponentsModule, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'nuvra-plus-select-contract.page.html',
  styleUrl: '../../../shell/contract-switch/contract-selection.modal.css',
  // while it waits the list keeps a card's room: a second tap on "reload" must not hit the way back
  styles: `
    fieldset {
      margin-top: 0;
      border-radius: var(--nuvra-border-radius);

      &[aria-busy='true']:not(:has(label)) {
        height: 140px;
      }
    }
  `,
})
export class NuvraPlusSelectContractPage {
  private readonly contractService = inject(ContractService);
  private readonly nuvraplusService = inject(NuvraPlusService);
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);
  private readonly resetService = inject(ResetService);
  private readonly nav = inject(NavController);
  /**
   * Runs the check, and its busy flag also feeds `status`.
   */
  private readonly check = new Sending(source);
  protected readonly paths = joiningPaths;
  protected readonly holderOf = holderOf;
  protected readonly keyOf = keyOf;

  protected readonly account = pageAccount({
    load: ({ type, links }) => this.contractService.getContracts(false, links, type),
  });
  private readonly list = ownContracts(this.account);
  protected readonly contracts = computed(() => this.list().data);
  /**
   * A running check is reported as PENDING although the list is already there, so the template has
   * one waiting state for both loading and checking.
   */
  protected readonly status = computed(() => (this.check.busy() ? 'PENDING' : this.list().status));
  /**
   * Holds the key from `keyOf`, not the contract itself: a reload brings new objects, which would
   * no longer be identical to a stored one.
   */
  protected readonly choice = signal<string | undefined>(undefined);
  /**
   * Falls back to the first contract when nothing is chosen or the key has gone from the list.
   * With contracts A and B and B chosen, a reload that brings just A selects A; an empty list
   * gives undefined.
   */
  protected readonly selectedContractForBundle = computed(
    () => this.contracts().find((contract) => keyOf(contract) === this.choice()) ?? this.contracts().at(0),
  );

  protected goOn(): Promise<void> {
    // Read once, so the contract that was checked is also the one handed on, even if the choice
    // changes while the answer is awaited.
    const contract = this.selectedContractForBundle();
    // Must be taken before the request starts, since it is compared with the page that is there
    // when the answer comes.
    const samePage = this.resetService.watchPage();
    return this.check.run({
      // without its encrypted id the last step had no link to share
      send: async () => !!contract?.encryptedId && this.nuvraplusService.checkIfBundleIsPossible(contract),
      saved: async (possible) => {
        // A late answer is dropped, so it neither navigates nor opens an error over another page.
        if (!samePage()) return;
        // `possible` is also false when the contract has no encrypted id; the service isn't asked
        // then. The refusal is worded by the delivery status of the account's record, not by a
        // status of the chosen contract.
        if (possible) await this.openConditions({ selectedContractEncryptedId: contract?.encryptedId });
        else await this.modalService.showError('nuvra-plus', refusalOf(this.account.record()?.deliveryStatus));
      },
      failed: async () => {
        // Without refusal options, because here the check itself failed and nothing is known about
        // the contract.
        if (samePage()) await this.modalService.showError('nuvra-plus');
      },
    });
  }

  private async openConditions(state: JoiningState): Promise<void> {
    // The report follows the navigation, so a navigation that throws isn't counted as a submit.
    // The tracking call isn't awaited and can't hold up the customer.
    await this.nav.navigateForward(joiningPaths.conditions, { state });
    const report = joiningReport(TrackingCategory.CONVERSION, TrackingId.SELECT_CONTTRACT);
    void this.trackingService.trackEvent(TrackingEvent.SUBMIT, report);
  }
}
