import type { LegacyResources, NxResources } from '../areas';
import type { ContactData } from '../areas/profile/contact-data';
import type { Division, Holder, Supply } from '../supply';

/** Somebody who can sign in, with all that the services know of them. */
export interface Customer {
  /** What the sign-in page says below the name. */
  about: string;
  person: { firstName: string; lastName: string; email: string };
  /** How each backend reaches the customer, where it isn't by the sign-in address and the usual numbers. */
  contacts?: { nx?: Partial<ContactData>; legacy?: Partial<ContactData> };
  /** The customer group on both backends. */
  wkcId: string;
  mfa: { hasMfaMethodRegistered: boolean; enabled: boolean };
  /** The accounts on the newer platform; without the list the customer is unknown there. */
  nx?: NxAccount[];
  /** The accounts on the older backend; without the list the customer is unknown there. */
  legacy?: LegacyAccount[];
  /** Contracts that were signed on the web and still wait for the postcode of their billing address. */
  unvalidated?: UnvalidatedContract[];
  /** What the campaign service has the dashboard ask, one after the other, until the customer has answered. */
  popUps?: ('OKO' | 'Consent')[];
}

/** An account as its backend lists it. The link of each resource follows from its name. */
interface Account<Resources> {
  id: string;
  deliveryStatus:
    | 'IN_DELIVERY'
    | 'NOT_IN_DELIVERY'
    | 'NO_DELIVERY'
    | 'BEFORE_DELIVERY'
    | 'CANCELLED'
    | 'SWITCH_TO_NUVRA'
    | 'MOVING_TO_NUVRA';
  customerType: 'PRIVATE' | 'BUSINESS_SLP';
  customerSegment: string;
  billingAddressCustomerName: Holder;
  deliverypoints: { street: string; houseNumber: string; postalCode: string; city: string; counterNumber: string }[];
  energytypes: Division[];
  productName: string;
  encryptedId: string;
  /** What the account has followed from; no backend tells it. */
  supply: Supply;
  resources: Partial<Resources>;
}

export interface NxAccount extends Account<NxResources> {
  loggedWkcid: string;
  serviceLevel: string;
}

export interface LegacyAccount extends Account<LegacyResources> {
  migrationWave?: string;
  /** The contract's terms have its letters delivered online. */
  onlineCustomer?: boolean;
  /** The account has moved to the newer platform. */
  migratedThereforeReadOnly?: boolean;
}

export interface UnvalidatedContract {
  autoregId: string;
  zipCode: string;
  failures: number;
  /** What the contract becomes once it is validated. */
  account: LegacyAccount;
}
