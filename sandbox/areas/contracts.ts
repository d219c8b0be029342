import { type Division, readingDay, type Supply, supplyStart } from '../supply';
import type { Area } from './area';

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

export interface NxContractResources {
  contract: NxContract;
  contracts: { itemName: string; items: NxContract[]; links: [] };
}

export interface LegacyContractResources {
  contracts_v2: LegacyContract[];
}

export const contracts: Area<NxContractResources, LegacyContractResources> = {
  nx: {
    resources(supply) {
      const contract = { ...contractOf(supply), heating: false, smartMeter: false };
      return { contract, contracts: { itemName: 'contracts', items: [contract], links: [] } };
    },
  },
  legacy: {
    resources: (supply) => ({ contracts_v2: [{ ...contractOf(supply), minTermDate: readingDay(supply, -1) }] }),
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

function contractOf(supply: Supply): Contract {
  const { id, address, division, productName, gridOperator, meter } = supply;
  return {
    id,
    division,
    productName,
    supplyStart: supplyStart(supply),
    priceGuarantee: readingDay(supply, -1),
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
  };
}
