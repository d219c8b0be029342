import { computed, inject, Injectable, signal } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { demandRecord } from '../general/answers';
import { CachedLoad } from '../general/cached-load';
import { HttpService } from '../general/http.service';
import { LoggingService } from '../general/logging.service';
import { isRecord, recordsOf } from '../general/usable-data';
import { LocalStorageService } from '../storage/local-storage.service';
import { LoggedStore } from '../storage/logged-store';
import {
  type Benefit,
  type BenefitCode,
  type BenefitDetail,
  type BenefitId,
  type BenefitList,
  type BenefitLocation,
  locationOf,
} from './benefit';

const source = '[src:app:services:benefit:benefit.service]:';
/** The app's number at the partner. */
const clientId = '2';
const favouritesKey = 'DoveZIVORPerkaro';

interface Places {
  data?: { attributes?: { title?: string; zip?: string | number } }[];
}

/** Without an id an offer could be neither opened nor kept. */
const isUsable = ({ id, attributes }: Benefit): boolean =>
  ['number', 'string'].includes(typeof id) && isRecord(attributes);

/** The partners' offers, and which of them are favourites on this phone, whoever is signed in. */
@Injectable({ providedIn: 'root' })
export class BenefitService {
  private readonly http = inject(HttpService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly store = new LoggedStore(source, inject(LocalStorageService));
  private readonly log = inject(LoggingService);
  private readonly benefits = new CachedLoad<BenefitList>(`${source} Failed to fetch benefits!`, 'UNIFIED', {});
  /** The list or the favourites, whichever was asked for last. It tells where an account is, and goes with it. */
  readonly benefitObs = this.benefits.state;

  private readonly favourites = signal<BenefitId[]>([]);
  /** Read once: the store may lag behind a toggle. */
  private readonly restored = this.restoreFavourites();
  readonly favouritedBenefits = this.favourites.asReadonly();
  readonly numberOfFavouritedBenefits = computed(() => this.favourites().length);

  async benefitLocationLookup(term: string): Promise<BenefitLocation[] | undefined> {
    const places = await this.ask<Places>('/orte/', { term }, 'Failed to get locations from look up!');
    return places && recordsOf(places.data).map(({ attributes }) => locationOf(attributes?.zip, attributes?.title));
  }

  /** `radius` is in kilometres; without a `tag` all categories count. */
  getBenefits(city: string, zip: string, radius = '10000', tag = ''): void {
    this.loadList('/adressen', { city, zip, radius, ...(tag && { tag }) });
  }

  getFavouriteBenefits(): void {
    this.loadList('/vorteile', { ids: this.favouritedBenefits().join(',') });
  }

  getBenefitDetails(id: BenefitId): Promise<BenefitDetail | undefined> {
    return this.ask(`/vorteile/${encodeURIComponent(id)}`, { client: clientId }, 'Failed to get benefit details!');
  }

  getBenefitCouponCode(benefitId: BenefitId, codeId: BenefitId): Promise<BenefitCode | undefined> {
    const path = `/gutscheinaktionen/${encodeURIComponent(codeId)}/${encodeURIComponent(benefitId)}`;
    return this.ask(path, { client: clientId }, 'Failed to get benefit coupon code!');
  }

  /** A copy in which the favourites are flagged. */
  async getFavouritedBenefitsFromStorage(response: BenefitList): Promise<BenefitList> {
    await this.restored;
    return { ...response, data: this.flagged(response.data ?? []) };
  }

  /** Answers with the list as it is flagged afterwards. */
  toggleFavourite(id: BenefitId, list: Benefit[]): Benefit[] {
    this.favourites.update((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
    // encoded twice, as the phones out there hold it
    void this.store.save(favouritesKey, JSON.stringify(this.favourites()), 'Failed to toggle benefit favourite');
    return this.flagged(list);
  }

  private flagged(list: Benefit[]): Benefit[] {
    return list.map((benefit) => ({ ...benefit, isFavourite: this.favourites().includes(benefit.id) }));
  }

  private async restoreFavourites(): Promise<void> {
    const failure = 'Failed to get favourite benefits from storage!';
    try {
      const ids: unknown = JSON.parse((await this.store.get<string>(favouritesKey, failure)) ?? '[]');
      if (!Array.isArray(ids)) throw new Error('No list of ids');
      this.favourites.set(ids as BenefitId[]);
    } catch (error) {
      this.log.error(source, failure, error);
    }
  }

  private loadList(path: string, query: Record<string, string>): void {
    this.benefits.load(true, path, () => this.get(path, { client: clientId, ...query }), {
      prepare: ({ data }) => ({ data: recordsOf(data).filter(isUsable) }),
    });
  }

  /** Answers with nothing after a failure. */
  private async ask<T>(path: string, query: Record<string, string>, failure: string): Promise<T | undefined> {
    try {
      return demandRecord(await this.get<T>(path, query));
    } catch (error) {
      this.log.error(source, failure, error);
      return undefined;
    }
  }

  /** The partner gets no token. */
  private get<T>(path: string, query: Record<string, string>): Promise<T> {
    return this.http.getData(this.environmentProvider.environment.sBenefitsEndpoint + path, undefined, query);
  }
}
