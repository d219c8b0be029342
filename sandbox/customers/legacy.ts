/*
 * Builds a customer with power and gas on the older backend alone. The power account is left as
 * legacyAccount makes it; the gas account adds online letters and an implausible meter reading.
 */
import { legacyAccount } from './account';
import type { Customer } from './customer';

export function legacy(): Customer {
  // Both supplies share this holder, and its accountId repeats the customer's wkcId.
  const holder = { firstName: 'Jürgen', lastName: 'Möller', accountId: '7000318840' };
  const address = { street: 'Am Deich', houseNumber: '7a', postalCode: '28195', city: 'Bremen' };
  const gridOperator = 'Wesernetz Bremen Mitte GmbH';
  // The default e-mail address stands second in the list, so taking the first entry would give the
  // wrong one. Four readings give each account three billed years. The newest power year costs
  // 1142.69 euros against prepayments of 12 * 99 = 1188, a balance of -45.31, which the customer
  // gets back.
  return {
    about: 'Strom und Gas, alte Plattform',
    person: { firstName: 'Jürgen', lastName: 'Möller', email: 'juergen.moeller@example.com' },
    contacts: {
      legacy: {
        emails: [
          { entryId: '2', value: 'moeller@buero.example.com', defaultEntry: false },
          { entryId: '1', value: 'juergen.moeller@example.com', defaultEntry: true },
        ],
      },
    },
    wkcId: '7000318840',
    mfa: { hasMfaMethodRegistered: true, enabled: true },
    legacy: [
      legacyAccount({
        id: '400871236',
        holder,
        address,
        division: 'POWER',
        productName: 'Nuvra Strom Klassik',
        gridOperator,
        meter: '47718835',
        readings: [38214, 35102, 31877, 28540],
        lastReading: 96,
      }),
      legacyAccount(
        {
          id: '400871244',
          holder,
          address,
          division: 'GAS',
          productName: 'Nuvra Erdgas Klassik',
          gridOperator,
          meter: '30912264',
          readings: [9127, 7688, 6214, 4702],
          lastReading: 3,
        },
        {
          onlineCustomer: true,
          resources: {
            meters: [{ state: 'CONTROL_IMPLAUSIBLE' }],
            communicationsprefs_v3: { type: 'EMAIL_WITH_LINK' },
          },
        },
      ),
    ],
  };
}
