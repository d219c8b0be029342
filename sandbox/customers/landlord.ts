/*
 * Builds a landlord with four flats in one street, all power accounts on the newer platform. They
 * cover a running contract, one that ends, one that has yet to begin and a cancelled one, with
 * varying numbers of bank accounts.
 */
import { germanIban } from '../banks';
import { day } from '../day';
import type { Supply } from '../supply';
import { nxAccount } from './account';
import type { Customer } from './customer';

export function landlord(): Customer {
  // The number tells the flats apart: 2 gives id 210133602, house number 32 and meter
  // 1ESM2050031172. Keep it to one digit, or the id grows longer. Changes are spread last and win.
  const flat = (number: number, changes: Partial<Supply> = {}): Supply => ({
    id: `21013360${number}`,
    holder: { firstName: 'Henrik', lastName: 'Vogt', accountId: '7001265530' },
    address: { street: 'Lindenallee', houseNumber: `${30 + number}`, postalCode: '14467', city: 'Potsdam' },
    division: 'POWER',
    productName: 'Nuvra Strom Öko 12',
    gridOperator: 'Havelnetz Potsdam GmbH',
    meter: `1ESM205003117${number}`,
    readings: [8120, 5034, 2107],
    lastReading: 200,
    ...changes,
  });
  // Shared by the contract, the contract list and the supply's end, so that all three name the
  // same day.
  const ending = { supplyEnd: day(40) };
  return {
    about: 'Abschlag empfohlen; Verträge enden und beginnen',
    person: { firstName: 'Henrik', lastName: 'Vogt', email: 'henrik.vogt@example.com' },
    wkcId: '7001265530',
    mfa: { hasMfaMethodRegistered: false, enabled: false },
    nx: [
      nxAccount(flat(1, { lastReading: 2 }), {
        resources: { bankaccountsV2: [{}, { iban: germanIban('14467500', '70455120') }] },
      }),
      nxAccount(flat(2, { end: ending.supplyEnd }), {
        resources: { contract: ending, contracts: { items: [ending] }, bankaccountsV2: [{}] },
      }),
      nxAccount(flat(3, { readings: [0], lastReading: 0 }), {
        deliveryStatus: 'BEFORE_DELIVERY',
        resources: { bankaccountsV2: [] },
      }),
      nxAccount(flat(4, { lastReading: 420 }), { deliveryStatus: 'CANCELLED' }),
    ],
  };
}
