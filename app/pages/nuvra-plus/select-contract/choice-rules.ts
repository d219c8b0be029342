import type { BillingName } from '../../../services/contract/contract-account';
import type { LegacyContract, NxContract } from '../../../services/contract/contract';
import type { ErrorModalOptions } from '../../../services/modal/modal-options';

/** A person, or else the lines of a company's name. */
export function holderOf(name: BillingName | undefined): string {
  const { firstName, lastName, name1, name2, name3, name4 } = name ?? {};
  return (firstName && lastName ? [firstName, lastName] : [name1, name2, name3, name4]).filter(Boolean).join(' ');
}

/**
 * Finds a chosen contract again when the list is loaded anew. On the newer platform its id is the account's, which other
 * contracts have too.
 */
export const keyOf = ({ id, encryptedId, productName, pointOfDelivery }: NxContract | LegacyContract): string =>
  JSON.stringify([id, encryptedId, productName, pointOfDelivery]);

/** Why a contract can't join. For one that has ended, the customer service can do nothing either. */
export function refusalOf(deliveryStatus: string | undefined): ErrorModalOptions {
  const title = 'NUVRAPLUS.BUNDLE_NOT_POSSIBLE';
  if (deliveryStatus === 'NOT_IN_DELIVERY' || deliveryStatus === 'NO_DELIVERY')
    return { title, subTitle: 'NUVRAPLUS.NOT_IN_DELIVERY', description: ' ', withContact: false };
  return {
    title,
    subTitle: 'NUVRAPLUS.BUNDLE_NOT_POSSIBLE_SUBTITLE',
    description: 'NUVRAPLUS.BUNDLE_NOT_POSSIBLE_DESCRIPTION',
    withContact: true,
  };
}
