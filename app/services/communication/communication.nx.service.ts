import { inject, Injectable } from '@angular/core';
import { NxService } from '../contract/nx.service';
import { type CommunicationData, demandContactData } from '../customerdata/communication-data';
import { CachedLoad } from '../general/cached-load';
import { demandLink, getLink, type ResourceLink } from '../general/helper.service';
import { LoggingService } from '../general/logging.service';

const source = '[src:app:services:communication:communication.nx.service]:';

/** The contact data on the newer platform, in the platform's order. */
@Injectable({ providedIn: 'root' })
export class CommunicationNXService {
  private readonly nxService = inject(NxService);
  private readonly log = inject(LoggingService);
  private readonly contactData = new CachedLoad<CommunicationData | undefined>(source, 'NX', undefined);
  readonly nx = this.contactData.state;

  getNXCommunicationData(force: boolean, links: ResourceLink[]): void {
    const get = async (link: string) => demandContactData(await this.nxService.getData(link));
    this.contactData.load(force, getLink(links, 'contacts'), get, { received: (data) => this.log.info(source, data) });
  }

  /** Publishes the answer, but only the next forced load renews the cache. */
  updateNXCommunicationDataData(payload: CommunicationData, links: ResourceLink[]): Promise<unknown> {
    const send = async () => demandContactData(await this.nxService.putData(demandLink(links, 'contacts'), payload));
    return this.contactData.change(send, { failedType: 'UNIFIED' });
  }
}
