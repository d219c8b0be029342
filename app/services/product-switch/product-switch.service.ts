/*
 * Works out which tariff offers the selected account may see and publishes them as one load state.
 * The constructor fetches the campaign file once and then combines the selected account with its
 * contracts, NBA answer and bundles. A newly published selection starts the loads; their answers
 * come back through the same subscription, which decides the offers as soon as enough is known.
 * The methods for the success sheet and for tracking stand apart from this flow and don't touch
 * its state.
 */
import { computed, inject, Injectable } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { BehaviorSubject, combineLatest, distinctUntilChanged } from 'rxjs';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import type { NxContractList } from '../contract/contract';
import type { ContractAccount } from '../contract/contract-account';
import { ContractAccountService, type SelectedContractAccount } from '../contract/contract-account.service';
import { ContractService } from '../contract/contract.service';
import { FeatureProvider } from '../feature/feature.provider';
import type { LoadState } from '../general/cached-load';
import { HttpService } from '../general/http.service';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { getLink } from '../general/resource-links';
import { productSwitchTeaser } from '../general/shared-reports';
import { TrackingCategory, TrackingEvent, TrackingId, TrackingPageName } from '../general/tracking-vocabulary';
import { TrackingService } from '../general/tracking.service';
import type { NbaResponse } from '../nba/nba';
import { NbaService } from '../nba/nba.service';
import type { BundleRecord } from '../nuvra-plus/bundle';
import { NuvraPlusService } from '../nuvra-plus/nuvra-plus.service';
import {
  checkIfProductSwitchShouldBeShownForContract,
  matchNbasAndCampaignIds,
  parseCampaignFile,
  type ProductSwitchCampaign,
} from './product-switch';
import { SheetService } from '../modal/sheet.service';

const source = '[src:app:services:product-switch:product-switch.service]:';
/**
 * Serves both as the start value and as the reset value. Its INIT status sets it apart from a
 * decided empty list, which is published with SUCCESS.
 */
const undecided: LoadState<ProductSwitchCampaign[]> = { status: 'INIT', type: 'NX', data: [] };

