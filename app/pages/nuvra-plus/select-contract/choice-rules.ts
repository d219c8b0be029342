import type { BillingName } from '../../../services/contract/contract-account';
import type { ErrorModalOptions } from '../../../services/modal/modal-options';

/** A person, or else the lines of a company's name. */
export function holderOf(name: BillingName | undefined): string {
  const { firstName, lastName, name1, name2, name3, name4 } = name ?? {};
  return (firstName && lastName ? [firstName, lastName] : [name1, name2, name3, name4]).filter(Boolean).join(' ');
}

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
