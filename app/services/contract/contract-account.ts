import type { ResourceLink } from '../general/resource-links';

export type AccountType = 'NX' | 'Legacy';

/** As a backend is called in addresses. */
export const backendSegment = (type: AccountType): 'nx' | 'legacy' => (type === 'NX' ? 'nx' : 'legacy');

/** What a service of both backends publishes for one of them. */
export const streamOf = <Stream>(service: Record<'nx' | 'legacy', Stream>, type: AccountType): Stream =>
  service[backendSegment(type)];

/** Where the customer lives: on the newer platform, the older backend, or both. */
export type BackendType = AccountType | 'LegacyNX';

export interface BillingName {
  companyName?: string;
  firstName?: string;
  lastName?: string;
  name1?: string;
  name2?: string;
  name3?: string;
  name4?: string;
  accountId?: string;
}

export interface DeliveryPoint {
  street?: string;
  houseNumber?: string;
  postalCode?: string;
  city?: string;
  counterNumber?: string;
}

/** A contract account as the backends list it. */
export interface ContractAccount {
  id: string;
  links: ResourceLink[];
  deliveryStatus?: string;
  customerType?: string;
  customerSegment?: string;
  billingAddressCustomerName?: BillingName;
  deliverypoints?: DeliveryPoint[];
  energytypes?: string[];
  productName?: string;
  /** Names the account to the web portal. */
  encryptedId?: string;
  /** Newer platform: the customer's group. */
  loggedWkcid?: string;
  serviceLevel?: string;
  /** Older backend. */
  migrationWave?: string;
  /** Older backend: the account lives on the newer platform now. */
  migratedThereforeReadOnly?: boolean;
  /** Older backend: the contract's terms have its letters delivered online. */
  onlineCustomer?: boolean;
}

/** An account in the same form for both backends. */
export interface BaseAccount {
  id: string;
  type: AccountType;
  deliveryStatus?: string;
  customerType?: string;
  billingAddress?: BillingName;
  deliveryPoints?: DeliveryPoint[];
  energyTypes?: string[];
  customerSegment?: string;
  links: ResourceLink[];
  migratedThereforeReadOnly?: boolean;
}

/** A contract signed on the web that waits for the customer to confirm it. */
export interface AutoregistrationAccount {
  autoregId: string;
  crsId: string;
}

export const toBaseAccount = (account: ContractAccount, type: AccountType): BaseAccount => ({
  id: account.id,
  type,
  deliveryStatus: account.deliveryStatus,
  customerType: account.customerType,
  billingAddress: account.billingAddressCustomerName,
  deliveryPoints: account.deliverypoints,
  energyTypes: account.energytypes,
  customerSegment: account.customerSegment,
  links: account.links,
  ...(type === 'Legacy' && { migratedThereforeReadOnly: account.migratedThereforeReadOnly }),
});
