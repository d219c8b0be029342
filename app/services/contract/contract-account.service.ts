import { inject, Injectable, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NavController } from '@ionic/angular/common';
import { asapScheduler, auditTime, BehaviorSubject, combineLatest, filter, map, type Observable } from 'rxjs';
import { AuthenticationService } from '../authentication/authentication.service';
import { DeviceAuthenticationService } from '../authentication/device-authentication.service';
import { CachedLoad, type LoadState } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { isNotingReading } from '../general/navigation';
import { codeOf } from '../general/refusals';
import { ResetService } from '../general/reset.service';
import { ModalService } from '../modal/modal.service';
import { SheetService } from '../modal/sheet.service';
import { type ContractSelection, ContractStorageService } from '../storage/contract-storage.service';
import { type AccountLists, chooseAccount, isSettled } from './account-choice';
import {
  type AccountType,
  type AutoregistrationAccount,
  backendSegment,
  type BackendType,
  type BaseAccount,
  type ContractAccount,
} from './contract-account';
import { endOfSession } from './failed-lists';
import { LegacyService } from './legacy.service';
import { explainsMissingAccount, noAccountSheet } from './no-account-sheet';
import { NxService } from './nx.service';
import { usableAccounts } from './usable-accounts';

const source = '[src:app:services:contract:contract-account.service]:';
const businessSegments = ['B', 'BT', 'S3', 'S4', 'S5', 'S6', 'S7', 'S8', 'S9'];

/** The account that every screen is about; without `contract` none is selected. */
export interface SelectedContractAccount {
  id: string;
  contract?: ContractAccount;
  type?: AccountType;
}

const nothingSelected: SelectedContractAccount = { id: '' };