/** The offers to switch to another tariff. The switch itself runs on the supplier's site. */
@Injectable({ providedIn: 'root' })
export class ProductSwitchService {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly contractService = inject(ContractService);
  private readonly nbaService = inject(NbaService);
  private readonly nuvraPlusService = inject(NuvraPlusService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly http = inject(HttpService);
  private readonly sheetService = inject(SheetService);
  private readonly trackingService = inject(TrackingService);
  private readonly log = inject(LoggingService);

  /** All that the supplier's site has a flow for, once that is known. */
  private readonly campaigns = new BehaviorSubject<ProductSwitchCampaign[] | undefined>(undefined);
  private readonly offers = new BehaviorSubject(undecided);
  /** Never pending or failed: it stays undecided until all is known. */
  readonly productSwitchObservable = this.offers.asObservable();
  private readonly waiting = new BehaviorSubject(false);
  /** Whether an answer is still to come on which the offers depend. */
  readonly deciding = this.waiting.pipe(distinctUntilChanged());
  /** Each switch publishes another one, also back to the same account, whose data are gone by then. */
  private fetchedFor?: SelectedContractAccount;
  /**
   * A flag that is not set counts as not allowed, since only a strict true passes.
   */
  private readonly allowedInBundle = computed(
    () => this.featureProvider.features.allowProductSwitchWithNuvraPlus === true,
  );
  /** Nobody has to be asked before the site is left: the flow there is finished or given up. */
  hideLeaveProductSwitchViewModal = false;

  constructor() {
    void this.fetchCampaignFile();
    // Runs again whenever one of the sources changes. The campaigns and the flag are left out of
    // the destructuring: they are here to trigger a new run, and the methods below read their
    // current values themselves.
    combineLatest([
      this.contractAccountService.selectedContractAccount,
      this.contractService.nx,
      this.nbaService.nbaObs,
      this.nuvraPlusService.nx,
      this.campaigns,
      toObservable(this.allowedInBundle),
    ]).subscribe(([selected, contracts, nba, bundles]) => {
      const { contract: account, type } = selected;
      this.waiting.next(type === 'NX' && account !== undefined && this.isAwaited(account, contracts, nba, bundles));
      if (type !== 'NX' || !account) this.offers.next(undecided);
      else if (selected === this.fetchedFor) this.decide(account, contracts, nba, bundles);
      else {
        // Set before the loads start: an answer that arrives at once would run this callback
        // again, and without the mark it would fetch once more. This run decides nothing, because
        // the answers at hand may still belong to the account before.
        this.fetchedFor = selected;
        this.fetchProductSwitchData(account);
      }
    });
    inject(ResetService).resetObservable.subscribe(() => this.offers.next(undecided));
  }

  /**
   * Gives the caller nothing to wait for: the answers reach the subscription in the constructor
   * through `nbaObs` and `nx`.
   */
  fetchProductSwitchData(account: ContractAccount): void {
    this.nbaService.getNBA(true);
    this.nuvraPlusService.getNx(true, account.links);
  }

  async showProductSwitchSuccessModal(): Promise<void> {
    // The view is reported only after opening has succeeded; if it fails, nothing is tracked.
    await this.openSuccessModal();
    this.trackSuccessModal(TrackingEvent.VIEW, TrackingId.PW_SUBMIT, 'dovezivor://pw/success');
  }

  /** Thanks the customer and tells what comes next, which is the same for a home move. */
  async openSuccessModal(): Promise<void> {
    const sheet = import('../../shell/modals/product-switch-success.modal').then((m) => m.ProductSwitchSuccessModal);
    await this.sheetService.open(sheet, { cssClass: 'nuvra-half-modal', backdropDismiss: false });
  }

  /** Reports a card or a deal that leads to the switch, on the page named by `condition`. */
  trackTeaser(condition: TrackingPageName, link_text: string, link_path: string): void {
    // Fields after the spread win over fields of the same name in `productSwitchTeaser`.
    void this.trackingService.trackEvent(TrackingEvent.VIEW, {
      ...productSwitchTeaser,
      link_text,
      link_path,
      condition,
    });
  }

  trackSuccessModal(event: TrackingEvent, link_text: string, link_path: string): void {
    void this.trackingService.trackEvent(event, {
      category: TrackingCategory.INTERACTION,
      journey_id: TrackingId.PW_B2C,
      tool_id: TrackingId.PW_MODAL,
      element_id: TrackingId.PW_MODAL,
      step_id: TrackingId.PW_TY,
      link_text,
      link_path,
      condition: location.href.includes('dashboard') ? TrackingPageName.START : TrackingPageName.CONTRACT,
    });
  }

  private async fetchCampaignFile(): Promise<void> {
    const { env, sProductSwitchEndpoint, sProductSwitchCredential } = this.environmentProvider.environment;
    const guarded = env === 'UAT' && sProductSwitchCredential;
    // The credential is sent as it stands, so it must already have the encoded form that Basic
    // authentication expects. Outside UAT no header is added.
    const headers = guarded ? { Authorization: `Basic ${sProductSwitchCredential}` } : undefined;
    try {
      // Parsing stands inside the try, so a file of another form ends like a failed request.
      const body = await this.http.getData(sProductSwitchEndpoint, undefined, undefined, headers);
      this.campaigns.next(parseCampaignFile(body));
    } catch (error) {
      this.log.error(source, ' Error while fetching campaing IDs: ', error);
      // An empty list and not undefined, which would keep `deciding` true after a successful NBA
      // answer. Without campaigns `decide` publishes nothing.
      this.campaigns.next([]);
    }
  }

  /** Contracts and bundles begin as pending, also for an account that has none to load. */
  private isAwaited(
    { links }: ContractAccount,
    contracts: LoadState<unknown>,
    nba: LoadState<unknown>,
    bundles: LoadState<unknown>,
  ): boolean {
    // Without its link a load is not waited for, even if it says PENDING. Bundles count only where
    // they could forbid the switch.
    const loads = [
      nba,
      getLink(links, 'contracts') && contracts,
      !this.allowedInBundle() && getLink(links, 'contractBundles') && bundles,
    ];
    // The file matters only after a successful NBA answer, because `decide` can't publish offers
    // without one.
    const fileIsMissing = nba.status === 'SUCCESS' && this.campaigns.value === undefined;
    return fileIsMissing || loads.some((load) => load && load.status === 'PENDING');
  }

  private decide(
    account: ContractAccount,
    contracts: LoadState<NxContractList>,
    nba: LoadState<NbaResponse | undefined>,
    bundles: LoadState<BundleRecord | undefined>,
  ): void {
    const allowedInBundle = this.allowedInBundle();
    const campaigns = this.campaigns.value ?? [];
    // The list must hold the account itself, which keeps out contracts loaded for another one. Ids
    // are compared as numbers, so '0042' matches 42.
    const allIsKnown =
      campaigns.length > 0 &&
      nba.status === 'SUCCESS' &&
      contracts.data.items.some(({ id }) => Number(id) === Number(account.id)) &&
      (allowedInBundle || bundles.status === 'SUCCESS');
    // False while something is unknown, undefined if the answer is silent on products, otherwise a
    // list. With campaigns 7, 8 and 9 in the file and only 8 proposed, it holds 8 alone. An empty
    // list is truthy and still gets published.
    const offers = allIsKnown && matchNbasAndCampaignIds(campaigns, nba.data);
    if (!offers) return;
    const eligible = checkIfProductSwitchShouldBeShownForContract(
      account,
      contracts.data,
      bundles.data,
      allowedInBundle,
    );
    this.offers.next({ status: 'SUCCESS', type: 'NX', data: eligible ? offers : [] });
  }
}
