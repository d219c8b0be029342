/*
 * Loads billing plans from two backends into one cached stream each, and sends changes of amount
 * or due day. Loaded plans are prepared first, so readers get numeric amounts and deductions with
 * the latest first. A change marks the stream of its backend as pending and then goes out. If its
 * answer is lost, the find methods read the plans afresh, past the cache, and compare the first
 * one with the request.
 */
import { inject, Injectable } from '@angular/core';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { demandRecords } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { readNumber } from '../general/numbers';
import { demandLink, getLink, type ResourceLink } from '../general/resource-links';
import {
  type AmountChangeRequest,
  type BillingPlan,
  type DueDayChangeRequest,
  isChanged,
  sortDeductionsByDateDesc,
} from './billing-plan';

const source = '[src:app:services:prepayments:prepayments.service]:';

/** The pages reckon with the amount: one that can't be read counts as none. */
const prepare = (plans: BillingPlan[]): BillingPlan[] =>
  plans.map((plan) => ({
    ...plan,
    nextAmount: readNumber(plan.nextAmount) ?? 0,
    deductions: sortDeductionsByDateDesc(plan.deductions ?? []),
  }));

/**
 * The two are told apart by their fields: isChanged looks for dayOfMonth or newAmount in the
 * request.
 */
type ChangeRequest = AmountChangeRequest | DueDayChangeRequest;

/** Only the first plan can be changed. */
const changed = (plans: BillingPlan[] | undefined, request: ChangeRequest, before?: BillingPlan) =>
  prepare(demandRecords(plans).slice(0, 1)).find((plan) => isChanged(plan, request, before));

/** The billing plans of the selected account. After a change they stay pending until they are loaded again. */
@Injectable({ providedIn: 'root' })
export class PrepaymentsService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly nxBillingPlans = new CachedLoad<BillingPlan[]>(source, 'NX', []);
  private readonly legacyBillingPlans = new CachedLoad<BillingPlan[]>(source, 'Legacy', []);
  readonly nx = this.nxBillingPlans.state;
  readonly legacy = this.legacyBillingPlans.state;

  getNx(force: boolean, links: ResourceLink[]): void {
    const address = getLink(links, 'billingplansV2');
    // Preparing belongs to the load, so what the stream delivers is sorted and has a usable
    // amount.
    this.nxBillingPlans.load(force, address, (link) => this.nxService.getData(link), { prepare });
  }

  getLegacy(force: boolean, links: ResourceLink[]): void {
    const address = getLink(links, 'billingplans_v2');
    this.legacyBillingPlans.load(force, address, (link) => this.legacyService.getData(link), { prepare });
  }

  /**
   * Amount and due day go to the same address on this platform; only the body tells them apart.
   */
  updateNxPrepayment(request: AmountChangeRequest, accountLinks: ResourceLink[]): Promise<object> {
    return this.changeNx(request, accountLinks);
  }

  updateDateNX(request: DueDayChangeRequest, accountLinks: ResourceLink[]): Promise<object> {
    return this.changeNx(request, accountLinks);
  }

  /**
   * Takes the links of the plan, not of the account: the older backend has a separate address for
   * each kind of change.
   */
  updateLegacyAmount(request: AmountChangeRequest, planLinks: ResourceLink[]): Promise<object> {
    return this.changeLegacy(request, planLinks, 'changeamount');
  }

  updateDateLegacy(request: DueDayChangeRequest, planLinks: ResourceLink[]): Promise<object> {
    return this.changeLegacy(request, planLinks, 'changedueday');
  }

  /** Asks the backend whether a change was saved whose answer got lost. `before` is the plan as it was then. */
  async findNxChange(request: ChangeRequest, accountLinks: ResourceLink[], before?: BillingPlan) {
    // Gives the prepared plan if it shows the change, otherwise undefined. A failed request
    // rejects instead, so "not saved" and "not known" stay distinct. Without before, the plan is
    // compared with itself, and then a change of the coming deductions counts only if all of them
    // fit.
    return changed(await this.nxService.getData(demandLink(accountLinks, 'billingplansV2')), request, before);
  }

  async findLegacyChange(request: ChangeRequest, accountLinks: ResourceLink[], before: BillingPlan) {
    return changed(await this.legacyService.getData(demandLink(accountLinks, 'billingplans_v2')), request, before);
  }

  private async changeNx(request: object, links: ResourceLink[]): Promise<object> {
    // Pending comes before the request, so the old plans no longer count as current while the
    // change is under way. Nothing here ends that state: the caller has to load again, after a
    // failure too.
    this.nxBillingPlans.pending();
    return this.nxService.putData(demandLink(links, 'billingplansV2'), request);
  }

  private async changeLegacy(request: object, links: ResourceLink[], rel: string): Promise<object> {
    this.legacyBillingPlans.pending();
    // As the method is async, a missing link reaches the caller as a rejected promise, not as a
    // direct throw.
    return this.legacyService.change('POST', demandLink(links, rel), request);
  }
}