/** The customer's contract accounts on both backends, and the selected one. */
@Injectable({ providedIn: 'root' })
export class ContractAccountService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly authService = inject(AuthenticationService);
  private readonly deviceAuthService = inject(DeviceAuthenticationService);
  private readonly modalService = inject(ModalService);
  private readonly sheetService = inject(SheetService);
  private readonly contractStorage = inject(ContractStorageService);
  private readonly nav = inject(NavController);
  private readonly resetService = inject(ResetService);
  private readonly log = inject(LoggingService);

  private readonly nxAccounts = new CachedLoad<ContractAccount[]>(source, 'NX', [], { forgetOn: ['LOGOUT'] });
  private readonly legacyAccounts = new CachedLoad<ContractAccount[]>(source, 'Legacy', [], { forgetOn: ['LOGOUT'] });
  private readonly autoregistrations = new CachedLoad<AutoregistrationAccount[]>(source, 'Legacy', [], {
    forgetOn: ['LOGOUT'],
  });
  readonly nx = this.nxAccounts.state;
  readonly legacy = this.legacyAccounts.state;
  readonly legacyAutoregistration = this.autoregistrations.state;
  private readonly allLists = combineLatest({
    nx: this.nx,
    legacy: this.legacy,
    autoregistration: this.legacyAutoregistration,
  });
  private readonly lists = toSignal(this.allLists, { requireSync: true });
  readonly selectedContractAccount = new BehaviorSubject(nothingSelected);
  /** Everything has answered, and there was no account to select. */
  readonly nothingToShow = signal(false);

  /** Whether the last fetch of a list worked; absent before it. */
  readonly nxContractsFetched = fetched(this.nx);
  readonly legacyContractsFetched = fetched(this.legacy);

  private backendType: BackendType = 'LegacyNX';
  /** The account looked at last, maybe in an earlier run. */
  private last?: ContractSelection;
  private loggedOut = false;
  private validating = false;

  constructor() {
    this.resetService.resetObservable.subscribe((event) => {
      if (event === 'INIT') this.loggedOut = false;
      if (event !== 'LOGOUT') return;
      this.loggedOut = true;
      this.selectedContractAccount.next(nothingSelected);
    });
    this.initService();
  }

  /** Ends when the requests are sent; the streams tell the rest. */
  async getContractAccounts(force: boolean, backendType: BackendType | undefined): Promise<void> {
    if (!backendType || !['NX', 'Legacy', 'LegacyNX'].includes(backendType)) {
      this.log.error(source, 'could not fetch contracts because of wrong backendtype', backendType);
      return;
    }
    // not once for the app's run: the next customer may have signed in since its start
    this.last = await this.contractStorage.getContractSelection();
    // a login that can't be renewed now is the lists' failure
    if (!(await this.authService.isAuthenticated().catch(() => true))) {
      if (this.loggedOut) return; // whoever asked has signed out meanwhile
      throw new Error('Nobody is signed in');
    }
    this.backendType = backendType;
    if (backendType.includes('Legacy')) this.getLegacyAccounts(force);
    if (backendType.includes('NX')) this.getNxContractAccounts(force);
  }

  getSelectedContract(): SelectedContractAccount {
    return this.selectedContractAccount.value;
  }

  /** Leaves one account for another: no service still holds the old one's data when the new one is announced. */
  async switchAccount(id: string, type: AccountType): Promise<void> {
    this.resetService.contractSwitch();
    await this.selectContractAccount(id, type);
  }

  async selectContractAccount(id: string, type: AccountType): Promise<void> {
    const accounts = type === 'NX' ? this.nxAccounts.cache : this.legacyAccounts.cache;
    const account = accounts.find((each) => each.id === id);
    await this.contractStorage.saveContractSelection(id, type);
    if (this.loggedOut) return;
    this.selectedContractAccount.next({ id, contract: account, type });
  }

  convertToBaseContract(accounts: ContractAccount[], type: AccountType): BaseAccount[] {
    return (type === 'NX' ? this.nxService : this.legacyService).createBaseAccounts(accounts);
  }

  checkForBusinessCustomer(account: ContractAccount | undefined): boolean {
    const { customerType, customerSegment } = account ?? {};
    return String(customerType).includes('BUSINESS') || businessSegments.includes(customerSegment ?? '');
  }

  private getNxContractAccounts(force: boolean): void {
    this.nxAccounts.pending();
    this.nxAccounts.load(force, true, () => this.listNxAccounts(), {
      prepare: usableAccounts,
      failed: (error) => this.handleFailedContractAccountFetching(error),
    });
  }

  /** Whoever has the older backend too may have no account here: the platform refuses such a list, and says why. */
  private async listNxAccounts(): Promise<ContractAccount[] | undefined> {
    try {
      return await this.nxService.getContractAccount();
    } catch (error) {
      if (this.backendType === 'LegacyNX' && explainsMissingAccount(codeOf(error))) return [];
      throw error;
    }
  }

  private getLegacyAccounts(force: boolean): void {
    this.legacyAccounts.pending();
    this.legacyAccounts.load(force, true, () => this.legacyService.getContractAccount(), {
      prepare: usableAccounts,
      received: () => this.getLegacyAutoregistrationAccounts(),
      failed: (error) => this.handleFailedContractAccountFetching(error),
    });
  }

  private getLegacyAutoregistrationAccounts(): void {
    this.autoregistrations.load(true, true, () => this.legacyService.getAutoregistrationContractAccounts(), {
      failed: (error) => this.handleFailedContractAccountFetching(error),
    });
  }

  private initService(): void {
    this.allLists
      // after all that one event does: a logout empties list after list, and a failed one may sign the customer out
      .pipe(auditTime(0, asapScheduler))
      .subscribe((lists) => {
        if (this.loggedOut) return this.nothingToShow.set(false);
        this.saveNumberOfContractsToStorage(lists.nx, lists.legacy);
        if (!this.getSelectedContract().contract) this.selectByItself(lists);
      });
  }

  private selectByItself(lists: AccountLists): void {
    const { account, validate, missing } = chooseAccount(lists, this.backendType, this.last);
    if (account) {
      this.selectedContractAccount.next(account);
      // the last one is still remembered while its list has only failed
      if (!this.last || lists[backendSegment(this.last.contractType)].status !== 'FAILED')
        void this.contractStorage.saveContractSelection(account.id, account.type);
    }
    if (validate) void this.showContractValidationModal(lists.autoregistration.data, account !== undefined);
    if (missing) this.explainMissingAccount();
  }

  /** For the time without a connection. A list that has failed says nothing of the accounts. */
  private saveNumberOfContractsToStorage(...lists: LoadState<unknown[]>[]): void {
    if (!isSettled(...lists) || lists.some(({ status }) => status === 'FAILED')) return;
    void this.contractStorage.saveNumberOfContracts(lists.flatMap(({ data }) => data).length);
  }

  /** Asks for the postcode of new contracts. What the customer does there changes the accounts. */
  async showContractValidationModal(
    unvalidatedContracts: AutoregistrationAccount[],
    swipeToClose = false,
  ): Promise<void> {
    if (this.validating) return;
    this.validating = true;
    try {
      const sheet = import('../../shell/contract-validation/contract-validation.modal');
      const component = sheet.then((m) => m.ContractValidationModal);
      const inputs = { unvalidatedContracts };
      const { closed } = await this.sheetService.open(component, { inputs, swipeToClose, backdropDismiss: false });
      await closed;
      if (!this.loggedOut) await this.getContractAccounts(true, 'Legacy');
    } finally {
      this.validating = false;
    }
  }

  /** Says once that no list holds an account: the customer must not wait on. */
  private explainMissingAccount(): void {
    if (this.validating || this.nothingToShow()) return;
    this.nothingToShow.set(true);
    const reloadFunction = (close: () => Promise<unknown>) => void close().then(() => this.loadAgain());
    const until = this.selectedContractAccount.pipe(filter(({ contract }) => contract !== undefined));
    const reload = { reloadButton: true, reloadFunction, showCloseLink: true, until };
    void this.modalService.showError(undefined, { ...noAccountSheet(), ...reload });
  }

  /** Another try when there was nothing to show. With a fresh start of the app a login that is not kept would end. */
  async loadAgain(): Promise<void> {
    this.nothingToShow.set(false);
    await this.getContractAccounts(true, this.backendType);
  }

  /** Signs the customer out when a failed list leaves them without any account. */
  handleFailedContractAccountFetching(failure?: unknown): void {
    const reason = endOfSession(failure, this.lists(), this.backendType);
    if (reason) void this.failedContractAccountFetchingLogout(reason);
  }

  async failedContractAccountFetchingLogout(options = noAccountSheet()): Promise<void> {
    this.loggedOut = true;
    await (await this.deviceAuthService.loginOptionModal)?.close();
    await this.authService.logoutUser();
    if (!isNotingReading()) await this.nav.navigateRoot('/login');
    await this.modalService.showError('login', options);
  }
}

/** How the last fetch of a list ended. */
const fetched = (list: Observable<LoadState<unknown>>) =>
  toSignal(
    list.pipe(
      filter(({ status }) => status !== 'PENDING'),
      map(({ status }) => (status === 'INIT' ? undefined : status === 'SUCCESS')),
    ),
  );
