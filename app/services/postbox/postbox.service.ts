/*
 * Loads the postbox of an account from either of two backends and offers each result as a stream
 * of its own. Both getters return nothing: they look up the postbox link, hand it to a cached
 * load, and the outcome shows in nx or legacy. The unread flag is separate shared state that no
 * load here touches.
 */
import { inject, Injectable, signal } from '@angular/core';
import { EnvironmentProvider } from '../config-providers/environment.provider';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { CachedLoad } from '../general/cached-load';
import { getLink, type ResourceLink } from '../general/resource-links';
import type { Postbox } from './postbox';

const source = '[src:app:services:postbox:postbox.service]:';

/** The selected account's postbox. */
@Injectable({ providedIn: 'root' })
export class PostboxService {
  private readonly nxService = inject(NxService);
  private readonly legacyService = inject(LegacyService);
  private readonly environmentProvider = inject(EnvironmentProvider);
  private readonly nxPostbox = new CachedLoad<Postbox>(source, 'NX', {});
  private readonly legacyPostbox = new CachedLoad<Postbox>(source, 'Legacy', {});
  readonly nx = this.nxPostbox.state;
  readonly legacy = this.legacyPostbox.state;
  /** Whether something is unread, as far as the screens know: they keep it up to date. */
  readonly postboxNotificationAvailable = signal(false);

  getNx(force: boolean, links: ResourceLink[], contractId: string): void {
    // Fills the contract into the configured query. Only the first placeholder is replaced, and
    // without configured parameters the link is used as it came.
    const parameters = (this.environmentProvider.environment.sNxPostboxParams ?? '').replace(
      '{CONTRACT_ID}',
      contractId,
    );
    // The parameters join the link only inside the request; the load itself is given the bare
    // link.
    this.nxPostbox.load(force, getLink(links, 'postbox'), (link) => this.nxService.getData(link + parameters));
  }

  getLegacy(force: boolean, links: ResourceLink[]): void {
    this.legacyPostbox.load(force, getLink(links, 'postbox'), (link) => this.legacyService.getData(link));
  }
}
