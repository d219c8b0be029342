/*
 * The plainest customer: one power account on the newer platform, without any changes to what
 * nxAccount derives. The newest year, 2434 kWh, costs 924.84 euros against prepayments of 924, so
 * its invoice is almost even.
 */
import { nxAccount } from './account';
import type { Customer } from './customer';

export const nx = (): Customer => ({
  about: 'Strom auf der neuen Plattform',
  person: { firstName: 'Anna', lastName: 'Ahrens', email: 'anna.ahrens@example.com' },
  wkcId: '7001042318',
  mfa: { hasMfaMethodRegistered: false, enabled: false },
  nx: [
    nxAccount({
      id: '210045871',
      holder: { firstName: 'Anna', lastName: 'Ahrens', accountId: '7001042318' },
      address: { street: 'Lindenallee', houseNumber: '12', postalCode: '14467', city: 'Potsdam' },
      division: 'POWER',
      productName: 'Nuvra Strom Öko 24',
      gridOperator: 'Havelnetz Potsdam GmbH',
      meter: '1ESM2047718835',
      readings: [11846, 9412, 7015, 4530],
      lastReading: 41,
    }),
  ],
});
