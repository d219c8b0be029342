/*
 * Works out how far a move has come for the selected account and publishes it as a load state.
 * Contracts, account list and selection are combined, and each change starts a new evaluation that
 * replaces the one still running. A contract that is taken along is judged by the start of its
 * successor, any other by its own dates and delivery status. Leaving the account puts the state
 * back to undecided and drops a lookup under way.
 */
import { inject, Injectable } from '@angular/core';
import { BehaviorSubject, combineLatest, EMPTY, from, switchMap, takeUntil } from 'rxjs';
import { type BaseContract, fromNxContract, withId } from '../contract/contract';
import type { ContractAccount } from '../contract/contract-account';
import { ContractAccountService } from '../contract/contract-account.service';
import { ContractService } from '../contract/contract.service';
import type { LoadState } from '../general/cached-load';
import { ResetService } from '../general/reset.service';
import { ProductSwitchService } from '../product-switch/product-switch.service';
import { deliveryProcess, type HomeMoveData, isTakenAlong, takeAwayProcess } from './home-move';

const undecided: LoadState<HomeMoveData | undefined> = { status: 'INIT', type: 'NX', data: undefined };

/** Where the selected account of the newer platform stands with a move. The move itself runs on the supplier's site. */
@Injectable({ providedIn: 'root' })
export class HomeMoveService {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly contractService = inject(ContractService);
  private readonly productSwitchService = inject(ProductSwitchService);
  private readonly states = new BehaviorSubject(undecided);
  /** Never pending or failed: it stays undecided until all is known. */
  readonly homeMoveObservable = this.states.asObservable();
  /** Outlasts a new load of the list. */
  private accounts: ContractAccount[] = [];

  constructor() {
    const { accountLeft } = inject(ResetService);
    accountLeft.subscribe(() => this.states.next(undecided));
    const { nx, selectedContractAccount } = this.contractAccountService;
    // Nothing is evaluated before all three sources have delivered once; after that, a change in
    // one of them is enough.
    combineLatest([this.contractService.nx, nx, selectedContractAccount])
      .pipe(
        switchMap(([contracts, accounts, { id, contract: account }]) => {
          // An empty list, as during a new load, doesn't replace the last filled one, or the
          // successor could no longer be found by its id.
          if (accounts.data.length > 0) this.accounts = accounts.data;
          const contract = contracts.data.items.map(fromNxContract).find(withId(id));
          // `EMPTY` publishes nothing, so subscribers keep the state they have until contract,
          // account and list are all there.
          if (!contract || !account || this.accounts.length === 0) return EMPTY;
          // Without `takeUntil`, an answer for the old account could arrive after the reset and
          // overwrite the undecided state.
          return from(this.getHomeMoveProcess(contract, account)).pipe(takeUntil(accountLeft));
        }),
      )
      .subscribe((data) => this.states.next({ status: 'SUCCESS', type: 'NX', data }));
  }

  showSuccessModal(): Promise<void> {
    return this.productSwitchService.openSuccessModal();
  }

  private async getHomeMoveProcess(contract: BaseContract, account: ContractAccount): Promise<HomeMoveData> {
    const newAccount = isTakenAlong(contract) && this.getNewContract(contract.newContractId);
    // Also taken when the contract is taken along but its successor isn't in the list; its own
    // dates decide then.
    if (!newAccount) return { homeMoveProcess: deliveryProcess(contract, account.deliveryStatus) };
    const newContract = await this.contractService.getNxContract(newAccount.links);
    return takeAwayProcess(newContract?.supplyStart);
  }

  private getNewContract(id: string | undefined): ContractAccount | undefined {
    // The id is turned into text before the strict comparison, so one sent as a number still
    // matches.
    return this.accounts.find((account) => account.id === String(id));
  }
}
