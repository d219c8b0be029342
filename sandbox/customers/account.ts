import { day } from '../day';
import { type Changes, merge } from '../merge';
import type { Contract, Division, Holder, LegacyAccount, Meter, NxAccount, Reading } from './customer';

/** What has to be told of a supply; an account with all its resources follows from it. */
interface Supply {
  /** The number of the account and of its contract. */
  id: string;
  holder: Holder;
  address: { street: string; houseNumber: string; postalCode: string; city: string };
  division: Division;
  productName: string;
  gridOperator: string;
  meter: string;
  /** What the meter showed, newest first, a year apart. */
  readings: number[];
  /** How many days ago the newest of them was taken. */
  lastReading: number;
}

export function nxAccount(supply: Supply, changes: Changes<NxAccount> = {}): NxAccount {
  const contract = { ...contractOf(supply), heating: false, smartMeter: false };
  const account: NxAccount = {
    ...accountOf(supply),
    loggedWkcid: supply.holder.accountId,
    serviceLevel: 'STANDARD',
    resources: {
      contract,
      contracts: { itemName: 'contracts', items: [contract], links: [] },
      meters: [
        {
          ...meterOf(supply),
          nextReadingReason: 'MTR_CONTROL',
          periodicDate: day(365 - supply.lastReading),
          turnusNotification: false,
          moveInNotification: false,
          moveOutNotification: false,
        },
      ],
      meterhistory: readingsOf(supply, 'T').map((reading) => ({ ...reading, isPlausible: true })),
      postbox: { unread: 1 },
    },
  };
  return merge(account, changes);
}

export function legacyAccount(supply: Supply, changes: Changes<LegacyAccount> = {}): LegacyAccount {
  const account: LegacyAccount = {
    ...accountOf(supply),
    resources: {
      contracts_v2: [{ ...contractOf(supply), minTermDate: day(365 - supply.lastReading) }],
      meters: [meterOf(supply)],
      meterhistory: readingsOf(supply, ' '),
      postbox: { unread: 0 },
    },
  };
  return merge(account, changes);
}

function accountOf({ id, holder, address, division, productName, meter }: Supply): Omit<LegacyAccount, 'resources'> {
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
  };
}

function contractOf({
  id,
  address,
  division,
  productName,
  gridOperator,
  meter,
  readings,
  lastReading,
}: Supply): Contract {
  return {
    id,
    division,
    productName,
    supplyStart: day(-lastReading - 365 * (readings.length - 1)),
    priceGuarantee: day(365 - lastReading),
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

function meterOf({ division, meter, readings, lastReading }: Supply): Meter {
  return {
    serialNumber: meter,
    division,
    state: 'CONTROL',
    currentDate: day(0),
    lastReadingDate: day(-lastReading),
    lastReadingReason: 'MTR_PERIODIC',
    registers: [
      {
        registerNumber: '001',
        registerType: 'ET',
        activeFrom: `${day(-lastReading - 365 * (readings.length - 1))}T00:00:00`,
      },
    ],
  };
}

/** The older backend writes a blank between day and time. */
function readingsOf({ division, meter, readings, lastReading }: Supply, separator: 'T' | ' '): Reading[] {
  return readings.map((readingResult, years) => ({
    serialNumber: meter,
    readingDate: `${day(-lastReading - 365 * years)}${separator}00:00:00`,
    readingResult,
    readingUnit: division === 'GAS' ? 'M3' : 'KWH',
    readingReason: years === readings.length - 1 ? 'MTR_MOVE_IN' : 'MTR_PERIODIC',
    readingType: 'MTR_BY_CUSTOMER',
    readingStatus: 'MTR_RELEASED',
    registerName: 'ET',
  }));
}
