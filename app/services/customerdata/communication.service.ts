import { inject, Injectable } from '@angular/core';
import { filter, firstValueFrom } from 'rxjs';
import type { AccountType } from '../contract/contract-account';
import { LegacyService } from '../contract/legacy.service';
import { NxService } from '../contract/nx.service';
import { demandRecord, LostAnswer } from '../general/answers';
import { CachedLoad, refreshRequired } from '../general/cached-load';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { demandLink, getLink, type ResourceLink } from '../general/resource-links';
import { channelOf } from './channel-rules';
import {
  type CommunicationData,
  type CommunicationPrefs,
  demandContactData,
  holdsContacts,
  withDefaultsFirst,
} from './communication-data';

const source = '[src:app:services:customerdata:communication.service]:';
const prefsRelation = { NX: 'prefcommchannel', Legacy: 'communicationsprefs_v3' };

/** The contact data on the older backend, and on both how invoices arrive. */
@Injectable({ providedIn: 'root' })
export class CommunicationService {
  private readonly clients = { NX: inject(NxService), Legacy: inject(LegacyService) };
  private readonly resetService = inject(ResetService);
  private readonly log = inject(LoggingService);
  private readonly contactData = new CachedLoad<CommunicationData | undefined>(source, 'UNIFIED', undefined);
  private readonly prefs = new CachedLoad<CommunicationPrefs | undefined>(source, 'UNIFIED', undefined);
  readonly comm = this.contactData.state;
  /** An account without a delivery channel has a success without data. */
  readonly commPrefs = this.prefs.state;

  getCommunicationData(force: boolean, type: AccountType, links: ResourceLink[]): void {
    const get = async (link: string) => withDefaultsFirst(await this.getContacts(link));
    this.contactData.load(force, getLink(links, 'communicationdata'), get, {
      type,
      received: (data) => this.log.info(source, data),
    });
  }

  /** The stream shows the change after the next forced load. */
  async updateCommunication(payload: CommunicationData, links: ResourceLink[]): Promise<unknown> {
    return this.clients.Legacy.change('PUT', demandLink(links, 'communicationdata'), payload);
  }

  /** For a change whose answer got lost: the record, if the backend has it as it was sent. */
  async findSaved(payload: CommunicationData, links: ResourceLink[]): Promise<CommunicationData | undefined> {
    const found = await this.getContacts(demandLink(links, 'communicationdata'));
    return holdsContacts(found, payload) ? found : undefined;
  }

  getCommunicationPrefs(force: boolean, type: AccountType, links: ResourceLink[]): void {
    const address = getLink(links, prefsRelation[type]);
    this.prefs.pending(type);
    if (address === undefined && refreshRequired(this.prefs.cache, force)) return this.prefs.absent(type);
    this.prefs.load(force, address, (link) => this.clients[type].getData<CommunicationPrefs>(link).then(demandRecord), {
      type,
      received: (prefs) => this.log.info(source, prefs),
    });
  }

  /** Ends when the stream has the outcome of a fresh load. */
  async updateCommunicationPrefs(
    payload: CommunicationPrefs,
    links: ResourceLink[],
    type: AccountType,
  ): Promise<unknown> {
    const sameAccount = this.resetService.watchAccount();
    let answer: unknown;
    try {
      const link = demandLink(links, prefsRelation[type]);
      answer = await (type === 'NX'
        ? this.clients.NX.putData(link, payload)
        : this.clients.Legacy.change('PUT', link, payload));
    } catch (error) {
      this.log.error(source, 'Failed to update communication prefs', error);
      if (error instanceof LostAnswer && sameAccount()) this.getCommunicationPrefs(true, type, links);
      throw error;
    }
    if (!sameAccount()) return answer;
    this.getCommunicationPrefs(true, type, links);
    await firstValueFrom(this.commPrefs.pipe(filter(({ status }) => status !== 'PENDING')));
    return answer;
  }

  /** As `findSaved`, for the delivery channel. */
  async findSavedPrefs(
    payload: CommunicationPrefs,
    links: ResourceLink[],
    type: AccountType,
  ): Promise<CommunicationPrefs | undefined> {
    const found = demandRecord(
      await this.clients[type].getData<CommunicationPrefs>(demandLink(links, prefsRelation[type])),
    );
    return channelOf(found, type) === channelOf(payload, type) ? found : undefined;
  }

  private async getContacts(link: string): Promise<CommunicationData> {
    return demandContactData(await this.clients.Legacy.getData(link));
  }
}
