import { inject, Injectable } from '@angular/core';
import { ShareSheet } from '../../platform/share-sheet';
import { LoggingService } from '../general/logging.service';

const source = '[src:app:services:nuvra-plus:social-sharing.service]:';

/** Passes a link on to somebody else. */
@Injectable({ providedIn: 'root' })
export class SocialSharingService {
  private readonly shareSheet = inject(ShareSheet);
  private readonly log = inject(LoggingService);

  /** Never fails. */
  async shareLink(url: string): Promise<void> {
    try {
      await this.shareSheet.nativShare({ url });
      this.log.info(source, 'Successfully shared the link.', url);
    } catch (error) {
      this.log.error(source, 'Failed to share the link.', error);
    }
  }
}
