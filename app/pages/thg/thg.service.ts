/*
 * Works out whether the selected account can claim the premium and publishes the result as one
 * load state. A run follows the account, then the remote config, then the customer's data, and at
 * last joins bank data and consent into a verdict. Each of these steps sits in a `switchMap`, so a
 * newer account or config drops the work begun for the older one. `openThg` acts on the latest
 * published state and on the parameters which the same run has stored, so it needs a run that is
 * still going.
 */
import { inject, Injectable } from '@angular/core';
import {
  BehaviorSubject,
  combineLatest,
  filter,
  map,
  type Observable,
  of,
  startWith,
  type Subscription,
  switchMap,
  take,
} from 'rxjs';
import { EnvironmentProvider } from '../../services/config-providers/environment.provider';
import { type ThgConfig, ThgProvider } from '../../services/config-providers/thg.provider';
import { BankService } from '../../services/contract-data/bank.service';
import type { AccountType } from '../../services/contract/contract-account';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { CommunicationService } from '../../services/customerdata/communication.service';
import { CustomerService } from '../../services/customerdata/customer.service';
import { RemoteConfigService } from '../../services/firebase/remote-config.service';
import { BrowserService } from '../../services/general/browser.service';
import type { LoadState } from '../../services/general/cached-load';
import { LoggingService } from '../../services/general/logging.service';
import { reloadApp } from '../../services/general/navigation';
import { getLink } from '../../services/general/resource-links';
import { transformObjectToUrlParameter } from '../../services/general/url-parts';
import { ModalService } from '../../services/modal/modal.service';
import { SheetService } from '../../services/modal/sheet.service';
import type { ShownAccount } from '../../shell/page/page-account';
import { openDeliveryChannel } from '../../services/customerdata/open-delivery-channel';
import {
  type BankdataCheck,
  hasConsent,
  legacyBankdata,
  nxBankdata,
  type ThgCheckResult,
  type ThgParameters,
  thgParametersToPass,
  verdictOf,
} from './thg-rules';

const source = '[src:app:pages:thg:thg.service]:';

type ThgState = LoadState<ThgCheckResult | undefined>;
const state = (status: ThgState['status'], data?: ThgCheckResult): ThgState => ({ status, type: 'UNIFIED', data });

/** What is read from each outcome of a load; nothing after a failure. */
const outcomes = <T, R>(states: Observable<LoadState<T>>, read: (data: T) => R): Observable<R | undefined> =>
  states.pipe(
    filter(({ status }) => status === 'SUCCESS' || status === 'FAILED'),
    map(({ status, data }) => (status === 'SUCCESS' ? read(data) : undefined)),
  );

