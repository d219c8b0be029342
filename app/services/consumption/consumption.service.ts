/*
 * Loads the consumption from whichever of the two platforms holds the account and offers it as one
 * stream for each. For NX a single cached load covers the request; for Legacy every contract is
 * asked separately, and the answers are merged into one shared list as they come in. Both build
 * their addresses in getPrivateApiLink. Leaving the account empties the Legacy list, which also
 * makes answers still under way worthless.
 */
import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import type { LegacyContract } from '../contract/contract';
import type { AccountType } from '../contract/contract-account';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { FeatureProvider } from '../feature/feature.provider';
import { CachedLoad, type LoadState, refreshRequired } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { getLink, type ResourceLink } from '../general/resource-links';
import { recordsOf } from '../general/usable-data';
import type { ConsumptionEntry, ContractConsumption } from './consumption';

const source = '[src:app:services:consumption:consumption.service]:';

/** How much energy the selected account has used, year by year. */
@Injectable({ providedIn: 'root' })
export class ConsumptionService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly log = inject(LoggingService);
  private readonly nxYears = new CachedLoad<ConsumptionEntry[]>(source, 'NX', [], { first: 'PENDING' });
  /**
   * Items are replaced, never changed in place: getLegacy recognises its own waiting items by
   * identity.
   */
  private readonly byContract = new BehaviorSubject<ContractConsumption[]>([]);
  readonly nx = this.nxYears.state;
  readonly legacy = this.byContract.asObservable();

  constructor() {
    inject(ResetService).accountLeft.subscribe(() => this.byContract.next([]));
  }

  getNx(force: boolean, contractId: string, links?: ResourceLink[]): void {
    this.nxYears.load(force, this.getPrivateApiLink(contractId, 'NX', links), (link) => this.nxService.getData(link));
  }

  /** Asks for all contracts side by side; each keeps its place, whenever it is answered. */
  getLegacy(force: boolean, contracts: Pick<LegacyContract, 'id' | 'links'>[]): void {
    // If nothing needs loading, the present list is sent again, so that subscribers still get a
    // response to the call.
    if (!refreshRequired(this.byContract.value, force)) return this.byContract.next(this.byContract.value);
    const waiting = contracts.map(({ id }) => ({ contractId: id, consumptions: legacyState('PENDING') }));
    this.byContract.next(waiting);
    // Nobody awaits these callbacks. readLegacy turns a failed request into a FAILED state, so one
    // contract can't stop the others.
    contracts.forEach(async ({ id, links }, place) => {
      const consumptions = await this.readLegacy(this.getPrivateApiLink(id, 'Legacy', links));
      // after a reset or a newer load the item that waited for this answer is gone
      const items = this.byContract.value;
      if (items[place] !== waiting[place]) return;
      // Built from the present list and not from `waiting`, which would undo the answers that came
      // in meanwhile. If contract 3 answers before contract 1, its data stays.
      this.byContract.next(items.map((item, at) => (at === place ? { ...item, consumptions } : item)));
    });
  }

  /**
   * A link sent by the backend wins over the built-in address of the platform.
   */
  getPrivateApiLink(contractId: string, type: AccountType, links?: ResourceLink[]): string {
    const { sPrivateConsumptions, sPrivateConsumptionsNX, sApiEndpointNexaltNew } =
      this.environmentProvider.environment;
    let address =
      getLink(links, 'privateconsumption_v2') ??
      (type === 'NX' ? sApiEndpointNexaltNew + sPrivateConsumptionsNX : sPrivateConsumptions);
    // Joined with `&`, so a Legacy address must already have a query: `/years?id=7` becomes
    // `/years?id=7&prognosis=false` unless the feature is exactly true.
    if (type === 'Legacy' && !address.includes('&prognosis=true'))
      address += `&prognosis=${this.featureProvider.features.showConsumptionPrognosisLegacy === true}`;
    // Comes last, so the placeholder is filled in linked and built-in addresses alike; encoding
    // keeps special characters in the id from altering the address.
    return address.replace('{CONTRACT_ID}', encodeURIComponent(contractId));
  }

  private async readLegacy(address: string): Promise<LoadState<ConsumptionEntry[]>> {
    try {
      const answer = await this.legacyService.getData<ConsumptionEntry[]>(address);
      // Thrown to reach the catch below, so that an answer such as an HTML page is logged and ends
      // as FAILED, like a broken request.
      if (!Array.isArray(answer)) throw new Error('No usable answer');
      return legacyState('SUCCESS', recordsOf(answer));
    } catch (error) {
      this.log.error(source, error);
      return legacyState('FAILED');
    }
  }
}

/**
 * Without data the list is empty, so PENDING and FAILED items can be read like loaded ones.
 */
function legacyState(status: LoadState<unknown>['status'], data: ConsumptionEntry[] = []) {
  return { status, type: 'Legacy', data } as const;
}
