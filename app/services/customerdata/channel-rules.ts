import type { AccountType, ContractAccount } from '../contract/contract-account';
import type { CommunicationPrefs, LegacyChannel, NxChannel } from './communication-data';

export type Channel = NxChannel | LegacyChannel;

export const channelOf = (prefs: CommunicationPrefs | undefined, type: AccountType | undefined): Channel | undefined =>
  (type === 'NX' ? prefs?.communicationChannel : prefs?.type) || undefined;

export const isOnline = (channel: Channel | undefined): boolean => channel?.startsWith('EMAIL') === true;

/** Who is supplied on online terms can't go back to letters. */
export function mayChangeChannel(account: ContractAccount, type: AccountType, channel: Channel): boolean {
  const { migratedThereforeReadOnly, onlineCustomer, deliveryStatus } = account;
  if (type === 'Legacy') return !migratedThereforeReadOnly && (!onlineCustomer || channel === 'PAPER');
  const supplied = deliveryStatus === 'BEFORE_DELIVERY' || deliveryStatus === 'IN_DELIVERY';
  return deliveryStatus === 'NO_DELIVERY' || (supplied && channel === 'POSTMAIL');
}
