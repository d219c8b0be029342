/** Somebody who can sign in, with all that the services know of them. */
export interface Customer {
  /** What the sign-in page says below the name. */
  about: string;
  person: { firstName: string; lastName: string; email: string };
  /** The customer group on both backends. */
  wkcId: string;
  mfa: { hasMfaMethodRegistered: boolean; enabled: boolean };
  /** The accounts on the newer platform; without the list the customer is unknown there. */
  nx?: NxAccount[];
  /** The accounts on the older backend; without the list the customer is unknown there. */
  legacy?: LegacyAccount[];
  /** Contracts that were signed on the web and still wait for the postcode of their billing address. */
  unvalidated?: UnvalidatedContract[];
}

/** An account as its backend lists it. Each resource is answered as it stands here; its link follows from its name. */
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
  resources: Partial<Resources>;
}

export interface NxAccount extends Account<NxResources> {
  loggedWkcid: string;
  serviceLevel: string;
}

export interface LegacyAccount extends Account<LegacyResources> {
  migrationWave?: string;
  /** The account has moved to the newer platform. */
  migratedThereforeReadOnly?: boolean;
}

export interface NxResources {
  contract: NxContract;
  contracts: { itemName: string; items: NxContract[]; links: [] };
  meters: NxMeter[];
  meterhistory: Reading[];
  postbox: { unread: number };
}

export interface LegacyResources {
  contracts_v2: LegacyContract[];
  meters: Meter[];
  meterhistory: Reading[];
  postbox: { unread: number };
}

export interface UnvalidatedContract {
  autoregId: string;
  zipCode: string;
  failures: number;
  /** What the contract becomes once it is validated. */
  account: LegacyAccount;
}

export type Division = 'POWER' | 'GAS';
export type Holder = { accountId: string } & (
  | { firstName: string; lastName: string }
  | { companyName: string; name1: string; name2?: string }
);

interface Period {
  value: number;
  unit: 'YEARS' | 'MONTHS' | 'WEEKS' | 'DAYS';
}

export interface Contract {
  id: string;
  division: Division;
  productName: string;
  supplyStart: string;
  supplyEnd?: string;
  priceGuarantee?: string;
  automaticRenewal: Period;
  minTermPeriod: Period;
  cancellationPeriod: Period;
  priceDetails: { meterType: 'KME' | 'MME' | 'IMSYS' | 'MESSFREMD' };
  street: string;
  houseNo: string;
  zipCode: string;
  city: string;
  pointOfDelivery: string;
  meterSerialNo: string;
  gridOperator: string;
}

interface NxContract extends Contract {
  heating: boolean;
  smartMeter: boolean;
  migrationWave?: string;
  cancellationDate?: string;
  cancellationReason?: string;
  newContractId?: string;
}

interface LegacyContract extends Contract {
  minTermDate?: string;
  houseNoExtension?: string;
}

export interface Meter {
  serialNumber: string;
  division: Division;
  /** Whether and why a reading can be entered. */
  state: string;
  currentDate: string;
  lastReadingDate?: string;
  lastReadingReason?: string;
  moveInDate?: string;
  moveOutDate?: string;
  registers: { registerNumber: string; registerType: string; activeFrom?: string }[];
}

interface NxMeter extends Meter {
  nextReadingReason: string;
  periodicDate: string;
  turnusNotification: boolean;
  moveInNotification: boolean;
  moveOutNotification: boolean;
}

export interface Reading {
  serialNumber: string;
  readingDate: string;
  readingResult: number;
  readingUnit: 'KWH' | 'M3';
  readingReason: string;
  readingType: string;
  readingStatus: string;
  registerName: 'ET' | 'HT' | 'NT';
  isPlausible?: boolean;
}
