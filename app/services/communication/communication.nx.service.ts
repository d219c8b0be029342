import { inject, Injectable } from '@angular/core';
import { NxService } from '../contract/nx.service';
import { type CommunicationData, demandContactData, holdsContacts } from '../customerdata/communication-data';
import { CachedLoad } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { demandLink, getLink, type ResourceLink } from '../general/resource-links';

const source = '[src:app:services:communication:communication.nx.service]:';

/** The contact data on the newer platform, in the platform's order. */
@Injectable({ providedIn: 'root' })
export class CommunicationNXService {
  private readonly nxService = inject(NxService);
  private readonly log = inject(LoggingService);
  private readonly contactData = new CachedLoad<CommunicationData | undefined>(source, 'NX', undefined);
  readonly nx = this.contactData.state;

  getNXCommunicationData(force: boolean, links: ResourceLink[]): void {
    this.contactData.load(force, getLink(links, 'contacts'), (link) => this.get(link), {
      received: (data) => this.log.info(source, data),
    });
  }

  /** For a change whose answer got lost: the record, if the platform has it as it was sent. */
  async findSaved(payload: CommunicationData, links: ResourceLink[]): Promise<CommunicationData | undefined> {
    const found = await this.get(demandLink(links, 'contacts'));
    return holdsContacts(found, payload) ? found : undefined;
  }

  /** Publishes the answer. The next load asks the platform again, even without force. */
  updateNXCommunicationDataData(payload: CommunicationData, links: ResourceLink[]): Promise<unknown> {
    const send = async () => demandContactData(await this.nxService.putData(demandLink(links, 'contacts'), payload));
    this.contactData.cache = undefined;
    return this.contactData.change(send, { failedType: 'UNIFIED' });
  }

  private async get(link: string): Promise<CommunicationData> {
    return demandContactData(await this.nxService.getData(link));
  }
}
