import { inject, Injectable } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { LostAnswer } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { HttpService } from '../general/http.service';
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

  /** Fails without an answer that says so or so. */
  async checkIfBundleIsPossible(contract: { id: string | number }): Promise<boolean> {
    const { sBundleCheckEndpointV2 } = this.environmentProvider.environment;
    const url = sBundleCheckEndpointV2.replace('{{contractId}}', encodeURIComponent(contract.id));
    const token = await this.tokenService.getToken(this.tokenService.getIdp(), 'id');
    if (!token) throw new Error('Nobody is signed in');
    const headers = { Authorization: `Bearer ${token}` };
    const answer = await this.http.getData<{ available?: unknown } | null>(url, undefined, undefined, headers);
    if (answer?.available === undefined) throw new LostAnswer('No usable answer');
    return answer.available === true;
  }
}

/** A list that the backend leaves out is an empty one. */
function prepare(record: BundleRecord | undefined): BundleRecord {
  const bundles = record?.contractBundles ?? [];
  return { contractBundles: bundles.map((bundle) => ({ ...bundle, bonusOptions: bundle.bonusOptions ?? [] })) };
}
