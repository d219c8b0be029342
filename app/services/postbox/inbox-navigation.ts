import type { NavController } from '@ionic/angular/common';
import { type AccountType, backendSegment } from '../contract/contract-account';

export const InboxSegment = { NOTIFICATIONS: 'notifications', INVOICES: 'invoices' } as const;
export type InboxSegment = (typeof InboxSegment)[keyof typeof InboxSegment];

/** What another screen asks of the inbox. */
export interface InboxNavigationState {
  segment?: InboxSegment;
  /** The invoice to open, by its place among all invoices in their sorted order, the cancelled ones too. */
  expandAccordion?: number;
  /** Newer platform: lists the cancelled invoices as well. */
  cancelledInvoicesExist?: boolean;
}

/** The backend's own inbox: on the way from the neutral address a navigation state is lost. */
export const inboxAddress = (type: AccountType): string => `/tabs/inbox/${backendSegment(type)}`;

/** Shows the inbox at a segment or an invoice. What was left open in its tab is closed. */
export const openInbox = (nav: NavController, type: AccountType, state: InboxNavigationState): Promise<boolean> =>
  nav.navigateRoot(inboxAddress(type), { state });
