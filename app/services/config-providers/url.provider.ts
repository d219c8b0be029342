import { inject, Injectable, signal } from '@angular/core';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { LoggingService } from '../general/logging.service';
import { withoutParameters } from '../general/url-parts';
import { isStringValid } from '../general/usable-data';
import { urls, type UrlEntry } from './urls';

const source = '[src:app:services:config-providers:url.provider]';

/** Web addresses by key. A remote table replaces the built-in one as a whole. */
@Injectable({ providedIn: 'root' })
export class UrlProvider {
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly log = inject(LoggingService);
  readonly urls = signal<Record<string, UrlEntry>>(urls);

  constructor() {
    void this.setUrlForKey();
  }

  /** Takes a full address as well, and hands it back as an entry. */
  getUrlForKey(key: string): UrlEntry {
    const entry = this.find(key);
    if (entry) return entry;
    this.log.warn(`${source}: Url key not found: ${withoutParameters(key)}`);
    return { name: 'Unknown Url Name', url: key };
  }

  /** Nothing for a key that the table lacks, or holds without an address. */
  find(key: string): UrlEntry | undefined {
    const entry = this.urls()[key];
    return isStringValid(entry?.url) ? entry : undefined;
  }

  async setUrlForKey(): Promise<void> {
    this.urls.set(await this.firebaseService.getFirebaseValue('urls', this.urls()));
    this.log.debug(source, 'Url data fetched');
  }
}
