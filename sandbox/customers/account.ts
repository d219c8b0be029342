/*
 * Builds a customer's account for either backend from a single Supply. The fields common to both
 * come from accountOf, the resources from the function of that backend, and merge then combines
 * this ordinary account with the caller's changes. A caller therefore states just what is unusual
 * about its account.
 */
import { legacyResources, nxResources } from '../areas';
import { type Changes, merge } from '../merge';
import type { Supply } from '../supply';
import type { LegacyAccount, NxAccount } from './customer';

export function nxAccount(supply: Supply, changes: Changes<NxAccount> = {}): NxAccount {
  const account: NxAccount = {
    ...accountOf(supply),
    loggedWkcid: supply.holder.accountId,
    serviceLevel: 'STANDARD',
    resources: nxResources(supply),
  };
  return merge(account, changes);
}

export function legacyAccount(supply: Supply, changes: Changes<LegacyAccount> = {}): LegacyAccount {
  return merge<LegacyAccount>({ ...accountOf(supply), resources: legacyResources(supply) }, changes);
}

/**
 * The supply itself is kept on the account, and its holder doubles as the billing name.
 */
function accountOf(supply: Supply): Omit<LegacyAccount, 'resources'> {
  const { id, holder, address, division, productName, meter } = supply;
  // The key's presence decides, whatever its value: a holder with a companyName becomes
  // BUSINESS_SLP in segment S5, one without it PRIVATE in S1.
  const business = 'companyName' in holder;
  return {
    id,
    deliveryStatus: 'IN_DELIVERY',
    customerType: business ? 'BUSINESS_SLP' : 'PRIVATE',
    customerSegment: business ? 'S5' : 'S1',
    billingAddressCustomerName: holder,
    deliverypoints: [{ ...address, counterNumber: meter }],
    energytypes: [division],
    productName,
    encryptedId: Buffer.from(`account ${id}`).toString('base64'),
    supply,
  };
}
