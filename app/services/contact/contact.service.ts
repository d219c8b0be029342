import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { CommunicationNXService } from '../communication/communication.nx.service';
import type { AccountType } from '../contract/contract-account';
import { NxService } from '../contract/nx.service';
import type { CommunicationData } from '../customerdata/communication-data';
import type { LoadState } from '../general/cached-load';
import { demandLink, type ResourceLink } from '../general/resource-links';

/** What the customer service calls each reason; it doesn't tell all of them apart. */
export const contactReasonsNx = {
  METER: 'Zählerstand',
  PREPAYMENT: 'Abschlag',
  MOVE_TO_NUVRA: 'Vertrag',
  CONTRACT_INFO: 'Vertrag',
  INVOICE: 'Rechnung',
  GENERAL: 'allgemeine Anfrage',
  CRITICISM: 'Beschwerde',
  BANK: 'Zahlungsmöglichkeiten und Zahlungsverkehr',
  DELETE_ACCOUNT: 'allgemeine Anfrage',
} as const;
export type ContactReason = keyof typeof contactReasonsNx;

/** Has either a message or a number to call back. */
export interface ContactRequest {
  /** `accountId` of the account's billing name. */
  AccountNumber?: string;
  /** A value of `contactReasonsNx`. */
  Type: string;
  contractId: string;
  Note?: string;
  PhoneNumber?: string;
}

/** Sends requests to the customer service, and knows how the customer can be reached. */
@Injectable({ providedIn: 'root' })
export class ContactService {
  private readonly nxService = inject(NxService);
  private readonly communicationNXService = inject(CommunicationNXService);
  readonly contactsObs: Observable<LoadState<CommunicationData | undefined>> = this.communicationNXService.nx.pipe(
    map((state) => ({ ...state, type: 'UNIFIED' })),
  );

  getContacts(force: boolean, links: ResourceLink[]): void {
    this.communicationNXService.getNXCommunicationData(force, links);
  }

  getContactReasonOptions(type: AccountType | undefined): typeof contactReasonsNx | undefined {
    return type === 'NX' ? contactReasonsNx : undefined;
  }

  /** Whether the request was taken; only the newer platform takes any. */
  async submitContactRequest(links: ResourceLink[], type: AccountType, body: ContactRequest): Promise<boolean> {
    if (type !== 'NX') return false;
    const answer = await this.nxService.postData<{ success?: boolean } | null>(demandLink(links, 'contactform'), body);
    return answer?.success === true;
  }
}
