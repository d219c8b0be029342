import { inject } from '@angular/core';
import { BehaviorSubject, type Observable } from 'rxjs';
import { LostAnswer } from './answers';
import { LoggingService } from './logging.service';
import { type ResetEvent, ResetService } from './reset.service';
import { isOfKind, recordsOf } from './usable-data';

/** What is known of one resource on one backend. */
export interface LoadState<T> {
  readonly status: 'INIT' | 'PENDING' | 'SUCCESS' | 'FAILED';
  readonly type: 'NX' | 'Legacy' | 'UNIFIED';
  readonly data: T;
}

/** An empty list or nothing has to be asked for; anything else, an empty record too, is known. */
export const refreshRequired = (cache: unknown, force: boolean): boolean =>
  cache === undefined || (Array.isArray(cache) && cache.length === 0) || force;

interface Options {
  first?: 'INIT' | 'PENDING';
  /** The events after which the resource is another account's or customer's. */
  forgetOn?: ResetEvent[];
}

interface LoadOptions<T> {
  /** The backend, on a stream that both share. */
  type?: LoadState<T>['type'];
  /** Makes what is kept of an answer, once that is known to be of the right kind. If it throws, the load fails. */
  prepare?: (answer: T) => T;
  /** Called with a fresh answer before it is published. */
  received?: (data: T) => void;
  /** Called after the failure is published. */
  failed?: (error: unknown) => void;
}

interface ChangeOptions<T> {
  type?: LoadState<T>['type'];
  failedType?: LoadState<T>['type'];
  /** Whether the answer becomes the cache. */
  keep?: boolean;
}

/** A resource that is fetched once, kept, published, and forgotten with the account it belongs to. */
export class CachedLoad<T> {
  private readonly log = inject(LoggingService);
  private readonly resetService = inject(ResetService);
  private readonly states: BehaviorSubject<LoadState<T>>;
  readonly state: Observable<LoadState<T>>;
  cache: T;
  /** Counts loads and resets: the answer to an older one may be about another account. */
  private newest = 0;

  /**
   * `empty` stands for the data while there are none; an empty record counts as known, an empty list does not.
   * It also tells which kind of answer is due: a record, or a list of records.
   */
  constructor(
    private readonly source: string,
    private readonly type: LoadState<T>['type'],
    private readonly empty: T,
    { first = 'INIT', forgetOn = ['CONTRACT_SWITCH', 'LOGOUT'] }: Options = {},
  ) {
    this.cache = empty;
    this.states = new BehaviorSubject<LoadState<T>>({ status: first, type, data: empty });
    this.state = this.states.asObservable();
    this.resetService.resetObservable.subscribe((event) => forgetOn.includes(event) && this.forget());
  }

  /** Without a link the account has no such resource, and the stream keeps its value. */
  load<L>(
    force: boolean,
    link: L | undefined,
    get: (link: L) => Promise<T | undefined>,
    options?: LoadOptions<T>,
  ): void {
    if (!refreshRequired(this.cache, force)) this.publish('SUCCESS', this.cache, options?.type);
    else if (link !== undefined) void this.request(() => get(link), options);
  }

  /** While a change is on its way; the next load ends it. */
  pending(type?: LoadState<T>['type']): void {
    this.publish('PENDING', this.empty, type);
  }

  /** Sends a change whose answer is the changed resource, and publishes how it goes. Fails with its error. */
  async change(
    send: () => Promise<T | undefined>,
    { type, failedType = type, keep }: ChangeOptions<T> = {},
  ): Promise<T> {
    const mine = ++this.newest;
    this.pending(type);
    try {
      const data = this.usable(await send());
      if (mine !== this.newest) return data;
      if (keep) this.cache = data;
      this.publish('SUCCESS', data, type);
      return data;
    } catch (error) {
      this.log.error(this.source, error);
      if (mine === this.newest) this.publish('FAILED', this.empty, failedType);
      throw error;
    }
  }

  /** The account has no such resource, and that is an answer. */
  absent(type?: LoadState<T>['type']): void {
    this.newest++;
    this.cache = this.empty;
    this.publish('SUCCESS', this.empty, type);
  }

  /**
   * Sends a change whose answer says nothing, and then loads again, unless the account was left meanwhile.
   * If the change is not saved it fails, here and on the stream, which shows what was known before. If its answer got
   * lost it fails here, and the load tells what holds.
   */
  async changeAndReload<A>(send: () => Promise<A>, reload: () => void): Promise<A> {
    const sameAccount = this.resetService.watchAccount();
    this.pending();
    const answer = await send().catch((error: unknown) => {
      this.log.error(this.source, 'Error while updating data', error);
      if (sameAccount()) {
        if (error instanceof LostAnswer) reload();
        else this.publish('FAILED', this.cache);
      }
      throw error;
    });
    if (sameAccount()) reload();
    return answer;
  }

  private async request(get: () => Promise<T | undefined>, options: LoadOptions<T> = {}): Promise<void> {
    const { type, prepare, received, failed } = options;
    const mine = ++this.newest;
    this.pending(type);
    try {
      const answer = await get();
      if (mine !== this.newest) return;
      const usable = this.usable(answer);
      const data = prepare ? prepare(usable) : usable;
      received?.(data);
      this.cache = data;
      this.publish('SUCCESS', data, type);
    } catch (error) {
      this.log.error(this.source, error);
      if (mine !== this.newest) return;
      this.publish('FAILED', this.empty, type);
      failed?.(error);
    }
  }

  private usable(answer: T | undefined): T {
    if (answer === undefined) throw new Error('Nobody is signed in');
    if (!isOfKind(answer, this.empty)) throw new LostAnswer('No usable answer');
    return Array.isArray(answer) ? (recordsOf(answer) as T) : answer;
  }

  private forget(): void {
    this.newest++;
    this.cache = this.empty;
    this.publish('INIT', this.empty);
  }

  private publish(status: LoadState<T>['status'], data: T, type = this.type): void {
    this.states.next({ status, type, data });
  }
}
