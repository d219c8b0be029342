import { type CommunicationData, defaultEntryOf } from '../../../services/customerdata/communication-data';
import {
  type Consent,
  type ConsentStatus,
  type ContactPointType,
  contactPointTypes,
} from '../../../services/opt-in/consent';

/** A consent as the customer has set it on the screen. */
export interface ConsentRow extends Consent {
  value: string;
  inputChannel: string;
}

const contactListOf = {
  EMAIL: 'emails',
  LANDLINE: 'phones',
  MOBILEPHONE: 'mobilephones',
  SMS: 'mobilephones',
} as const;

export const isGiven = ({ status }: Consent): boolean => status === 'GIVEN' || status === 'PENDING';

/** One that waits for its confirmation is named before those that are in force. */
export function overallStatus(consents: Consent[]): 'PENDING' | 'ACTIVE' | 'INACTIVE' {
  const has = (wanted: ConsentStatus) =>
    consents.some(({ contactPointType, status }) => status === wanted && contactPointTypes.includes(contactPointType));
  return has('PENDING') ? 'PENDING' : has('GIVEN') ? 'ACTIVE' : 'INACTIVE';
}

/** A consent without an address or a number proposes the customer's usual one. */
export function rowsOf(
  stored: Consent[],
  contacts: CommunicationData,
  channels: readonly ContactPointType[],
  inputChannel: string,
): ConsentRow[] {
  return stored
    .filter(({ contactPointType }) => channels.includes(contactPointType))
    .map(({ contactPointType, status, value }) => ({
      contactPointType,
      value: value || defaultEntryOf(contacts[contactListOf[contactPointType]])?.value || '',
      status,
      inputChannel,
    }));
}

/** A new consent has to be confirmed; only one that was given can be withdrawn. */
export function statusAfterTick(checked: boolean, stored: ConsentStatus | undefined): ConsentStatus {
  if (checked) return stored === 'GIVEN' ? 'GIVEN' : 'PENDING';
  return stored === 'GIVEN' || stored === 'PENDING' || stored === 'WITHDRAW' ? 'WITHDRAW' : 'NOT_GIVEN';
}

/** The rows that differ from what is stored. A new address or number has to be confirmed anew. */
export function changeSet(stored: Consent[], rows: ConsentRow[]): ConsentRow[] {
  return stored.flatMap((before): ConsentRow[] => {
    const row = rows.find(({ contactPointType }) => contactPointType === before.contactPointType);
    if (!row) return [];
    if (row.status !== before.status) return [isGiven(row) ? row : { ...row, value: '' }];
    return isGiven(before) && before.value && row.value !== before.value ? [{ ...row, status: 'PENDING' }] : [];
  });
}
