/*
 * Derives a sorted list and an unread count from the postbox stream, and lets both be changed
 * locally until their source changes. The list comes from `lastPostbox`, the count straight from
 * the current load state. `markRead` changes the two together, so they must not be written
 * separately. Creating an instance needs an injection context.
 */
import { computed, inject, linkedSignal, type Signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type AccountType, streamOf } from '../../../services/contract/contract-account';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import type { LoadState } from '../../../services/general/cached-load';
import { recordsOf } from '../../../services/general/usable-data';
import type { Postbox, PostboxDocument } from '../../../services/postbox/postbox';
import { PostboxFormatService, sentOrCreated } from '../../../services/postbox/postbox-format.service';
import { PostboxService } from '../../../services/postbox/postbox.service';
import type { PageAccount } from '../../../shell/page/page-account';
import { lastLoaded, perAccount } from '../per-account';
import { statusFor } from '../../../shell/page/status-for';

export const firstMessages = 3;

/** A page's own copy of the postbox: sorted, and with what the customer has read since it was fetched. */
export class ShownPostbox {
  private readonly postboxService = inject(PostboxService);
  private readonly postboxFormatService = inject(PostboxFormatService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly inboxData: Signal<LoadState<Postbox>>;
  /**
   * Only NX can go by the sent date, and a feature that is not set counts as off.
   */
  private readonly bySentDate = computed(
    () => this.type === 'NX' && this.featureProvider.features.useSentDateForDocuments === true,
  );

  readonly status = computed(() => statusFor(this.inboxData(), this.account.links(), 'postbox'));
  private readonly lastPostbox = lastLoaded(
    () => this.account.id(),
    () => this.inboxData(),
  );
  /**
   * Writable, yet worked out afresh when the postbox or the choice of date changes; read marks
   * made here are then replaced by what was fetched.
   */
  readonly filteredList = linkedSignal(() => this.sorted(recordsOf(this.lastPostbox().documents)));
  /** Nothing while the postbox is not known. */
  readonly unread = linkedSignal(() => this.inboxData().data.unread);
  readonly amountOfMessagesToDisplay = perAccount(() => this.account.id(), firstMessages);

  constructor(
    private readonly type: AccountType,
    private readonly account: PageAccount,
  ) {
    // Set here because `streamOf` needs `type` at once, while the computed signals above read it
    // only when first asked.
    this.inboxData = toSignal(streamOf(this.postboxService, type), { requireSync: true });
  }

  /** The date that an entry is shown and its file is named with. */
  dateOf(entry: PostboxDocument): string | undefined {
    return this.bySentDate() ? entry.sentDate : entry.creationDate;
  }

  /** The backend is not told: it knows from the download. */
  markRead(entry: PostboxDocument): void {
    // `includes` compares objects, not contents. The first call swaps the entry for a copy, so a
    // second call with the old object stops here and the count does not drop twice.
    if (entry.read || !this.filteredList().includes(entry)) return;
    this.filteredList.update((list) => list.map((other) => (other === entry ? { ...entry, read: true } : other)));
    // Unknown stays unknown and 0 stays 0; 3 becomes 2.
    this.unread.update((unread) => unread && unread - 1);
    // An unknown count leaves the notification as it is.
    if (this.unread() === 0) this.postboxService.postboxNotificationAvailable.set(false);
  }

  private sorted(received: PostboxDocument[]): PostboxDocument[] {
    const postbox = { documents: received };
    if (!this.bySentDate()) return this.postboxFormatService.sortPostbox(postbox).documents ?? [];
    const { documents = [] } = this.postboxFormatService.sortPostboxBySentDate(postbox);
    // `dateOf` reads only `sentDate` in this mode, so the date from `sentOrCreated` is written
    // there.
    return documents.map((entry) => ({ ...entry, sentDate: sentOrCreated(entry)?.toISOString() }));
  }
}
