import type { ResourceLink } from '../general/resource-links';
import type { PriceDetails } from './prices';

export interface Period {
  value: number;
  unit: string;
}

/** What both backends tell of a supply contract. */
interface Contract {
  id: string;
  division: string;
  productName?: string;
  supplyStart?: string;
  supplyEnd?: string;
  priceGuarantee?: string;
  automaticRenewal?: Period;
  minTermPeriod?: Period;
  cancellationPeriod?: Period;
  priceDetails?: PriceDetails;
  futurePriceDetails?: PriceDetails;
  street?: string;
  houseNo?: string;
  zipCode?: string;
  city?: string;
  pointOfDelivery?: string;
  meterSerialNo?: string;
  gridOperator?: string;
  /** Names the contract in an invitation to the bundle programme. */
  encryptedId?: string;
}

export interface NxContract extends Contract {
  heating?: boolean;
  smartMeter?: boolean;
  migrationWave?: string;
  cancellationDate?: string;
  cancellationReason?: string;
  newContractId?: string;
  /** Added by the app: "HEATING" for a heating tariff, else the division. */
  energyType?: string;
}

export interface NxContractList {
  itemName: string;
  items: NxContract[];
  links: ResourceLink[];
}

export interface LegacyContract extends Contract {
  minTermDate?: string;
  houseNoExtension?: string;
  links?: ResourceLink[];
}

/** A contract in the same form for both backends. */
export interface BaseContract {
  id: number;
  division: string;
  productName?: string;
  supplyStart?: string;
  supplyEnd?: string;
  priceGuarantee?: string;
  automaticRenewal?: Period;
  minTermPeriod?: Period;
  /** Older backend. */
  minTermDate?: string;
  cancellationPeriod?: Period;
  /** Newer platform. */
  cancellationDate?: string;
  /** Newer platform. */
  cancellationReason?: string;
  /** Newer platform. */
  newContractId?: string;
  priceDetails: PriceDetails;
  deliveryPoint: {
    street?: string;
    city?: string;
    postalCode?: string;
    houseNumber?: string;
    meterDescription?: string;
    meterNumber?: string;
    gridOperator?: string;
  };
  futurePriceDetails: PriceDetails;
}

/** Finds a contract by its number, which the backends send as a text or as a number. */
export const withId =
  (wanted: unknown) =>
  ({ id }: { id: string | number }): boolean =>
    `${id}` === wanted;

const toBaseContract = (contract: Contract, houseNumber: string | undefined): BaseContract => ({
  id: Number(contract.id),
  division: contract.division,
  productName: contract.productName,
  supplyStart: contract.supplyStart,
  supplyEnd: contract.supplyEnd,
  priceGuarantee: contract.priceGuarantee,
  automaticRenewal: contract.automaticRenewal,
  minTermPeriod: contract.minTermPeriod,
  cancellationPeriod: contract.cancellationPeriod,
  priceDetails: { ...contract.priceDetails },
  futurePriceDetails: { ...contract.futurePriceDetails },
  deliveryPoint: {
    street: contract.street,
    city: contract.city,
    postalCode: contract.zipCode,
    houseNumber,
    meterDescription: contract.pointOfDelivery,
    meterNumber: contract.meterSerialNo,
    gridOperator: contract.gridOperator,
  },
});

export const fromNxContract = (contract: NxContract): BaseContract => ({
  ...toBaseContract(contract, contract.houseNo),
  cancellationDate: contract.cancellationDate,
  cancellationReason: contract.cancellationReason,
  newContractId: contract.newContractId,
});

export const fromLegacyContract = (contract: LegacyContract): BaseContract => ({
  ...toBaseContract(contract, [contract.houseNo, contract.houseNoExtension].filter(Boolean).join(' ')),
  minTermDate: contract.minTermDate,
});
