import { inject, Injectable } from '@angular/core';
import { BehaviorSubject, filter, type Observable, startWith, Subject, switchMap } from 'rxjs';
import { RemoteConfig } from '../../platform/remote-config';
import { LoggingService } from '../general/logging.service';
import { NetworkService } from '../general/network.service';
import { withUsableEntries } from '../general/usable-data';

// the name under which log and reports have always had it
const source = '[src:app:services:firebase:firebase.service]:';

export interface FirebaseConfig {
  /** Seconds after which a read fetches again. */
  fetchTime: number;
  /** Milliseconds that a read waits for a running fetch, and again for its own value. */
  fetchTimeout: number;
}

@Injectable({ providedIn: 'root' })
export class RemoteConfigSettings {
  readonly config: FirebaseConfig = { fetchTime: 60, fetchTimeout: 2500 };
}

interface FetchState {
  isPending: boolean;
  /** End of the last fetch in ms, 0 if it failed. */
  lastFetchTime: number;
}

/**
 * Reads the settings that the supplier can change without a release. A read never fails: while nothing newer is there it
 * has what was fetched last, and without that the caller's default.
 */
@Injectable({ providedIn: 'root' })
export class RemoteConfigService {
  private readonly remoteConfig = inject(RemoteConfig);
  private readonly log = inject(LoggingService);
  private readonly firebaseProvider = inject(RemoteConfigSettings);
  readonly isFetchPendingSubject = new BehaviorSubject<FetchState>({ isPending: false, lastFetchTime: 0 });
  /** Ends with the last fetch, or before it if that is slow: all reads share the wait. */
  private fetched: Promise<unknown> = Promise.resolve();
  /** Reads had to do without what the supplier has set. */
  private missed = false;
  private readonly cameLate = new Subject<void>();

  constructor() {
    inject(NetworkService)
      .internetConnectivitySubject.pipe(filter(Boolean))
      .subscribe(() => void this.fetchFirebaseValues());
  }

  getFirebaseValue<T>(key: string, value: T): Promise<T>;
  getFirebaseValue<T>(key: string): Promise<T | undefined>;
  async getFirebaseValue<T>(key: string, value?: T): Promise<T | undefined> {
    try {
      await this.fetchFirebaseValues();
      const text = await this.within(this.remoteConfig.getText(key), 'Ran into timeout for getvalue!');
      this.log.debug(source, ` Remote Config Key: ${key}`);
      // the environment's record holds credentials
      if (key !== 'environmentVariables')
        this.log.debug(source, ` Fetched value for key '${key}' from remote config: ${text}`);
      const fetched = parsed(text);
      if (fetched !== null && fetched !== '' && isOfSameKind(fetched, value)) return withUsableEntries(fetched) as T;
      this.log.debug(source, 'No value from remote config fetched. Using local config value: ', value);
    } catch (error) {
      this.log.error(source, 'Failed to get the value from remote config.', error);
    }
    return value;
  }

  /** What `read` makes of the settings, now, and again when they come after reads had to do without them. */
  follow<T>(read: () => Promise<T>): Observable<T> {
    return this.cameLate.pipe(startWith(undefined), switchMap(read));
  }

  async fetchFirebaseValues(): Promise<void> {
    const { isPending, lastFetchTime } = this.isFetchPendingSubject.value;
    const age = (Date.now() - lastFetchTime) / 1000;
    if (!isPending && age > this.firebaseProvider.config.fetchTime) {
      this.log.debug(source, `Refetching values as values are old. Seconds since last fetch: ${age}`);
      void this.executeFetch();
    } else {
      this.log.debug(
        source,
        `Skipping refetching values as old values are fresh enough. Seconds since last fetch: ${age}`,
      );
    }
    await this.fetched;
  }

  async executeFetch(): Promise<void> {
    this.isFetchPendingSubject.next({ isPending: true, lastFetchTime: 0 });
    const fetch = this.fetchAndActivate();
    this.fetched = this.within(fetch, 'Ran into timeout!').catch((error) => {
      this.log.warn(source, 'The remote values are late', error);
      this.missed = true;
    });
    const lastFetchTime = await fetch;
    this.isFetchPendingSubject.next({ isPending: false, lastFetchTime });
    const tell = this.missed && lastFetchTime > 0;
    this.missed = lastFetchTime === 0;
    if (tell) this.cameLate.next();
  }

  /** The time of its end, or 0 if it failed. */
  private async fetchAndActivate(): Promise<number> {
    try {
      await this.remoteConfig.fetch(this.firebaseProvider.config.fetchTime);
      await this.remoteConfig.activate();
      this.log.debug(source, 'Fetched config activated: ', true);
      return Date.now();
    } catch (error) {
      this.log.error(source, 'Fetching the remote values failed', error);
      return 0;
    }
  }

  private async within<T>(work: Promise<T>, message: string): Promise<T> {
    let timer: ReturnType<typeof setTimeout>;
    const late = new Promise<never>((_, fail) => {
      timer = setTimeout(() => fail(new Error(message)), this.firebaseProvider.config.fetchTimeout);
    });
    return Promise.race([work, late]).finally(() => clearTimeout(timer));
  }
}

/** What should be a number, a record or a list and is none can't be used. */
const isOfSameKind = (value: unknown, wanted: unknown): boolean =>
  wanted === undefined ||
  typeof wanted === 'string' ||
  (typeof value === typeof wanted && Array.isArray(value) === Array.isArray(wanted));

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
