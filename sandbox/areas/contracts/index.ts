import { type Division, readingDay, type Supply, supplyStart } from '../../supply';
import type { Area } from '../area';
import { priceGuarantee, type PriceList, priceLists, type Tariff, tariffs } from './prices';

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
  priceDetails: PriceList;
  street: string;
  houseNo: string;
  zipCode: string;
  city: string;
  pointOfDelivery: string;
  meterSerialNo: string;
  gridOperator: string;
  encryptedId: string;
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
  futurePriceDetails?: PriceList;
}

export interface NxContractResources {
  contract: NxContract;
  contracts: { itemName: string; items: NxContract[]; links: [] };
  tariffs: Tariff[];
}

export interface LegacyContractResources {
  contracts_v2: LegacyContract[];
}

export const contracts: Area<NxContractResources, LegacyContractResources> = {
  nx: {
    resources(supply) {
      const contract = { ...contractOf(supply), energyType: supply.division, heating: false, smartMeter: false };
      return { contract, contracts: { itemName: 'contracts', items: [contract], links: [] }, tariffs: tariffs(supply) };
    },
  },
  legacy: {
    resources: (supply) => ({ contracts_v2: [legacyContract(supply)] }),
    routes: {
      'GET contracts_v2': ({ account: { resources }, href }) => {
        const links = ['privateconsumption_v2', 'forecast_v2']
          .filter((rel) => rel in resources)
          .map((rel) => ({ rel, href: href(rel) }));
        return resources.contracts_v2?.map((contract) => ({ ...contract, links }));
      },
    },
  },
};

export function legacyContract(supply: Supply): LegacyContract {
  return { ...contractOf(supply), ...priceLists(supply), minTermDate: readingDay(supply, -1) };
}

function contractOf(supply: Supply): Contract {
  const { id, address, division, productName, gridOperator, meter } = supply;
  return {
    id,
    division,
    productName,
    supplyStart: supplyStart(supply),
    priceGuarantee: priceGuarantee(supply),
    automaticRenewal: { value: 1, unit: 'MONTHS' },
    minTermPeriod: { value: 12, unit: 'MONTHS' },
    cancellationPeriod: { value: 4, unit: 'WEEKS' },
    priceDetails: { meterType: 'MME' },
    street: address.street,
    houseNo: address.houseNumber,
    zipCode: address.postalCode,
    city: address.city,
    pointOfDelivery: `DE000562${address.postalCode}${id.padStart(20, '0')}`,
    meterSerialNo: meter,
    gridOperator,
    encryptedId: Buffer.from(`contract ${id}`).toString('base64'),
  };
}