/** Whether the selected account can claim the GHG premium, and the way to the partner or to what is missing. */
@Injectable({ providedIn: 'root' })
export class ThgService {
  private readonly thgProvider = inject(ThgProvider);
  private readonly remoteConfig = inject(RemoteConfigService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly customerService = inject(CustomerService);
  private readonly communicationService = inject(CommunicationService);
  private readonly bankService = inject(BankService);
  private readonly browserService = inject(BrowserService);
  private readonly modalService = inject(ModalService);
  private readonly sheetService = inject(SheetService);
  private readonly log = inject(LoggingService);
  /**
   * Holds the latest state for `openThg` to read and gives late subscribers a value at once.
   */
  private readonly states = new BehaviorSubject(state('INIT'));
  readonly thgIsPossibleObs = this.states.asObservable();
  private run?: Subscription;
  /**
   * Filled by `check` before the verdict is out, and read when the partner's page is opened.
   */
  private parametersToPass: ThgParameters = {};

  /** Follows the selected account, its bank data and its delivery channel until `endThgCheck`. */
  initThgCheck(): void {
    this.start(false);
  }

  /** After a failure: checks again, and trusts no cache. */
  refetchData(): void {
    this.start(true);
  }

  /**
   * Unsubscribes first, so that no late answer can replace the INIT state. The parameters go too,
   * since they belong to the account that was checked.
   */
  endThgCheck(): void {
    this.run?.unsubscribe();
    this.parametersToPass = {};
    this.states.next(state('INIT'));
  }

  /** Opens the partner's page, or the sheet for what is missing; nothing while there is no result. */
  async openThg(): Promise<void> {
    const { type } = this.contractAccountService.getSelectedContract();
    // Before a result `data` is undefined, and the empty object lets the checks below fall through
    // to the plain return.
    const { thgIsPossible, modalToShow, bankdata } = this.states.value.data ?? {};
    // Has to come before the test for `bankdata`: a positive verdict carries none, and would
    // otherwise open nothing.
    if (thgIsPossible) return this.openPartnerPage();
    if (!type || !bankdata) return;
    if (modalToShow === 'oko') await this.openOkoPreferenceModal(type, bankdata);
    else await this.changeBankdataModal(bankdata.changeRestricted, type);
  }

  /**
   * Only one run exists at a time, so a repeated start replaces the one before instead of adding a
   * second writer to `states`.
   */
  private start(force: boolean): void {
    this.run?.unsubscribe();
    this.run = this.contractAccountService.selectedContractAccount
      .pipe(
        switchMap(({ id, type, contract: record }) =>
          type && record ? this.check({ id, type, record, links: record.links }, force) : of(state('INIT')),
        ),
      )
      .subscribe({
        next: (result) => this.states.next(result),
        // An error ends the subscription, so a later switch of account is no longer followed until
        // the check is started again. Failed loads don't come this way: they arrive as values with
        // the status FAILED.
        error: (error: unknown) => {
          this.log.error(source, force ? 'Failed to refetch data!' : 'Check if THG is possible failed!', error);
          this.states.next(state('FAILED'));
        },
      });
  }

  private check(account: ShownAccount, force: boolean): Observable<ThgState> {
    return this.remoteConfig
      .follow(() => this.thgProvider.getThgConfigFromRemoteConfig())
      .pipe(
        switchMap((config) =>
          this.candidatesOf(account).pipe(
            switchMap((candidates) => {
              // No candidates means that the customer's data could not be loaded, which is
              // different from a customer without an email.
              if (!candidates) return of(state('FAILED'));
              // Stored before the checks begin, so the parameters are there by the time SUCCESS
              // lets `openThg` use them.
              this.parametersToPass = thgParametersToPass(candidates, config.passParamaters);
              return this.checkIfThgIsPossible(config, account, force);
            }),
          ),
        ),
        startWith(state('PENDING')),
      );
  }

  private candidatesOf({ id, type, record, links }: ShownAccount): Observable<ThgParameters | undefined> {
    if (type === 'NX' && !getLink(links, 'customer')) return of(undefined); // it would never load
    // A record without a billing name leaves both names undefined; the customer can still be
    // checked.
    const { lastName: lastname, firstName: firstname } = record.billingAddressCustomerName ?? {};
    this.customerService.getUser(false, type, links);
    const { user } = this.customerService;
    // Takes the first outcome only. Later changes to the user would otherwise start the bank data
    // and consent checks anew.
    return outcomes(user, (customer) => ({ lastname, firstname, campaign: id, email: customer?.email })).pipe(take(1));
  }

  private checkIfThgIsPossible(config: ThgConfig, account: ShownAccount, force: boolean): Observable<ThgState> {
    // With neither check asked for, the premium is possible without loading anything more.
    if (!config.checkOko && !config.checkBankdata) return of(state('SUCCESS', { thgIsPossible: true }));
    // Emits once both sides have an outcome, and again whenever one of them changes, so the
    // verdict follows a new bank account or channel. Both are loaded even if the config asks for
    // one, and a failure of either gives FAILED. For example, valid bank data and the channel
    // PAPER with `checkOko` on give `thgIsPossible: false` and the sheet 'oko'.
    return combineLatest([this.checkBankdata(account, force), this.checkOko(account, force)]).pipe(
      map(([bankdata, consent]) =>
        bankdata && consent !== undefined ? state('SUCCESS', verdictOf(config, bankdata, consent)) : state('FAILED'),
      ),
      startWith(state('PENDING')),
    );
  }

  /** Without its link a load would never end, so it counts as failed. */
  private checkBankdata({ type, links }: ShownAccount, force: boolean): Observable<BankdataCheck | undefined> {
    if (!getLink(links, type === 'NX' ? 'bankaccountsV2' : 'bankaccounts')) return of(undefined);
    if (type === 'NX') {
      // NX passes `true` on every check, so `force` makes a difference only to the older backend's
      // call below.
      this.bankService.getBankDetailsV2(true, links);
      return outcomes(this.bankService.bankAccountsV2, nxBankdata);
    }
    this.bankService.getBankDetails(force, type, links);
    return outcomes(this.bankService.bankAccount, legacyBankdata);
  }

  private checkOko({ type, links }: ShownAccount, force: boolean): Observable<boolean | undefined> {
    this.communicationService.getCommunicationPrefs(force, type, links);
    return outcomes(this.communicationService.commPrefs, (prefs) => hasConsent(prefs, type));
  }

  private async openPartnerPage(): Promise<void> {
    // Every environment other than PROD gets the staging key.
    const key = this.environmentProvider.environment.env === 'PROD' ? 'THG' : 'THG_STAGING';
    const suffix = `?${transformObjectToUrlParameter(this.parametersToPass)}`;
    try {
      // Awaited inside the `try`, since a rejection of a promise merely returned would pass the
      // `catch` by.
      await this.browserService.openUrlInBrowser(key, suffix, ['campaign', 'email']);
    } catch (error) {
      this.log.error(source, error);
      await this.modalService.showError(undefined, {
        title: 'THG.ERROR.TITLE',
        okButtonText: 'THG.ERROR.OKBUTTON',
        withContact: false,
        reloadButton: true,
        reloadFunction: reloadApp,
      });
    }
  }

  private openOkoPreferenceModal(type: AccountType, { bankdataSet, changeRestricted }: BankdataCheck): Promise<void> {
    // NX bank data has no `changeRestricted`, so the comparison turns undefined into a plain
    // `false` for the sheet.
    const inputs = { isThg: true, bankdataSet, bankdataChangeIsRestricted: changeRestricted === true };
    return openDeliveryChannel(this.sheetService, type, inputs);
  }

  private async changeBankdataModal(changeRestricted: boolean | undefined, type: AccountType): Promise<void> {
    // Matches `isMendable`, which offers no way in this case either.
    if (changeRestricted) return;
    // The import is not awaited here: the sheet service receives the promise, and only the sheet
    // for the account's own backend is fetched.
    const sheet =
      type === 'NX'
        ? import('../bankdetails/nx/update-nx-bankdetails.modal').then((m) => m.UpdateNxBankdetailsModal)
        : import('../bankdetails/legacy/update-bankdetails.modal').then((m) => m.UpdateBankdetailsModal);
    await this.sheetService.open(sheet, { inputs: { isThg: true }, presenting: 'router' });
  }
}
