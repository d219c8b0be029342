import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { CachedLoad } from '../general/cached-load';
import { HttpService } from '../general/http.service';
import { LoggingService } from '../general/logging.service';
import { getLink, type ResourceLink } from '../general/resource-links';
import { TokenService } from '../general/token.service';
import type { BundleRecord } from './bundle';

const source = '[src:app:services:nuvra-plus:nuvra-plus.service]:';

/** The bundle programme: which contracts of the selected account are combined, and which may be. */
@Injectable({ providedIn: 'root' })
export class NuvraPlusService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly http = inject(HttpService);
  private readonly tokenService = inject(TokenService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly log = inject(LoggingService);
  private readonly nxBundles = new CachedLoad<BundleRecord | undefined>(source, 'NX', undefined, { first: 'PENDING' });
  private readonly legacyBundles = new CachedLoad<BundleRecord | undefined>(source, 'Legacy', undefined, {
    first: 'PENDING',
  });
  readonly nx = this.nxBundles.state;
  readonly legacy = this.legacyBundles.state;

  getNx(force: boolean, links: ResourceLink[]): void {
    this.nxBundles.load(force, getLink(links, 'contractBundles'), (link) => this.nxService.getData(link), { prepare });
  }

  /** `client` names the caller to the older backend. */
  getLegacy(force: boolean, links: ResourceLink[], client?: string): void {
    this.legacyBundles.load(
      force,
      getLink(links, 'contractBundles'),
      (link) => this.legacyService.getData(link, client),
      { prepare },
    );
  }

  /** A check that fails counts as a refusal. */
  async checkIfBundleIsPossible(contract: { id: string | number }): Promise<boolean> {
    try {
      const { sBundleCheckEndpointV2 } = this.environmentProvider.environment;
      const url = sBundleCheckEndpointV2.replace('{{contractId}}', encodeURIComponent(contract.id));
      const token = await this.tokenService.getToken(this.tokenService.getIdp(), 'id');
      if (!token) throw new Error('Nobody is signed in');
      const headers = { Authorization: `Bearer ${token}` };
      const { available } = await this.http.getData<{ available?: unknown }>(url, undefined, undefined, headers);
      return available === true;
    } catch (error) {
      this.log.error(source, 'Failed to check if bundle is possible', error);
      return false;
    }
  }
}

/** A list that the backend leaves out is an empty one. */
function prepare(record: BundleRecord | undefined): BundleRecord {
  const bundles = record?.contractBundles ?? [];
  return { contractBundles: bundles.map((bundle) => ({ ...bundle, bonusOptions: bundle.bonusOptions ?? [] })) };
}
